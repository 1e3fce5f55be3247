#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/controls/Selectable.h"
#include "engine/interface/controls/TouchService.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "engine/values/Random.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/tutorial/TutorialManager.h"
#include "game/presentation/cutscenes/CutsceneManager.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/screens/MenuGUIContentBase.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "tests/play/GameRun.h"
#include "tests/play/RacePlay.h"
#include <gtest/gtest.h>
#include <set>

namespace {

/// Presses whatever it finds, at bad moments too. The same seed does the same.
class Monkey {
public:
    Monkey(GameRun& game, uint64_t seed) : m_Game(game), m_Dice(seed) {}
    virtual ~Monkey() = default;

    void Play(int deeds) {
        for (int i = 0; i < deeds; ++i) DoSomething();
        Input().ReleaseAll();
    }

    /// What a finger reaches now.
    static std::vector<Vector2> Controls() {
        std::vector<Vector2> places;
        for (const auto& control : FindAll<Selectable>()) {
            const Area& area = AreaOf(control->object());
            const auto corners = area.WorldCorners();
            const Vector2 middle = WorldToScreen((corners[0] + corners[2]) * 0.5f, area.canvas() ? area.canvas()->camera() : nullptr);
            const auto hit = Engine::Get<TouchService>().Hit(middle);
            if (control->reacts() && hit && hit->object().IsBelow(control->object())) places.push_back(middle);
        }
        return places;
    }

protected:
    virtual Vector2 SomePlace() {
        const auto controls = Controls();
        if (controls.empty() || m_Dice.Value() < 0.1f) return {m_Dice.Range(0.f, 540.f), m_Dice.Range(0.f, 960.f)};
        return controls[size_t(m_Dice.Range(0, int(controls.size())))];
    }

    virtual void DoSomething() {
        const int finger = m_Dice.Range(0, 2);
        switch (m_Dice.Range(0, 12)) {
        case 0: m_Game.player.Press(Key::Escape); break;
        case 1: Input().Press(finger, SomePlace()); break;
        case 2: Input().Move(finger, SomePlace()); break;
        case 3: Input().Release(finger, SomePlace()); break;
        case 4: m_Game.player.Type("峠a "); break;
        case 5: TakeACall(); break;
        default: m_Game.player.TapAt(SomePlace());
        }
        m_Game.player.Frames(m_Dice.Value() < 0.7f ? m_Dice.Range(0, 4) : m_Dice.Range(4, 40));
    }

    void TakeACall() {
        m_Game.engine.Pause(true);
        m_Game.player.Frames(2);
        m_Game.engine.Pause(false);
        m_Game.engine.Frame(m_Dice.Range(0.f, 90.f));
    }

    GameRun& m_Game;
    Random m_Dice;
};

/// Wants to have things: opens, buys and agrees, often twice or with two fingers, and thinks better of it.
class Customer : public Monkey {
public:
    using Monkey::Monkey;

    void VisitSomeTab() {
        static constexpr const char* tabs[] = {"Tabs/Home", "Tabs/Agent", "Tabs/PowerUp", "Tabs/Gacha", "Tabs/Shop"};
        const char* tab = tabs[m_Dice.Range(0, 5)];
        if (m_Game.player.Find(tab) && m_Game.player.CanTap(tab)) m_Game.player.Tap(tab).Wait(1);
    }

private:
    Vector2 SomePlace() override {
        const auto controls = Controls();
        const bool isAsked = MenuGUIDialogParameter::isOpen() && !controls.empty();
        return isAsked && m_Dice.Value() < 0.6f ? controls.back() : Monkey::SomePlace();
    }

    void DoSomething() override {
        const Vector2 place = SomePlace(), other = SomePlace();
        switch (m_Dice.Range(0, 12)) {
        case 0: m_Game.player.TapAt(place).Press(Key::Escape); break;
        case 1: m_Game.player.TapAt(place).TapAt(place); break;
        case 2:
            for (const bool isDown : {true, false}) {
                isDown ? Input().Press(0, place) : Input().Release(0, place);
                isDown ? Input().Press(1, other) : Input().Release(1, other);
                m_Game.player.Frames(1);
            }
            break;
        default: m_Game.player.TapAt(place);
        }
        m_Game.player.Frames(m_Dice.Range(0, 30));
    }
};

/// Whatever the player pays brings something in the same frame, and nothing comes from nowhere.
class Ledger : public Component {
public:
    int purchases = 0;

