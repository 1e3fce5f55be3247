#include "game/ui/screens/MenuGUILoading.h"
#include "engine/animation/Animator.h"

namespace game {

static PerRun<Ref<MenuGUILoading>> currentLoading;

Ref<MenuGUILoading> MenuGUILoading::current() { return *currentLoading; }

void MenuGUILoading::AwakeAfter() {
    *currentLoading = this;
    isAnimationCheckState.emplace_back(animator());
}

void MenuGUILoading::SetShowLoadingScreen(bool isLoading) {
    if (animator()) animator()->SetBool("Show", !isLoading);  // "Show" is about the screen below
}

} // namespace game
