#pragma once
#include <exception>
#include <string>

namespace engine {

/// What the JSON library says, without its own numbering of errors in front.
std::string PlainMessage(const std::exception& error);

} // namespace engine
