/*
 * Checks single car parts without building a whole car. Plain records are read from a line of
 * attributes by RecordOf, and components come from a small template through New, where "@Name"
 * points to an object within the same template. Each test then places or drives the part by hand,
 * runs frames where the part works by frames, and compares the outcome with numbers that follow
 * from the attributes. A small Racer stands in for the race car where effects ask for one.
 */
#include "engine/data/TemplateReader.h"
#include "engine/picture/drawers/RibbonDrawer.h"
#include "game/car/body/CarEffectControllerInRace.h"
#include "game/car/body/CarManager.h"
#include "game/car/body/IAbstractCarManager.h"
#include "game/car/effects/BillboardProjectionAutoSetup.h"
#include "game/car/effects/BurnoutSmoke.h"
#include "game/car/garage/WindAudioPlayer.h"
#include "game/car/parts/CarHeightProperty.h"
#include "game/car/parts/RearSpoilerPropety.h"
#include "game/car/parts/RoofscoupPropety.h"
#include "game/car/surfaces/CarEdit.h"
#include "game/car/surfaces/MaterialConstValue.h"
#include "game/car/surfaces/SetPartsResources.h"
#include "game/car/wheels/StancePresetProperty.h"
#include "tests/world/GameWorld.h"
#include <gtest/gtest.h>

// Wraps the attributes in a record element and reads them into the fields of a default T, so
// fields that are not named keep their defaults.
template <class T> static T RecordOf(const std::string& attributes) {
    T record;
    ReadRecord({"<record " + attributes + "/>", "record"}, FieldValue::Of(record));
    return record;
}

TEST(CarHeightTest, GoesFromLevelToLevel) {
    const auto heights = RecordOf<CarHeightProperty>(
        R"(m_LowriderCarHeight="1" m_LowdownCarHeight="2" m_NormalCarHeight="4" m_RiftupCarHeight="8" m_LowriderRoll="1 1 1 1"
           m_LowdownRoll="2 2 2 2" m_NormalRoll="4 6 0.5 2" m_RiftupRoll="8 8 8 8")");
    // Whole levels give the four heights and those between are blended: 1.5 lies halfway between 2
    // and 4 and gives 3. Below 0 and above 3 the nearest end counts.
    const std::pair<float, float> levels[] = {{-1, 1}, {0, 1}, {1, 2}, {1.5f, 3}, {2, 4}, {3, 8}, {4, 8}};
    for (const auto& [level, height] : levels) EXPECT_FLOAT_EQ(heights.GetHeight(level), height) << level;

    EXPECT_EQ(heights.GetRoll({0, 0}, 2), Vector3(0));
    EXPECT_EQ(heights.GetRoll({1, 0}, 2), Vector3(4, 0, 0.5f));
    // From the normal roll "4 6 0.5 2", 0.5 * 4 = 2 and -1 * 6 = -6. The last part is 2 here,
    // where the second input is full, and 0.5 above, where only the first one is.
    EXPECT_EQ(heights.GetRoll({0.5f, -1}, 2), Vector3(2, -6, 2));
    EXPECT_EQ(heights.GetRoll({1, 0}, -0.5f), Vector3(4, 0, 0.5f));       // below all levels counts as normal
    EXPECT_EQ(CarHeightProperty().GetRoll({1, 1}, 1), Vector3(0));
}

TEST(StanceTest, SharesAndValuesOfARange) {
    // The first pair is for F and spans 0.5 to 1.5; the second is for R and has no width.
    const StanceRange range{{0.5f, 1.5f}, {1, 1}};
    EXPECT_EQ(range.LerpF(2), 1.5f);
    // (1 - 0.5) / (1.5 - 0.5) = 0.5.
    EXPECT_EQ(range.NormalizeF(1), 0.5f);
    EXPECT_EQ(range.LerpR(0.3f), 1);
    // A range without width would divide by 0; its share counts as 0.
    EXPECT_EQ(range.NormalizeR(1), 0);
    EXPECT_TRUE(range.isPossibleChange());
    // Unlike isPossibleChange, this one is not content with a single pair that has room.
    EXPECT_FALSE(range.isPossibleChangeA());
    const auto& common = *StancePresetProperty::Default();
    EXPECT_FALSE(common.WheelOffset.isPossibleChange() || common.WheelRadius.isPossibleChange());
}

