#pragma once

namespace engine {

/// Of the processor, as many as this program may use.
int Cores();

} // namespace engine
