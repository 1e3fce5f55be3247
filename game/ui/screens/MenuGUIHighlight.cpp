#include "game/ui/screens/MenuGUIHighlight.h"
#include "engine/animation/Animator.h"
#include "engine/assets/Resources.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/Image.h"
#include "engine/values/Numbers.h"
#include "game/ui/base/InputBlock.h"

namespace game {

Ref<MenuGUIHighlight> MenuGUIHighlight::instance() {
    static PerRun<Ref<MenuGUIHighlight>> spotlight;
    if (!*spotlight) {
        *spotlight = Instantiate(PackagedResources().Get<SceneObject>("Highlight"))->Get<MenuGUIHighlight>();
        (*spotlight)->ForceInitialize();
    }
    return *spotlight;
}

void MenuGUIHighlight::AwakeAfter() { isAnimationCheckState.emplace_back(animator()); }

FrameTask MenuGUIHighlight::ShowHighlight(const Ref<Area>& following, CloseHighlight closeHighlight,
                                          const Ref<MenuGUIBehaviour>& justBefore, const Companions& companions) {
    if (!following) return {};
    return instance()->ShowHighlightInstance(GetFollowRect(following), following, std::move(closeHighlight), justBefore, companions);
}

FrameTask MenuGUIHighlight::ShowHighlight(Rect following, CloseHighlight closeHighlight, const Ref<MenuGUIBehaviour>& justBefore) {
    return instance()->ShowHighlightInstance(following, nullptr, std::move(closeHighlight), justBefore, {});
}

FrameTask MenuGUIHighlight::DeleteHighlight(const Ref<MenuGUIBehaviour>& justBefore) { return instance()->SetShown(false, justBefore); }

FrameTask MenuGUIHighlight::ShowHighlightInstance(Rect place, Ref<Area> following, CloseHighlight closeHighlight,
                                                  Ref<MenuGUIBehaviour> justBefore, Companions companions) {
    struct Light {
        Ref<MenuGUIHighlight> spotlight;
        int number;
        ~Light() {
            if (spotlight && spotlight->m_LightCount == number) spotlight->animator()->SetBool("Show", false);
        }
    } const light{this, ++m_LightCount};
    flexibleRect = place;
    m_Following = following;
    // The hole's own image is dark beside a target that does not fill its rectangle.
    const auto picture = following ? following->object().Get<Image>() : nullptr;
    m_Frame->object().Get<Image>()->sprite(picture ? picture->sprite() : nullptr);
    m_Companions = std::move(companions);
    co_await SetShown(true, justBefore);
    co_await Until(closeHighlight);
    co_await SetShown(false, justBefore);
}

FrameTask MenuGUIHighlight::SetShown(bool isShown, Ref<MenuGUIBehaviour> justBefore) {
    const InputBlock block;
    canvasOrderInLayer(justBefore ? justBefore->canvasOrderInLayer() + 1 : 1);
    animator()->SetBool("Show", isShown);
    co_await EndOfFrame();
    co_await Until([this] { return !isAnimation(); });
}

// --- the hole -------------------------------------------------------------------------------------------------------

Rect MenuGUIHighlight::GetFollowRect(const Ref<Area>& following) {
    const auto canvas = following->canvas();
    if (!canvas) return {};
    const auto screen = AreaOf(canvas->root().object()).WorldCorners(), target = following->WorldCorners();
    const Vector3 size = screen[2] - screen[0];
    const Vector3 low = (target[0] - screen[0]) / size, high = (target[2] - screen[0]) / size;
    return {low.x, 1 - high.y, high.x - low.x, high.y - low.y};
}

void MenuGUIHighlight::OnAnimationApplied() { ApplyElements(); }

void MenuGUIHighlight::LateUpdateAfter() {
    if (!m_Following || !m_Following->object().isActive()) return;
    flexibleRect = GetFollowRect(m_Following);
    ApplyElements();
}

namespace {

/// In fractions of the screen from the lower left.
struct Corners {
    Vector2 low, high;
    void Place(const Ref<Area>& area) const {
        area->anchorMin(low);
        area->anchorMax(high);
    }
};

/// `whole`: on the way to the whole screen. To the sides it may reach beyond the screen, so that the far end of a ring isn't seen.
Corners Grown(const Rect& place, float whole) {
    return {{Lerp(place.x, 0, whole), 1 - Lerp(Clamp01(place.y + place.height), 1, whole)},
            {Lerp(place.x + place.width, 1, whole), 1 - Lerp(Clamp01(place.y), 0, whole)}};
}

} // namespace

void MenuGUIHighlight::ApplyElements() {
    const float whole = Clamp01(m_RectScale);
    const Corners hole = Grown(flexibleRect, whole), target = Grown(flexibleRect, 0);
    const float left = Clamp01(hole.low.x), right = Clamp01(hole.high.x), bottom = hole.low.y, top = hole.high.y;

    // The strip in sight ends at the hole.
    const Rect strip = m_Companions.inSight ? GetFollowRect(m_Companions.inSight) : Rect{0, 0, 1, 0};
    float low = Clamp01(1 - strip.y - strip.height), high = Clamp01(1 - strip.y);
    const bool isAbove = low + high > target.low.y + target.high.y;
    if (isAbove) high = std::max(high, low = std::max(low, top));
    else low = std::min(low, high = std::min(high, bottom));
    const float from = isAbove ? 0 : high, to = isAbove ? low : 1;

    Corners{{0, from}, {left, to}}.Place(m_Elements[0]);
    Corners{{right, from}, {1, to}}.Place(m_Elements[1]);
    Corners{{left, top}, {right, to}}.Place(m_Elements[2]);
    Corners{{left, from}, {right, bottom}}.Place(m_Elements[3]);
    Corners{{0, low}, {1, high}}.Place(m_InSight);
    Corners{{0, isAbove ? high : 0}, {1, isAbove ? 1 : low}}.Place(m_Beyond);
    hole.Place(m_Frame);
    Grown(m_Companions.mark ? GetFollowRect(m_Companions.mark) : flexibleRect, whole).Place(m_Mark);
}

void MenuGUIHighlight::fields(Fields& f) {
    MenuGUIBehaviour::fields(f);
    f("m_Elements", m_Elements)("m_InSight", m_InSight)("m_Beyond", m_Beyond)("m_Frame", m_Frame)("m_Mark", m_Mark);
    f("m_RectScale", m_RectScale);
}

} // namespace game
