/*
 * Shows a line of text and, if it is wider than its window, moves it round a cycle of states:
 * appear, wait, run to the end, wait, go, and start again. Each late update advances at most one
 * state. Triggers start the animations, and the cycle goes on when they have stopped playing.
 */
#include "game/ui/widgets/scrolling/MenuGUIAnnounceControl.h"
#include "engine/animation/Animator.h"
#include "engine/core/Clock.h"
#include "engine/interface/text/Label.h"

namespace game {

void MenuGUIAnnounceControl::OnCreated() { state = MenuGUIAnimatorState(_animator); }

void MenuGUIAnnounceControl::ShowAnnounce(const std::string& announceText) {
    _announceText->text(announceText);
    SetStartPosition();
    _animator->ResetTrigger("TextChange");                    // of a line that had gone already
    _animator->SetTrigger("Show");
    // Restarts the cycle even in the middle of a run; a wait half done is dropped with it.
    announceState = AnnounceState::StartFade;
    wait = 0;
}

void MenuGUIAnnounceControl::HideAnnounce() {
    _animator->SetTrigger("TextChange");
    announceState = AnnounceState::Hide;
}

void MenuGUIAnnounceControl::SetStartPosition() {
    Area& text = AreaOf(_announceText->object());
    // Only x is put back; the height of the line stays as laid out.
    text.anchoredPosition({0, text.anchoredPosition().y});
}

bool MenuGUIAnnounceControl::GetIsMinAnnounce() const { return _contentParent->width() >= _announceText->preferredWidth(); }

void MenuGUIAnnounceControl::OnLateUpdate() {
    // Read before the return below, so that isAnimation() also holds for short texts, which never
    // leave StartFade.
    m_IsAnimation = state.IsPlaying();
    if (GetIsMinAnnounce()) return;
    switch (announceState) {
    case AnnounceState::Hide: return;
    case AnnounceState::StartFade:
        if (!m_IsAnimation) announceState = AnnounceState::StartFixedWait;
        return;
    case AnnounceState::StartFixedWait:
        if (Waited()) announceState = AnnounceState::Scroll;
        return;
    case AnnounceState::Scroll: return ScrollOn();
    case AnnounceState::EndFixedWait:
        if (!Waited()) return;
        announceState = AnnounceState::EndFade;
        return _animator->SetTrigger("ScrollEnd");
    case AnnounceState::EndFade:
        if (m_IsAnimation) return;
        // The text jumps back only when the animation has ended, and before "Show" is set again.
        SetStartPosition();
        announceState = AnnounceState::StartFade;
        return _animator->SetTrigger("Show");
    }
}

bool MenuGUIAnnounceControl::Waited() {
    wait += Time().frame();
    if (wait < _fixedWaitTime) return false;
    // Both waits share this counter, so it must be back at 0 for the next one.
    wait = 0;
    return true;
}

/// Until its end is in view.
void MenuGUIAnnounceControl::ScrollOn() {
    Area& text = AreaOf(_announceText->object());
    const float left = text.anchoredPosition().x - _animator->GetFloat("Speed") * Time().realFrame();
    // The place where the text's right end meets the window's: 600 wide with a text of 900 gives
    // -300.
    const float last = _contentParent->width() - _announceText->preferredWidth();
    text.anchoredPosition({std::max(left, last), text.anchoredPosition().y});
    if (left <= last) announceState = AnnounceState::EndFixedWait;
}

void MenuGUIAnnounceControl::fields(Fields& f) {
    Component::fields(f);
    f("_fixedWaitTime", _fixedWaitTime)("_animator", _animator)("_announceText", _announceText)("_contentParent", _contentParent);
}

} // namespace game
