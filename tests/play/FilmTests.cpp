#include "engine/picture/cameras/Camera.h"
#include "engine/picture/drawers/ParticleDrawer.h"
#include "game/presentation/cutscenes/RaceStartCutscene.h"
#include "tests/play/GameRun.h"
#include "tests/play/RacePlay.h"
#include <gtest/gtest.h>

TEST(FilmPlayTest, BeforeARaceOneSeesTheExhaustSpit) {
    GameRun game(GameRun::DeviceWithContent());
    game.ReachMenu();
    RacePlay(game.player).Enter("STG_B_00000001_01");
    const auto film = Find<RaceStartCutscene>();
    Ref<ParticleDrawer> flames;
    game.player.WaitFor([&] {
        for (const auto& drawer : film->object().GetAllBelow<ParticleDrawer>())
            if (drawer->object().name == "Burst" && drawer->count() > 0) flames = drawer;
        return bool(flames);
    }, 6, "flames");
    const auto eye = film->object().Child("Stage/Eye")->Get<Camera>();
    const Vector2 place = eye->WorldToScreen(flames->object().worldPosition()), size = eye->pixelSize();
    EXPECT_GT(place.x, 0.1f * size.x);
    EXPECT_LT(place.x, size.x);
}
