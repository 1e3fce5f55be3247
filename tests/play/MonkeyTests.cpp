#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/controls/Selectable.h"
#include "engine/interface/controls/TouchService.h"
#include "engine/values/Random.h"
#include "game/ui/screens/MenuGUIContentBase.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "tests/play/GameRun.h"
#include <gtest/gtest.h>
#include <set>

namespace {

/// Presses whatever it finds, at bad moments too. The same seed does the same.
class Monkey {
public:
    Monkey(GameRun& game, uint64_t seed) : m_Game(game), m_Dice(seed) {}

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

private:
    Vector2 SomePlace() {
        const auto controls = Controls();
        if (controls.empty() || m_Dice.Value() < 0.1f) return {m_Dice.Range(0.f, 540.f), m_Dice.Range(0.f, 960.f)};
        return controls[size_t(m_Dice.Range(0, int(controls.size())))];
    }

    void DoSomething() {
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

} // namespace

/// `MONKEY=seed` lets another one play, and for hours of the game.
TEST(MonkeyTest, NoPlayerGetsStuck) {
    GameRun game(GameRun::DeviceWithContent());
    game.engine.onLog.Add([](const LogEntry& entry) {
        if (entry.kind == LogKind::Exception || entry.kind == LogKind::Assertion) ADD_FAILURE() << entry.text << entry.trace;
    });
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