    void OnLateUpdate() override {
        const auto save = StatusDataBase::current();
        const Account now = Read(*save);
        if (save == m_Save && now.races == m_Last.races && !save->playerState.isTutorial()) Compare(m_Last, now);
        m_Save = save;
        m_Last = now;
    }

private:
    struct Account {
        int neon = 0, cash = 0, points = 0, tickets = 0;      // to pay with
        int drawn = 0, exteriors = 0, room = 0, fuel = 0;     // to have; those drawn more than once count each time
        int64_t growth = 0;
        int agents = 0, presents = 0, races = 0;
    };

    static Account Read(ServerSaveData& save) {
        PlayerState& player = save.playerState;
        Account a{.neon = player.totalBillingCurrency(), .cash = player.Cash(), .points = save.itemState.exchangePoints()};
        for (const GachaType type : {GachaType::Agent, GachaType::Parts, GachaType::Exterior})
            for (const TicketType kind : {TicketType::Normal, TicketType::RarityOver4, TicketType::RarityOver5})
                a.tickets += save.itemState.GetGachaTicketState(type).GetGachaTicketCount(kind);
        const auto add = [&a](const auto& owned) {
            for (const auto& one : owned) {
                a.drawn += 1 + one->plusValue();
                a.growth += one->level() * 1'000'000 + one->exp();
            }
        };
        add(save.agentState);
        add(save.performanceState);
        a.exteriors = save.exteriorState.Length();
        a.room = player.MaxAgentBox() + save.carState.GetExteriorPatternCount();
        a.fuel = player.Stamina() + save.pvAIState.challengingPlayCount();
        a.agents = save.agentState.Length();
        a.presents = save.presentState.Length();
        a.races = player.totalWinCount() + player.totalLoseCount();
        return a;
    }

