#pragma once
#include "tests/engine/files/TemporaryFolder.h"
#include "tools/content/Builder.h"
#include <gtest/gtest.h>
#include <map>
#include <string>
#include <vector>

/// A small content folder of a test's own, and what is built from it.
class ContentFolder : public testing::Test {
protected:
    void SetUp() override;

    void Write(const std::string& path, const std::string& text);
    void Remove(const std::string& path);
    /// Builds everything into a folder beside the sources.
    content::Outcome Build(const std::string& made = "made", unsigned threads = 4, const std::filesystem::path& code = {});
    /// All files below a folder by their paths.
    std::map<std::string, std::string> Files(const std::string& made = "made") const;

    /// An SVG that is one block of a colour.
    static std::string Block(int width, int height, const std::string& colour);

private:
    const TemporaryFolder m_Temporary;

protected:
    const std::filesystem::path m_Folder = m_Temporary.path;
};
