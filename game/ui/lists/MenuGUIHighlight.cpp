#include "game/ui/lists/MenuGUIHighlight.h"
#include "engine/animation/Animator.h"
#include "engine/assets/Resources.h"
#include "engine/interface/canvas/Canvas.h"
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
                                          const Ref<MenuGUIBehaviour>& justBefore) {
    if (!following) return {};
    return instance()->ShowHighlightInstance(GetFollowRect(following), following, std::move(closeHighlight), justBefore);
}

FrameTask MenuGUIHighlight::ShowHighlight(Rect following, CloseHighlight closeHighlight, const Ref<MenuGUIBehaviour>& justBefore) {
    return instance()->ShowHighlightInstance(following, nullptr, std::move(closeHighlight), justBefore);
}

FrameTask MenuGUIHighlight::DeleteHighlight(const Ref<MenuGUIBehaviour>& justBefore) { return instance()->SetShown(false, justBefore); }

FrameTask MenuGUIHighlight::ShowHighlightInstance(Rect place, Ref<Area> following, CloseHighlight closeHighlight,
                                                  Ref<MenuGUIBehaviour> justBefore) {
    struct Light {
        Ref<MenuGUIHighlight> spotlight;
        int number;
        ~Light() {
            if (spotlight && spotlight->m_LightCount == number) spotlight->animator()->SetBool("Show", false);
        }
    } const light{this, ++m_LightCount};
    flexibleRect = place;
    m_Following = following;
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
    const Rect place = GetFollowRect(m_Following);
    if (place == flexibleRect) return;
    flexibleRect = place;
    ApplyElements();
}

void MenuGUIHighlight::ApplyElements() {
    const float whole = Clamp01(m_RectScale);
    const float left = Lerp(Clamp01(flexibleRect.x), 0, whole), right = Lerp(Clamp01(flexibleRect.x + flexibleRect.width), 1, whole);
    const float top = 1 - Lerp(Clamp01(flexibleRect.y), 0, whole),
                bottom = 1 - Lerp(Clamp01(flexibleRect.y + flexibleRect.height), 1, whole);
    const auto place = [](const Ref<Area>& area, Vector2 low, Vector2 high) {
        area->anchorMin(low);
        area->anchorMax(high);
    };
    place(m_Elements[0], {0, 0}, {left, 1});
    place(m_Elements[1], {right, 0}, {1, 1});
    place(m_Elements[2], {left, top}, {right, 1});
    place(m_Elements[3], {left, 0}, {right, bottom});
    // The ring goes on beyond the screen's edge, so that its far end isn't seen.
    const float farLeft = Lerp(std::min(flexibleRect.x, left), 0, whole),
                farRight = Lerp(std::max(flexibleRect.x + flexibleRect.width, right), 1, whole);
    place(m_Frame, {farLeft, bottom}, {farRight, top});
}

void MenuGUIHighlight::fields(Fields& f) {
    MenuGUIBehaviour::fields(f);
    f("m_Elements", m_Elements)("m_Frame", m_Frame)("m_RectScale", m_RectScale);
}

} // namespace game
