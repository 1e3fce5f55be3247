#include "engine/files/Files.h"

#include <algorithm>
#include <cerrno>
#include <fcntl.h>
#include <unistd.h>

namespace engine {

using Path = Files::Path;

// Ends the names of files that are being written. One that an interrupted program left behind is overwritten by the next write.
static constexpr std::string_view unfinishedEnding = ".unfinished";

[[noreturn]] static void FailOnFile(const char* what, const Path& path) {
    throw std::filesystem::filesystem_error(what, path, std::error_code(errno, std::generic_category()));
}

namespace {

class FileDescriptor {
public:
    FileDescriptor(const Path& path, int flags) : m_Path(path), m_Number(open(path.c_str(), flags | O_CLOEXEC, 0666)) {
        if (m_Number < 0) FailOnFile("cannot open", path);
    }
    ~FileDescriptor() { close(m_Number); }
    FileDescriptor(const FileDescriptor&) = delete;

    std::string ReadAll() const {
        std::string bytes;
        char part[64 * 1024];
        for (;;) {
            const ssize_t count = read(m_Number, part, sizeof part);
            if (count == 0) return bytes;
            if (count > 0) bytes.append(part, size_t(count));
            else if (errno != EINTR) FailOnFile("cannot read", m_Path);
        }
    }

    void WriteAll(std::string_view bytes) const {
        while (!bytes.empty()) {
            const ssize_t count = write(m_Number, bytes.data(), bytes.size());
            if (count >= 0) bytes.remove_prefix(size_t(count));
            else if (errno != EINTR) FailOnFile("cannot write", m_Path);
        }
    }

    void Sync() const {
        if (fsync(m_Number) == 0 || errno == EINVAL) return;  // some file systems have nothing to do for folders
        FailOnFile("cannot write", m_Path);
    }

private:
    Path m_Path;
    int m_Number;
};

} // namespace

bool Files::Exists(const Path& path) { return std::filesystem::exists(path); }

std::string Files::Read(const Path& path) { return FileDescriptor(path, O_RDONLY).ReadAll(); }

void Files::Write(const Path& path, std::string_view bytes) {
    CreateFolder(path.parent_path());
    Path unfinished = path;
    unfinished += unfinishedEnding;
    try {
        FileDescriptor(unfinished, O_WRONLY | O_CREAT | O_TRUNC).WriteAll(bytes);
        Replace(unfinished, path);
    } catch (...) {
        std::error_code ignored;
        std::filesystem::remove(unfinished, ignored);
        throw;
    }
}

std::vector<std::string> Files::List(const Path& folder) {
    std::vector<std::string> names;
    if (!Exists(folder)) return names;
    for (const auto& entry : std::filesystem::directory_iterator(folder)) {
        std::string name = entry.path().filename().string();
        if (!name.ends_with(unfinishedEnding)) names.push_back(std::move(name));
    }
    std::sort(names.begin(), names.end());
    return names;
}

void Files::Delete(const Path& path) { std::filesystem::remove_all(path); }

void Files::CreateFolder(const Path& folder) {
    if (!folder.empty()) std::filesystem::create_directories(folder);
}

void Files::Replace(const Path& complete, const Path& target) {
    FileDescriptor(complete, O_RDONLY).Sync();
    std::filesystem::rename(complete, target);
    const Path folder = target.parent_path();
    FileDescriptor(folder.empty() ? Path(".") : folder, O_RDONLY | O_DIRECTORY).Sync();
}

} // namespace engine
