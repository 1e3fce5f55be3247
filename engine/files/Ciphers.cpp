/*
 * Wraps OpenSSL's hashes, random bytes, Base64 and AES, and runs a Rijndael with blocks of 32
 * bytes in CBC mode by hand. Results are strings sized for the most a call can write and then cut
 * to what it wrote. `Check` turns bad input into `std::invalid_argument`, while a failing hash or
 * random source throws `std::runtime_error`, so callers can tell damaged data from a broken
 * library.
 */
#include "engine/files/Ciphers.h"
#include "engine/files/Rijndael.h"

#include <memory>
#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <openssl/hmac.h>
#include <openssl/rand.h>
#include <stdexcept>

namespace engine {

static const unsigned char* Raw(std::string_view bytes) { return reinterpret_cast<const unsigned char*>(bytes.data()); }

static unsigned char* Raw(std::string& bytes) { return reinterpret_cast<unsigned char*>(bytes.data()); }

static void Check(bool good, const char* problem) {
    if (!good) throw std::invalid_argument(problem);
}

std::string Ciphers::Sha256(std::string_view bytes) {
    std::string digest(32, '\0');
    if (!EVP_Digest(bytes.data(), bytes.size(), Raw(digest), nullptr, EVP_sha256(), nullptr)) throw std::runtime_error("SHA-256 failed");
    return digest;
}

std::string Ciphers::HmacSha256(std::string_view key, std::string_view bytes) {
    std::string digest(32, '\0');
    const auto* done = HMAC(EVP_sha256(), key.data(), int(key.size()), Raw(bytes), bytes.size(), Raw(digest), nullptr);
    if (!done) throw std::runtime_error("HMAC failed");
    return digest;
}

std::string Ciphers::RandomBytes(size_t count) {
    std::string bytes(count, '\0');
    // Only 1 means success; the call can also report failure with a negative number, which a plain
    // truth test would let through.
    if (RAND_bytes(Raw(bytes), int(count)) != 1) throw std::runtime_error("no random bytes");
    return bytes;
}

std::string Ciphers::ToBase64(std::string_view bytes) {
    // Every 3 bytes begun take 4 letters: 4 bytes need (4 + 2) / 3 * 4 = 8, and one more for the
    // closing zero. The returned count leaves that zero out, so the resize cuts it off.
    std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');   // OpenSSL ends it with a zero
    text.resize(size_t(EVP_EncodeBlock(Raw(text), Raw(bytes), int(bytes.size()))));
    return text;
}

std::string Ciphers::FromBase64(std::string_view text) {
    // Without a `=` the search gives `npos`, and `min` makes that the whole length, so the padding
    // is 0.
    const size_t letters = std::min(text.find('='), text.size());
    const size_t padding = text.size() - letters;
    // After the first `=` nothing else may follow, so `TQ=A` is refused here.
    Check(padding <= 2 && text.find_first_not_of('=', letters) == text.npos, "not Base64");
    std::string bytes(text.size() / 4 * 3 + 3, '\0');
    const int count = EVP_DecodeBlock(Raw(bytes), Raw(text), int(text.size()));
    // The decoder returns -1 for letters or lengths it cannot take. The cast keeps the comparison
    // signed; as `size_t`, -1 would pass as a huge count.
    Check(count >= int(padding), "not Base64");
    // `TQ==` decodes to 3 bytes, of which 2 stand for the padding, so the single byte `M` remains.
    bytes.resize(size_t(count) - padding);                    // the padding was decoded to zeros
    return bytes;
}

static std::string RunAes(bool encrypt, std::string_view key, std::string_view start, std::string_view bytes) {
    Check(key.size() == 16 && start.size() == 16, "a key and a start block of 16 bytes are needed");
    const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> cipher(EVP_CIPHER_CTX_new(), &EVP_CIPHER_CTX_free);
    // PKCS7 adds 1 to 16 bytes when encrypting: 16 bytes become 32, and 5 become 16.
    std::string result(bytes.size() + 16, '\0');
    int count = 0;
    int countOfLast = 0;
    // The last call writes behind what the update wrote. When decrypting it also checks the
    // padding, which is how damaged data or a wrong key usually shows.
    const bool good = EVP_CipherInit_ex(cipher.get(), EVP_aes_128_cbc(), nullptr, Raw(key), Raw(start), encrypt) &&
                      EVP_CipherUpdate(cipher.get(), Raw(result), &count, Raw(bytes), int(bytes.size())) &&
                      EVP_CipherFinal_ex(cipher.get(), Raw(result) + count, &countOfLast);
    Check(good, "damaged data or a wrong key");
    result.resize(size_t(count + countOfLast));
    return result;
}

std::string Ciphers::EncryptAes(std::string_view key, std::string_view start, std::string_view plain) {
    return RunAes(true, key, start, plain);
}

std::string Ciphers::DecryptAes(std::string_view key, std::string_view start, std::string_view encrypted) {
    return RunAes(false, key, start, encrypted);
}

static void Chain(Rijndael::Block& block, const Rijndael::Block& previous) {
    for (size_t i = 0; i < block.size(); ++i) block[i] ^= previous[i];
}

static void AppendBlock(std::string& bytes, const Rijndael::Block& block) {
    bytes.append(reinterpret_cast<const char*>(block.data()), sizeof block);
}

std::string Ciphers::EncryptRijndael(std::string_view key, std::string_view start, std::string_view plain) {
    Check(start.size() == 32, "a start block of 32 bytes is needed");
    const Rijndael cipher(key);
    Rijndael::Block previous = Rijndael::ToBlock(start);
    std::string encrypted;
    // A last piece shorter than 32 bytes still makes a whole block, so 40 bytes become 64. An
    // empty text stays empty, as no padding block is added.
    for (size_t place = 0; place < plain.size(); place += 32) {
        Rijndael::Block block = Rijndael::ToBlock(plain.substr(place, 32));
        Chain(block, previous);
        // CBC mixes each block with the encrypted one before it, so `previous` takes the result
        // and not the plain block.
        previous = cipher.Encrypt(block);
        AppendBlock(encrypted, previous);
    }
    return encrypted;
}

std::string Ciphers::DecryptRijndael(std::string_view key, std::string_view start, std::string_view encrypted) {
    Check(start.size() == 32, "a start block of 32 bytes is needed");
    Check(encrypted.size() % 32 == 0, "damaged data");
    const Rijndael cipher(key);
    Rijndael::Block previous = Rijndael::ToBlock(start);
    std::string plain;
    for (size_t place = 0; place < encrypted.size(); place += 32) {
        const Rijndael::Block current = Rijndael::ToBlock(encrypted.substr(place, 32));
        Rijndael::Block block = cipher.Decrypt(current);
        Chain(block, previous);
        AppendBlock(plain, block);
        // The block as it was encrypted goes into the next round, not the plain one, to mirror
        // what `EncryptRijndael` chained.
        previous = current;
    }
    // For nothing but zeros the search gives `npos`, and adding 1 wraps it to 0, which leaves an
    // empty text. Plain data that itself ends in zeros comes back shorter.
    plain.resize(plain.find_last_not_of('\0') + 1);
    return plain;
}

bool Ciphers::AreEqual(std::string_view a, std::string_view b) {
    // The sizes are compared first because `CRYPTO_memcmp` reads the same number of bytes from
    // both.
    return a.size() == b.size() && CRYPTO_memcmp(a.data(), b.data(), a.size()) == 0;
}

std::string Ciphers::PercentEscape(std::string_view text) {
    static constexpr std::string_view kept = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_.~!'()*";
    static constexpr char digits[] = "0123456789ABCDEF";
    std::string escaped;
    for (const char letter : text) {
        if (kept.find(letter) != kept.npos) {
            escaped += letter;
        } else {
            escaped += '%';
            // `char` may be signed, and a negative one would give a negative index; the cast
            // prevents that. The bytes C3 A9 of an `é` become `%C3%A9`.
            escaped += digits[uint8_t(letter) >> 4];
            escaped += digits[uint8_t(letter) & 15];
        }
    }
    return escaped;
}

} // namespace engine
