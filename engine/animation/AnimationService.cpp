#include "engine/animation/AnimationService.h"
#include "engine/animation/AnimationFiles.h"
#include "engine/animation/Animator.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/animation/ValueTween.h"

namespace engine {

template <class T> static void JoinList(std::vector<Ref<T>>& list, T& newcomer) {
    const Ref<T> reference(&newcomer);
    if (std::find(list.begin(), list.end(), reference) != list.end()) return;
    const auto later = std::find_if(list.begin(), list.end(), [&](const Ref<T>& other) { return other && other->creation() > newcomer.creation(); });
    list.insert(later, reference);
}
void AnimationService::Join(Animator& animator) { JoinList(m_Animators, animator); }
void AnimationService::Join(ClipPlayer& player) { JoinList(m_Players, player); }

void AnimationService::Changed(const std::vector<Ref<Object>>& changed) { m_Changed.insert(m_Changed.end(), changed.begin(), changed.end()); }

/// A component learns it once, whatever was written; one whose object moved, too.
static void GatherListeners(const Ref<Object>& changed, std::vector<Ref<Component>>& listeners) {
    const auto add = [&](Component& component) {
        if (!(component.classInfo().hooks & HookAnimationApplied)) return;
        const Ref<Component> reference(&component);
        if (std::find(listeners.begin(), listeners.end(), reference) == listeners.end()) listeners.push_back(reference);
    };
    if (auto* component = dynamic_cast<Component*>(changed.object())) add(*component);
    if (auto* object = dynamic_cast<SceneObject*>(changed.object()))
        for (Component* component : object->components()) add(*component);
}

void AnimationService::OnPhase(Phase phase) {
    if (phase != Phase::Animation) return;
    // Those that join during the step begin in the next frame.
    const size_t animators = m_Animators.size(), players = m_Players.size();
    for (size_t i = 0; i < animators; ++i)
        if (m_Animators[i] && m_Animators[i]->isActive()) Guard([&] { m_Animators[i]->Step(m_Changed); }, "an animator");
    for (size_t i = 0; i < players; ++i)
        if (m_Players[i] && m_Players[i]->isActive()) Guard([&] { m_Players[i]->Step(m_Changed); }, "a clip player");
    for (size_t i = 0; i < animators && i < m_Animators.size(); ++i)
        if (m_Animators[i]) m_Animators[i]->TellAll();
    for (size_t i = 0; i < players && i < m_Players.size(); ++i)
        if (m_Players[i]) m_Players[i]->TellEvents();
    std::erase_if(m_Animators, [](const auto& animator) { return !animator || !animator->isActive(); });
    std::erase_if(m_Players, [](const auto& player) { return !player || !player->isActive(); });

    for (const auto& changed : m_Changed) GatherListeners(changed, m_ToTell);
    m_Changed.clear();
    for (const auto& component : m_ToTell)
        if (component) Guard([&] { component->OnAnimationApplied(); }, component->classInfo().name);
    m_ToTell.clear();
}

void AddAnimationServices(Engine& engine) {
    engine.Add<TweenService>();
    engine.Add<AnimationService>();
    NamedClasses().Add<Animator>();
    NamedClasses().Add<ClipPlayer>();
    AddAnimationLoaders();
}

} // namespace engine
