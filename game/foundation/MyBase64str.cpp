#include "game/foundation/MyBase64str.h"
#include "engine/files/Ciphers.h"
#include <stdexcept>
#include <unicode/ucnv.h>

namespace game {

static std::string ConvertEncoding(const std::string& bytes, const char* from, const char* to) {
    UErrorCode error = U_ZERO_ERROR;
    const int32_t length = ucnv_convert(to, from, nullptr, 0, bytes.data(), int32_t(bytes.size()), &error);
    std::string converted(size_t(length), '\0');
    error = U_ZERO_ERROR;
    ucnv_convert(to, from, converted.data(), length, bytes.data(), int32_t(bytes.size()), &error);
    if (U_FAILURE(error)) throw std::invalid_argument("Cannot convert from " + std::string(from) + " to " + to + ".");
    return converted;
}

MyBase64str::MyBase64str(std::string encoding) : m_Encoding(std::move(encoding)) { ConvertEncoding(" ", "utf-8", m_Encoding.c_str()); }

std::string MyBase64str::Encode(const std::string& text) const {
    return engine::Ciphers::ToBase64(ConvertEncoding(text, "utf-8", m_Encoding.c_str()));
}

std::string MyBase64str::Decode(const std::string& base64) const {
    return ConvertEncoding(engine::Ciphers::FromBase64(base64), m_Encoding.c_str(), "utf-8");
}

} // namespace game
