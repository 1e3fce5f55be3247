#pragma once
#include <string>
#include <string_view>

namespace game {

/// Texts in AES-128 as the development server sends them: ASCII inside, Base64 outside. Throws `std::invalid_argument` for what
/// does not come from the same key.
class OpenSslAES128 {
public:
    /// 16 letters each. Without a start block that of the settings counts.
    explicit OpenSslAES128(std::string key, std::string iv = {});

    /// What ASCII lacks becomes "?".
    std::string Encryptor(std::string_view textToEncrypt) const;
    std::string Decryptor(std::string_view textToDecrypt) const;

private:
    std::string cryptKey, cryptIV;
};

/// Texts in Rijndael with blocks of 32 bytes, Base64 outside. Key and start block have 32 letters each; without them those of the
/// settings count.
class Crypt {
public:
    static std::string Encrypt(std::string_view source, std::string cryptKey = {}, std::string cryptIV = {});
    /// The zeros that filled the last block stay at the text's end.
    static std::string Decrypt(std::string_view encrypted, std::string cryptKey = {}, std::string cryptIV = {});
};

/// Everything else becomes "?".
std::string ToAscii(std::string_view text);

} // namespace game
