/*
 * Prepares a race and sets it going. Creation stops time and takes the stage, its length and the
 * deck from the chosen race; the start then connects interface and cinematics and runs one long
 * task. That task sets up the course and after it the cars, with the skills loading alongside,
 * then speeds and times, and at last hands over to the race loop. The order matters: the course
 * can shorten the race, and the rival's speed is worked out from that length. Without data of a
 * chosen race, several steps are skipped or keep their defaults.
 */
#include "engine/assets/Resources.h"
#include "game/car/parts/HeadLightPropety.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/RaceParameters.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/presentation/cameras/CinematicsManager.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/EngineController.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/cars/RivalCarManager.h"
#include "game/race/course/CourseScenery.h"
#include "game/race/course/PlayerRoute.h"
#include "game/race/course/RoadScript.h"
#include "game/race/driver/FlickGameManager.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/race/driver/Load_Stage.h"
#include "game/race/driver/RaceTutorial.h"
#include "game/race/tools/SendRaceData.h"
#include "game/sound/SoundManager.h"
#include "game/ui/screens/Menu_Tap_Effect.h"

namespace game {

void LevelGameManager::OnCreated() {
    InitializeTimeScale();
    GameUIBehaviour::OnCreated();
    _raceStartTime = Time().sinceScene();
    StopTime();
    // Made before the early return, so it is there even without a chosen race.
    sendData = std::make_unique<SendRaceData>();
    if (!currentData()) return;                               // a scene that runs on its own
    courseMaster = currentStageMaster();
    racelength = courseMaster->raceLength();
    BuildDeck();
}

/// The helper races with the level and skills with which it was chosen.
void LevelGameManager::BuildDeck() {
    if (!status()) return;
    currentDeck = status()->savedata->agentDeckState.currentSelectDeck()->GetAgents();
    // The deck is assigned anew above, so building it again does not pile up helpers.
    currentDeck.push_back(currentData()->helperAgent);
}

void LevelGameManager::OnStart() {
    Menu_Tap_Effect::isEnabled(false);
    m_UI = Find<IRaceUI>();
    if (const auto cinematics = CinematicsManager::instance()) {
        cinematics->playerCar = PlayerCarManager::instance();
        cinematics->rivalCar = RivalCarManager::instance();
        // Both callbacks hold a bare this, so they must not be called once this manager is gone.
        cinematics->startCinematics = [this] { StartCinematics(); };
        cinematics->endCinematics = [this] { EndCinematics(); };
    }
    Start(StartHere());
}

FrameTask LevelGameManager::StartHere() {
    const TaskHandle skills = Start(SetupSkills());           // loads take their time: all run together
    co_await SetupCourse();
    co_await SetupCars();
    co_await skills;
    SetupRace();
    PlayMusic();
    co_await EndOfFrame();
    // SetupStage took its picture before SetupCars had run; this one is taken afterwards, at the
    // end of a frame.
    if (const auto stage = Load_Stage::instance()) stage->CubemapReflesh(true);
    co_await EndOfFrame();
    // Set before the cutscene is awaited, so loading counts as done while the cutscene and the
    // tutorial still run.
    isLoadCompletedInternal = true;
    co_await ui().PlayStartCutscene();
    co_await RaceTutorial::Tell(&RaceTutorial::playRacePhase);

    onApplicationPauseAutoPause = true;
    if (const auto engines = EngineController::instance()) engines->StartEngine();
    ui().isUpdateHUD(true);
    ui().hudView().isShowHUD(true);
    PlayerCarManager::instance()->accelManager()->StartCountDown();
    if (Engine::Running().isPaused()) OnPauseEvent();         // who left before has not missed the start
    co_await RaceLoop();
}

FrameTask LevelGameManager::SetupSkills() {
    if (agentSkillManager) co_await agentSkillManager->Initialize(currentDeck);
}

FrameTask LevelGameManager::SetupCourse() {
    if (const auto stage = Load_Stage::instance()) stage->SetupStage();
    const auto route = PlayerRoute::instance();
    if (route) {
        route->Initialize();
        // The shorter of stage and route wins: 5000 against a route of 4200 gives 4200, so the
        // goal does not lie beyond the end of the route. The drift marks and the inverse below use
        // the result and have to come after it.
        racelength = std::min(racelength, route->GetFullLength());
        route->SetDriftTimingMark({.racelength = racelength,
                                   .straitLength = straitLength,
                                   .curveInMarkPosition = curveInMarkPosition,
                                   .curveOutMarkPosition = curveOutMarkPosition,
                                   .driftMark = driftMark});
    }
    inversedRaceLength = 1 / racelength;
    co_await ui().Initialize();
    const auto parameters = StageParameters::instance();
    const auto road = RoadScript::instance();
    // Roads follow the route, so it must be initialised by now; without a road material none are
    // made.
    if (route && road && parameters && parameters->roadMaterial()) road->GenerateRoads(route, parameters->roadMaterial());
    co_await NextFrame();
}

/// With the lamps of both cars. The rival has the high beams on: from behind, their light on the road tells how near it is.
static void LightTheRoad() {
    constexpr float highBeams = 1.8f;
    const auto scenery = CourseScenery::instance();
    if (!scenery) return;
    const auto follow = [&](int number, const Ref<SceneObject>& car, float head) {
        scenery->Follow(number, car, head);
        // Lamps that are switched off are found too; a car without lamps, or no car at all, gets
        // white.
        const auto lamps = car ? car->GetBelow<HeadLightPropety>(Inactive::Too) : nullptr;
        scenery->ColourLamps(number, lamps ? lamps->lightColor().lightColor : Colour::White);
    };
    follow(0, PlayerCarManager::instance()->instancedCarRoot(), 1);
    if (const auto rival = RivalCarManager::instance()) follow(1, rival->instancedCarRoot(), highBeams);
}

FrameTask LevelGameManager::SetupCars() {
    // Started before the rival's car is awaited, so both load side by side. LightTheRoad reads the
    // roots of both cars and therefore comes after both waits.
    const TaskHandle playersCar = Start(PlayerCarManager::instance()->SetCustomizeCar());
    if (const auto rival = RivalCarManager::instance()) {
        const Ref<RivalCarMaster> row = currentData() ? currentData()->raceParameters->rivalCar() : nullptr;
        if (row) rival->SetRivalPattern(*row);
        co_await rival->SetCustomizeCar();
    }
    co_await playersCar;
    LightTheRoad();
}

void LevelGameManager::SetupRace() {
    // Curves beyond the end of this list take its last entry; an empty list gives 0, which means
    // no slowing at all.
    if (courseMaster) speedDownInCurve = courseMaster->speedDownCurve();
    if (currentData())
        qteManager = std::make_unique<FlickGameManager>(*MasterDataManager::flickGame(), currentData()->currentStageDifficulty);
    // Has to come before the rival's part, which derives a base speed and checkpoints from length
    // and finish time.
    SetRaceTime();
    _energy = maxEnergy;
    Start(RegenerateEnergy());

    const auto player = PlayerCarManager::instance();
    player->ConvertCarSpeedSetting();
    player->StopCar();
    if (const auto rival = RivalCarManager::instance()) {
        SetRivalDriveData();
        m_RivalCarSpeed = rival->GetBaseCarSpeed(racelength, _raceFinishTime);
        rival->ChangeBaseCarSpeed(m_RivalCarSpeed);
        rival->SetCheckpointTime(racelength, _raceFinishTime);
        rival->ConvertCarSpeedSetting();
        rival->StopCar();
    }
}

void LevelGameManager::SetRaceTime() {
    // Without a chosen race the finish time keeps the value it had.
    if (!currentData()) return;
    _raceFinishTime = rivalDataMode == RivalMode::Recorded ? GetRecordedTime() : GetDifficultySettingTime();
}

void LevelGameManager::SetRivalDriveData() {
    if (currentData()) GetRivalDriveData(currentData()->currentStageData);
    else RivalCarManager::instance()->SetPacingData({});
}

void LevelGameManager::GetRivalDriveData(const std::string& stage) {
    std::string text;
    const auto parts = Split(stage, '_');                     // STG, kind, group, number
    if (parts.size() >= 4) {
        // STG_A_02_5 leads to Stages/STG_A_02/Each/5/drivePattern.txt. Parts after the fourth are
        // ignored; fewer than four, like a file that is not there, leave the text empty, and the
        // rival is handed that.
        const std::string file = Format("Stages/{0}_{1}_{2}/Each/{3}/drivePattern.txt", parts[0], parts[1], parts[2], parts[3]);
        if (PackagedResources().HasFile(file)) text = PackagedResources().Bytes(file);
    }
    RivalCarManager::instance()->SetPacingData(text);
}

void LevelGameManager::PlayMusic() {
    // Comes before the early return, so the view is switched off in a race without music too.
    ui().hudView().SetEnableInfomationView(false);
    if (!courseMaster || !status()) return;
    const std::string id = courseMaster->isUseOptionalBgm() ? courseMaster->optionalBgmId()
                                                            : status()->savedata->bgmState.GetNextBgmId(PlayListCategory::Race);
    const auto music = MasterDataManager::bgms()[id];
    if (!music) return;                                       // the player's list is empty: a quiet race
    SoundManager::PlayBGM(music->audioClipId());
    ui().hudView().SetSongTitle(music->name());
}

FrameTask LevelGameManager::RegenerateEnergy() {
    constexpr float energyRenegSpeed = 3;                     // a second of game time
    // Has no end of its own. Scaling by the length of the frame keeps the gain independent of the
    // frame rate: a frame of 0.02 seconds adds 0.06.
    for (;;) {
        co_await EndOfFrame();
        ReplenishEnergy(energyRenegSpeed * Time().frame());
    }
}

} // namespace game
