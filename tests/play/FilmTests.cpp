#include "engine/picture/cameras/Camera.h"
#include "engine/picture/drawers/ParticleDrawer.h"
#include "engine/picture/Pictures.h"
#include "engine/sound/SoundSource.h"
#include "game/car/body/BodyManager.h"
#include "game/car/body/CarManager.h"
#include "game/car/parts/HeadLightPropety.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/presentation/cutscenes/CutsceneManager.h"
#include "game/presentation/cutscenes/HeavyTruckController.h"
#include "game/presentation/cutscenes/PartsGachaCutscenes.h"
#include "game/presentation/cutscenes/PhoneCutscene.h"
#include "game/presentation/cutscenes/RaceLoseCutscene.h"
#include "game/presentation/cutscenes/RaceStartCutscene.h"
#include "game/race/cars/EngineController.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/driver/LevelGameManager.h"
#include "tests/play/GameRun.h"
#include "tests/play/RacePlay.h"
#include <gtest/gtest.h>

/// Particles with that name, as soon as there are any.
static Ref<ParticleDrawer> Burning(const SceneObject& tree, std::string_view name) {
    for (const auto& drawer : tree.GetAllBelow<ParticleDrawer>())
        if (drawer->object().name == name && drawer->count() > 0) return drawer;
    return nullptr;
}

TEST(FilmPlayTest, BeforeARaceOneSeesTheExhaustSpit) {
    GameRun game(GameRun::DeviceWithContent());
    game.ReachMenu();
    RacePlay(game.player).Enter("STG_B_00000001_01");
    const auto film = Find<RaceStartCutscene>();
    Ref<ParticleDrawer> flames;
    game.player.WaitFor([&] { return bool(flames = Burning(film->object(), "Burst")); }, 6, "flames");
    const auto eye = film->object().Child("Stage/Eye")->Get<Camera>();
    const Vector2 place = eye->WorldToScreen(flames->object().worldPosition()), size = eye->pixelSize();
    EXPECT_GT(place.x, 0.1f * size.x);
    EXPECT_LT(place.x, size.x);
    const auto beam = film->object().Child("Stage/Player/Right");
    const auto lamp = film->playerCar->BodyManager->headLightPropety()->lamps().at(1);
    EXPECT_LT(glm::distance(beam->worldPosition(), lamp->worldPosition()), 0.03f) << "high beams come out of the car's own lamps";
}

TEST(FilmPlayTest, FlamesAnnounceWhatIsRare) {
    GameRun game(GameRun::DeviceWithContent());
    game.ReachMenu();
    for (const int rarity : {3, 4}) {
        bool hasEnded = false, hasBurnt = false;
        CutsceneManager::PlayCutscene<PerformanceGachaCutscene>("PartsCutscene", {}, [&] { hasEnded = true; },
                                                                [&](const Ref<PerformanceGachaCutscene>& film) {
            for (const auto& part : MasterDataManager::performances())
                if (part->rarity() == rarity) film->itemStateList = {{part}};
        });
        game.player.WaitFor<PhoneCutscene>(10).Wait(2).Tap("Phone/Push");
        for (int frame = 0; frame < 150; ++frame) {
            game.player.Frames(1);
            if (const auto truck = Find<HeavyTruckController>()) hasBurnt |= bool(Burning(truck->object(), "Flames"));
        }
        EXPECT_EQ(hasBurnt, rarity == 4);
        CutsceneManager::SkipCutscene();
        game.player.WaitFor([&] { return hasEnded; }, 10, "the end");
    }
}

TEST(FilmPlayTest, ALostRaceDiesAway) {
    GameRun game(GameRun::DeviceWithContent());
    game.ReachMenu();
    RacePlay play(game.player);
    play.Enter("STG_B_00000001_01").SkipCutscene();
    play.Until([] { return RacePlay::race().IsFinised(); }, [&] { play.thumb(RacePlay::car().GetCarSpeedKMH() < 90); }, "a goal");
    const auto engine = EngineController::instance()->object().Child("PlayerEngine")->Get<SoundSource>();
    const float loudness = engine->loudness();
    game.player.Wait(1.5);
    const auto film = Find<RaceLoseCutscene>();
    EXPECT_EQ(film->targetCamera->target->setup().samples, ThePictures().picture()->setup().samples) << "edges stay as smooth as before";
    EXPECT_TRUE(engine->playing());
    EXPECT_LT(engine->loudness(), loudness / 3);
    game.player.Wait(2);
    EXPECT_FALSE(engine->playing());
}
