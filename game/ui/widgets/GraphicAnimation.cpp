#include "game/ui/widgets/GraphicAnimation.h"
#include "engine/interface/Graphic.h"
#include "engine/values/Numbers.h"

namespace game {

void GraphicAnimation::UpdateAnimation(float value) {
    if (const auto graphic = Get<Graphic>()) graphic->colour(Lerp(m_FromColor, m_ToColor, value));
}

void GraphicAnimation::fields(Fields& f) {
    AnimationGUIReceiver::fields(f);
    f("m_FromColor", m_FromColor)("m_ToColor", m_ToColor);
}

void GraphicAlphaAnimation::UpdateAnimation(float value) {
    if (const auto graphic = Get<Graphic>()) graphic->colour(graphic->colour().WithAlpha(Lerp(m_FromAlpha, m_ToAlpha, value)));
}

void GraphicAlphaAnimation::fields(Fields& f) {
    AnimationGUIReceiver::fields(f);
    f("m_FromAlpha", m_FromAlpha)("m_ToAlpha", m_ToAlpha);
}

} // namespace game
