/*
 * Links a mark on the road with the ActionManager and shows how well it was answered. Entering the
 * trigger hands the mark itself to the manager, leaving it only gives notice. A grade given to the
 * mark becomes a colour, in which its particles and borders light up while its own mesh turns
 * black.
 */
#include "game/race/ui/marks/ActionBox.h"
#include "engine/picture/drawers/MeshDrawer.h"
#include "engine/picture/drawers/ParticleDrawer.h"
#include "engine/picture/things/Material.h"
#include "game/race/ui/curve/ActionManager.h"

namespace game {

// Grades other than Perfect and Great share the yellow.
Colour ColourOf(ActionPerformance performance) {
    switch (performance) {
    case ActionPerformance::Perfect: return {1, 0, 1, 1};
    case ActionPerformance::Great: return {0, 1, 0, 1};
    default: return {1, 1, 0, 1};
    }
}

static constexpr float glow = 0.5f;                           // how solid a mark that answers is

void ActionBoxFX::UIEvent_Consume(Colour particlesColor) {
    if (const auto own = Get<MeshDrawer>()) own->ownMaterial()->Set("_Color", Colour(0, 0, 0, 1));
    if (particles) {
        // Set before Play, so that the burst starts in the new colour.
        particles->startColour = particlesColor.WithAlpha(glow);
        particles->Play();
    }
    ColorBorders(particlesColor);
}

void ActionBoxFX::ColorBorders(Colour color) {
    for (const auto& border : borders)
        if (border) border->ownMaterial()->Set("_Color", color.WithAlpha(glow));
}

void ActionBoxFX::fields(Fields& f) {
    Component::fields(f);
    f("particles", particles)("borders", borders);
}

void ActionBox::UIEvent_Consume(ActionPerformance perf) {
    if (actionBoxFX) actionBoxFX->UIEvent_Consume(ColourOf(perf));
}

// The shape that enters is not looked at: whatever touches the trigger counts.
void ActionBox::OnTriggerEntered(BoxShape&) {
    if (const auto actions = ActionManager::instance()) actions->UIEvent_UserTriggerEntered(this);
}

void ActionBox::OnTriggerLeft(BoxShape&) {
    if (const auto actions = ActionManager::instance()) actions->UIEvent_UserTriggerExit();
}

void ActionBox::fields(Fields& f) {
    Component::fields(f);
    f("requiredActionType", requiredActionType)("actionBoxFX", actionBoxFX);
}

} // namespace game
