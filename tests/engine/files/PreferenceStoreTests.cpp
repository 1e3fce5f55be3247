/*
 * Puts the preference store through restarts, kills, full disks and damaged files. The pattern is
 * mostly the same: set values, flush, close the store, open another on the same path and compare.
 * Opening does work of its own, as it makes the copy or falls back on it, so the number of starts
 * in a test matters. Texts are generated from a seed, so the expected value can be made again
 * instead of being kept.
 */
#include "engine/files/Files.h"
#include "engine/files/PreferenceStore.h"
#include "tests/engine/files/SmallDisk.h"
#include "tests/engine/files/TemporaryFolder.h"

#include <bit>
#include <csignal>
#include <fstream>
#include <gtest/gtest.h>
#include <random>
#include <sys/wait.h>
#include <unistd.h>

using namespace engine;

namespace {

class PreferenceStoreTest : public testing::Test {
protected:
    const TemporaryFolder folder;
    // Declared after the folder because it is initialised from it.
    const std::filesystem::path path = folder.path / "preferences.db";

    // Runs even when a failed assertion has left the test early, so the next test's log is not
    // muted.
    void TearDown() override { MuteLog(false); }

    // The store closes on return, so each call counts as a whole run of the program.
    void Save(std::string_view text) const {
        PreferenceStore store(path);
        store.SetText("save", text);
        store.Flush();
    }
    std::string Saved() const { return PreferenceStore(path).GetText("save"); }
};

// Text that no compression and no chance makes equal to another.
std::string LongText(size_t length, int seed) {
    // The same length and seed give the same text. Whole numbers are appended, so the text may
    // exceed the length by up to 9 digits.
    std::mt19937 random(seed);
    std::string text;
    while (text.size() < length) text += std::to_string(random());
    return text;
}

// Lengths jump from state to state: 1 gives 997, 50 gives 49,850 and 51 gives 847 again, so saves
// both grow and shrink.
std::string SaveOfState(int state) { return LongText(size_t(state * 997 % 50'000), state); }

// Reads the kernel's count of bytes this process has passed to write calls. The file holds pairs
// of name and number; if it cannot be opened, the result is 0.
int64_t BytesWrittenSoFar() {
    std::ifstream counts("/proc/self/io");
    std::string name;
    int64_t count = 0;
    while (counts >> name >> count && name != "wchar:") {}
    return count;
}

} // namespace

TEST_F(PreferenceStoreTest, ValuesKeepTheirKind) {
    // Three bytes for the character, then a zero byte and two quotes: 6.
    const std::string text("峠\0\"'", 6);
    {
        PreferenceStore store(path);
        store.SetText("text", text);
        store.SetInt("int", INT32_MIN);
        store.SetFloat("float", 0.1f);
        store.SetInt("gone", 1);
        store.Flush();
        // The key is already on disk, so its removal has to be flushed as well to last beyond this
        // store.
        store.Remove("gone");
        EXPECT_FALSE(store.Has("gone"));
        EXPECT_EQ(store.GetText("text"), text);
        store.Flush();
        store.SetInt("int", 5);                               // never flushed
        EXPECT_EQ(store.GetInt("int"), 5);
    }
    const PreferenceStore store(path);
    EXPECT_EQ(store.GetText("text"), text);
    EXPECT_EQ(store.GetInt("int"), INT32_MIN);
    EXPECT_EQ(store.GetFloat("float"), 0.1f);
    EXPECT_FALSE(store.Has("gone"));
    // A float is not converted: asking for it as an integer gives the fallback.
    EXPECT_EQ(store.GetInt("float", 7), 7) << "another kind";
    EXPECT_EQ(store.GetText("gone", "none"), "none");
    // The store is still open here, so its working file is checked along with the database and the
    // copy. The mode lets the owner alone read and write them.
    for (const char* file : {"preferences.db", "preferences.db-wal", "preferences.db.copy"}) {
        EXPECT_EQ(std::filesystem::status(folder.path / file).permissions(), std::filesystem::perms(0600)) << file;
    }
}

TEST_F(PreferenceStoreTest, EveryFloatReturnsWithEqualBits) {
    std::mt19937 random(1);
    // Both zeros, the smallest denormal number, both infinities, a quiet and a signalling NaN with
    // their own bits, and the largest finite number; random patterns fill up the rest.
    std::vector<uint32_t> sample = {0, 0x80000000, 1, 0x7f800000, 0xff800000, 0x7fc00001, 0x7fa00000, 0x7f7fffff};
    while (sample.size() < 5000) sample.push_back(random());
    {
        PreferenceStore store(path);
        store.SetFloat("0x80000000", 0);                      // overwritten by -0 below
        // The key is the decimal spelling of the bits, so 0x80000000 is stored under "2147483648".
        // A pattern drawn twice only sets the same value again.
        for (const uint32_t bits : sample) store.SetFloat(std::to_string(bits), std::bit_cast<float>(bits));
        store.Flush();
    }
    const PreferenceStore store(path);
    // Compares bits and not floats, since a NaN is unequal to itself and -0 equals 0.
    for (const uint32_t bits : sample) ASSERT_EQ(std::bit_cast<uint32_t>(store.GetFloat(std::to_string(bits))), bits);
}

TEST_F(PreferenceStoreTest, OneChangedOptionWritesLittle) {
    PreferenceStore store(path);
    store.SetText("save", LongText(500'000, 1));
    store.SetInt("option", 0);
    store.Flush();
    int64_t most = 0;
    for (int i = 1; i <= 20; ++i) {
        store.SetInt("option", i);
        store.SetText("save", LongText(500'000, 1));          // the same again
        // Taken after the values are set, so the difference belongs to the flush alone. The
        // largest of the 20 counts, which holds an occasional flush with extra work to the limit
        // too.
        const int64_t before = BytesWrittenSoFar();
        store.Flush();
        most = std::max(most, BytesWrittenSoFar() - before);
    }
    // A count that cannot be read would give 0 and pass the limit below without proving anything.
    EXPECT_GT(most, 0);
    // Far less than the 500,000 characters of the save, so setting an equal text must not write it
    // again.
    EXPECT_LE(most, 64'000);
}

TEST_F(PreferenceStoreTest, KilledAtAnyMomentNothingFlushedIsLost) {
    // Seeded differently on each run, so that over time the kills fall on many different moments.
    std::mt19937 random(std::random_device{}());
    const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(2);
    int state = 0;
    // Each round forks a child that flushes one state after another and reports each through the
    // pipe. The parent kills it at a random moment and opens the store to see what is left. Here
    // state is the last one known to be flushed.
    do {
        int pipes[2];
        ASSERT_EQ(pipe(pipes), 0);
        const pid_t child = fork();
        if (child == 0) {
            PreferenceStore store(path);
            for (int next = state + 1;; ++next) {
                store.SetInt("before", next);
                store.SetText("save", SaveOfState(next));
                store.SetInt("later", next);
                store.Flush();
                // _exit runs no destructors, so the child cannot delete the folder that the parent
                // still uses.
                if (write(pipes[1], &next, sizeof next) != sizeof next) _exit(1);
            }
        }
        // The parent gives up its own writing end; otherwise the last read below would wait
        // forever instead of seeing the end of the pipe.
        close(pipes[1]);
        // Waits for the next report and puts its number into state; false once the child is dead
        // and the pipe is empty.
        const auto readFlushed = [&] { return read(pipes[0], &state, sizeof state) == sizeof state; };
        // Some are killed while they open the store.
        for (int flushes = int(random() % 40) - 10; flushes > 0; --flushes) EXPECT_TRUE(readFlushed());
        // Up to 10 milliseconds more, so the kill can fall into the middle of a flush.
        usleep(random() % 10'000);
        kill(child, SIGKILL);
        waitpid(child, nullptr, 0);
        // Reports sent before the kill are still in the pipe, and state has to reach the last of
        // them.
        while (readFlushed()) {}
        close(pipes[0]);

        const PreferenceStore store(path);
        const int found = store.GetInt("before");
        // The child may die between flushing and reporting: after a report of 12, the store may
        // hold 12 or 13, but neither 11 nor 14.
        ASSERT_TRUE(found == state || found == state + 1) << found << " after " << state << " was flushed";
        // The two numbers are set before and after the long text, so all three agree only if a
        // flush is stored as a whole or not at all.
        ASSERT_EQ(store.GetInt("later"), found);
        ASSERT_EQ(store.GetText("save"), found ? SaveOfState(found) : "");
        // The next child continues from what was really found.
        state = found;
    } while (std::chrono::steady_clock::now() < end);
    // A kill must not make the store look damaged.
    EXPECT_FALSE(Files::Exists(folder.path / "preferences.db.damaged"));
}

TEST_F(PreferenceStoreTest, FlushSoonTakesWhatComesMeanwhileToo) {
    {
        PreferenceStore store(path);
        for (int i = 1; i <= 50; ++i) {
            store.SetText("save", SaveOfState(i));
            store.SetInt("state", i);
            store.FlushSoon();
            // Passing the phase only every seventh time lets requests pile up while an earlier
            // write may still be running.
            if (i % 7 == 0) store.OnPhase(Phase::Arrivals);
        }
        for (int i = 0; i < 2; ++i) {                         // what is under way, then what came meanwhile
            usleep(300'000);
            store.OnPhase(Phase::Arrivals);
        }
    }
    // The first store was closed without a plain Flush, so the last state can only have come
    // through FlushSoon.
    const PreferenceStore store(path);
    EXPECT_EQ(store.GetInt("state"), 50);
    EXPECT_EQ(store.GetText("save"), SaveOfState(50));
}

TEST_F(PreferenceStoreTest, FullDiskIsLoggedAndTheNextFlushWrites) {
    auto store = std::make_unique<PreferenceStore>(path);
    store->SetText("save", "old");
    store->Flush();

    // Empties the log, so that the count below starts here.
    TakeLog();
    MuteLog(true);
    {
        const SmallDisk disk(100'000);
        store->SetText("save", LongText(500'000, 1));
        store->Flush();
        store->SetInt("option", 1);
        store->FlushSoon();
        store->Flush();
    }

    // One entry for each of the three flushes that failed, the background one included.
    EXPECT_EQ(TakeLog().size(), 3u);
    // A failed flush must not cost the values in memory.
    EXPECT_EQ(store->GetText("save"), LongText(500'000, 1));
    EXPECT_TRUE(store->hasFailed());
    // With the limit gone, one flush writes everything that was held back and clears the failure.
    store->Flush();
    EXPECT_FALSE(store->hasFailed());
    EXPECT_TRUE(TakeLog().empty());
    // The old store has to close first: assigning the new one directly would construct it while
    // the old one still holds the file.
    store.reset();
    store = std::make_unique<PreferenceStore>(path);
    EXPECT_EQ(store->GetText("save"), LongText(500'000, 1));
    EXPECT_EQ(store->GetInt("option"), 1);
}

TEST_F(PreferenceStoreTest, ManySavesNeedLittleMoreRoomThanOne) {
    TakeLog();
    {
        const SmallDisk disk(600'000);
        PreferenceStore store(path);
        // Sixty saves of 90,000 make about 5.4 million bytes, nine times the limit on each file,
        // so room used by earlier saves has to be used again.
        for (int i = 1; i <= 60; ++i) {
            store.SetText("save", LongText(90'000, i));
            store.Flush();
        }
    }
    EXPECT_TRUE(TakeLog().empty());
    EXPECT_EQ(Saved(), LongText(90'000, 60));

    // Who has no room at all can play on with what there is.
    MuteLog(true);
    const SmallDisk disk(0);
    EXPECT_EQ(Saved(), LongText(90'000, 60));
}

TEST_F(PreferenceStoreTest, DamagedOrLostFileIsReplacedByItsCopy) {
    const std::string text = LongText(300'000, 1);
    // Flipping the lowest bit of a 9 makes it an 8, so the text stays plausible and only a check
    // of the contents can notice. The lost block is the 4096 bytes starting at or just before the
    // middle: a file of 320,000 bytes gives 39 * 4096 = 159,744.
    const std::pair<const char*, std::function<void(std::string&)>> damages[] = {
        {"cut short", [](std::string& bytes) { bytes.resize(bytes.size() / 2); }},
        {"no database", [](std::string& bytes) { bytes.replace(0, 100, 100, '?'); }},
        {"one bit in the middle of the save", [](std::string& bytes) { bytes[bytes.find("9", bytes.size() / 2)] ^= 1; }},
        {"a lost block", [](std::string& bytes) { bytes.replace(bytes.size() / 8192 * 4096, 4096, 4096, '\0'); }},
    };
    MuteLog(true);
    for (const auto& [name, damage] : damages) {
        Save(text);
        ASSERT_EQ(Saved(), text);                             // this start makes the copy
        std::string bytes = Files::Read(path);
        damage(bytes);
        Files::Write(path, bytes);
        EXPECT_EQ(Saved(), text) << name;
        EXPECT_TRUE(Files::Exists(folder.path / "preferences.db.damaged")) << name;
        // The first start after the damage has put the copy in place; this one shows that the
        // result is itself a sound store.
        EXPECT_EQ(Saved(), text) << name << ", a start later";
        // Otherwise the next round would find this file and pass its check without having set
        // anything aside.
        Files::Delete(folder.path / "preferences.db.damaged");
    }
    Files::Write(path, "");
    EXPECT_EQ(Saved(), text) << "empty";
    Files::Delete(path);
    EXPECT_EQ(Saved(), text) << "lost";

    // The head of the file and the definition of its table.
    MuteLog(true);
    Save("small");
    ASSERT_EQ(Saved(), "small");
    const std::string whole = Files::Read(path);
    std::vector<size_t> places = {16, 18, 19, 21, 31, 47, 59};
    // The numbers above are offsets into the head of the file, while these words lead to the
    // table's definition. Each word must occur, since the position is used as an index below.
    for (const char* word : {"preferences", "CREATE", "key", "PRIMARY", "value", "checksum"}) places.push_back(whole.find(word));
    for (const size_t place : places) {
        std::string bytes = whole;
        // Changes a single bit: the p of "preferences" becomes a t.
        bytes[place] ^= 4;
        Files::Write(path, bytes);
        {
            PreferenceStore store(path);
            ASSERT_EQ(store.GetText("save"), "small") << place;
            // Reading the old value is not enough; the repaired store must also take a new one and
            // keep it over the next start.
            store.SetInt("place", int(place));
            store.Flush();
        }
        ASSERT_EQ(PreferenceStore(path).GetInt("place"), int(place));
        // The names may carry a number, so whatever contains the word goes, and the next place
        // starts without leftovers.
        for (const std::string& file : Files::List(folder.path))
            if (file.find("damaged") != file.npos) Files::Delete(folder.path / file);
    }

    // With both files useless the store starts empty, but sets each aside under its own name
    // instead of overwriting the first with the second.
    Files::Write(path, "neither this");
    Files::Write(folder.path / "preferences.db.copy", "nor that");
    EXPECT_EQ(Saved(), "") << "begins anew";
    EXPECT_EQ(Files::Read(folder.path / "preferences.db.damaged"), "neither this");
    EXPECT_EQ(Files::Read(folder.path / "preferences.db.damaged2"), "nor that");
    Save("new");
    EXPECT_EQ(Saved(), "new");
}

TEST_F(PreferenceStoreTest, SecondProgramCannotStartOnIt) {
    Save("mine");
    const PreferenceStore first(path);
    // The refusal must have its own kind of exception, and a file in use must not be taken for a
    // damaged one and moved away.
    EXPECT_THROW(PreferenceStore second(path), PreferencesInUse);
    EXPECT_FALSE(Files::Exists(folder.path / "preferences.db.damaged"));
}
