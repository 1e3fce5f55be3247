/*
 * Makes one toggle the only one that is on in its group and, if wanted, the only one that can't be
 * pressed.
 */
#include "game/ui/widgets/fields/UIExtension.h"

namespace game::UIExtension {

void SetActiveToggle(const Ref<ToggleGroup>& group, const Ref<Toggle>& toggle, bool isOffInteractable) {
    if (!toggle || toggle->group() != group) return;
    // Lent for a moment, as all members are switched off before the chosen one goes on; the
    // group's own setting is put back afterwards.
    const bool allowed = std::exchange(group->allowSwitchOff, true);
    for (const auto& member : group->members()) member->isOn(false);
    toggle->isOn(true);
    group->allowSwitchOff = allowed;
    if (!isOffInteractable) return;
    for (const auto& member : group->members()) member->interactable(member != toggle);
}

} // namespace game::UIExtension
