#include "game/assets/AsyncProgress.h"
#include "game/foundation/CatmullRom.h"
#include "game/foundation/DateTimeUtility.h"
#include "game/foundation/MathEx.h"
#include "game/foundation/MyBase64str.h"
#include "game/foundation/SelectingUtility.h"
#include "game/foundation/SortingUtility.h"
#include "game/foundation/StringEx.h"
#include "game/gamedata/Assortement.h"
#include "game/words/GUIWord.h"
#include <gtest/gtest.h>
#include <limits>
#include <set>

using namespace game;

TEST(Assortement, EachRewardHasItsWords) {
    for (const Word& word : AllWords()) ASSERT_TRUE(SetWord(word.key, std::string(word.key)));
    EXPECT_FALSE(SetWord("Difficulty.none", ""));

    std::set<std::string> names;
    for (int type = 0; type <= int(RewardType::StaminaRecoveryDirect); ++type) names.insert(Assortement::GetName(RewardType(type)));
    EXPECT_EQ(names.size(), 25u);
    struct Case {
        RewardType type;
        std::string name, unit, category;
    };
    const Case cases[] = {
        {RewardType::None, "Name.billingCurrency", "{0}", ""},
        {RewardType::PowerUpItemL, "Name.powerUpItemL", "Unit.powerUpItems", ""},
        {RewardType::LimitedGachaTicketRarity5, "Name.limitedGachaTicketRarity5", "Unit.gachaTickets", ""},
        {RewardType::BGM, "Name.bgm", "Unit.bgm", "Category.bgm"},
    };
    const auto key = [](const std::string& text) { return text.starts_with("RewardType.") ? text.substr(11) : text; };
    for (const Case& c : cases) {
        EXPECT_EQ(key(Assortement::GetName(c.type)), c.name);
        EXPECT_EQ(key(Assortement::GetUnit(c.type)), c.unit);
        EXPECT_EQ(key(Assortement::GetCategoryName(c.type)), c.category);
    }
    bool isFormat = false;
    EXPECT_EQ(Assortement::GetDescription(RewardDescriptionType::StageClearReward, isFormat), "RewardGet.stageClearReward");
    EXPECT_TRUE(isFormat);
    EXPECT_EQ(Assortement::GetDescription(RewardDescriptionType::Default, isFormat), "");
    EXPECT_FALSE(isFormat);
    EXPECT_EQ(Assortement::ToWord(InfomationType::News), "ScreenTitles.menuList_Information");
    EXPECT_EQ(Assortement::ToGUIWord(PartsType::Stance), "");
}

TEST(Assortement, Numbers) {
    EXPECT_EQ(Assortement::ToNumber(PartsType::Engine, false), 101);
    EXPECT_EQ(Assortement::ToNumber(PartsType::Engine, true), 1);
    EXPECT_EQ(Assortement::ToNumber(PartsType::Hood, true), 2);
    EXPECT_EQ(Assortement::ToRewardType(PowerUpItemType(7)), RewardType::PowerUpItemL);
    EXPECT_TRUE(Assortement::IsBoosting(FlickEvaluation::Good));
    EXPECT_FALSE(Assortement::IsBoosting(FlickEvaluation::Poor));
}

TEST(DateTimeUtility, DaysAndMonths) {
    using namespace DateTimeUtility;
    EXPECT_FALSE(IsMatchDay(DateTime(2026, 3, 5, 23, 59), DateTime(2026, 3, 6, 0, 1)));
    EXPECT_TRUE(IsMatchDay(DateTime(2026, 3, 5), DateTime(2026, 3, 5, 23, 59)));
    struct Case {
        DateTime from, now;
        bool isAgain;
    };
    const Case cases[] = {
        {DateTime(2026, 1, 31), DateTime(2026, 2, 1), true},
        {DateTime(2026, 12, 31), DateTime(2027, 1, 1), true},
        {DateTime(2026, 3, 5), DateTime(2026, 3, 28), false},
        {DateTime(2027, 1, 1), DateTime(2026, 12, 31), false},
    };
    for (const Case& c : cases) EXPECT_EQ(IsAgainMonth(c.from, c.now), c.isAgain) << c.from.Text() << " " << c.now.Text();
    EXPECT_EQ(ToReduceTime(DateTime(2026, 3, 5, 23, 59, 59)), DateTime(2026, 3, 5));
    EXPECT_EQ(ToReduceDay(DateTime(2026, 3, 5, 23, 59, 59)), DateTime(2026, 3, 1));
    for (const DateTime date : {DateTime(2026, 3, 5, 23, 59, 59), UnlimitedDeadlineDate})
        EXPECT_EQ(FromSerializedString(ToSerializedString(date)), date);
    EXPECT_TRUE(IsUnlimitedDeadline(FromSerializedString(ToSerializedString(UnlimitedDeadlineDate))));
}

