#include "game/Tour.h"
#include "engine/picture/Pictures.h"
#include "engine/values/Text.h"
#include "game/flow/ScreenTransition.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/GuidedPlayer.h"
#include "game/menus/customize/MenuGUI_IncludeCar.h"
#include "game/net/boot/MenuGUI_Splash.h"
#include "game/net/boot/MenuGUI_Title.h"
#include "game/net/boot/MenuGUIDownloadAssets.h"
#include "game/presentation/cutscenes/CutsceneManager.h"
#include "game/presentation/cutscenes/PhoneCutscene.h"
#include "game/presentation/cutscenes/RaceStartCutscene.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/driver/FlickGameManager.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/TouchDriver.h"
#include "game/ui/dialogs/DetailDialogs.h"
#include "game/ui/dialogs/MenuGUIDialogBasic.h"
#include "game/ui/dialogs/MenuGUIInputTypeDialog.h"
#include "game/ui/dialogs/MenuGUILongMessageDialog.h"
#include "game/ui/screens/MenuGUIContentBase.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include <chrono>
#include <fstream>
#include <iomanip>
#include <iostream>

namespace game {

int MemoryInUse() {
    std::ifstream status("/proc/self/status");
    for (std::string word; status >> word;)
        if (int kilobytes = 0; word == "VmRSS:" && status >> kilobytes) return kilobytes / 1024;
    return 0;
}

namespace {

constexpr double patience = 300;                              // a first download on a busy machine
constexpr float rough = 0.1f;                                 // resolution of what nobody looks at: the processor draws

class Tour {
public:
    Tour(Engine& engine, std::filesystem::path pictures) : m_Engine(engine), m_Player(engine), m_Pictures(std::move(pictures)) {}

    void Play() {
        static constexpr std::pair<const char*, void (Tour::*)()> stations[] = {
            {"from the title home", &Tour::GoHome},
            {"to a race", &Tour::GoToRace},
            {"the race", &Tour::Race},
            {"home again", &Tour::GoBack},
            {"garage and agent", &Tour::LookAround},
            {"event and battles", &Tour::Fight},
            {"shop", &Tour::GoShopping},
            {"agents", &Tour::MeetAgents},
            {"lottery", &Tour::DrawAgents},
            {"menu", &Tour::OpenMenu},
            {"practice", &Tour::Practise},
        };
        for (int number = 0; const auto& [name, visit] : stations) {
            std::cout << ++number << "/" << std::size(stations) << " " << name << std::endl;
            (this->*visit)();
        }
        std::cout << std::fixed << std::setprecision(1) << "seconds of real time\n"
                  << "  from the title home: " << m_ToHome << "\n  from the tap on race to the start cutscene: " << m_ToCutscene
                  << "\n  from the skipped cutscene to driving: " << m_ToDriving << "\nmegabytes of memory\n  in the menus: " << m_InMenus
                  << "\n  in the race: " << m_InRace << "\n"
                  << m_Count << " pictures in " << m_Pictures.string() << std::endl;
    }

private:
    // --- the stations -----------------------------------------------------------------------------------------------

    void GoHome() {
        Arrive<MenuGUI_Splash>("splash", 2);
        m_Player.Tap("Splash/Tap");
        Arrive<MenuGUIDownloadAssets>("download", 1);
        Arrive<MenuGUI_Title>("title", 3);
        m_Player.Tap("Title/GoMenu");
        m_ToHome = Arrive<MenuGUILongMessageDialog>("terms", 1);
        m_Player.Tap("Dialog_LongMessage/Close");
        m_ToHome += Arrive<MenuGUIInputTypeDialog>("name", 1);
        m_Player.Tap("Dialog_InputType/Decide");
        m_ToHome += Arrive<MenuGUIDialogBasic>("invitation", 1);
        m_Player.Tap("Dialog_Basic/Button1");
        m_ToHome += ArriveAt("Menu_Infomation", "notices");   // once in each run
        m_Player.Tap("BackPlace/Back");
        m_ToHome += WaitFor([] { return IsAt("Menu_Home") && MenuGUI_IncludeCar::instancedCar(); }, "the car at home");
        Picture("home", 2);
        m_InMenus = MemoryInUse();
    }

    void GoToRace() {
        Go("Menu_Home/Race", "Menu_Stage", "stages");
        Go("Menu_Stage/List/Modes/0", "Menu_Stage_L", "areas");
        Go("Menu_Stage_L/List/Rows/0", "Menu_Stage_L_M", "courses");
        Go("Menu_Stage_L_M/List/Rows/0", "Menu_Stage_Helper", "helper");
        Go("Menu_Stage_Helper/List/Rows/3", "Menu_Stage_Organize", "confirmation");
        m_Player.Tap("Menu_Stage_Organize/Go");
        m_ToCutscene = WaitFor([] { return bool(Find<RaceStartCutscene>()) && !ScreenTransition::isChanging(); }, "the start cutscene");
    }

