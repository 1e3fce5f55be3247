#pragma once
#include "game/ui/base/MenuGUIAnimatorState.h"

namespace engine {
class Area;
class Label;
}

namespace game {

/// The line that tells what a screen is for. A text that is too long for it runs through, again and again.
class MenuGUIAnnounceControl : public Component {
public:
    void ShowAnnounce(const std::string& announceText);
    void HideAnnounce();
    /// Whether it appears or goes; running text does not count. As of the end of the last frame's updates.
    bool isAnimation() const { return m_IsAnimation; }

    void OnCreated() override;
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    enum class AnnounceState { Hide, StartFade, StartFixedWait, Scroll, EndFixedWait, EndFade };
    void SetStartPosition();
    bool GetIsMinAnnounce() const;
    bool Waited();
    void ScrollOn();

    float _fixedWaitTime = 1;                                 // seconds before and after running
    Ref<Animator> _animator;                                  // triggers "Show", "TextChange", "ScrollEnd"; "Speed" in units a second
    Ref<Label> _announceText;
    Ref<Area> _contentParent;                                 // what is seen of the line

    AnnounceState announceState = AnnounceState::Hide;
    float wait = 0;
    MenuGUIAnimatorState state;
    bool m_IsAnimation = false;
};

} // namespace game
