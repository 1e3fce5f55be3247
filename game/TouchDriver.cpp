#include "game/TouchDriver.h"
#include "engine/device/Display.h"
#include "engine/input/Input.h"
#include "game/flow/ScreenTransition.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/driver/FlickGameManager.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/ui/screens/MenuGUIRoot.h"

namespace game {

static constexpr Vector2 restingPlace{0.74f, 0.135f};         // of the screen; lower right, as a thumb lies

LevelGameManager& TouchDriver::race() { return *LevelGameManager::instance(); }
PlayerCarManager& TouchDriver::car() { return *PlayerCarManager::instance(); }

void TouchDriver::thumb(bool isDown) {
    if (isDown == m_IsDown) return;
    m_IsDown = isDown;
    if (isDown) Input().Press(0, m_Place = restingPlace * TheDisplay().size());
    else Input().Release(0, m_Place);
}

void TouchDriver::Swipe() {
    const RequiredActionType asked = race().flickGame()->RequiredActions().front();
    Vector2 way(0);
    if (asked == RequiredActionType::SwipeLeft) way.x = -30;
    if (asked == RequiredActionType::SwipeRight) way.x = 30;
    if (asked == RequiredActionType::SwipeDown) way.y = -30;
    if (asked == RequiredActionType::SwipeUp) way.y = 30;
    thumb(false);
    m_Player.Frames(1);
    thumb(true);
    for (int i = 1; i <= 3; ++i) {
        Input().Move(0, m_Place += way);
        m_Player.Frames(1);
    }                                                         // the way back would be a swipe too: the thumb stays there
}

void TouchDriver::Until(const std::function<bool()>& condition, const std::function<void()>& play, const std::string& what) {
    for (int frame = 0; !condition(); ++frame) {
        if (frame > 30 * 300) throw PilotLost("five minutes without " + what);
        play();
        m_Player.Frames(1);
    }
}

void TouchDriver::DriveToGoal(const std::function<void()>& eachFrame) {
    Until([] { return race().IsFinised(); }, [&] {
        if (eachFrame) eachFrame();
        const AcceleratorManager& pedal = *car().accelManager();
        if (pedal.isCountDown()) return thumb(pedal.engineRPM() < float(pedal.sweetSpotLow + pedal.sweetSpotHigh) / 2);
        thumb(car().temperature < (m_IsDown ? 92 : 70) || car().intoCurve);
        if (!car().intoCurve || ++m_Rest < 12) return;
        m_Rest = 0;
        Swipe();
    }, "a goal");
    thumb(false);
}

void TouchDriver::LeaveResult(const std::function<void(const std::string& button)>& look) {
    static constexpr const char* buttons[] = {
        "ClearResult_Basic/Skip", "ClearResult_Basic/Close", "ClearResult_RegularBattle/Skip", "ClearResult_RegularBattle/Close",
        "Dialog_GetReward/Close", "Dialog_LevelUp/Close",    "Dialog_EventPoint/Close"};
    m_Player.WaitFor([this] { return m_Player.Find("ClearResult_Basic/Close") || m_Player.Find("ClearResult_RegularBattle/Close"); }, 30,
                     "the result");
    Until([] { return bool(Find<MenuGUIRoot>()); }, [&] {
        for (const char* button : buttons) {
            if (!m_Player.Find(button) || !m_Player.CanTap(button)) continue;
            if (look) look(button);
            m_Player.Tap(button);
        }
    }, "the menu");
    m_Player.WaitFor([] { return !ScreenTransition::isChanging(); }, 60, "touches");
}

} // namespace game
