#pragma once
#include "engine/values/Rect.h"
#include "game/ui/base/MenuGUIBehaviour.h"

namespace game {

/// Darkens everything except one control, which the player is to press. Whoever runs its tasks may wait for them:
///
///     Start(MenuGUIHighlight::ShowHighlight(button, TutorialManager::HighLightCloseThrow));
///     …
///     co_await MenuGUIHighlight::DeleteHighlight();
class MenuGUIHighlight : public MenuGUIBehaviour {
public:
    using CloseHighlight = std::function<bool()>;
    /// What belongs to the lit control, each of them optional.
    struct Companions {
        Ref<Area> mark;                                       // a control in the light: it gets the ring, instead of all that is lit
        Ref<Area> inSight;                                    // a strip across the screen that stays light, but can't be touched
    };

    /// Stays until `closeHighlight` says so or its task ends otherwise. It lies just above `justBefore`, else above the menus' frame.
    static FrameTask ShowHighlight(const Ref<Area>& following, CloseHighlight closeHighlight, const Ref<MenuGUIBehaviour>& justBefore = {},
                                   const Companions& companions = {});
    /// Over a part of the screen, in fractions of it from the upper left.
    static FrameTask ShowHighlight(Rect following, CloseHighlight closeHighlight, const Ref<MenuGUIBehaviour>& justBefore = {});
    static FrameTask DeleteHighlight(const Ref<MenuGUIBehaviour>& justBefore = {});
    /// Where a control lies, in fractions of the screen from the upper left; empty for one on no canvas.
    static Rect GetFollowRect(const Ref<Area>& following);

    void OnAnimationApplied() override;
    void fields(Fields& f) override;

protected:
    bool isScreenActiveCompleted() const override { return true; }
    bool hearsBackKey() const override { return false; }
    void AwakeAfter() override;
    void LateUpdateAfter() override;

private:
    static Ref<MenuGUIHighlight> instance();
    FrameTask ShowHighlightInstance(Rect place, Ref<Area> following, CloseHighlight closeHighlight, Ref<MenuGUIBehaviour> justBefore,
                                    Companions companions);
    FrameTask SetShown(bool isShown, Ref<MenuGUIBehaviour> justBefore);
    void ApplyElements();

    std::array<Ref<Area>, 4> m_Elements;                      // the dark left, right, above and below of the hole
    Ref<Area> m_InSight, m_Beyond;                            // a strip that stays light, and the dark on its other side
    Ref<Area> m_Frame, m_Mark;                                // one lies on the hole, the other on what is to be pressed
    float m_RectScale = 1;                                    // 0: the hole lies on its target; 1: it is the whole screen
    Rect flexibleRect{0, 0, 1, 1};                            // the target, in fractions from the upper left
    Ref<Area> m_Following;                                    // whose place that is; its screen may still be moving
    Companions m_Companions;
    int m_LightCount = 0;
};

} // namespace game
