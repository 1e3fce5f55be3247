#include "engine/picture/drawers/SkinnedDrawer.h"
#include "engine/picture/drawers/SpriteDrawer.h"
#include "engine/picture/Pictures.h"
#include "engine/picture/things/Light.h"
#include "game/car/body/CarManager.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/status/OptionState.h"
#include "game/menus/customize/exterior/MenuGUI_Menu_Customize_Exterior.h"
#include "game/ui/widgets/scrolling/InfiniteScroll.h"
#include "tests/game/menus/home/HomeTest.h"

namespace {

using Look = ExteriorCustomState;
using Editor = MenuGUI_Menu_Customize_Exterior;

/// A drawn piece of the car: its mesh and materials, then where it is and all their numbers.
struct Seen {
    std::string what;
    std::vector<float> numbers;

    bool IsLike(const Seen& other) const {
        const auto isNear = [](float a, float b) { return std::abs(a - b) < 0.004f; };   // an idling engine shakes it
        return what == other.what && std::ranges::equal(numbers, other.numbers, isNear);
    }
};

std::vector<Seen> SeenOf(const SceneObject& car) {
    std::vector<Seen> pieces;
    const auto visit = [&](auto& self, const SceneObject& object) -> void {
        if (!object.isActive()) return;
        if (const auto drawer = object.Get<MeshDrawer>(); drawer && drawer->enabled() && drawer->mesh) {
            Seen piece{Format("{0} {1} of {2} corners", object.name, drawer->mesh->name, int(drawer->mesh->vertices().size())), {}};
            const auto add = [&](auto... values) { piece.numbers.insert(piece.numbers.end(), {float(values)...}); };
            const Vector3 at = car.ToLocal(object.worldPosition()), size = object.worldScale();
            const Vector3 ahead = object.forward();
            add(at.x, at.y, at.z, std::abs(size.x), std::abs(size.y), std::abs(size.z), ahead.x, ahead.y, ahead.z);
            if (const auto shape = dynamic_cast<SkinnedDrawer*>(drawer.get()))
                for (size_t i = 0; i < 3; ++i) add(shape->weight(i) / 100);
            for (const auto& material : drawer->materials()) {
                if (!material) continue;
                if (material->shader()->name == "Car/GroundLight") { // neon flashes as it likes
                    piece = {"Neon " + std::string(material->Get<float>("_Alpha") > 0 ? "on" : "off"), {}};
                    continue;
                }
                piece.what += " | " + material->shader()->name;
                for (const Vector4& value : material->numbers()) add(value.x, value.y, value.z, value.w);
                for (const auto& texture : material->textures()) piece.what += " " + (texture.texture ? texture.texture->name : "-");
            }
            pieces.push_back(std::move(piece));
        }
        const auto addColor = [&](const std::string& what, Colour c) { pieces.push_back({what, {c.r, c.g, c.b, c.a}}); };
        if (const auto sprite = object.Get<SpriteDrawer>(); sprite && sprite->enabled() && sprite->sprite)
            addColor(sprite->sprite->name, sprite->colour);
        if (const auto light = object.Get<Light>()) addColor("Light", light->colour);
        for (const auto& child : object.children()) self(self, *child);
    };
    visit(visit, car);
    const Colour smoke = car.Get<CarManager>()->tireSmokeColor;
    pieces.push_back({"Smoke", {smoke.r, smoke.g, smoke.b}});
    std::ranges::stable_sort(pieces, {}, &Seen::what);
    return pieces;
}

/// The pieces that differ; empty when none does.
std::string Difference(const std::vector<Seen>& before, const std::vector<Seen>& after) {
    std::string text;
    for (size_t i = 0; i < std::max(before.size(), after.size()); ++i) {
        if (i >= before.size() || i >= after.size()) return text + Format("{0} pieces, then {1}", int(before.size()), int(after.size()));
        if (before[i].IsLike(after[i])) continue;
        text += before[i].what == after[i].what ? before[i].what : before[i].what + " -> " + after[i].what;
        for (size_t n = 0; n < std::min(before[i].numbers.size(), after[i].numbers.size()); ++n)
            if (std::abs(before[i].numbers[n] - after[i].numbers[n]) >= 0.0005f) text += Format(" [{0}] {1} -> {2}", int(n), before[i].numbers[n], after[i].numbers[n]);
        text += "\n";
    }
    return text;
}

class KeyTreeTest : public HomeTest, public testing::WithParamInterface<int> {
protected:
    KeyTreeTest() : HomeTest(pictures ? DisplayMode::Offscreen : DisplayMode::None) {
        for (const auto& row : MasterDataManager::exteriors()) save().exteriorState.AddOrIgnore(std::make_shared<ExteriorPartsState>(row->id()));
        for (const auto& row : MasterDataManager::cars()) save().carState.AddOrIgnore(std::make_shared<CarState>(row->id()));
        for (const auto& car : save().carState) car->customizeState[0]->Reset();
        OptionState::exteriorPaletteMode(true);
    }

