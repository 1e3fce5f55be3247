#include "game/net/TextCiphers.h"
#include "engine/files/Ciphers.h"
#include "engine/values/Text.h"
#include "game/net/ServerSettings.h"

namespace game {

std::string ToAscii(std::string_view text) {
    std::string ascii;
    for (const char32_t letter : ToCodePoints(text)) ascii += letter < 128 ? char(letter) : '?';
    return ascii;
}

// --- AES ------------------------------------------------------------------------------------------------------------

OpenSslAES128::OpenSslAES128(std::string key, std::string iv) : cryptKey(std::move(key)), cryptIV(std::move(iv)) {
    if (cryptIV.empty()) cryptIV = DevelopmentSettings::Need(Servers().development().testStart, "testStart");
}

std::string OpenSslAES128::Encryptor(std::string_view textToEncrypt) const {
    return Ciphers::ToBase64(Ciphers::EncryptAes(cryptKey, cryptIV, ToAscii(textToEncrypt)));
}

std::string OpenSslAES128::Decryptor(std::string_view textToDecrypt) const {
    return ToAscii(Ciphers::DecryptAes(cryptKey, cryptIV, Ciphers::FromBase64(textToDecrypt)));
}

// --- Rijndael -------------------------------------------------------------------------------------------------------

static void UseSettings(std::string& cryptKey, std::string& cryptIV) {
    const DevelopmentSettings& settings = Servers().development();
    if (cryptKey.empty()) cryptKey = DevelopmentSettings::Need(settings.cryptKey, "cryptKey");
    if (cryptIV.empty()) cryptIV = DevelopmentSettings::Need(settings.cryptStart, "cryptStart");
}

std::string Crypt::Encrypt(std::string_view source, std::string cryptKey, std::string cryptIV) {
    UseSettings(cryptKey, cryptIV);
    return Ciphers::ToBase64(Ciphers::EncryptRijndael(cryptKey, cryptIV, source));
}

std::string Crypt::Decrypt(std::string_view encrypted, std::string cryptKey, std::string cryptIV) {
    UseSettings(cryptKey, cryptIV);
    const std::string bytes = Ciphers::FromBase64(encrypted);
    std::string text = Ciphers::DecryptRijndael(cryptKey, cryptIV, bytes);
    text.resize(bytes.size());
    return text;
}

} // namespace game
