/*
 * Reads and writes zip archives in memory through libzip. The constructor opens an archive over
 * its own copy of the bytes, and Read unpacks one file at a time under a lock. Write builds a new
 * archive in a growing buffer, closes it so that libzip produces the bytes, and then reads the
 * buffer back.
 */
#include "engine/assets/ZipArchive.h"
#include <memory>
#include <stdexcept>
#include <zip.h>

namespace engine {

static constexpr zip_uint64_t largestFile = 1 << 30;          // bytes; what announces more is no file of the game

static std::runtime_error ZipError(const std::string& what, zip_error_t* error) {
    return std::runtime_error(what + ": " + zip_error_strerror(error));
}

ZipArchive::ZipArchive(std::string bytes) : m_Bytes(std::move(bytes)) {
    zip_error_t error;
    zip_error_init(&error);
    // The 0 means that libzip neither copies nor frees the buffer, so m_Bytes must stay unchanged
    // for as long as m_Zip is open.
    zip_source_t* source = zip_source_buffer_create(m_Bytes.data(), m_Bytes.size(), 0, &error);
    m_Zip = source ? zip_open_from_source(source, ZIP_RDONLY | ZIP_CHECKCONS, &error) : nullptr;
    if (m_Zip) return;
    // Only a successful open hands the source to the archive; after a failure it is still ours.
    if (source) zip_source_free(source);
    // The message is copied before the error that owns its text is cleaned up.
    const auto failure = ZipError("no archive", &error);
    zip_error_fini(&error);
    throw failure;
}

ZipArchive::~ZipArchive() { zip_discard(m_Zip); }

std::string ZipArchive::Read(const std::string& file) {
    try {
        return ReadWhole(file);
    } catch (const std::runtime_error&) {
        m_IsDamaged = true;
        throw;
    }
}

std::string ZipArchive::ReadWhole(const std::string& name) {
    // Held for the whole read, because a libzip archive must not be used by two threads at once.
    const std::lock_guard lock(m_Mutex);
    zip_stat_t facts;
    if (zip_stat(m_Zip, name.c_str(), 0, &facts) != 0 || !(facts.valid & ZIP_STAT_SIZE)) throw ZipError(name, zip_get_error(m_Zip));
    // Checked before the string is allocated: the size is only what the archive claims, and a
    // broken one may claim anything.
    if (facts.size > largestFile) throw std::runtime_error(name + " is too large");
    const std::unique_ptr<zip_file_t, decltype(&zip_fclose)> file(zip_fopen_index(m_Zip, facts.index, 0), &zip_fclose);
    if (!file) throw ZipError(name, zip_get_error(m_Zip));
    std::string bytes(facts.size, '\0');
    for (size_t done = 0; done < bytes.size();) {
        const zip_int64_t count = zip_fread(file.get(), bytes.data() + done, bytes.size() - done);
        // A read may bring fewer bytes than asked for, hence the loop; 0 here means that the data
        // ended before the announced size.
        if (count <= 0) throw ZipError(name, zip_file_get_error(file.get()));
        done += size_t(count);
    }
    char beyond;                                              // reading to the very end checks the sum
    if (zip_fread(file.get(), &beyond, 1) != 0) throw ZipError(name, zip_file_get_error(file.get()));
    return bytes;
}

std::string ZipArchive::Write(const std::vector<File>& files) {
    zip_error_t error;
    zip_error_init(&error);
    zip_source_t* source = zip_source_buffer_create(nullptr, 0, 0, &error);
    zip_t* archive = source ? zip_open_from_source(source, ZIP_TRUNCATE, &error) : nullptr;
    if (!archive) throw ZipError("a new archive", &error);
    zip_source_keep(source);                                  // it outlives the archive and holds the result
    const std::unique_ptr<zip_source_t, decltype(&zip_source_free)> result(source, &zip_source_free);
    for (const File& file : files) {
        // The bytes are not copied but read in zip_close, so `files` must live until then.
        zip_source_t* content = zip_source_buffer(archive, file.bytes.data(), file.bytes.size(), 0);
        const zip_int64_t index = content ? zip_file_add(archive, file.name.c_str(), content, ZIP_FL_ENC_UTF_8) : -1;
        if (index < 0) {
            const auto failure = ZipError(file.name, zip_get_error(archive));
            // Adding takes over the content only when it succeeds.
            if (content) zip_source_free(content);
            zip_discard(archive);
            throw failure;
        }
        // Without a fixed date the current time would be written, and equal files would give
        // different bytes. The value packs years since 1980, month and day: 0 << 9 | 1 << 5 | 1 is
        // 0x21.
        zip_file_set_dostime(archive, zip_uint64_t(index), 0, 0x21, 0);       // 1980-01-01, the earliest there is
        zip_set_file_compression(archive, zip_uint64_t(index), file.packed ? ZIP_CM_DEFLATE : ZIP_CM_STORE, 0);
    }
    if (zip_close(archive) != 0) {
        const auto failure = ZipError("a new archive", zip_get_error(archive));
        // A failed close leaves the archive open, so it still has to be discarded.
        zip_discard(archive);
        throw failure;
    }
    zip_stat_t facts;
    zip_source_stat(source, &facts);
    std::string bytes(facts.size, '\0');
    zip_source_open(source);
    const zip_int64_t count = zip_source_read(source, bytes.data(), bytes.size());
    zip_source_close(source);
    if (count != zip_int64_t(bytes.size())) throw ZipError("a new archive", zip_source_error(source));
    return bytes;
}

} // namespace engine
