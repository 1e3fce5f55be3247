#pragma once

namespace engine {

/// How many cores of the processor this program may use.
int Cores();

} // namespace engine
