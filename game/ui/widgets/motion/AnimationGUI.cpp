#include "game/ui/widgets/motion/AnimationGUI.h"
#include "engine/core/Clock.h"
#include "engine/interface/canvas/Graphic.h"
#include "engine/values/Format.h"
#include "engine/values/Numbers.h"
#include <cmath>

namespace game {

const AnimationGUIData::AnimationSetting* AnimationGUIData::GetAnimationSetting(std::string_view receiverId) {
    const auto data = instance();
    if (!data) return nullptr;
    const auto& settings = data->m_AnimationSettings;
    const auto found =
        std::find_if(settings.begin(), settings.end(), [&](const AnimationSetting& setting) { return setting.m_ReceiverId == receiverId; });
    return found == settings.end() ? nullptr : &*found;
}

void AnimationGUIData::AnimationSetting::fields(Fields& f) {
    f("m_ReceiverId", m_ReceiverId)("m_Animation", m_Animation)("m_MultiplySpeed", m_MultiplySpeed)("m_LoopMode", m_LoopMode);
    f("m_IsUnscaled", m_IsUnscaled);
}

void AnimationGUIData::fields(Fields& f) { f("m_AnimationSettings", m_AnimationSettings); }

void AnimationGUI::OnStart() {
    if (const auto* found = AnimationGUIData::GetAnimationSetting(m_ReceiverId)) setting = *found;
    else Log(LogKind::Error, Format("該当IDのアニメーション設定が見つかりませんでした。( {0} / {1} )", object().name, m_ReceiverId));
}

void AnimationGUI::RegisterReceiver(AnimationGUIReceiver& receiver) {
    if (std::find(receivers.begin(), receivers.end(), Ref(&receiver)) == receivers.end()) receivers.emplace_back(&receiver);
}

void AnimationGUI::UnregisterReceiver(AnimationGUIReceiver& receiver) { std::erase(receivers, Ref(&receiver)); }

float AnimationGUI::GetAnimationValue() const {
    const bool isBack = setting->m_LoopMode == AnimationGUIData::LoopMode::PingPong && progress >= 1;
    const float part = isBack ? 2 - progress : progress - std::floor(progress);
    return setting->m_Animation.At(part * setting->m_Animation.length());
}

void AnimationGUI::OnLateUpdate() {
    if (receivers.empty() || !setting) return;
    progress += (setting->m_IsUnscaled ? Time().realFrame() : Time().frame()) * setting->m_MultiplySpeed;
    progress -= 2 * std::floor(progress / 2);
    const float value = GetAnimationValue();
    for (const auto& receiver : std::vector(receivers))
        if (receiver) receiver->UpdateAnimation(value);
}

void AnimationGUI::fields(Fields& f) {
    Component::fields(f);
    f("m_ReceiverId", m_ReceiverId);
}

// ----------------------------------------------------------------------------------------------------------------------

Ref<AnimationGUI> AnimationGUIReceiver::GetParent() {
    if (!cachedParent) cachedParent = GetAbove<AnimationGUI>();
    for (auto above = Ref<SceneObject>(&object()); above && !cachedParent; above = above->parent())
        if (const auto driver = above->Get<AnimationGUI>(); driver && driver->receiverId() == m_ReceiverId) cachedParent = driver;
    if (!cachedParent)
        Log(LogKind::Error, Format("親オブジェクトにAnimationGUIが一つも見つかりません。( {0} / {1} )", object().name, m_ReceiverId));
    return cachedParent;
}

void AnimationGUIReceiver::OnEnabled() {
    if (const auto driver = GetParent()) driver->RegisterReceiver(*this);
}

void AnimationGUIReceiver::OnDisabled() {
    if (cachedParent) cachedParent->UnregisterReceiver(*this);
}

void AnimationGUIReceiver::fields(Fields& f) {
    Component::fields(f);
    f("m_ReceiverId", m_ReceiverId);
}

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
