/*
 * Compares the bar's value and size with those of the frame before and sets the animator's switch
 * to whether either differs.
 */
#include "game/ui/widgets/scrolling/AutoHideScrollBar.h"
#include "engine/animation/Animator.h"
#include "engine/interface/controls/Slider.h"

namespace game {

void AutoHideScrollBar::OnEnabled() {
    if (!m_Scrollbar) m_Scrollbar = Get<ScrollBar>();
    if (!m_Animator) m_Animator = Get<Animator>();
    // Starting from the present state keeps the enabling itself from counting as movement.
    preValue = m_Scrollbar->value();
    preSize = m_Scrollbar->size();
    m_Animator->SetBool(m_ShowBoolParameter, false);
}

void AutoHideScrollBar::OnLateUpdate() {
    // The size counts too, as it can change while the value stays.
    const bool isMoving = m_Scrollbar->value() != preValue || m_Scrollbar->size() != preSize;
    preValue = m_Scrollbar->value();
    preSize = m_Scrollbar->size();
    m_Animator->SetBool(m_ShowBoolParameter, isMoving);
}

void AutoHideScrollBar::fields(Fields& f) {
    Component::fields(f);
    f("m_ShowBoolParameter", m_ShowBoolParameter)("m_Scrollbar", m_Scrollbar)("m_Animator", m_Animator);
}

} // namespace game
