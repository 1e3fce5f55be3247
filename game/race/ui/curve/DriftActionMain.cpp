/*
 * Turns the events of the curve game into animator parameters and sounds for the ring.
 * SetDirection and StartAction belong to one swipe: the first turns the arrow, the second flashes
 * it. A missing animator only drops the picture; the sounds still play.
 */
#include "game/race/ui/curve/DriftActionMain.h"
#include "engine/animation/Animator.h"
#include "game/race/ui/curve/Swipes.h"
#include "game/sound/SoundManager.h"

namespace game {

void DriftActionMain::InsertIn() {
    if (m_Animator) {
        m_Animator->SetFloat("InsertInterval", -1);
        m_Animator->SetBool("IsShow", true);
    }
    SoundManager::PlaySE("Race_FricIn");
}

void DriftActionMain::InsertOut() {
    if (m_Animator) {
        m_Animator->SetFloat("InsertInterval", 1);
        m_Animator->SetBool("IsShow", false);
    }
    SoundManager::PlaySE("Race_FricOut");
}

void DriftActionMain::SetDirection(RequiredActionType type) {
    if (!_rootRotate) return;
    const auto direction = Swipes::IndexOf(type);
    // With the default angles SwipeDown has index 2 and gives -90 degrees; an action that is no
    // swipe gives 0, like a swipe to the right.
    _rootRotate->angles({0, 0, direction ? m_ArrowDirection[*direction] : 0});
}

void DriftActionMain::StartAction(ActionPerformance actionPerfoemance) {
    const bool isPerfect = actionPerfoemance == ActionPerformance::Perfect;
    // Cuts the sound of the swipe before, so quick answers do not pile up.
    SoundManager::StopSE(playingSEProgress);
    playingSEProgress = SoundManager::PlaySE(isPerfect ? "Race_FricHit_Perfect" : "Race_FricHit_Miss");
    if (!m_Animator) return;
    m_Animator->SetBool("IsSuccess", isPerfect);
    m_Animator->SetTrigger("ArrowFlashing");
}

void DriftActionMain::SetMaxEffect(bool isOn) {
    if (m_Animator) m_Animator->SetBool("IsMax", isOn);
}

void DriftActionMain::fields(Fields& f) {
    Component::fields(f);
    f("m_Animator", m_Animator)("_rootRotate", _rootRotate)("m_ArrowDirection", m_ArrowDirection);
}

} // namespace game
