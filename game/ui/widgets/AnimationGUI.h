#pragma once
#include "game/ui/widgets/AnimationGUIData.h"
#include <optional>

namespace game {

class AnimationGUIReceiver;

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

} // namespace game
