#include "engine/interface/controls/EventSystem.h"
#include "engine/run/FullEngine.h"
#include "game/gamedata/GameBehaviour.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include <gtest/gtest.h>

using namespace game;

namespace {

class Screen : public GameBehaviour {
public:
    using GameBehaviour::currentData;
    using GameBehaviour::status;
};

} // namespace

TEST(MainManagements, LeadsToTheSharedData) {
    FullEngine engine({});
    Ref<MainManagements> main;
    engine.Begin([&] {
        EXPECT_FALSE(MainManagements::isFindMainManagements());
        EXPECT_FALSE(MainManagements::GetStatusDataBase());
        EXPECT_FALSE(MainManagements::isEnabledUIRaycast());
        EXPECT_FALSE(NewObject("alone")->Add<Screen>()->status());

        main = NewObject("MainManagements")->Add<MainManagements>();
        main->object().Add<StatusDataBase>();
        main->object().Add<CurrentDatas>();
        main->object().Add<EventSystem>();
    });
    const auto screen = NewObject("screen")->Add<Screen>();
    EXPECT_EQ(screen->status(), main->Get<StatusDataBase>());
    EXPECT_EQ(screen->currentData(), main->Get<CurrentDatas>());
    EXPECT_TRUE(screen->isLoadCompleted());

    MainManagements::isEnabledUIRaycast(false);
    EXPECT_FALSE(main->Get<EventSystem>()->enabled());
    MainManagements::isEnabledUIRaycast(true);
    EXPECT_TRUE(MainManagements::isEnabledUIRaycast());

    Destroy(&main->object());
    EXPECT_FALSE(MainManagements::GetCurrentDatas());
    EXPECT_FALSE(MainManagements::isFindMainManagements());
}

TEST(CurrentDatas, BeginsWithNothingChosen) {
    CurrentDatas data;
    EXPECT_FALSE(data.isDailyRace());
    data.currentStageData = "STG_D_00000001_01";
    EXPECT_TRUE(data.isDailyRace());
}
