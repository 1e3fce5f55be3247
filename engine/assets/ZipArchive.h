#pragma once
#include <atomic>
#include <mutex>
#include <string>
#include <vector>

struct zip;

namespace engine {

/// A zip file in memory. It may be read on any thread. What is broken throws `std::runtime_error`.
class ZipArchive {
public:
    explicit ZipArchive(std::string bytes);
    ~ZipArchive();
    ZipArchive(const ZipArchive&) = delete;

    const std::string& bytes() const { return m_Bytes; }
    std::string Read(const std::string& file);
    /// Some file could not be read: its bytes are not those that were packed.
    bool isDamaged() const { return m_IsDamaged; }

    struct File {
        std::string name;
        std::string bytes;
        bool packed = true;                                   // false for what is compressed already
    };
    /// The same files always give the same bytes.
    static std::string Write(const std::vector<File>& files);

private:
    std::string ReadWhole(const std::string& file);

    const std::string m_Bytes;
    std::atomic<bool> m_IsDamaged = false;
    std::mutex m_Mutex;
    zip* m_Zip = nullptr;
};

} // namespace engine
