#pragma once
#include <string>

namespace game {

/// Texts as Base64 of their bytes in another encoding: `MyBase64str("shift_jis")`.
class MyBase64str {
public:
    /// Throws `std::invalid_argument` for an unknown encoding.
    explicit MyBase64str(std::string encoding);
    std::string Encode(const std::string& text) const;
    std::string Decode(const std::string& base64) const;

private:
    std::string m_Encoding;
};

} // namespace game
