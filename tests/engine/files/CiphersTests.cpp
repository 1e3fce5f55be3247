/*
 * Holds the ciphers and text encodings to fixed expected bytes, to round trips and to exceptions
 * for malformed input. The fixed bytes matter most: a change of mode, padding or key handling
 * could still decrypt its own output, but would no longer match them. Binary values come from two
 * helpers, one reading hex digits and one making runs of consecutive bytes for keys and initial
 * vectors.
 */
#include "engine/files/Ciphers.h"

#include <gtest/gtest.h>

using namespace engine;

// Takes two digits for each byte, so "2b7e" becomes 0x2b and 0x7e. The count of digits should be
// even, as a last single digit would become a byte of its own.
static std::string FromHex(std::string_view digits) {
    std::string bytes;
    for (size_t i = 0; i < digits.size(); i += 2) bytes += char(std::stoi(std::string(digits.substr(i, 2)), nullptr, 16));
    return bytes;
}

// Counting(32, 32) gives the bytes 32 to 63, which makes a vector that differs from the key
// Counting(0, 32).
static std::string Counting(int first, int count) {
    std::string bytes;
    for (int i = 0; i < count; ++i) bytes += char(first + i);
    return bytes;
}

TEST(Ciphers, PublishedExamplesComeOut) {
    EXPECT_EQ(Ciphers::HmacSha256("Jefe", "what do ya want for nothing?"),
              FromHex("5bdcc146bf60754e6a042426089575c75a003f089d2739839dec58b964ec3843"));

    const std::string key = FromHex("2b7e151628aed2a6abf7158809cf4f3c");
    const std::string plain = FromHex("6bc1bee22e409f96e93d7e117393172aae2d8a571e03ac9c9eb76fac45af8e51");
    const std::string encrypted = Ciphers::EncryptAes(key, Counting(0, 16), plain);
    // The 32 bytes of plain text fill two blocks of 16, and a third holds nothing but padding: 48
    // in all. Only the first two are compared with the expected bytes.
    EXPECT_EQ(encrypted.substr(0, 32), FromHex("7649abac8119b246cee98e9b12e9197d5086cb9b507219ee95db113a917678b2"));
    EXPECT_EQ(encrypted.size(), 48u) << "a whole block of padding";
    EXPECT_EQ(Ciphers::DecryptAes(key, Counting(0, 16), encrypted), plain);
}

TEST(Ciphers, RijndaelWithLargeBlocks) {
    const std::string key = FromHex("2b7e151628aed2a6abf7158809cf4f3c762e7160f38b4da56a784d9045190cfe");
    const std::string block = FromHex("3243f6a8885a308d313198a2e03707344a4093822299f31d0082efa98ec4e6c8");
    // A text of exactly one 32-byte block comes out as 32 bytes: unlike with AES above, no block
    // of padding is added.
    EXPECT_EQ(Ciphers::EncryptRijndael(key, std::string(32, '\0'), block),
              FromHex("a49406115dfb30a40418aafa4869b7c6a886ff31602a7dd19c889dc64f7e4e7a"));

    // These are 44 bytes in UTF-8, 18 for the six Japanese characters and 26 for the rest, so they
    // are filled up to two blocks, 64 bytes. Decrypting has to take the filling off again.
    const std::string text = "宵峠を走る。Night drive over the pass.";
    const std::string encrypted = Ciphers::EncryptRijndael(Counting(0, 32), Counting(32, 32), text);
    EXPECT_EQ(encrypted, FromHex("d59b5b67aac279115636019d49a3fe0880c05ecafcf4b02efe059ecaaa9819f7"
                                 "58cceed3314d34d0ef6dc080e43fa49cf99381db9c6c0e085dba847e98f82e77"));
    EXPECT_EQ(Ciphers::DecryptRijndael(Counting(0, 32), Counting(32, 32), encrypted), text);
    EXPECT_EQ(Ciphers::EncryptRijndael(key, block, ""), "");
}

TEST(Ciphers, Base64AndPercentSigns) {
    // One byte left over gives two equals signs, two bytes give one, three give none. The last
    // case needs its explicit length, as a plain literal would end at the zero byte.
    const std::pair<std::string, std::string> cases[] = {
        {"", ""}, {"f", "Zg=="}, {"fo", "Zm8="}, {"foo", "Zm9v"}, {std::string("\0\xff", 2), "AP8="},
    };
    for (const auto& [bytes, text] : cases) {
        EXPECT_EQ(Ciphers::ToBase64(bytes), text);
        EXPECT_EQ(Ciphers::FromBase64(text), bytes);
    }
    // A space becomes %20 and not a plus sign, and a character outside ASCII is escaped byte by
    // byte, three times for this one.
    EXPECT_EQ(Ciphers::PercentEscape("aZ09-_.~!'()* +/&峠"), "aZ09-_.~!'()*%20%2B%2F%26%E5%B3%A0");
}

TEST(Ciphers, WrongInputThrows) {
    // Missing, surplus or misplaced equals signs are refused, and so are foreign characters after
    // a complete group.
    for (const char* text : {"Zg=", "Zg", "Z===", "Z=g=", "Zm9v!!!!"})
        EXPECT_THROW(Ciphers::FromBase64(text), std::invalid_argument) << text;
    const std::string key = Counting(0, 16);
    const std::string encrypted = Ciphers::EncryptAes(key, key, "save");
    EXPECT_THROW(Ciphers::EncryptAes("short", key, "save"), std::invalid_argument);
    // "save" encrypts to one block of 16 bytes; without its first byte, 15 are left, which is no
    // whole block.
    EXPECT_THROW(Ciphers::DecryptAes(key, key, encrypted.substr(1)), std::invalid_argument);
    // The key has 16 bytes here, where the large-block cipher is otherwise given 32.
    EXPECT_THROW(Ciphers::EncryptRijndael(key, Counting(0, 32), "save"), std::invalid_argument);
    EXPECT_THROW(Ciphers::DecryptRijndael(Counting(0, 32), Counting(0, 32), "cut"), std::invalid_argument);
}