TEST(Helpers, NumbersTextsAndCurves) {
    EXPECT_EQ(MathEx::Loop(-1, 0, 5), 4);
    EXPECT_EQ(MathEx::Loop(5, 0, 5), 0);
    EXPECT_EQ(MathEx::Loop(12, 0, 5), 2);
    EXPECT_EQ(MathEx::Loop(-3, -2, 2), 1);
    EXPECT_EQ(MathEx::Loop(7, 3, 3), 3) << "an empty carousel";
    EXPECT_EQ(MathEx::To5DigitInt(0.5f), 5000);
    EXPECT_EQ(MathEx::To5DigitInt(0.00025f), 2);
    EXPECT_EQ(MathEx::To5DigitInt(0.12345f), 1234);
    EXPECT_FLOAT_EQ(MathEx::To01DigitFloat(5000), 0.5f);
    EXPECT_FLOAT_EQ(MathEx::RoundToFloatDigit(1.2361f, 2), 1.24f);

    using Pieces = std::vector<std::string>;
    EXPECT_EQ(StringEx::SplitRegex("a,b", ","), (Pieces{"a", ",", "b"}));
    EXPECT_EQ(StringEx::SplitRegex("<b>夜</b>", "<[^>]*>"), (Pieces{"", "<b>", "夜", "</b>", ""}));
    EXPECT_EQ(MyBase64str("shift_jis").Encode("夜"), "luk=");
    EXPECT_EQ(MyBase64str("shift_jis").Decode("luk="), "夜");
    EXPECT_THROW(MyBase64str("no such encoding"), std::invalid_argument);

    EXPECT_FLOAT_EQ(CatmullRom::Interpolate(0, 1, 2, 3, 0.25f), 1.25f);
    EXPECT_FLOAT_EQ(CatmullRom::Interpolate(0, 0, 1, 1, 0.5f), 0.5f);
    EXPECT_FLOAT_EQ(CatmullRom::Interpolate(4, 1, 2, 9, 1), 2);
}

TEST(Helpers, ProgressCountsSteps) {
    AsyncProgressSender sender;
    std::vector<float> told;
    sender.onProgressUpdate.push_back([&](const AsyncProgressSender& s) { told.push_back(s.progress()); });
    const auto view = sender.progressView();
    sender.SetMax(4);
    for (const int done : {3, 4}) {
        EXPECT_TRUE(view->keepWaiting());
        sender.SetProgressFromMax(done);
    }
    EXPECT_FALSE(view->keepWaiting());
    EXPECT_EQ(told, (std::vector{0.75f, 1.f}));
}

namespace {

struct SortedItem : ISorting {
    SortedItem(int index, std::string id, std::string name, int rarity, float value)
        : m_Index(index), m_Id(id), m_Name(name), m_Rarity(rarity), m_Values{0, value} {}
    int index() const override { return m_Index; }
    const std::string& id() const override { return m_Id; }
    const std::string& name() const override { return m_Name; }
    int rarity() const override { return m_Rarity; }
    const std::vector<int>& intValue() const override { return m_Numbers; }
    const std::vector<float>& floatValue() const override { return m_Values; }

    int m_Index;
    std::string m_Id, m_Name;
    int m_Rarity;
    std::vector<int> m_Numbers{0};
    std::vector<float> m_Values;
};

} // namespace

TEST(Helpers, ListsAreSortedDownToTheLastKey) {
    constexpr float NaN = std::numeric_limits<float>::quiet_NaN();
    std::vector<std::shared_ptr<SortedItem>> items;
    const auto add = [&](auto... values) { items.push_back(std::make_shared<SortedItem>(int(items.size()), values...)); };
    add("C", "ユラ", 3, 5.f);
    add("B", "あおい", 2, NaN);
    add("A", "ゆら", 2, 5.f);
    add("A", "アオイ", 2, 1.f);

    struct Case {
        SortingUtility::Comparison comparison;
        int key;
        std::vector<int> order;
    };
    using namespace SortingUtility;
    const Case cases[] = {
        {CompareIndex, 0, {0, 1, 2, 3}}, {CompareID, 0, {2, 3, 1, 0}},         {CompareRarity, 0, {2, 3, 1, 0}},
        {CompareName, 0, {3, 1, 2, 0}},  {CompareFloatValue, 1, {3, 2, 0, 1}}, {CompareIntValue, 0, {2, 3, 1, 0}},
    };
    const auto order = [&] {
        std::vector<int> indexes;
        for (const auto& item : items) indexes.push_back(item->index());
        return indexes;
    };
    for (const Case& c : cases) {
        Sort(items, c.comparison, c.key, true);
        EXPECT_EQ(order(), std::vector<int>(c.order.rbegin(), c.order.rend()));
        Sort(items, c.comparison, c.key);
        EXPECT_EQ(order(), c.order);
    }
    Sort(items, CompareIndex, true);
    EXPECT_EQ(order(), (std::vector<int>{3, 2, 1, 0}));
    Sort(items, CompareIntValue, 0);

    std::vector<int> selection;
    SelectingUtility::Add(selection, *items[3]);              // the shown list is 2 3 1 0
    SelectingUtility::Add(selection, *items[0]);
    EXPECT_EQ(selection, (std::vector{0, 2}));
    EXPECT_EQ(SelectingUtility::IndexOf(selection, *items[0]), 1);
    EXPECT_EQ(SelectingUtility::SelectingIndexOf(items, 0), 3);
    EXPECT_TRUE(SelectingUtility::Remove(selection, *items[3]));
    EXPECT_FALSE(SelectingUtility::Remove(selection, *items[3]));
    EXPECT_FALSE(SelectingUtility::Contains(selection, *items[3]));
}
