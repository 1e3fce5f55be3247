#pragma once
#include "engine/values/Curve.h"
#include "game/foundation/Singleton.h"
#include <optional>

namespace game {

class AnimationGUIReceiver;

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

/// Gives one timing to all receivers below its object, so that they move together.
class AnimationGUI : public Component {
public:
    const std::string& receiverId() const { return m_ReceiverId; }
    void RegisterReceiver(AnimationGUIReceiver& receiver);
    void UnregisterReceiver(AnimationGUIReceiver& receiver);

    void OnStart() override;
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    float GetAnimationValue() const;

    std::string m_ReceiverId;                                 // of the setting in `AnimationGUIData`
    std::vector<Ref<AnimationGUIReceiver>> receivers;
    std::optional<AnimationGUIData::AnimationSetting> setting;
    float progress = 0;                                       // 0..2: a pass there and one back
};

/// Something that follows the timing of the next `AnimationGUI` above it.
class AnimationGUIReceiver : public Component {
public:
    virtual void UpdateAnimation(float value) = 0;            // 0..1 along the way

    void OnEnabled() override;
    void OnDisabled() override;
    void fields(Fields& f) override;

private:
    Ref<AnimationGUI> GetParent();

    std::string m_ReceiverId;                                 // finds a driver that sleeps
    Ref<AnimationGUI> cachedParent;
};

/// Blends the colour of the graphic on its object.
class GraphicAnimation : public AnimationGUIReceiver {
public:
    void UpdateAnimation(float value) override;
    void fields(Fields& f) override;

private:
    Colour m_FromColor{1, 1, 1, 1}, m_ToColor{0, 0, 0, 1};
};

/// Blends its opacity only: badges that flash.
class GraphicAlphaAnimation : public AnimationGUIReceiver {
public:
    float fromAlpha() const { return m_FromAlpha; }
    float toAlpha() const { return m_ToAlpha; }

    void UpdateAnimation(float value) override;
    void fields(Fields& f) override;

private:
    float m_FromAlpha = 1, m_ToAlpha = 0;
};

} // namespace game
