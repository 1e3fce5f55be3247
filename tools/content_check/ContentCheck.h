#pragma once
#include "tools/content/Mistake.h"
#include "tools/content/Sources.h"
#include <filesystem>
#include <set>

namespace content {

/// Reads what people wrote for the game as the game itself does, with all of its classes, and gathers what it cannot make sense
/// of: names of classes, fields, objects, operations, assets and words that nothing answers to.
///
/// Needs a running engine that has the built content as its data, with the bundles beside it, and the game's classes.
class ContentCheck {
public:
    /// The folder with the sources of that content.
    explicit ContentCheck(const std::filesystem::path& folder) : m_Sources({folder}) {}

    void CheckAll();
    /// In the order of files and lines.
    const std::set<Mistake>& mistakes() const { return m_Mistakes; }

private:
    void CheckTrees(const char* folder);
    void CheckRecords();
    void CheckRows();
    void CheckWords();
    void CheckNotices();

    /// What the engine has logged since the last call, most of it with file and line; the rest came of `source`.
    void TakeMistakes(const Source& source);
    void Complain(const std::string& path, int line, const std::string& what);

    Sources m_Sources;
    std::set<Mistake> m_Mistakes;
};

} // namespace content
