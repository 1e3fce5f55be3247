/*
 * Moves boxes through trigger volumes and compares the notes that `PassageNotes` takes, `+name` on
 * entering and `-name` on leaving. `Box` makes either a trigger or, with a `MovingBody`, a solid
 * thing that passes through. Moving means setting the position between two calls of `Step()`,
 * which finds the passages since the last one; destroying or deactivating an object tells of its
 * leaving at once. The last test sends rays at such boxes instead.
 */
#include "engine/space/Space.h"
#include <gtest/gtest.h>

using namespace engine;

namespace {

/// Writes down what passes, in order.
class PassageNotes : public Component {
public:
    std::string notes;
    void OnTriggerEntered(BoxShape& other) override { notes += "+" + other.object().name; }
    void OnTriggerLeft(BoxShape& other) override { notes += "-" + other.object().name; }
};

class Passages : public testing::Test {
protected:
    Passages() { AddSpaceServices(engine); }

    Ref<PassageNotes> Box(const std::string& name, Vector3 position, Vector3 size, bool isTrigger) {
        const auto object = NewObject(name);
        object->position(position);
        if (!isTrigger) object->Add<MovingBody>();
        const auto notes = object->Add<PassageNotes>();
        const auto box = object->Add<BoxShape>();
        box->size = size;
        box->isTrigger = isTrigger;
        return notes;
    }
    void Step() { engine.Frame(0.02); }

    Engine engine;
};

TEST_F(Passages, OfAFastCarAreToldOnceInTheOrderMet) {
    const auto far = Box("far", {0, 0, 7}, {4, 4, 1}, true);
    const auto near = Box("near", {0, 0, 4}, {4, 4, 1}, true);
    const auto car = Box("car", {0, 0, 0}, {1, 1, 1}, false);
    // The car stands at 0, 3, 6, 9 and 12 and passes the middle of each volume within one stride,
    // so the passages have to be found along its way. `far` is made first, yet has to be told
    // last.
    for (int i = 0; i < 5; ++i) {
        Step();
        car->object().position(car->object().position() + Vector3(0, 0, 3));
    }
    EXPECT_EQ(car->notes, "+near-near+far-far");
    EXPECT_EQ(near->notes, "+car-car");
    EXPECT_EQ(far->notes, "+car-car");
}

TEST_F(Passages, DoNotHappenWhenACarIsPlaced) {
    for (int i = 1; i <= 5; ++i) Box("mark", {0, 0, 30.f * float(i)}, {4, 4, 1}, true);
    const auto goal = Box("goal", {0, 0, 200}, {4, 4, 1}, true);
    const auto car = Box("car", {0, 0, 0}, {1, 1, 1}, false);
    Step();
    // A leap of 200 units in one step counts as placing: the marks at 30 to 150 are not told, only
    // the goal where it arrives.
    car->object().position({0, 0, 200});
    Step();
    EXPECT_EQ(car->notes, "+goal");
    Destroy(&goal->object());
    EXPECT_EQ(car->notes, "+goal-goal");
}

TEST_F(Passages, AreToldToTheWholeCarAlsoWhenItGoes) {
    Box("mark", {0, 0, 0}, {4, 4, 4}, true);
    const auto car = NewObject("car")->Add<PassageNotes>();
    car->object().Add<MovingBody>();
    // The box is on a child, the body and the notes are on its parent.
    NewObject("bumper", &car->object())->Add<BoxShape>();
    Step();
    EXPECT_EQ(car->notes, "+mark");
    car->object().SetActive(false);
    EXPECT_EQ(car->notes, "+mark-mark");
}

TEST_F(Passages, FollowTurnedVolumes) {
    const auto mark = Box("mark", {0, 0, 4}, {8, 2, 0.5f}, true);
    // Turned by 45 degrees, the half length of 4 reaches about 2.83 along x and z, so the end on
    // the car's side lies near z 1.17.
    mark->object().angles({0, 45, 0});
    const auto car = Box("car", {3, 0, -4}, {0.5f, 0.5f, 0.5f}, false);
    std::string where;
    for (int i = 0; i < 12; ++i) {
        Step();
        where += car->notes.empty() ? "" : std::to_string(int(car->object().position().z)) + " ";
        if (!car->notes.empty()) break;
        car->object().position(car->object().position() + Vector3(0, 0, 1));
    }
    EXPECT_EQ(where, "1 ");                                   // the volume's nearer end, not its outline along the axes
}

TEST_F(Passages, RaysHitBoxesByDistance) {
    Box("second", {0, 0, 8}, {2, 2, 2}, false);
    Box("first", {0, 0, 4}, {2, 2, 2}, true);
    // The ray begins inside this box, which therefore is not among the hits.
    Box("around", {0, 0, 0}, {2, 2, 2}, false);
    const auto hits = Rays().All({0, 0, 0}, {0, 0, 1}, 20);
    ASSERT_EQ(hits.size(), 2u);
    EXPECT_EQ(hits[0].box->object().name, "first");
    EXPECT_TRUE(hits[0].isTrigger);
    EXPECT_NEAR(hits[0].distance, 3, 1e-4);
    EXPECT_EQ(hits[0].normal, Vector3(0, 0, -1));
    for (const float length : {0.f, 2.9f}) EXPECT_TRUE(Rays().All({0, 0, 0}, {0, 0, 1}, length).empty()) << length;
}

} // namespace
