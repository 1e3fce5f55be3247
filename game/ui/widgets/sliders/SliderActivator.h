#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Slider;
}

namespace game {

/// Switches an object off while a slider stands at its lowest value.
class SliderActivator : public Component {
public:
    void OnEnabled() override;
    void OnDisabled() override;
    void fields(Fields& f) override;

private:
    void Apply();

    Ref<SceneObject> m_IsMinEquallyDeactiveObject;
    Ref<Slider> m_Slider;                                     // none: the one on its object
    ListenerToken m_Listener;
};

} // namespace game