namespace {

class PartTest : public testing::Test {
protected:
    /// Fields are set as templates do.
    template <class T> static Ref<T> New(const std::string& attributes, const std::string& inside = {}) {
        // Builds an object named "Part" with T on it and whatever stands in inside below it, makes
        // a copy of that in the world, and returns its T.
        TemplateReader reader;
        const std::string name(ClassName<T>());
        return Instantiate(reader.Read({"<object name=\"Part\"> <" + name + " " + attributes + "/> " + inside + "</object>", "part"}))
            ->template Get<T>();
    }
    GameWorld world;
};

/// A car in a race that exists only for its effects.
class Racer : public Component, public IAbstractCarManager {
public:
    // Null until a test sets it, which is how the effects are tried without a car.
    Ref<CarManager> car;
    float speed = 0;
    Ref<CarManager> carSetting() const override { return car; }
    void carSetting(const Ref<CarManager>& other) override { car = other; }
    float GetCarSpeedKMH() const override { return speed; }
    // Answers null and the setter below drops what it is given, so nothing may count on finding
    // the effects through the racer.
    Ref<CarEffectControllerInRace> carEffectController() const override { return nullptr; }
    void carEffectController(const Ref<CarEffectControllerInRace>&) override {}
};

} // namespace

TEST_F(PartTest, WingsBecomeShallowerUntilTheyFit) {
    const auto car = NewObject("Car"), limit = NewObject("Limit", car), place = NewObject("Place", car);
    const auto wing =
        New<RearSpoilerPropety>(R"(spoilerAnchor="@Front" _resizedHeightLevel="1")", R"(<object name="Front" position="0 0 -0.5"/>)");
    wing->object().SetParent(place, Keep::Local);
    place->position({0, 0, 0.3f});
    wing->SetSpoilerScale(limit);
    // The wing stands at 0.3 and its front reaches 0.5 ahead, past the limit at 0. It fits when
    // 0.3 - 0.5 * scale = 0, so at 0.6.
    EXPECT_NEAR(wing->object().scale().z, 0.6f, 0.002f);
    EXPECT_FLOAT_EQ(wing->object().scale().y, wing->object().scale().z);

    wing->object().scale(Vector3(1));
    // 0.6 - 0.5 leaves 0.1 before the limit, so the full size fits and nothing may shrink.
    place->position({0, 0, 0.6f});                            // far enough behind
    wing->SetSpoilerScale(limit);
    EXPECT_EQ(wing->object().scale(), Vector3(1));
}

TEST_F(PartTest, ScoopsFitTheRoof) {
    const auto roof = NewObject("Roof");
    const auto scoop = New<RoofscoupPropety>(
        R"(_scoupObject="@Scoop" _scoupLossyScale="0.4 0.2 0.3" _minPaddingSide="0" _minPaddingBack="0")", R"(<object name="Scoop"/>)");
    scoop->object().SetParent(roof, Keep::Local);
    // Size in the world, as the roof's own scale also acts on the scoop below it.
    const auto size = [&] { return scoop->object().Child("Scoop")->worldScale(); };
    roof->scale({1, 1, 1});
    scoop->Adjustments();
    EXPECT_NEAR(size().x, 0.4f, 1e-4f);
    roof->scale({0.3f, 1, 1});                                // too narrow: height and length follow
    scoop->Adjustments();
    EXPECT_NEAR(size().x, 0.3f, 3e-4f);
    // The height loses the same 0.1 as the width, from 0.2 to 0.1. Shrinking by the same share
    // would give 0.15.
    EXPECT_NEAR(size().y, 0.1f, 3e-4f);
    roof->scale({1, 1, 0.2f});
    scoop->Adjustments();
    EXPECT_NEAR(size().z, 0.2f, 3e-4f);
    // A roof that is too short cuts the length alone; the width is back at its full 0.4.
    EXPECT_NEAR(size().x, 0.4f, 1e-4f);
}

