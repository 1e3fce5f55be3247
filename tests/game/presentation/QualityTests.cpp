#include "engine/device/Display.h"
#include "engine/files/Folders.h"
#include "engine/picture/Pictures.h"
#include "game/foundation/ScreenSettings.h"
#include "game/gamedata/status/OptionState.h"
#include "game/presentation/effects/AutoQualityChooser.h"
#include "game/presentation/effects/CaptureScreenshot.h"
#include "game/presentation/effects/QualityController.h"
#include "tests/game/presentation/Play.h"

namespace {

class QualityTest : public CutsceneTest {
protected:
    QualityTest() : CutsceneTest(DisplayMode::Offscreen) {}
};

} // namespace

TEST_F(QualityTest, LowerResolutionsDrawFewerPixelsInTheSameWindow) {
    const Vector2 window = TheDisplay().size();
    float wider = 0;
    for (const auto quality : {QualityHML4x4::Low, QualityHML4x4::LowToMiddleCertian, QualityHML4x4::Middle,
                               QualityHML4x4::MiddleToHighCertian, QualityHML4x4::High}) {
        OptionState::totalResolution(quality);
        QualityController::UpdateResolution();
        player.Frames(1);
        const float width = float(ThePictures().picture()->width());
        EXPECT_GT(width, wider);
        wider = width;
        EXPECT_EQ(TheDisplay().size(), window);
    }
    EXPECT_EQ(wider, window.x);
}

TEST_F(QualityTest, FollowsWhatTheMachineCan) {
    QualityController::GetInitialQuality();
    auto chooser = NewObject("Quality")->Add<AutoQualityChooser>();
    // A frame takes so many milliseconds at each level, on a slow machine and on a quick one.
    const auto settle = [&](std::array<float, 6> cost) {
        int changes = 0;
        for (int i = 0, last = -1; i < 30 * 60; ++i) {
            TheDisplay().frameWork = cost[size_t(Quality().level())] / 1000;
            if (i % 300 < 12 && i % 3 == 0) TheDisplay().frameWork += 0.25f;      // now and then something is loaded
            engine.Frame(std::max(1 / 30.f, TheDisplay().frameWork));
            if (i > 30 * 30 && last != Quality().level()) ++changes;
            last = Quality().level();
        }
        EXPECT_LE(changes, 3);                                // it comes to rest
        return Quality().level();
    };
    EXPECT_EQ(settle({20, 26, 40, 50, 60, 200}), 1);
    Destroy(chooser);
    chooser = NewObject("Quality")->Add<AutoQualityChooser>();
    EXPECT_EQ(settle({5, 6, 8, 10, 13, 60}), 4);
    Quality().level(2);                                       // somebody else's choice holds
    EXPECT_EQ(settle({5, 6, 8, 10, 13, 60}), 2);
    EXPECT_TRUE(chooser->disabled());
    Destroy(chooser);
    chooser = NewObject("Quality")->Add<AutoQualityChooser>();
    chooser->forceBestQualityOnStart = true;
    const float refresh = 1000 / 59.94f;                      // of a screen: what takes a little too long waits for the second or third
    EXPECT_EQ(settle({5, 6, 8, 10, 13, 2 * refresh}), 4);
}

TEST_F(QualityTest, SlowMomentsAreForgottenWithinMinutes) {
    QualityController::GetInitialQuality();
    const auto chooser = NewObject("Quality")->Add<AutoQualityChooser>();
    player.Frames(2);
    const int highest = int(Quality().levels().size()) - 1;
    int changes = 0;
    const auto play = [&](int seconds, float work, float atHighest = 0) {
        for (int i = 0; i < seconds * 20; ++i) {
            const int before = Quality().level();
            TheDisplay().frameWork = before == highest ? std::max(work, atHighest) : work;
            Time().Advance(0.05);
            chooser->OnUpdate();
            changes += Quality().level() != before;
        }
    };
    for (int i = 0; i < 12; ++i) {                            // other programs are busy now and then
        play(400, 0.008f);
        play(2, 0.05f);
    }
    play(60, 0.008f);
    EXPECT_EQ(Quality().level(), highest);

    changes = 0;
    for (int i = 0; i < 12; ++i) {                            // long visits to the menus, and races that are too much for the highest
        play(400, 0.008f);
        play(90, 0.008f, 0.05f);
    }
    EXPECT_LT(changes, 24) << "the picture changes several times in each race";
}

TEST_F(QualityTest, AScreenshotArrivesAsAPictureOrIsSaidToHaveFailed) {
    using namespace CaptureScreenshot;
    const auto photograph = [&] {
        ASSERT_TRUE(Finish(OnCaptureScreenshot(false)));
        ASSERT_TRUE(Finish(WaitFileWriteCompleted(currentCapturedFilePath(), 0.25f), 2000));
        ASSERT_TRUE(Finish(SaveDeviceStorage()));
    };
    photograph();
    ASSERT_FALSE(hasFailed());
    EXPECT_TRUE(currentCapturedFilePath().empty());
    const auto saved = PersistentFolder() / "Pictures" / "Screenshots" / currentCapturedFileName();
    std::ifstream file(saved, std::ios::binary);
    const std::string bytes{std::istreambuf_iterator<char>(file), {}};
    EXPECT_EQ(Pixels::FromPng(bytes).width, 540);

    std::filesystem::remove_all(PersistentFolder() / "Pictures");
    std::ofstream(PersistentFolder() / "Pictures") << "in the way";
    photograph();
    EXPECT_TRUE(hasFailed());
    EXPECT_TRUE(std::filesystem::exists(currentCapturedFilePath()));         // nothing is lost
}
