#include "game/ui/base/MenuGUIAnimatorState.h"
#include "engine/animation/Animator.h"

namespace game {

MenuGUIAnimatorState::MenuGUIAnimatorState(const Ref<Animator>& animator, int layerIndex) : animator(animator), layerIndex(layerIndex) {}

bool MenuGUIAnimatorState::IsPlaying() const { return animator && animator->isActive() && animator->playing(layerIndex); }

} // namespace game