TEST_F(PartTest, ShadowsLieOnTheRoadAndFade) {
    const auto maker = New<BillboardProjectionAutoSetup>(
        R"(_awakeInstance="false" _groundHeight="-1" _maxShadowBillboardSize="2 4" _minShadowBillboardSize="1 4")");
    // With _awakeInstance off, the shadow is there once it is asked for, and asking again gives
    // the same one.
    const auto shadow = maker->GetBillbordProjection();
    ASSERT_TRUE(shadow);
    EXPECT_EQ(maker->GetBillbordProjection(), shadow);
    const auto picture = shadow->GetBelow<MeshDrawer>();
    // Runs a frame before it reads, since the shadow follows its maker by frames. Some calls below
    // want just that frame and drop the result.
    const auto darkness = [&] {
        world.player.Frames(1);
        return picture->material()->Get<Colour>(MaterialConstValue::Color).a;
    };
    EXPECT_NEAR(darkness(), 0.5f, 0.01f);                     // one unit below
    // Drawn 0.001 above the ground at -1.
    EXPECT_NEAR(picture->object().worldPosition().y, -0.999f, 1e-4f);
    EXPECT_EQ(picture->object().scale(), Vector3(2, 1, 4));
    // Rolled by 90 degrees, the shadow goes from the greatest width 2 to the smallest, 1, and
    // still lies flat on the road.
    maker->object().angles({0, 30, 90});
    darkness();
    EXPECT_NEAR(picture->object().scale().x, 1, 1e-3f);       // the car lies on its side
    EXPECT_NEAR(picture->object().worldAngles().z, 0, 1e-3f);
    shadow->groundHeight(-2.5f);
    EXPECT_EQ(darkness(), 0);

    shadow->groundPlane({0, 0, 20}, {0, 1, -0.1f});           // a road that climbs one in ten
    darkness();
    const auto slope = picture->material()->Get<Vector4>("_Slope");
    // The road passes height 0 at z = 20 and climbs a tenth per unit, so y is 0.1 and z is -2: 0.1
    // * 20 - 2 = 0, and 0.1 * 30 - 2 = 1 ten units on.
    EXPECT_NEAR(slope.y * 20 + slope.z, 0, 1e-5f);
    EXPECT_NEAR(slope.y * 30 + slope.z, 1, 1e-5f);
}

TEST_F(PartTest, VinylColoursGoToTheChannelsFromTheLast) {
    const auto drawer = NewObject("Door")->Add<MeshDrawer>();
    drawer->materials({NewAsset<Material>("Car/Paint")});
    std::vector<MeshOnMaterialShadow> slots = {MeshOnMaterialShadow(drawer)};
    BodyColor paint;
    // One pure colour for each vinyl, so that a swap of channels cannot go unseen.
    paint.Vinyls01Color = {1, 0, 0, 1}, paint.Vinyls02Color = {0, 1, 0, 1}, paint.Vinyls03Color = {0, 0, 1, 1};
    CarEdit::SetBodyColors(slots, paint);
    EXPECT_EQ(drawer->material()->Get<Colour>(MaterialConstValue::DecalColor1), paint.Vinyls03Color);
    EXPECT_EQ(drawer->material()->Get<Colour>(MaterialConstValue::DecalColor3), paint.Vinyls01Color);
}