    void Race() {
        for (int second = 1; m_Player.Find("CutsceneOverrayCanvas/Skip") && second <= 5; ++second) Picture("start", 1);
        const auto isCountDown = [] { return TouchDriver::car().accelManager()->isCountDown(); };
        if (!isCountDown()) m_Player.Tap("CutsceneOverrayCanvas/Skip");
        m_ToDriving = WaitFor(isCountDown, "the countdown");

        TouchDriver driver(m_Player);
        const auto once = [this](const char* name, auto isNow) {
            return [this, name, isNow, isTaken = false]() mutable {
                if (isTaken || !isNow()) return;
                isTaken = true;
                Picture(name);
            };
        };
        const auto& car = TouchDriver::car();
        auto& race = TouchDriver::race();
        const AcceleratorManager& pedal = *car.accelManager();
        std::function<void()> moments[] = {
            once("countdown", [&] { return pedal.isCountDown() && pedal.engineRPM() > float(pedal.sweetSpotLow); }),
            once("rocket-start", [&] { return !pedal.isCountDown() && race.raceTime() > 0.4f; }),
            once("straight", [&] { return !car.intoCurve && race.raceTime() > 2.5f; }),
            once("curve", [&] { return car.intoCurve; }),
            once("swipes", [&] { return car.intoCurve && race.flickGame()->points() > 0; }),
            once("boost", [&] { return car.isRewardBoost() && !car.intoCurve; }),
            once("hot-engine", [&] { return car.temperature > 88; }),
            once("halfway", [&] { return car.raceProgress > 0.5f && !car.intoCurve; }),
            once("before-the-goal", [&] { return car.raceProgress > 0.985f; }),
        };
        ThePictures().resolution = rough;
        driver.DriveToGoal([&] {
            for (auto& moment : moments) moment();
            m_InRace = std::max(m_InRace, MemoryInUse());
        });
        ThePictures().resolution = 1;
        for (int i = 0; i < 6 && !m_Player.Find("ClearResult_Basic/Close"); ++i) Picture("goal", 0.7);
        m_Player.WaitFor([this] { return bool(m_Player.Find("ClearResult_Basic/Close")); }, 30, "the result");
        Picture("result", 1);
        Picture("result", 4);
        driver.LeaveResult([this](const std::string& button) {
            if (button.starts_with("Dialog")) Picture("reward", 1);
        });
    }

    void GoBack() {
        ArriveAt("Menu_Stage_L_M", "courses-with-time");
        for (const char* screen : {"Menu_Stage_L", "Menu_Stage"}) {
            m_Player.Press(Key::Escape);
            ArriveAt(screen);
        }
        m_Player.Press(Key::Escape);
        WaitFor([] { return IsAt("Menu_Home") && MenuGUI_IncludeCar::instancedCar(); }, "the car at home");
        Picture("home-again", 2);
    }

    void LookAround() {
        Go("Tabs/Customize", "Menu_Customize", "garage");
        Visit("Menu_Customize/Exterior", "Menu_Customize_Exterior", "exterior", "Menu_Customize");
        Visit("Menu_Customize/Tuning", "Menu_Customize_Performance", "tuning", "Menu_Customize");
        Visit("Menu_Customize/Look", "Menu_Customize_View", "car-view", "Menu_Customize");
        Go("Tabs/Home", "Menu_Home");
        Visit("Menu_Home/Agent1", "Menu_Agent_Detail", "agent", "Menu_Home");
        Visit("Menu_Home/Presents", "Menu_Present", "presents", "Menu_Home");
    }

    void GoShopping() {
        Go("Tabs/Shop", "Menu_Shop", "shop");
        Visit("Menu_Shop/List/Rows/3", "Menu_Shop_Exchange", "exchange", "Menu_Shop");
    }

    void MeetAgents() {
        Go("Tabs/Agent", "Menu_Agent", "agents");
        Visit("Menu_Agent/MenuList/Rows/0", "Menu_Agent_Organize", "deck", "Menu_Agent");
        Visit("Menu_Agent/MenuList/Rows/2", "Menu_Agent_Sell", "farewell", "Menu_Agent");
        Visit("Menu_Agent/MenuList/Rows/3", "Menu_Agent_List", "all-agents", "Menu_Agent");
        Visit("Menu_Agent/MenuList/Rows/4", "Menu_Agent_PictureBook", "picture-book", "Menu_Agent");
        PowerUp();
    }

    void OpenMenu() {
        Go("Tabs/Home", "Menu_Home");
        Go("Menu_Home/Menu", "Menu_MenuList", "menu");
        const std::pair<const char*, const char*> rows[] = {{"0", "Profile"},  {"1", "Item"},   {"2", "JukeBox"},
                                                            {"3", "PlayList"}, {"4", "Volume"}, {"5", "Enviroments"},
                                                            {"6", "Help"},     {"7", "Credit"}, {"8", "License"}};
        for (const auto& [row, screen] : rows)
            Visit("Menu_MenuList/List/Rows/" + std::string(row), "Menu_MenuList_" + std::string(screen), Lower(screen), "Menu_MenuList");
    }

