/*
 * Answers for an object what the groups from it up to the top of the hierarchy allow. One enabled
 * group that says no settles it, and none above can take that back.
 */
#include "engine/interface/canvas/CanvasGroup.h"
#include "engine/core/Fields.h"
#include "engine/interface/canvas/Canvas.h"

namespace engine {

void CanvasGroup::fields(Fields& f) {
    Component::fields(f);
    f("alpha", alpha)("interactable", interactable)("blocksRaycasts", blocksRaycasts);
}

// Contents look up groups only when they read their order, so a group that is new has to make them
// read it again.
void CanvasGroup::OnEnabled() { MarkCanvasOrder(object()); }
void CanvasGroup::OnDisabled() { MarkCanvasOrder(object()); }

static bool AllGroupsSay(bool CanvasGroup::* answer, const SceneObject& object) {
    for (const SceneObject* next = &object; next; next = next->parent().get())
        if (const auto group = next->Get<CanvasGroup>(); group && group->enabled() && !(group.get()->*answer)) return false;
    return true;
}
bool CanvasGroup::AllowsInteraction(const SceneObject& object) { return AllGroupsSay(&CanvasGroup::interactable, object); }
bool CanvasGroup::AllowsTouches(const SceneObject& object) { return AllGroupsSay(&CanvasGroup::blocksRaycasts, object); }

} // namespace engine
