#pragma once
#include "engine/core/Engine.h"

namespace engine {

class Animator;
class ClipPlayer;

/// Steps everything that moves by clips, in order of creation: all write first, then their calls follow, then the
/// components that were changed learn it.
class AnimationService : public Service {
public:
    void Join(Animator& animator);
    void Join(ClipPlayer& player);
    void Changed(const std::vector<Ref<Object>>& changed);
    void OnPhase(Phase phase) override;

private:
    std::vector<Ref<Animator>> m_Animators, m_NewAnimators;   // new ones take their place when the next step begins
    std::vector<Ref<ClipPlayer>> m_Players, m_NewPlayers;
    std::vector<Ref<Object>> m_Changed;
    std::vector<Ref<Component>> m_ToTell;
};

/// Adds animations and tweens to an engine and makes their classes and files known.
void AddAnimationServices(Engine& engine);

} // namespace engine
