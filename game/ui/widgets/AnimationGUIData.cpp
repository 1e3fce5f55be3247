#include "game/ui/widgets/AnimationGUIData.h"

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

} // namespace game
