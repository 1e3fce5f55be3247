/*
 * Walks the tree of keys in the exterior editor on eight cars and plays with the leaves it meets:
 * a choice is tried, undone, tried again and fitted. Walk goes down the lists and hands leaves to
 * PlayWith, which lets TryAnother choose. Two things are compared along the way: the editor's own
 * patterns, worn and fitted, and the pieces that SeenOf finds on the car. Press waits for the
 * editor to settle after its tap, so that both are read at rest.
 */
#include "engine/picture/Pictures.h"
#include "game/car/assembler/SetParts.h"
#include "game/car/body/BodyManager.h"
#include "game/car/body/CarManager.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/status/OptionState.h"
#include "game/menus/customize/exterior/MenuGUI_Menu_Customize_Exterior.h"
#include "game/ui/widgets/scrolling/InfiniteScroll.h"
#include "tests/game/menus/customize/SeenCar.h"
#include "tests/game/menus/home/HomeTest.h"

namespace {

using Look = ExteriorCustomState;
using Editor = MenuGUI_Menu_Customize_Exterior;

class KeyTreeTest : public HomeTest, public testing::WithParamInterface<int> {
protected:
    // pictures is static, so it has its value before the base is built. When KEYS is unset it is
    // null, and the test runs without a display.
    KeyTreeTest() : HomeTest(pictures ? DisplayMode::Offscreen : DisplayMode::None) {
        for (const auto& row : MasterDataManager::exteriors())
            save().exteriorState.AddOrIgnore(std::make_shared<ExteriorPartsState>(row->id()));
        for (const auto& row : MasterDataManager::cars()) save().carState.AddOrIgnore(std::make_shared<CarState>(row->id()));
        for (const auto& car : save().carState) car->customizeState[0]->Reset();
        OptionState::exteriorPaletteMode(true);
    }

    static Editor& editor() { return dynamic_cast<Editor&>(*MenuGUIContentBase::current()); }
    static const std::string& key() { return editor().currentKey(); }
    static const Look& worn() { return editor().edit().exteriorPattern(); }
    // What is kept for the car, while worn() also holds what is only being tried. Both refer to
    // the editor's live state, so whoever compares later has to copy them first.
    static const Look& fitted() { return editor().edit().backupExteriorPattern(); }
    static std::vector<Seen> seen() { return SeenOf(Editor::instancedCar()->object()); }
    bool shows(const char* panel) const { return bool(quick.Find(std::string("Panel/") + panel)); }

    void Picture(const std::string& name) {
        if (!pictures) return;
        quick.Wait(1.5);
        ThePictures().resolution = 1;
        quick.Frames(1).Shot(std::filesystem::path(pictures) / Format("{0}-{1}.png", GetParam() + 1, name));
        ThePictures().resolution = 0;
    }
    // The engine is stilled each time, because SeenOf records positions and a shake would count as
    // a difference.
    void Settle() {
        quick.WaitFor([] { return GameWorld::isTouchable() && !editor().edit().isWorking(); }, 60, "the editor").Frames(1);
        Editor::instancedCar()->StaringEngine = false;        // it shakes the car
    }
    void Press(const char* control) {
        quick.Tap(control);
        Settle();
    }
    /// False when the list has no such entry.
    bool TapRow(int index) {
        // A table has two entries to a row, a plain list one. In a table, index 5 is row 5 / 2 = 2
        // and icon 5 % 2 = 1. An icon that is switched off counts as no entry, even though its row
        // exists.
        const auto list = Find<ItemControllerLimited>();
        const auto table = dynamic_cast<ItemControllerLimitedTable*>(list.get());
        const int columns = table ? 2 : 1;
        if (index / columns >= list->max()) return false;
        list->Reposition(index);
        quick.Frames(1);
        Ref<SceneObject> row(&list->infiniteScroll()->RowAt(index / columns)->object());
        if (table) row = Ref(&row->Get<ItemControllerLimitedTableRow>()->GetIcon(index % columns)->object());
        if (!row->isActive()) return false;
        Press(row->path().c_str());
        return true;
    }

    std::vector<Seen> SeenAfterRestart();
    void TryAnother();
    void GoTo(const std::vector<int>& way);
    void Walk(const std::vector<int>& way);
    void PlayWith(const std::vector<int>& way);

