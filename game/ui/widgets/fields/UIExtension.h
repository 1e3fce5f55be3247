#pragma once
#include "engine/interface/controls/Toggle.h"
#include "game/foundation/Game.h"

namespace game::UIExtension {

/// Switches all toggles of the group off and then this one on, so that its listeners hear it in any case; one of another group
/// changes nothing. `isOffInteractable`: the chosen one cannot be pressed until another is chosen.
void SetActiveToggle(const Ref<ToggleGroup>& group, const Ref<Toggle>& toggle, bool isOffInteractable);

} // namespace game::UIExtension
