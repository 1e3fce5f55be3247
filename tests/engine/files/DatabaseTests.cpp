/*
 * Checks that structs survive the way into a database file and back. Each struct lists its columns
 * in fields(), and creating the table, inserting, updating and querying all rely on that one list.
 * The first field acts as the key: a number is assigned by the database, a text is kept as given.
 */
#include "engine/files/Database.h"
#include "tests/engine/files/TemporaryFolder.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

// Gift has a value other than its position, so the query for 3 shows that the number itself is
// stored.
enum class LetterKind { News = 1, Gift = 3 };

struct Letter {
    int id = 0;
    std::string text;
    LetterKind kind = LetterKind::News;
    float weight = 0;
    bool read = false;
    // The column is called m_Text while the member is text; queries have to use the column's name.
    void fields(Fields& f) { f("id", id)("m_Text", text)("kind", kind)("weight", weight)("read", read); }
};

struct Stamp {
    std::string name;
    int count = 0;
    std::vector<uint8_t> picture;
    void fields(Fields& f) { f("name", name)("count", count)("picture", picture); }
};

} // namespace

TEST(Database, RowsByTheirFields) {
    const TemporaryFolder folder;
    // Both kinds of quotes would break a statement put together from raw text, and 0.1f has no
    // exact binary form, so it shows any rounding on the way.
    Letter first{0, "it's \"here\"", LetterKind::Gift, 0.1f, true};
    Letter second{0, "second", LetterKind::Gift, 2, false};
    {
        Database database(folder.path / "mail.db");
        database.CreateTable<Letter>();
        database.Insert(first);
        database.Insert(second);
        // Insert writes the new key back into the object, which is why Update can find the second
        // letter's row afterwards.
        EXPECT_EQ(first.id, 1);
        EXPECT_EQ(second.id, 2);
        second.read = true;
        EXPECT_TRUE(database.Update(second));
        Letter unknown{9, "", LetterKind::News, 0, false};
        EXPECT_FALSE(database.Update(unknown));
    }
    Database database(folder.path / "mail.db");
    // The table is already in the file, so creating it again must leave its rows alone.
    database.CreateTable<Letter>();
    const auto gifts = database.Query<Letter>("kind", 3);
    ASSERT_EQ(gifts.size(), 2u);
    EXPECT_EQ(gifts[0].text, first.text);
    EXPECT_EQ(gifts[0].weight, 0.1f);
    EXPECT_EQ(gifts[1].id, 2);
    EXPECT_TRUE(gifts[1].read);
    EXPECT_EQ(database.Query<Letter>("m_Text", "second").size(), 1u);
    EXPECT_TRUE(database.Query<Letter>("read", false).empty());
    EXPECT_THROW(database.Query<Letter>("colour", 1), SqlError);
}

TEST(Database, TextsAsKeysStayAsGiven) {
    const TemporaryFolder folder;
    Database database(folder.path / "stamps.db");
    database.CreateTable<Stamp>();
    // The picture starts with a zero byte and holds another, so it comes back whole only if its
    // length is stored and not inferred from a terminator.
    Stamp stamp{"峠", 1, {0, 200, 0}}, plain{"a", 3, {}};
    database.Insert(stamp);
    EXPECT_THROW(database.Insert(stamp), SqlError) << "the key is taken";
    stamp.count = 2;
    EXPECT_TRUE(database.Update(stamp));
    EXPECT_EQ(database.Query<Stamp>("name", "峠").at(0).count, 2);
    database.Insert(plain);
    const auto all = database.All<Stamp>();
    ASSERT_EQ(all.size(), 2u);
    // Rows come in the order of their keys: "a" was inserted last and is first here.
    EXPECT_EQ(all[0].name, "a");
    EXPECT_EQ(all[1].picture, stamp.picture);
}