TEST_F(PartTest, TyreMarksStayUntilTheyHaveFaded) {
    const auto effects = New<CarEffectControllerInRace>(R"(_skidTireMarks="@Mark" _skidSoundPlayer="@Skid")", R"(
        <object name="Mark"> <TrailDrawer seconds="0.5" step="0.01"/> </object> <object name="Skid"> <SoundSource/> </object>)");
    const auto racer = effects->object().Add<Racer>();
    world.player.Frames(2);                                   // without a car nothing happens
    racer->car = NewObject("Car")->Add<CarManager>();
    // Moves the car 0.1 a frame, ten times the trail's step, so the trail grows with each frame.
    // Returns how many trails exist, growing or fading.
    const auto drive = [&](bool skids, int frames) {
        effects->isDrawTireMark(skids);
        for (int i = 0; i < frames; ++i) {
            effects->object().position(effects->object().position() + Vector3(0, 0, 0.1f));
            world.player.Frames(1);
        }
        return FindAll<TrailDrawer>().size();                 // the pattern itself is off
    };
    EXPECT_EQ(drive(false, 2), 0u);
    effects->isDrifting(true);
    EXPECT_EQ(drive(false, 5), 0u);
    EXPECT_GT(effects->skidSoundPlayer()->volume, 0) << "tyres that only smoke chirp, too";
    effects->isDrifting(false);
    EXPECT_EQ(drive(true, 5), 1u);
    // Skidding on lengthens the same trail instead of starting another.
    EXPECT_EQ(drive(true, 2), 1u);
    // 12 frames are too few for the trail's 0.5 s, while the 30 after them take it past its end.
    EXPECT_EQ(drive(false, 12), 1u);                          // left behind
    EXPECT_EQ(drive(false, 30), 0u);
    effects->onSkidTireMark = false;                          // as the player chose
    EXPECT_EQ(drive(true, 5), 0u);
}

TEST_F(PartTest, TheWindOfACarThatIsStoppedAtOnceCanStillFade) {
    const auto wind = New<WindAudioPlayer>(R"(volumeMaxSpeed="200")");
    // A source that does not play counts as 0, whatever its volume says.
    const auto loudest = [&] {
        float volume = 0;
        for (const auto& source : wind->object().GetAllBelow<SoundSource>())
            volume = std::max(volume, source->playing() ? source->volume : 0);
        return volume;
    };
    wind->volume(1);
    world.player.Frames(10);
    EXPECT_EQ(loudest(), 0) << "it stands";
    wind->speed(100);
    world.player.Wait(1);
    // Half of volumeMaxSpeed at volume 1 gives 100 / 200 = 0.5.
    EXPECT_FLOAT_EQ(loudest(), 0.5f);
    wind->speed(0);
    wind->volume(0.2f);
    world.player.Frames(1);
    // The stop leaves the 0.5 of the last speed in place and only the volume lowers it: 0.5 * 0.2
    // = 0.1. Were the speed of 0 applied, the wind would break off at once.
    EXPECT_FLOAT_EQ(loudest(), 0.1f);
}

/// Else the fastest cars would be the ones without wind.
TEST_F(PartTest, SomeWindIsNearTheEarHoweverFarItBlowsInAFrame) {
    const auto wind = New<WindAudioPlayer>("");
    for (const float speed : {100.f, 300.f, 1000.f}) {
        wind->speed(speed);
        world.player.Wait(1);
        // Looks at 30 frames in a row, because gusts that jump too far could be near in one frame
        // and all gone in the next.
        for (int i = 0; i < 30; ++i) {
            world.player.Frames(1);
            const auto gusts = wind->object().children();
            const auto isNear = [](const Ref<SceneObject>& gust) { return std::abs(gust->position().z) < 2.5f; };
            // Between 3 and 7 gusts have to be near at each speed, so neither none nor a whole
            // crowd of them passes.
            EXPECT_NEAR(std::ranges::count_if(gusts, isNear), 5, 2) << speed;
        }
    }
}
