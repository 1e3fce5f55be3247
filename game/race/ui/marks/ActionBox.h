#pragma once
#include "engine/values/Colour.h"
#include "game/foundation/Game.h"
#include "game/race/driver/Actions.h"

namespace engine {
class MeshDrawer;
class ParticleDrawer;
}

namespace game {

/// The colour in which a mark on the road answers.
Colour ColourOf(ActionPerformance performance);

/// Lets a mark burst in the colour of a grade.
class ActionBoxFX : public Component {
public:
    void UIEvent_Consume(Colour particlesColor);
    void ColorBorders(Colour color);
    void fields(Fields& f) override;

private:
    Ref<ParticleDrawer> particles;
    std::vector<Ref<MeshDrawer>> borders;
};

/// A mark across the road: whoever drives through is asked for an action.
class ActionBox : public Component {
public:
    RequiredActionType requiredActionType = RequiredActionType::Tap;
    void UIEvent_Consume(ActionPerformance perf);

    void OnTriggerEntered(BoxShape& other) override;
    void OnTriggerLeft(BoxShape& other) override;
    void fields(Fields& f) override;

private:
    Ref<ActionBoxFX> actionBoxFX;
};

} // namespace game
