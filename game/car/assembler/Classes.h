#pragma once

namespace game {

/// The assembler, what it reads, and the parts it puts together, made known to data that names them.
void AddCarAssemblerClasses();

} // namespace game
