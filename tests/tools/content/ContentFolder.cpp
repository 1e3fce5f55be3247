#include "tests/tools/content/ContentFolder.h"

#include "tools/content/Disk.h"
#include "tools/content/Steps.h"

namespace fs = std::filesystem;

void ContentFolder::SetUp() {
    std::string pattern = (fs::temp_directory_path() / "content-XXXXXX").string();
    ASSERT_NE(mkdtemp(pattern.data()), nullptr);
    m_Folder = pattern;
    fs::create_directories(m_Folder / "content");
}

void ContentFolder::TearDown() { fs::remove_all(m_Folder); }

void ContentFolder::Write(const std::string& path, const std::string& text) { content::WriteFile(m_Folder / "content" / path, text); }

void ContentFolder::Remove(const std::string& path) { fs::remove(m_Folder / "content" / path); }

content::Outcome ContentFolder::Build(const std::string& made, unsigned threads) {
    return content::Build(content::AllSteps(), {{m_Folder / "content"}, m_Folder / made, {}}, threads);
}

std::map<std::string, std::string> ContentFolder::Files(const std::string& made) const {
    std::map<std::string, std::string> files;
    for (const fs::directory_entry& entry : fs::recursive_directory_iterator(m_Folder / made)) {
        if (entry.is_regular_file()) {
            files[fs::relative(entry.path(), m_Folder / made).generic_string()] = content::ReadFile(entry.path()).value();
        }
    }
    return files;
}

std::string ContentFolder::Block(int width, int height, const std::string& colour) {
    std::string size = "width=\"" + std::to_string(width) + "\" height=\"" + std::to_string(height) + "\"";
    return "<svg xmlns=\"http://www.w3.org/2000/svg\" " + size + "><rect " + size + " fill=\"" + colour + "\"/></svg>";
}
