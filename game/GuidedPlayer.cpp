#include "game/GuidedPlayer.h"
#include "engine/animation/Animator.h"
#include "engine/device/Display.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/ui/base/MenuGUIBehaviour.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "game/ui/screens/MenuGUIContentBase.h"
#include "game/ui/screens/MenuGUIHighlight.h"
#include <map>

namespace game {

static constexpr float heightOfControls = 0.12f;              // of the screen, at the most
static constexpr int most = 400;                              // things to do

/// On screens where the light lies on a whole list.
static const std::multimap<std::string, std::string> choices{
    {"Menu_Stage_Helper", "Menu_Stage_Helper/List/Rows/3"},
    {"Menu_Gacha_Result_Agent", "BackPlace/Back"},
    {"Menu_Gacha_Result_Performance", "BackPlace/Back"},
    {"Menu_Agent_Organize_List", "Menu_Agent_Organize_List/Icons/Rows/0/1"},
    {"Menu_Customize_Performance", "Menu_Customize_Performance/Install"},
    {"Menu_Customize_Performance", "Menu_Customize_Performance/Icons/Rows/0/1"},
    {"Menu_Customize_Exterior", "Menu_Customize_Exterior/Ways/Rows/0/1"},
    {"Menu_Customize_Exterior", "Menu_Customize_Exterior/Parts/Rows/0/2"},
};

static std::string TopDialog() {
    const auto& open = MenuGUIDialogParameter::current();
    return open.empty() || !open.back() ? std::string() : open.back()->sceneObject()->name;
}

/// In fractions of the screen from the upper left; none while all is dark or nothing is.
static std::optional<Rect> Light(const Pilot& player) {
    const auto spotlight = Find<MenuGUIHighlight>();
    if (!spotlight || !spotlight->animator()->GetBool("Show") || spotlight->isAnimation()) return std::nullopt;
    const Rect hole = MenuGUIHighlight::GetFollowRect(player.Find("Highlight/Hole")->Get<Area>());
    const Vector2 low = glm::clamp(Vector2(hole.x, hole.y), 0.f, 1.f);
    const Vector2 high = glm::clamp(Vector2(hole.x + hole.width, hole.y + hole.height), 0.f, 1.f);
    return Rect{low.x, low.y, high.x - low.x, high.y - low.y};
}

std::string GuidedPlayer::Next() {
    const auto race = LevelGameManager::instance();
    if (race && !MenuGUIDialogParameter::isOpen() && TouchDriver::car().accelManager()->isCountDown()) return "race";
    if (m_Player.Find("CutsceneOverrayCanvas/Skip") && m_Player.CanTap("CutsceneOverrayCanvas/Skip")) return "CutsceneOverrayCanvas/Skip";
    if (MenuGUIBehaviour::raycastOffCount() > 0) return {};
    for (const char* button : {"Next", "Rest", "Close", "Skip", "Return", "Ok", "Button2", "Button1"}) {
        const std::string path = TopDialog() + "/" + button;
        if (!TopDialog().empty() && m_Player.Find(path) && m_Player.CanTap(path)) return path;
    }
    return TopDialog().empty() && Light(m_Player) ? "light" : "";
}

/// The navigator speaks on the way too.
void GuidedPlayer::Drive() {
    m_Driver.DriveToGoal([this] {
        if (!MenuGUIDialogParameter::isOpen()) return;
        m_Driver.thumb(false);
        m_Driver.Until([] { return !MenuGUIDialogParameter::isOpen() && MenuGUIBehaviour::raycastOffCount() == 0; }, [this] {
            if (const std::string next = Next(); !next.empty()) Act(next);
        }, "the road");
    });
}

void GuidedPlayer::Act(const std::string& what) {
    if (m_Look) m_Look(what);
    if (Next() == what) Do(what);                             // time may have passed
}

void GuidedPlayer::Do(const std::string& what) {
    if (what == "race") return Drive();
    if (what != "light") return void(m_Player.Tap(what));
    const Rect light = *Light(m_Player);
    if (light.height > heightOfControls)
        for (auto [choice, end] = choices.equal_range(MenuGUIContentBase::current()->object().name); choice != end; ++choice)
            if (m_Player.CanTap(choice->second)) return void(m_Player.Tap(choice->second));
    m_Player.TapAt(Vector2(light.x + light.width / 2, 1 - light.y - light.height / 2) * TheDisplay().size());
}

void GuidedPlayer::Follow(const std::function<void(const std::string& what)>& look, const std::function<void()>& wait) {
    m_Look = look;
    for (int count = 0; StatusDataBase::isTutorial(); ++count) {
        if (count > most) throw PilotLost("the tutorial doesn't end");
        std::string next;
        m_Driver.Until([&] { return !StatusDataBase::isTutorial() || !(next = Next()).empty(); }, wait, "anything to do");
        if (next.empty()) return;
        Act(next);
    }
}

} // namespace game
