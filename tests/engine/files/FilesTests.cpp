/*
 * Checks basic file access on a real folder, including what happens to an existing file when the
 * disk is full.
 */
#include "engine/files/Files.h"
#include "tests/engine/files/SmallDisk.h"
#include "tests/engine/files/TemporaryFolder.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Files, WriteListDelete) {
    const TemporaryFolder folder;
    // Five characters of text, a zero byte and 0xff, which is not valid UTF-8, make 7; the length
    // is given because the literal alone would end at the zero.
    const std::string bytes("line\n\0\xff", 7);
    // The folder "a" does not exist yet, so Write has to create it.
    Files::Write(folder.path / "a/峠 1.bin", bytes);
    Files::Write(folder.path / "a/0.log", "new");
    EXPECT_EQ(Files::Read(folder.path / "a/峠 1.bin"), bytes);
    EXPECT_EQ(Files::List(folder.path / "a"), (std::vector<std::string>{"0.log", "峠 1.bin"}));
    EXPECT_TRUE(Files::List(folder.path / "missing").empty());

    Files::Delete(folder.path / "a");
    // Deleting what is already gone is no error.
    Files::Delete(folder.path / "a");
    EXPECT_FALSE(Files::Exists(folder.path / "a"));
    EXPECT_THROW(Files::Read(folder.path / "a/0.log"), std::filesystem::filesystem_error);
    EXPECT_THROW(Files::Read(folder.path), std::filesystem::filesystem_error) << "a folder has no bytes";
}

TEST(Files, FullDiskKeepsTheOldFile) {
    const TemporaryFolder folder;
    const auto path = folder.path / "notes.txt";
    Files::Write(path, "old");
    {
        // Lifts the limit at the end of its block, before the checks below.
        const SmallDisk disk(100'000);
        EXPECT_THROW(Files::Write(path, std::string(200'000, 'x')), std::filesystem::filesystem_error);
    }
    EXPECT_EQ(Files::Read(path), "old");
    EXPECT_EQ(Files::List(folder.path).size(), 1u);
    // Counts the raw entries of the folder, so a leftover would show even if List passed over it.
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder.path), {}), 1) << "nothing half-written is left";
}
