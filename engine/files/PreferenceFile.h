#pragma once
#include "engine/files/SqlFile.h"
#include <map>
#include <set>
#include <variant>

namespace engine {

using Preference = std::variant<std::string, int32_t, float>;
using PreferenceMap = std::map<std::string, Preference, std::less<>>;
using PreferenceKeys = std::set<std::string, std::less<>>;

/// Another program has them open.
struct PreferencesInUse : std::runtime_error {
    using runtime_error::runtime_error;
};

/// The preferences on the disk. Beside the file lies a copy, made at each start that finds the file sound. A damaged file is
/// put aside under a name of its own, and the copy takes its place.
class PreferenceFile {
public:
    /// Reads all that is stored. Throws when the file can't be opened for another reason than damage.
    PreferenceFile(std::filesystem::path path, PreferenceMap& values);
    /// Stores the values of the given keys and removes keys that have none: all on the disk when it returns, or nothing.
    void Write(const PreferenceMap& values, const PreferenceKeys& keys);

private:
    bool Open(PreferenceMap& values);                         // false when the file is damaged
    bool MayBeWritten();                                      // the same
    void MakeCopy();
    void TakeCopy();
    void PutAside();
    std::filesystem::path Beside(std::string_view ending) const;

    std::filesystem::path m_Path;
    std::unique_ptr<SqlFile> m_File;
};

} // namespace engine
