#include "server/Identity.h"
#include "engine/files/Files.h"

#include <openssl/evp.h>
#include <openssl/pem.h>
#include <openssl/rand.h>
#include <openssl/x509v3.h>

namespace server {

using engine::Files;

namespace {

template <auto free> struct Freer {
    template <class T> void operator()(T* object) const { free(object); }
};
using Key = std::unique_ptr<EVP_PKEY, Freer<EVP_PKEY_free>>;
using Certificate = std::unique_ptr<X509, Freer<X509_free>>;
using Text = std::unique_ptr<BIO, Freer<BIO_free>>;

// The clock of a device may show any day.
constexpr const char* begin = "19700101000000Z";
constexpr const char* end = "99991231235959Z";

void Require(bool succeeded) {
    if (!succeeded) throw std::runtime_error("The local server's certificate can't be made.");
}

// --- making ---------------------------------------------------------------------------------------------------------

void AddExtension(X509& certificate, X509& issuer, int kind, const char* value) {
    X509V3_CTX context;
    X509V3_set_ctx(&context, &issuer, &certificate, nullptr, nullptr, 0);
    const std::unique_ptr<X509_EXTENSION, Freer<X509_EXTENSION_free>> extension(X509V3_EXT_conf_nid(nullptr, &context, kind, value));
    Require(extension && X509_add_ext(&certificate, extension.get(), -1));
}

Certificate NewCertificate(const char* holder, EVP_PKEY& key) {
    Certificate made(X509_new());
    Require(made != nullptr);
    uint64_t number = 0;
    Require(RAND_bytes(reinterpret_cast<unsigned char*>(&number), sizeof number) == 1);
    X509_set_version(made.get(), X509_VERSION_3);
    ASN1_INTEGER_set_uint64(X509_get_serialNumber(made.get()), number >> 1);
    Require(ASN1_TIME_set_string_X509(X509_getm_notBefore(made.get()), begin) == 1 &&
            ASN1_TIME_set_string_X509(X509_getm_notAfter(made.get()), end) == 1);
    X509_set_pubkey(made.get(), &key);
    const auto* name = reinterpret_cast<const unsigned char*>(holder);
    X509_NAME_add_entry_by_txt(X509_get_subject_name(made.get()), "CN", MBSTRING_ASC, name, -1, -1, 0);
    return made;
}

void Sign(X509& certificate, X509& issuer, EVP_PKEY& issuerKey) {
    X509_set_issuer_name(&certificate, X509_get_subject_name(&issuer));
    Require(X509_sign(&certificate, &issuerKey, EVP_sha256()) > 0);
}

template <class Write> std::string Pem(Write write) {
    const Text text(BIO_new(BIO_s_mem()));
    Require(write(text.get()) == 1);
    char* bytes = nullptr;
    const long size = BIO_get_mem_data(text.get(), &bytes);
    return {bytes, size_t(size)};
}

void Make(const Identity& files) {
    const Key authorityKey(EVP_EC_gen("P-256")), key(EVP_EC_gen("P-256"));
    Require(authorityKey && key);
    const Certificate authority = NewCertificate("Yoitoge on this machine", *authorityKey);
    AddExtension(*authority, *authority, NID_basic_constraints, "critical,CA:TRUE,pathlen:0");
    AddExtension(*authority, *authority, NID_key_usage, "critical,keyCertSign");
    AddExtension(*authority, *authority, NID_subject_key_identifier, "hash");
    Sign(*authority, *authority, *authorityKey);

    const Certificate certificate = NewCertificate("localhost", *key);
    AddExtension(*certificate, *authority, NID_basic_constraints, "critical,CA:FALSE");
    AddExtension(*certificate, *authority, NID_ext_key_usage, "serverAuth");
    AddExtension(*certificate, *authority, NID_authority_key_identifier, "keyid");
    AddExtension(*certificate, *authority, NID_subject_alt_name, "DNS:localhost,IP:127.0.0.1");
    Sign(*certificate, *authority, *authorityKey);

    Files::Write(files.key,
                 Pem([&](BIO* text) { return PEM_write_bio_PrivateKey(text, key.get(), nullptr, nullptr, 0, nullptr, nullptr); }));
    std::filesystem::permissions(files.key, std::filesystem::perms::owner_read | std::filesystem::perms::owner_write);
    Files::Write(files.certificate, Pem([&](BIO* text) { return PEM_write_bio_X509(text, certificate.get()); }));
    Files::Write(files.authority, Pem([&](BIO* text) { return PEM_write_bio_X509(text, authority.get()); }));
}

// --- what is there --------------------------------------------------------------------------------------------------

template <auto read> auto ReadPem(const std::filesystem::path& file) {
    const Text text(BIO_new_file(file.c_str(), "r"));
    return text ? read(text.get(), nullptr, nullptr, nullptr) : nullptr;
}

/// Earlier versions made some that expire.
bool IsForEver(const X509& certificate) {
    const std::unique_ptr<ASN1_TIME, Freer<ASN1_TIME_free>> last(ASN1_TIME_new());
    return ASN1_TIME_set_string_X509(last.get(), end) == 1 && ASN1_TIME_compare(X509_get0_notAfter(&certificate), last.get()) == 0;
}

bool IsSound(const Identity& files) {
    const Certificate authority(ReadPem<PEM_read_bio_X509>(files.authority)), certificate(ReadPem<PEM_read_bio_X509>(files.certificate));
    const Key key(ReadPem<PEM_read_bio_PrivateKey>(files.key));
    return authority && certificate && key && IsForEver(*certificate) && X509_check_private_key(certificate.get(), key.get()) == 1 &&
           X509_verify(certificate.get(), X509_get0_pubkey(authority.get())) == 1;
}

} // namespace

Identity ProvideIdentity(const std::filesystem::path& folder) {
    const Identity files{folder / "authority.pem", folder / "certificate.pem", folder / "key.pem"};
    if (!IsSound(files)) {
        Files::CreateFolder(folder);
        std::filesystem::permissions(folder, std::filesystem::perms::owner_all);    // before the key lies in it
        Make(files);
    }
    return files;
}

} // namespace server
