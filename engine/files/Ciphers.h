#pragma once
#include <string>
#include <string_view>

namespace engine {

/// Bytes travel as `std::string`. Keys and start blocks of a wrong length throw `std::invalid_argument`, as does
/// encrypted data that cannot have come from the same cipher.
class Ciphers {
public:
    static std::string Sha256(std::string_view bytes);        // 32 bytes
    static std::string HmacSha256(std::string_view key, std::string_view bytes);              // 32 bytes
    static std::string RandomBytes(size_t count);             // fit for keys

    static std::string ToBase64(std::string_view bytes);      // with padding, on one line
    static std::string FromBase64(std::string_view text);

    /// AES-128 in CBC mode with PKCS7 padding. Key and start block: 16 bytes each.
    static std::string EncryptAes(std::string_view key, std::string_view start, std::string_view plain);
    static std::string DecryptAes(std::string_view key, std::string_view start, std::string_view encrypted);

    /// Rijndael with blocks of 256 bits in CBC mode, filled up with zeros. Key and start block: 32 bytes each.
    /// Decrypting takes all zeros off the end.
    static std::string EncryptRijndael(std::string_view key, std::string_view start, std::string_view plain);
    static std::string DecryptRijndael(std::string_view key, std::string_view start, std::string_view encrypted);

    /// Takes as long wherever they differ, so that nobody can guess a signature letter by letter.
    static bool AreEqual(std::string_view a, std::string_view b);

    /// Leaves `A-Z a-z 0-9 - _ . ~ ! ' ( ) *`; every other byte becomes `%` and two upper-case digits.
    static std::string PercentEscape(std::string_view text);
};

} // namespace engine
