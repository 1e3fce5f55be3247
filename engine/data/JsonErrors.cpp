#include "engine/data/JsonErrors.h"

namespace engine {

std::string PlainMessage(const std::exception& error) {       // "[json.exception.parse_error.101] parse error at line 1, …"
    const std::string message = error.what();
    const auto end = message.find("] ");
    return end == message.npos ? message : message.substr(end + 2);
}

} // namespace engine
