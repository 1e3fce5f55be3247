/*
 * Draws three separate things: flashing icons, sliding strips with skill names, and a single line
 * for drift skills. Icons are counted in inMotionSkillCount, so that one stops flashing when the
 * last of its skills ends. Strips come from a fixed set made in Initialize: ShowSkillWindow takes
 * a free one, marks it as running and starts Slide, which frees it at the end. The single line has
 * its own queue, skillAgentNum, worked off by one task at a time. Faces must be loaded before
 * icons or strips use them, as both read cachedAgentImage.
 */
#include "game/race/skills/UI_Agent.h"
#include "engine/animation/ValueTween.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/race/skills/AgentSkillManager.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/widgets/images/RGBSwapImage.h"
#include "game/ui/widgets/viewers/ComponentsPackage.h"

namespace game {

// An agent without a row counts as Empty instead of failing.
static AttributeType AttributeOf(const AgentState& agent) {
    const auto row = agent.GetMaster();
    return row ? row->attribute() : AttributeType::Empty;
}

FrameTask UI_Agent::Initialize(Agents currentDeckAgents) {
    Agents shown;
    std::vector<std::string> thumbnails;
    for (const auto& agent : currentDeckAgents) {
        const auto row = agent ? agent->GetMaster() : nullptr;
        if (!row) continue;
        // Both lists grow together and leave out the same agents, so face i belongs to shown[i]
        // when the pictures arrive.
        shown.push_back(agent);
        thumbnails.push_back(row->thumbnailId());
    }
    co_await AssetListManager::agentThumbnail->LoadMultiDataAsync(thumbnails, [&](const AssetList<Sprite>::Assets& faces) {
        for (size_t i = 0; i < faces.size(); ++i) cachedAgentImage[shown[i].get()] = faces[i];
    });
    inMotionSkillCount.fill(0);
    // Takes the full deck, not the shortened list, because empty places have to be hidden too.
    ShowFaces(currentDeckAgents);
    // Until these exist ShowSkillWindow finds no free strip and leaves its queue as it is, so
    // names that come early are not lost.
    for (int i = 0; i < maxSkillWindowInstance; ++i) skillWindowInstance.push_back(MakeWindow());
}

void UI_Agent::ShowFaces(const Agents& deck) {
    for (size_t i = 0; i < m_Faces.size(); ++i) {
        const auto agent = i < deck.size() ? deck[i] : nullptr;
        // It is the parent that is switched, so an empty place vanishes with everything that hangs
        // below it.
        m_Faces[i]->object().parent()->SetActive(bool(agent));
        if (agent) m_Faces[i]->overrideSprite(cachedAgentImage[agent.get()]);
        if (agent && i < m_Fields.size()) m_Fields[i]->colour(GetAttributeColor(AttributeOf(*agent)));
    }
}

Colour UI_Agent::GetAttributeColor(AttributeType targetColor) const {
    // Colours are counted from 1: 1 gives the first. A 0 wraps round to the largest size_t, fails
    // the test below and gives black.
    const size_t index = size_t(targetColor) - 1;
    return index < attributeColor.size() ? attributeColor[index] : Colour::Black;
}

// --- icons ----------------------------------------------------------------------------------------------------------

static size_t IconOf(int number) { return number >= 0 && number < 3 ? size_t(number) : 3; }

// The order must match the numbers from IconOf, 0 to 3, with the helper last; there is no check of
// the range here.
Ref<Graphic> UI_Agent::ShadeOf(size_t icon) const { return std::array{agentImage, agentImage2, agentImage3, friendAgentImage}[icon]; }

void UI_Agent::StartFlushIcon(int number) {
    constexpr float fadeSeconds = 0.33f;
    const size_t icon = IconOf(number);
    // Counted even if there is no shade to draw, so that starts and stops still balance.
    ++inMotionSkillCount[icon];
    const Ref<Graphic> shade = ShadeOf(icon);
    if (!shade) return;
    // A second skill of the same agent would otherwise put another tween on the same shade, and
    // both would write its alpha.
    KillTweens(*shade);
    Tween<float>(shade, 1, 0, fadeSeconds, [shade](float alpha) { shade->colour(shade->colour().WithAlpha(alpha)); },
                 {.loops = -1, .backAndForth = true, .clock = TweenClock::Real});
}

void UI_Agent::StopFlushIcon(int number) {
    const size_t icon = IconOf(number);
    // With two skills of one agent the first stop leaves 1 and the icon flashes on; the second
    // leaves 0 and it comes to rest.
    if (--inMotionSkillCount[icon] > 0) return;
    const Ref<Graphic> shade = ShadeOf(icon);
    if (!shade) return;
    KillTweens(*shade);
    // The tween may have been cut off at any alpha, so the shade is set back to full.
    shade->colour(shade->colour().WithAlpha(1));
}

FrameTask UI_Agent::AutoStopFlushIcon(int number, float flushTime) {
    // The skill is counted in here and out after the wait, so the same icon can also be held by
    // lasting skills meanwhile.
    StartFlushIcon(number);
    co_await Seconds(flushTime);
    StopFlushIcon(number);
}

// --- strips ---------------------------------------------------------------------------------------------------------

UI_Agent::SkillWindow UI_Agent::MakeWindow() const {
    const auto made = Instantiate(skillWindow, skillWindowParentObject);
    made->ResetPose();
    made->SetActive(true);
    const auto parts = made->Get<ComponentsPackage>();
    // The template has to carry parts with these names, and its Attribute has to be an
    // RGBSwapImage; later code uses them without asking.
    const auto slideRoot = parts->GetSceneObjects("SlideRoot");
    SkillWindow window;
    window.agentActiveSkillImage = parts->GetImage("Thumbnail");
    window.attributeActiveSkillImage = dynamic_cast<RGBSwapImage*>(parts->GetImage("Attribute").object());
    window.skillName = parts->GetText("SkillName");
    window.transform = Area::Of(*made);
    window.slideTransform = Area::Of(*slideRoot);
    window.canvasGroup = slideRoot->Get<Canvas>();
    // Active but not drawn: the strip stays unseen until Slide switches its canvas on.
    window.canvasGroup->enabled(false);
    return window;
}

/// The start cutscene hides this display, and with it strips that had just begun: they come again afterwards.
void UI_Agent::OnDisabled() {
    for (SkillWindow& window : skillWindowInstance) {
        // Clearing the flag in the same step frees the strip and keeps its name from being stored
        // twice.
        if (!std::exchange(window.isRunning, false)) continue;
        m_Interrupted.push_back(window.shown);
        if (window.canvasGroup) window.canvasGroup->enabled(false);
    }
}

void UI_Agent::ShowSkillWindow(std::vector<SkillUseResult>& skillResult) {
    // A hidden display takes nothing, so the names stay in the caller's list until it is active.
    while (!skillResult.empty() && object().isActive()) {
        const auto window = std::ranges::find(skillWindowInstance, false, &SkillWindow::isRunning);
        if (window == skillWindowInstance.end()) return;
        // Copied before the entry is erased. The copy in the window lets OnDisabled put the name
        // back if the strip is cut short.
        const SkillUseResult result = window->shown = skillResult.front();
        skillResult.erase(skillResult.begin());
        window->skillName->text(result.skillName);
        window->agentActiveSkillImage->overrideSprite(cachedAgentImage[result.agent.get()]);
        window->attributeActiveSkillImage->swapSourceType(MenuGUIUtility::AttributeToSwapSourceType(AttributeOf(*result.agent)));
        // Set before the next turn of the loop, which would otherwise pick the same strip again.
        window->isRunning = true;
        // Each strip has its row by its index: index 2 with a height of 40 stands at 80. The x of
        // 0 also brings back a strip that slid out last time.
        window->transform->object().position({0, float(window - skillWindowInstance.begin()) * window->transform->height(), 0});
        // Slide keeps a reference into skillWindowInstance, so that vector must not grow while a
        // strip runs.
        Start(Slide(*window));
    }
}

/// In real time, also in slow motion; a pause holds a strip that moves.
FrameTask UI_Agent::Slide(SkillWindow& window) {
    const float width = window.slideTransform->width();
    window.canvasGroup->enabled(true);
    // Coming in moves the inner part, going out moves the whole strip. The inner part therefore
    // rests at 0 during the second move, and the next show starts it from the full width again.
    co_await Move(window.slideTransform, width, 0, true);
    // Each frame counts double, so a display time of 2.5 lasts about 1.25 real seconds.
    for (float shown = 0; shown <= skillWindowDisplayTime; shown += 2 * Time().realFrame()) co_await NextFrame();
    co_await Move(window.transform, 0, width, false);
    window.canvasGroup->enabled(false);
    window.isRunning = false;
}

FrameTask UI_Agent::Move(Ref<Area> strip, float from, float to, bool isComing) {
    constexpr float slideSeconds = 0.25f;
    const auto slide = [strip](float x) {
        // Only x is changed; y holds the row that ShowSkillWindow chose.
        const Vector3 place = strip->object().position();
        strip->object().position({x, place.y, place.z});
    };
    const auto tween = Tween<float>(strip, from, to, slideSeconds, slide,
                                    {.easing = isComing ? Easing::OutCubic : Easing::InCubic, .clock = TweenClock::Real});
    while (tween->playing()) {
        // The real clock does not know of a pause, so the tween is stopped by hand at a scale of
        // 0. A scale of 0.2 still gives 1, and slow motion does not slow the strip.
        tween->timeScale = Time().scale() > 0 ? 1 : 0;
        co_await NextFrame();
    }
}

// --- the single line ------------------------------------------------------------------------------------------------

void UI_Agent::AddSkillInfo(int skillIndex) {
    skillAgentNum.push_back(skillIndex);
    // A running task finds the new number in the queue by itself; a second one would write to the
    // same line.
    if (!m_Line.running()) m_Line = Start(DisplaySkillInfo());
}

void UI_Agent::SetSkillDisplay(int agentNum) {
    const auto skills = Find<AgentSkillManager>();
    // Despite its name, agentNum is a place among the drift skills. A number outside them gives an
    // empty line.
    if (skillNameDisplay) skillNameDisplay->text(skills ? skills->GetDriftSkillName(agentNum) : std::string());
}

FrameTask UI_Agent::DisplaySkillInfo() {
    constexpr float hiddenPlace = -520;                       // units left of where it is shown
    const Ref<SceneObject> panel = skillAgentImage->object().parent()->parent();
    while (!skillAgentNum.empty()) {
        const auto race = LevelGameManager::instance();
        // The wait counts game seconds, so it is shortened by the slow motion factor to last as
        // long for the eye: 1.5 at a factor of 0.2 becomes 0.3 game seconds, which take 1.5 real
        // ones at that speed.
        const float seconds = displayTime * (race ? race->slowTimeScale : 1);
        panel->SetActive(true);
        SetSkillDisplay(skillAgentNum.front());
        const Ref<Image> image = skillAgentImage;
        // Not waited for: it takes 60 percent of the time, 0.9 of 1.5 seconds, and the name stands
        // still for the rest.
        Tween<float>(image, hiddenPlace, 0, seconds * 0.6f, [image](float x) { image->object().position({x, 0, 0}); });
        co_await Seconds(seconds);
        if (skillNameDisplay) skillNameDisplay->text("");
        panel->SetActive(false);
        // Removed only after it was shown, so the front is the one on display and new numbers can
        // join behind it during the wait.
        skillAgentNum.erase(skillAgentNum.begin());
    }
}

void UI_Agent::fields(Fields& f) {
    GameUIBehaviour::fields(f);
    // The names tie the members to stored settings; counters, queues and the strips themselves are
    // left out because they arise while the game runs.
    f("agentImage", agentImage)("agentImage2", agentImage2)("agentImage3", agentImage3)("friendAgentImage", friendAgentImage);
    f("m_Faces", m_Faces)("m_Fields", m_Fields)("attributeColor", attributeColor);
    f("skillWindowParentObject", skillWindowParentObject)("skillWindow", skillWindow)("skillWindowDisplayTime", skillWindowDisplayTime);
    f("skillAgentImage", skillAgentImage)("skillNameDisplay", skillNameDisplay)("displayTime", displayTime);
}

} // namespace game
