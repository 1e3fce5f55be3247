#pragma once
#include <array>
#include <cstdint>
#include <string_view>

namespace engine {

/// The block cipher with blocks and keys of 256 bits, which the standardised form (AES) leaves out.
class Rijndael {
public:
    using Block = std::array<uint32_t, 8>;                    // one column a number, its top row in the lowest byte

    explicit Rijndael(std::string_view key);                  // 32 bytes, else throws `std::invalid_argument`
    Block Encrypt(const Block& plain) const;
    Block Decrypt(const Block& encrypted) const;

    static Block ToBlock(std::string_view bytes);             // up to 32 bytes, filled up with zeros

private:
    static constexpr int Rounds = 14;
    std::array<Block, Rounds + 1> m_Keys;
    std::array<Block, Rounds + 1> m_DecryptionKeys;
};

} // namespace engine