    void Compare(const Account& a, const Account& b) {
        const int neon = a.neon - b.neon, tickets = a.tickets - b.tickets, drawn = b.drawn - a.drawn;
        const bool isPresent = b.presents<a.presents, isExterior = b.exteriors> a.exteriors || b.points > a.points;
        purchases += neon > 0 || tickets > 0 || b.points < a.points || b.cash < a.cash;
        if (neon == 100) EXPECT_TRUE(isExterior || b.room > a.room || b.fuel > a.fuel);
        else if (neon == 900) EXPECT_TRUE(isExterior);
        else if (neon > 0) EXPECT_EQ(neon, drawn == 10 ? 2700 : drawn * 300);
        if (tickets > 0) EXPECT_EQ(tickets, isExterior ? 1 : drawn);
        if (b.points < a.points) EXPECT_GT(b.presents, a.presents);
        if (b.cash < a.cash) EXPECT_GT(b.growth + (a.agents - b.agents) * int64_t(1'000'000'000), a.growth) << "used up for nothing";
        if (drawn > 0 || neon < 0) EXPECT_TRUE(isPresent || neon > 0 || tickets > 0) << "from nowhere";
        if (b.cash > a.cash) EXPECT_TRUE(isPresent || b.agents < a.agents) << "cash from nowhere";
    }

    std::shared_ptr<ServerSaveData> m_Save;
    Account m_Last;
};

void ReportFailures(GameRun& game) {
    game.engine.onLog.Add([](const LogEntry& entry) {
        if (entry.kind == LogKind::Exception || entry.kind == LogKind::Assertion) ADD_FAILURE() << entry.text << entry.trace;
    });
}

void MakeRich(ServerSaveData& save) {
    save.playerState.freeBillingCurrency(20'000);
    save.playerState.Cash(3'000'000);
    save.itemState.exchangePoints(50'000);
    save.itemState.powerUpItemS(300);
    for (const GachaType type : {GachaType::Agent, GachaType::Parts, GachaType::Exterior}) {
        save.itemState.GetGachaTicketState(type).normal(9);
        save.itemState.GetGachaTicketState(type).rarity5Confirm(3);
    }
    for (const auto& row : MasterDataManager::agents()) save.agentState.AddOrIgnore(std::make_shared<AgentState>(row->id()));
    for (const auto& row : MasterDataManager::stages()) save.stageState.AddOrIgnore(std::make_shared<StagesState>(row->id(), true));
}

void FinishRace(GameRun& game) {
    RacePlay play(game.player);
    const auto goOn = [&game] {
        for (const char* button : {"CutsceneOverrayCanvas/Skip", "Race_Pause_Menu/Return"})
            if (game.player.Find(button) && game.player.CanTap(button)) game.player.Tap(button);
    };
    play.Until([] {
        const auto car = PlayerCarManager::instance();
        return car && car->accelManager() && (car->accelManager()->isCountDown() || RacePlay::race().raceTime() > 0);
    }, goOn, "a countdown");
    play.DriveToGoal(goOn);
    play.LeaveResult();
}

} // namespace

/// `MONKEY=seed` lets another one play, and for hours of the game.
TEST(MonkeyTest, NoPlayerGetsStuck) {
    GameRun game(GameRun::DeviceWithContent());
    ReportFailures(game);
    const char* seed = std::getenv("MONKEY");
    Monkey monkey(game, seed ? std::strtoull(seed, nullptr, 10) : 1);
    std::set<std::string> seen;
    for (int round = 0; round < (seed ? 3000 : 100); ++round) {
        monkey.Play(20);
        game.Settle().player.WaitFor([] { return !Monkey::Controls().empty(); }, GameRun::patience, "anything to touch");
        std::vector<std::string> shown;
        for (const auto& screen : FindAll<MenuGUIContentBase>())
            if (screen->isActiveScreen()) shown.push_back(screen->object().name);
        ASSERT_EQ(shown.size(), MenuGUIRoot::current() ? 1u : 0u) << "round " << round;
        seen.insert(shown.begin(), shown.end());
        seen.insert(Scenes().active().name);
    }
    if (seed)
        for (const std::string& screen : seen) std::cout << screen << "\n";
    EXPECT_GT(seen.size(), 3u);
}

/// With much to spend, and with an even seed with little: what is paid is delivered once, and what the frame shows is true.
TEST(MonkeyTest, NoCustomerIsCheated) {
    const char* seed = std::getenv("MONKEY");
    const uint64_t number = seed ? std::strtoull(seed, nullptr, 10) : 1;
    GameRun game(GameRun::DeviceWithContent());
    ReportFailures(game);
    game.ReachMenu();
    if (number % 2) MakeRich(*StatusDataBase::current());
    MenuGUICommons::current()->RefleshUIStatus(true);
    const auto ledger = MainManagements::GetMainManagements()->object().Add<Ledger>();
    Customer customer(game, number);
    const double end = Time().realNow() + (seed ? 3600 : 120);
    while (Time().realNow() < end) {
        customer.VisitSomeTab();
        customer.Play(20);
        game.Settle();
        if (TutorialManager::instance()) TutorialManager::instance()->EndTutorial();
        else if (LevelGameManager::instance()) FinishRace(game);
        game.Settle().player.Wait(0.7);
        const auto shown = MenuGUIContentBase::current();
        if (!shown || !shown->showCommonUI() || CutsceneManager::isRunning()) continue;
        const PlayerState& player = StatusDataBase::current()->playerState;
        for (const auto& [counter, amount] :
             {std::pair{"Header/Neon/Value", player.totalBillingCurrency()}, {"Header/Cash/Value", player.Cash()}})
            if (const auto label = game.player.Find(counter))
                EXPECT_EQ(label->Get<Label>()->text(), Format("{0:N0}", amount)) << counter << " on " << shown->object().name;
    }
    EXPECT_GT(ledger->purchases, 0);
    if (seed) std::cout << ledger->purchases << " purchases\n";
}