    /// All that the navigator says, and each thing in the light.
    void Practise() {
        m_Player.Tap("Menu_MenuList/List/Rows/Practise").Tap("Dialog_Basic/Button2");
        WaitFor([] { return StatusDataBase::isTutorial() && IsAt("Menu_Home"); }, "the tutorial");
        ThePictures().resolution = rough;
        GuidedPlayer(m_Player).Follow([this](const std::string& what) {
            if (what != "light" && what != "Dialog_Navi/Next") return;
            m_Player.Wait(0.3);
            if (!CutsceneManager::isRunning()) Picture("practice");               // a film begins in the dark
        });
        ThePictures().resolution = 1;
        ArriveAt("Menu_MenuList");
    }

    void DrawAgents() {
        Go("Tabs/Gacha", "Menu_Gacha", "lottery");
        m_Player.Tap("Menu_Gacha/Ten").Tap("Dialog_Basic/Button2");
        Arrive<PhoneCutscene>("call", 2);
        m_Player.Tap("Phone/Push");
        Picture("stranger", 6);
        m_Player.Tap("CutsceneOverrayCanvas/Skip");
        ArriveAt("Menu_Gacha_Result_Agent", "lottery-result");
        m_Player.Press(Key::Escape);
        ArriveAt("Menu_Gacha");
    }

    void Fight() {
        MenuGUIRoot::current()->LoadScreenContent("Menu_Event");      // as its banner at home does when it comes by
        ArriveAt("Menu_Event", "event");
        Visit("Menu_Event/Foot/Rewards", "Menu_Event_Reward", "event-rewards", "Menu_Event");
        Go("Tabs/Home", "Menu_Home");
        Go("Menu_Home/Race", "Menu_Stage");
        Go("Menu_Stage/List/Modes/3", "Menu_Stage_RegularBattle", "battle");
        Visit("Entry/Rewards", "Menu_Stage_RegularBattle_PointReward", "battle-rewards", "Menu_Stage_RegularBattle");
    }

    void PowerUp() {
        Go("Tabs/PowerUp", "Menu_PowerUp", "power-up");
        Go("Menu_PowerUp/MenuList/Rows/0", "Menu_Agent_Synthetic");
        m_Player.Tap("Menu_Agent_Synthetic/Icons/Rows/0/1");
        Arrive<MenuGUIAgentSelectDialog>("power-up-whom", 1);
        Go("Dialog_AgentSelect/Ok", "Menu_Agent_Synthetic_SourceView", "power-up-agent");
    }

    // --- on the way -------------------------------------------------------------------------------------------------

    static bool IsAt(const std::string& key) {
        const auto shown = MenuGUIContentBase::current();
        return shown && shown->object().name == key && shown->isScreenControlPossible() && !ScreenTransition::isChanging() &&
               MenuGUIBehaviour::raycastOffCount() == 0;
    }

    /// As a player waits: a frame lasts as long as it computes. Returns the seconds.
    double WaitFor(const std::function<bool()>& condition, const std::string& what) {
        using Clock = std::chrono::steady_clock;
        constexpr double shortest = 1 / 60.0;
        double waited = 0;
        for (double frame = shortest; !condition(); waited += frame) {
            if (waited > patience) m_Player.WaitFor(condition, 0, what);        // says what there is instead
            const auto began = Clock::now();
            m_Engine.Frame(frame);
            frame = std::max(shortest, std::chrono::duration<double>(Clock::now() - began).count());
        }
        return waited;
    }

    /// Lets so many seconds pass first, for whatever moves in.
    void Picture(const std::string& name, double seconds = 0) {
        const float resolution = std::exchange(ThePictures().resolution, rough);
        if (seconds > 0) m_Player.Wait(seconds);
        ThePictures().resolution = 1;
        m_Player.Frames(1);
        const std::string number = std::to_string(1000 + ++m_Count).substr(1);
        m_Player.Shot(m_Pictures / (number + "-" + name + ".png"));
        ThePictures().resolution = resolution;
    }

    template <class T> double Arrive(const std::string& name, double seconds) {
        const double waited = WaitFor([] { return bool(Find<T>()) && !ScreenTransition::isChanging(); }, name);
        Picture(name, seconds);
        return waited;
    }

    /// No name: no picture.
    double ArriveAt(const std::string& key, const std::string& name = {}, double seconds = 1) {
        const double waited = WaitFor([&key] { return IsAt(key); }, key);
        if (!name.empty()) Picture(name, seconds);
        return waited;
    }

    void Go(const std::string& control, const std::string& key, const std::string& name = {}) {
        m_Player.Tap(control);
        ArriveAt(key, name);
    }

    void Visit(const std::string& control, const std::string& key, const std::string& name, const std::string& from) {
        Go(control, key, name);
        m_Player.Press(Key::Escape);
        ArriveAt(from);
    }

    Engine& m_Engine;
    Pilot m_Player;
    std::filesystem::path m_Pictures;
    int m_Count = 0;
    double m_ToHome = 0, m_ToCutscene = 0, m_ToDriving = 0;   // seconds
    int m_InMenus = 0, m_InRace = 0;                          // megabytes
};

} // namespace

void PlayTour(Engine& engine, const std::filesystem::path& pictures) { Tour(engine, pictures).Play(); }

} // namespace game
