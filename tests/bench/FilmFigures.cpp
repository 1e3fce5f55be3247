#include "engine/interface/controls/Button.h"
#include "game/Classes.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/presentation/cutscenes/AgentGachaCutscene.h"
#include "game/presentation/cutscenes/CutsceneManager.h"
#include "game/presentation/cutscenes/PartsGachaCutscenes.h"
#include "game/presentation/cutscenes/PhoneCutscene.h"
#include "tests/bench/Table.h"
#include "tests/world/GameWorld.h"

/// From the moment at which the phone is answered.
static void MeasurePictures(const char* what) {
    Pilot(Engine::Running()).Wait(1.8);
    Find<PhoneCutscene>()->object().GetBelow<Button>()->onClick.Raise();
    const auto [middle, slowest] = TimesOfFrames(150, 1 / 30.0);
    Row(what, 16, middle, "ms");
    Row("The slowest hundredth of them", 33, slowest, "ms");
    CutsceneManager::SkipCutscene();
    Pilot(Engine::Running()).Wait(2);
}

/// The lottery at its richest.
void MeasureFilms() {
    const GameWorld world({.addClasses = AddAllClasses, .display = DisplayMode::Offscreen});
    Pilot(Engine::Running()).Wait(1);
    const auto isThere = [] { return bool(Find<PhoneCutscene>()); };
    CutsceneManager::PlayCutscene<PerformanceGachaCutscene>("PartsCutscene", {}, {}, [](const Ref<PerformanceGachaCutscene>& cutscene) {
        for (const auto& part : MasterDataManager::performances())
            if (part->rarity() == 5) cutscene->itemStateList = {{part}};
    });
    Row("From a drawn part to the phone", 1, SecondsUntil(isThere), "s");
    MeasurePictures("A picture of the truck");
    CutsceneManager::PlayCutscene<AgentGachaCutscene>("AgentCutscene", {}, {}, [](const Ref<AgentGachaCutscene>& cutscene) {
        for (int rarity = 1; rarity <= 5; ++rarity) cutscene->itemStateList.push_back({.agentRarity = rarity});
    });
    Row("From five drawn agents to the phone", 3, SecondsUntil(isThere), "s");
    MeasurePictures("A picture of the stranger's car");
}