    static Editor& editor() { return dynamic_cast<Editor&>(*MenuGUIContentBase::current()); }
    static const std::string& key() { return editor().currentKey(); }
    static const Look& worn() { return editor().edit().exteriorPattern(); }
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

    void TryAnother();
    void GoTo(const std::vector<int>& way);
    void Walk(const std::vector<int>& way);
    void PlayWith(const std::vector<int>& way);

    static inline const char* pictures = std::getenv("KEYS");
    Pilot quick{world->engine, pictures ? 0.4 : 0.1};
    std::set<std::string> visited;
    int color = 0;
};

/// Something that the car does not wear yet.
void KeyTreeTest::TryAnother() {
    if (key() == ExteriorKey::Body_SideMirror) return;        // leads to its material
    const Look before = worn();
    const auto isChanged = [&] { return !worn().Equals(before); };
    if (shows("Value")) {
        quick.Drag("Value/Slider", {350, 0});
        if (!isChanged()) quick.Drag("Value/Slider", {-350, 0});
        Settle();
    } else if (shows("Colours/Material") || shows("Parts")) {
        for (int i = 0; i < 12 && !isChanged(); ++i) TapRow((i + 1 + GetParam()) % 12);  // the cars try all parts between them
    } else {
        for (int i = 0; i < 3 && !isChanged(); ++i, ++color) Press(Format("Given{0}/{1}", 1 + color / 4 % 3, 1 + color % 4).c_str());
    }
    EXPECT_TRUE(isChanged()) << key() << ": nothing to choose";
}

void KeyTreeTest::GoTo(const std::vector<int>& way) {
    while (key().size() > 2) Press("Bench/Up");
    for (const int row : way) ASSERT_TRUE(TapRow(row)) << key() << " " << row;
}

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
    if (!worn().Equals(before)) EXPECT_NE(Difference(seenBefore, seen()), "") << name << " changes nothing " << fitted().stance << " " << worn().carHeight_F << " " << before.carHeight_F;
    EXPECT_TRUE(fitted().Equals(before)) << name << " fits what was only tried";
    Press("Bench/Up");
    if (pictures) return;
    EXPECT_TRUE(worn().Equals(before)) << name << " leaves something on the car";
    EXPECT_EQ(Difference(seenBefore, seen()), "") << name << " leaves something to be seen";

    TapRow(way.back());
    TryAnother();
    Press("Bench/Install");
    while (key().starts_with(name)) {                         // its colours
        visited.insert(key());
        Picture(key() + "-before");
        TryAnother();
        Picture(key() + "-tried");
        Press("Bench/Install");
    }
    EXPECT_FALSE(fitted().Equals(before)) << name << " is not fitted";
    EXPECT_TRUE(fitted().Equals(worn())) << name;
}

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
