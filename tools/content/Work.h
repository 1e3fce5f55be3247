#pragma once
#include "tools/content/Mistake.h"
#include "tools/content/Records.h"
#include <filesystem>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace content {

struct Source;

/// What a running task may touch. It notes every file, so that the task runs again exactly when one of them changes.
class Work {
public:
    Work(std::filesystem::path made, std::filesystem::path aside, std::filesystem::path bundles);

    /// A source's bytes.
    std::string Read(const Source& source);
    /// Any other file, such as an installed font. Missing: a Mistake in `asker`.
    std::string Read(const std::filesystem::path& file, const Source& asker);
    /// A file laid aside by a task that is named in `after`.
    std::string ReadAside(const std::string& path);

    /// A packaged file; the path is below the output folder.
    void Write(const std::string& path, std::string_view bytes);
    /// The same for code that writes files itself; it is given the place.
    void WriteWith(const std::string& path, const std::function<void(const std::filesystem::path&)>& write);
    /// A bundle that the game downloads, by the name under which it looks for it.
    void WriteBundle(const std::string& name, std::string_view bytes);
    /// A file for later tasks only.
    void WriteAside(const std::string& path, std::string_view bytes);

    /// Tells a mistake and goes on looking for more. The task counts as failed.
    void Complain(const Source& source, int line, std::string what);

    const Record& record() const { return m_Record; }
    const std::vector<Mistake>& mistakes() const { return m_Mistakes; }

private:
    std::string ReadNoted(const std::filesystem::path& file, const std::string& asker);
    void WriteNoted(const std::filesystem::path& file, std::string_view bytes);

    std::filesystem::path m_Made, m_Aside, m_Bundles;
    Record m_Record;
    std::vector<Mistake> m_Mistakes;
};

} // namespace content
