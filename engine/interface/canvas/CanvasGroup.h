#pragma once
#include "engine/core/Component.h"

namespace engine {

/// Rules over everything from its object downwards. Groups above count too.
class CanvasGroup final : public Component {
public:
    float alpha = 1;
    bool interactable = true;                                 // controls react
    bool blocksRaycasts = true;                               // its graphics take touches

    void fields(Fields& f) override;
    void OnEnabled() override;
    void OnDisabled() override;

    /// No group from the object upwards says otherwise.
    static bool AllowsInteraction(const SceneObject& object);
    static bool AllowsTouches(const SceneObject& object);
};

} // namespace engine
