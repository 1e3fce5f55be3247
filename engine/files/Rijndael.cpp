#include "engine/files/Rijndael.h"

#include <bit>
#include <cstring>
#include <stdexcept>

namespace engine {

using RijndaelTable = std::array<uint32_t, 256>;
using RijndaelShifts = std::array<int, 4>;

// Columns by which each row is turned, for blocks of eight columns.
static constexpr RijndaelShifts rowShifts = {0, 1, 3, 4};
static constexpr RijndaelShifts rowShiftsBack = {0, 7, 5, 4};

static constexpr uint8_t Twice(uint8_t a) { return uint8_t(a << 1 ^ (a & 0x80 ? 0x1b : 0)); }

// Multiplication of polynomials over two elements, modulo x^8 + x^4 + x^3 + x + 1.
static constexpr uint8_t Multiply(uint8_t a, uint8_t b) {
    uint8_t product = 0;
    for (; b; b >>= 1, a = Twice(a)) {
        if (b & 1) product ^= a;
    }
    return product;
}

static constexpr uint32_t Column(uint8_t value, std::array<uint8_t, 4> factors) {
    uint32_t column = 0;
    for (int row = 0; row < 4; ++row) column |= uint32_t(Multiply(value, factors[row])) << 8 * row;
    return column;
}

namespace {

/// What a byte of the top row adds to its new column: substituted alone (last round), or substituted and mixed.
struct RijndaelTables {
    RijndaelTable substituted{}, mixed{};
    RijndaelTable substitutedBack{}, mixedBack{};

    constexpr RijndaelTables() {
        uint8_t power = 1;                                    // runs through all values but 0 ...
        uint8_t inverse = 1;                                  // ... while this is 1 / power
        do {
            power = Multiply(power, 0x03);
            inverse = Multiply(inverse, 0xf6);
            Set(power,
                uint8_t(inverse ^ std::rotl(inverse, 1) ^ std::rotl(inverse, 2) ^ std::rotl(inverse, 3) ^ std::rotl(inverse, 4) ^ 0x63));
        } while (power != 1);
        Set(0, 0x63);
    }

    constexpr void Set(uint8_t plain, uint8_t substitute) {
        substituted[plain] = substitute;
        mixed[plain] = Column(substitute, {2, 1, 1, 3});
        substitutedBack[substitute] = plain;
        mixedBack[substitute] = Column(plain, {14, 9, 13, 11});
    }
};

} // namespace

static const RijndaelTables tables;

static uint32_t Substitute(uint32_t column, const RijndaelTable& table) {
    uint32_t result = 0;
    for (int row = 0; row < 4; ++row) result ^= std::rotl(table[column >> 8 * row & 0xff], 8 * row);
    return result;
}

static Rijndael::Block AddKey(Rijndael::Block block, const Rijndael::Block& key) {
    for (size_t i = 0; i < block.size(); ++i) block[i] ^= key[i];
    return block;
}

static Rijndael::Block Round(const Rijndael::Block& in, const RijndaelTable& table, const RijndaelShifts& shifts,
                             const Rijndael::Block& key) {
    Rijndael::Block out = key;
    for (int column = 0; column < 8; ++column) {
        for (int row = 0; row < 4; ++row) {
            const uint32_t source = in[(column + shifts[row]) % 8];
            out[column] ^= std::rotl(table[source >> 8 * row & 0xff], 8 * row);
        }
    }
    return out;
}

Rijndael::Block Rijndael::ToBlock(std::string_view bytes) {
    Block block{};
    std::memcpy(block.data(), bytes.data(), std::min(bytes.size(), sizeof block));
    return block;
}

Rijndael::Rijndael(std::string_view key) {
    if (key.size() != sizeof(Block)) throw std::invalid_argument("a key of 32 bytes is needed");
    m_Keys[0] = ToBlock(key);
    uint8_t constant = 1;
    for (int round = 1; round <= Rounds; ++round) {
        uint32_t previous = std::rotr(m_Keys[round - 1][7], 8);
        for (int column = 0; column < 8; ++column) {
            if (column % 4 == 0) previous = Substitute(previous, tables.substituted);
            if (column == 0) previous ^= constant;
            previous ^= m_Keys[round - 1][column];
            m_Keys[round][column] = previous;
        }
        constant = Twice(constant);
    }
    // Decryption mixes before it adds the key, so the keys of the inner rounds are mixed as well.
    m_DecryptionKeys = m_Keys;
    for (int round = 1; round < Rounds; ++round) {
        for (uint32_t& column : m_DecryptionKeys[round]) column = Substitute(Substitute(column, tables.substituted), tables.mixedBack);
    }
}

Rijndael::Block Rijndael::Encrypt(const Block& plain) const {
    Block block = AddKey(plain, m_Keys[0]);
    for (int round = 1; round < Rounds; ++round) block = Round(block, tables.mixed, rowShifts, m_Keys[round]);
    return Round(block, tables.substituted, rowShifts, m_Keys[Rounds]);
}

Rijndael::Block Rijndael::Decrypt(const Block& encrypted) const {
    Block block = AddKey(encrypted, m_DecryptionKeys[Rounds]);
    for (int round = Rounds - 1; round > 0; --round) block = Round(block, tables.mixedBack, rowShiftsBack, m_DecryptionKeys[round]);
    return Round(block, tables.substitutedBack, rowShiftsBack, m_DecryptionKeys[0]);
}

} // namespace engine
