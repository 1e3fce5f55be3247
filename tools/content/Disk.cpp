/*
 * Reads, replaces, lists and fingerprints files. New bytes go to a second file beside the target,
 * and a rename then puts it in the target's place, so a reader meets the old content or the new,
 * not half of it. A killed write leaves that second file behind, which is known by its ending. The
 * folder walk returns names in sorted order, and the folder's fingerprint relies on that.
 */
#include "tools/content/Disk.h"
#include "engine/files/Ciphers.h"
#include "engine/files/Files.h"
#include "engine/values/Text.h"
#include <cerrno>
#include <fstream>
#include <system_error>
#include <unistd.h>

namespace content {

namespace fs = std::filesystem;

std::optional<std::string> ReadFile(const fs::path& file) {
    try {
        return engine::Files::Read(file);
    } catch (const fs::filesystem_error&) {
        return {};
    }
}

static constexpr const char* unfinishedEnding = ".unfinished";

static void WriteAll(const fs::path& file, std::string_view bytes) {
    std::ofstream stream(file, std::ios::binary);
    stream.write(bytes.data(), std::streamsize(bytes.size()));
    // The stream remembers a failed open or write, so this one check covers them as well as the
    // flush.
    if (!stream.flush()) throw std::system_error(errno, std::generic_category());
}

void WriteFile(const fs::path& file, std::string_view bytes) {
    // A missing file gives no value, which differs even from empty bytes, so an empty file is
    // still created.
    if (ReadFile(file) == bytes) return;
    fs::path unfinished = file;
    // It lies in the target's own folder because a rename can't cross file systems.
    unfinished += unfinishedEnding + std::to_string(gettid());            // another task or build may write the same
    try {
        fs::create_directories(file.parent_path());
        WriteAll(unfinished, bytes);
        fs::rename(unfinished, file);
    } catch (const std::system_error& failure) {
        std::error_code ignored;
        fs::remove(unfinished, ignored);
        throw CannotWrite("cannot write " + file.string() + ": " + failure.code().message());
    }
}

void RemoveUnfinished(const fs::path& folder) {
    // "home.svg.unfinished71" has the extension ".unfinished71". The list is complete before the
    // first removal, so no file vanishes under a running walk.
    for (const auto& [name, file] : FilesBelow(folder))
        if (file.extension().string().starts_with(unfinishedEnding)) fs::remove(file);
}

std::map<std::string, fs::path> FilesBelow(const fs::path& folder) {
    std::map<std::string, fs::path> files;
    if (!fs::is_directory(folder)) return files;
    for (const fs::directory_entry& entry : fs::recursive_directory_iterator(folder))
        if (entry.is_regular_file()) files.emplace(entry.path().lexically_relative(folder).generic_string(), entry.path());
    return files;
}

std::string Stamp(const fs::path& file) {
    std::error_code missing;
    const auto size = fs::file_size(file, missing);
    const auto date = fs::last_write_time(file, missing);
    return missing ? "" : std::to_string(size) + " " + std::to_string(date.time_since_epoch().count());
}

std::string Fingerprint(std::string_view bytes) { return engine::ToHex(engine::Ciphers::Sha256(bytes).substr(0, 16)); }

std::string FolderFingerprint(const fs::path& folder) {
    std::string all;
    // The map is sorted, so the order in which the disk lists the files doesn't change the result.
    for (const auto& [name, file] : FilesBelow(folder)) all += name + " " + Fingerprint(ReadFile(file).value_or("")) + "\n";
    return Fingerprint(all);
}

} // namespace content
