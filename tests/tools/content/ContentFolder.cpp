#include "tests/tools/content/ContentFolder.h"
#include "engine/files/Files.h"
#include "tools/content/Disk.h"
#include "tools/content/Steps.h"

void ContentFolder::SetUp() { engine::Files::CreateFolder(m_Folder / "content"); }

void ContentFolder::Write(const std::string& path, const std::string& text) { content::WriteFile(m_Folder / "content" / path, text); }

void ContentFolder::Remove(const std::string& path) { engine::Files::Delete(m_Folder / "content" / path); }

content::Outcome ContentFolder::Build(const std::string& made, unsigned threads, const std::filesystem::path& code) {
    content::Progress progress;
    const content::Outcome outcome =
        content::Build(content::AllSteps(), {{m_Folder / "content"}, m_Folder / made, code}, threads, progress);
    EXPECT_TRUE(progress.done == progress.pieces || !outcome.mistakes.empty());
    return outcome;
}

std::map<std::string, std::string> ContentFolder::Files(const std::string& made) const {
    std::map<std::string, std::string> files;
    for (const auto& [path, file] : content::FilesBelow(m_Folder / made)) files[path] = engine::Files::Read(file);
    return files;
}

std::string ContentFolder::Block(int width, int height, const std::string& colour) {
    const std::string size = "width=\"" + std::to_string(width) + "\" height=\"" + std::to_string(height) + "\"";
    return "<svg xmlns=\"http://www.w3.org/2000/svg\" " + size + "><rect " + size + " fill=\"" + colour + "\"/></svg>";
}
