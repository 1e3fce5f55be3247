#pragma once
#include "engine/values/Curve.h"
#include "game/foundation/Singleton.h"

namespace game {

/// The timings that many elements share, so that all badges flash together.
class AnimationGUIData : public InternalSingletonDataAsset<AnimationGUIData> {
public:
    enum class LoopMode { Loop, PingPong };                   // PingPong: every second pass runs backwards

    struct AnimationSetting {
        std::string m_ReceiverId;                             // by which drivers find it
        Curve m_Animation = Curve::EaseInOut(0, 0, 1, 1);     // one pass, whatever its length
        float m_MultiplySpeed = 1;                            // passes a second
        LoopMode m_LoopMode = LoopMode::Loop;
        bool m_IsUnscaled = true;                             // runs while the game is paused
        void fields(Fields& f);
    };
    /// None for an unknown id.
    static const AnimationSetting* GetAnimationSetting(std::string_view receiverId);

    void fields(Fields& f) override;

private:
    std::vector<AnimationSetting> m_AnimationSettings;
};
constexpr std::array<std::string_view, 2> EnumWords(AnimationGUIData::LoopMode) { return {"loop", "ping-pong"}; }

} // namespace game
