/*
 * Checks a list of shared entries that can be reached by position, by identifier and by object.
 * Each test starts from a new list of garages A, B and C, and Order() joins the identifiers so
 * that a whole order is compared as one text. Entries and the identifier lookup are separate
 * things here, and some tests watch how the two stay in step.
 */
#include "game/gamedata/status/ItemStates.h"
#include <gtest/gtest.h>

using namespace game;

namespace {

using Garage = std::shared_ptr<GarageState>;

Garage Named(const char* id) { return std::make_shared<GarageState>(id); }

std::string Order(const ListStateBase<GarageState>& list) {
    std::string ids;
    for (const Garage& state : list) ids += state->id();
    return ids;
}

class ListStateTest : public testing::Test {
protected:
    ListStateTest() {
        for (const char* id : {"A", "B", "C"}) list.Add(Named(id));
    }
    GarageListState list;
};

} // namespace

TEST_F(ListStateTest, FindsByIdentifierAndPosition) {
    EXPECT_EQ(list["B"], list[1]);
    EXPECT_EQ(list.IdOfIndex("C"), 2);
    EXPECT_EQ(list.IndexOf(list["C"]), 2);
    EXPECT_EQ(list.IndexOf(Named("C")), -1) << "an equal one is another one";
    // A miss gives an empty pointer, whether by identifier or by place; 3 and -1 lie just outside
    // the places 0 to 2.
    EXPECT_FALSE(list["D"] || list[""] || list[3] || list[-1]);
    list.Add(Named(""));
    EXPECT_FALSE(list.ContainsId(""));
    EXPECT_EQ(list.Length(), 4);
}

TEST_F(ListStateTest, HoldsEachIdentifierOnce) {
    EXPECT_THROW(list.Add(Named("B")), std::invalid_argument);
    const Garage former = list["B"], other = Named("B");
    // The identifier is taken, so the entry already there comes back. AddOrReplace then puts the
    // other one at the same place, 1, and the order stays ABC.
    EXPECT_EQ(list.AddOrIgnore(other), former);
    EXPECT_EQ(list.AddOrReplace(other), other);
    EXPECT_EQ(list[1], other);
    EXPECT_EQ(list["B"], other);
    EXPECT_EQ(Order(list), "ABC");
    list.AddOrReplace(Named("D"));
    EXPECT_EQ(Order(list), "ABCD");
}

TEST_F(ListStateTest, ChangesItsOrder) {
    EXPECT_EQ(list.Insert(0, list["C"]), 0);
    EXPECT_EQ(Order(list), "CAB");
    list.Reverse();
    EXPECT_EQ(Order(list), "BAC");
    list.SortFromId();
    EXPECT_EQ(Order(list), "ABC");
    EXPECT_EQ(list["C"], list[2]);
}

TEST_F(ListStateTest, EntriesGoByIdentifierPlaceAndObject) {
    EXPECT_TRUE(list.RemoveAt("B"));
    EXPECT_FALSE(list.RemoveAt("B"));
    EXPECT_FALSE(list.RemoveAt(7));
    EXPECT_TRUE(list.RemoveAt(0));
    EXPECT_EQ(Order(list), "C");
    EXPECT_FALSE(list["A"]);

    // After this refusal the lookup by identifier no longer finds C, although the entry keeps its
    // place. DeSerializedReflesh() makes the lookup from the entries again, and the removal below
    // needs it to get its object.
    EXPECT_FALSE(list.Remove(Named("C"))) << "not this one";
    EXPECT_FALSE(list["C"]);
    EXPECT_EQ(Order(list), "C");
    list.DeSerializedReflesh();
    EXPECT_TRUE(list["C"]);
    EXPECT_TRUE(list.Remove(list["C"]));
    list.Add(Named("C"));
    list.Clear();
    EXPECT_FALSE(list["C"]);
}

TEST_F(ListStateTest, CopiesAreDeep) {
    list.currentSelectGarageId("B");
    GarageListState copy = list;
    copy["A"]->id("X");
    EXPECT_EQ(Order(list), "ABC");
    EXPECT_EQ(Order(copy), "XBC");
    copy = list;
    EXPECT_EQ(Order(copy), "ABC");
    EXPECT_NE(copy["A"], list["A"]);
    EXPECT_EQ(copy.currentSelectGarage()->id(), "B");
}

TEST_F(ListStateTest, AGarageThatIsNotOwnedIsNotSelected) {
    EXPECT_EQ(list.currentSelectGarageIndex(), 0);
    list.currentSelectGarageId("C");
    EXPECT_EQ(list.currentSelectGarageIndex(), 2);
    list.currentSelectGarageId("Z");
    EXPECT_EQ(list.currentSelectGarageIndex(), -1);
    EXPECT_FALSE(list.currentSelectGarage());
    list.currentSelectGarageId("");
    list.Reset();
    EXPECT_EQ(list.currentSelectGarageIndex(), -1);
}