    /// `KEYS=folder` leaves pictures of each key there, before and after a choice, and fits nothing.
    static inline const char* pictures = std::getenv("KEYS");
    Pilot quick{world->engine, pictures ? 0.4 : 0.1};
    std::set<std::string> visited;
    int color = 0;
};

/// On a car that is built from nothing but what is fitted.
std::vector<Seen> KeyTreeTest::SeenAfterRestart() {
    const Ref<CarManager> shown = Editor::instancedCar();
    const auto parts = NewObject("Works")->Add<SetParts>();
    EXPECT_TRUE(world->Finish(parts->ApplyCustomizeData(editor().edit().carId(), fitted())));
    EXPECT_TRUE(world->Finish(parts->CarSetup(false)));
    const auto car = parts->Result()->Get<CarManager>();
    car->BodyManager->SetupExhaustEffects();
    car->OnNight = shown->OnNight;
    car->Target = shown->Target;
    quick.Frames(3);
    const std::vector<Seen> found = SeenOf(car->object());
    Destroy(&car->object());
    Destroy(&parts->object());
    return found;
}

/// Something that the car does not wear yet.
void KeyTreeTest::TryAnother() {
    if (key() == ExteriorKey::Body_SideMirror) return;        // leads to its material
    const Look before = worn();
    const auto isChanged = [&] { return !worn().Equals(before); };
    if (shows("Value")) {
        quick.Drag("Value/Slider", {350, 0});
        // A slider that is already at its right end does not move, so it is dragged the other way.
        if (!isChanged()) quick.Drag("Value/Slider", {-350, 0});
        Settle();
    } else if (shows("Colours/Material") || shows("Parts")) {
        // For parameter 7 the rows come as 8, 9, 10, 11, 0, 1 and so on. Missing rows are passed
        // over, and the first one that changes the look ends the search.
        for (int i = 0; i < 12 && !isChanged(); ++i) TapRow((i + 1 + GetParam()) % 12);  // the cars try all parts between them
    } else {
        // color runs on from one key to the next. At 5 it presses Given2/2, and at 12 it is back
        // at Given1/1.
        for (int i = 0; i < 3 && !isChanged(); ++i, ++color) Press(Format("Given{0}/{1}", 1 + color / 4 % 3, 1 + color % 4).c_str());
    }
    EXPECT_TRUE(isChanged()) << key() << ": nothing to choose";
}

// Starts from the top, where the key has at most two characters, so way needs one row for each
// level below it. A missing row is a fatal failure but ends only this method, which is why Walk
// asks for failures after each row.
void KeyTreeTest::GoTo(const std::vector<int>& way) {
    while (key().size() > 2) Press("Bench/Up");
    for (const int row : way) ASSERT_TRUE(TapRow(row)) << key() << " " << row;
}

// Expects to be called on the leaf itself. It goes back to the list above to record the car
// untouched, then enters the leaf again and makes sure that the same key comes up.
void KeyTreeTest::PlayWith(const std::vector<int>& way) {
    const std::string name = key();
    const Look before = fitted();
    GoTo(std::vector(way.begin(), way.end() - 1));
    const auto seenBefore = seen();
    TapRow(way.back());
    ASSERT_EQ(key(), name);

    Picture(name + "-before");
    TryAnother();
    Picture(name + "-tried");
    // The look may still be the same here, as TryAnother leaves Body_SideMirror at once.
    if (!worn().Equals(before)) EXPECT_NE(Difference(seenBefore, seen()), "") << name << " changes nothing";
    EXPECT_TRUE(fitted().Equals(before)) << name << " fits what was only tried";
    Press("Bench/Up");
    if (pictures) return;
    EXPECT_TRUE(worn().Equals(before)) << name << " leaves something on the car";
    EXPECT_EQ(Difference(seenBefore, seen()), "") << name << " leaves something to be seen";

    TapRow(way.back());
    TryAnother();
    Press("Bench/Install");
    // Installing may lead on to keys that begin with this one. Each gets a choice and is installed
    // too, until the key no longer starts with name.
    while (key().starts_with(name)) {                         // its colours
        visited.insert(key());
        TryAnother();
        Press("Bench/Install");
    }
    EXPECT_FALSE(fitted().Equals(before)) << name << " is not fitted";
    EXPECT_TRUE(fitted().Equals(worn())) << name;
    quick.Wait(1);                                            // tyres stop smoking
    EXPECT_EQ(Difference(seen(), SeenAfterRestart()), "") << name << " comes back otherwise than it was fitted";
}

// Takes rows from 0 on until one is missing. The path is followed anew for each row, since the
// play with the last one may have ended elsewhere. With way {2} and row 3, further is {2, 3}.
void KeyTreeTest::Walk(const std::vector<int>& way) {
    for (int row = 0;; ++row) {
        GoTo(way);
        if (!TapRow(row)) break;
        visited.insert(key());
        std::vector<int> further = way;
        further.push_back(row);
        if (shows("Ways")) Walk(further);
        else PlayWith(further);
        if (HasFatalFailure()) return;
    }
}

} // namespace

TEST_P(KeyTreeTest, EveryKeyIsTriedUndoneFittedAndReset) {
    root().LoadScreenContent<Editor>("Menu_Customize_Exterior", [](Editor& screen, bool) { screen.currentEditCarIndex = GetParam(); });
    world->Arrive("Menu_Customize_Exterior");
    Settle();
    quick.Wait(1);
    const auto seenAtFirst = seen();
    // Each car walks three pages but begins at its parameter modulo 3. For parameter 4, page 0 is
    // only passed, and pages 1, 2 and 3 are walked.
    for (int page = 0; page < 3 + GetParam() % 3; ++page) {   // what is offered depends on what is fitted
        GoTo({});
        Press("Pages/Left");
        if (page >= GetParam() % 3) Walk({});
    }
    EXPECT_GT(visited.size(), 90u);

    quick.Tap("Bar/Reset");
    Press("Dialog_Basic/Button2");
    quick.Wait(2);
    Settle();
    EXPECT_TRUE(fitted().Equals(ExteriorCustomState()));
    EXPECT_EQ(Difference(seenAtFirst, seen()), "") << "not as it left the works";
}
INSTANTIATE_TEST_SUITE_P(Cars, KeyTreeTest, testing::Range(0, 8));
