/*
 * Runs the animation phase for the animators and clip players that have joined. Newcomers are
 * taken into the ordered lists, the active ones write their values, then the calls gathered on the
 * way are made, and at last the listeners among the changed objects are told. m_Changed collects
 * what was written during the steps, and also what Animator::Play writes outside of them.
 */
#include "engine/animation/AnimationService.h"
#include "engine/animation/AnimationFiles.h"
#include "engine/animation/Animator.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/animation/ValueTween.h"

namespace engine {

// Only queued, since a write or a call during the phase may enable an animator while the lists are
// being walked.
void AnimationService::Join(Animator& animator) { m_NewAnimators.emplace_back(&animator); }
void AnimationService::Join(ClipPlayer& player) { m_NewPlayers.emplace_back(&player); }

template <class T> static void TakeIn(std::vector<Ref<T>>& newcomers, std::vector<Ref<T>>& list) {
    for (const Ref<T>& newcomer : newcomers) {
        // One that was disabled and enabled again between two steps is still in the list and must
        // not be stepped twice.
        if (!newcomer || std::find(list.begin(), list.end(), newcomer) != list.end()) continue;
        // Inserting before the first later one keeps the list in order of creation: 3 goes between
        // 1 and 4.
        const auto isLater = [&](const Ref<T>& other) { return other && other->creation() > newcomer->creation(); };
        list.insert(std::find_if(list.begin(), list.end(), isLater), newcomer);
    }
    newcomers.clear();
}

void AnimationService::Changed(const std::vector<Ref<Object>>& changed) {
    m_Changed.insert(m_Changed.end(), changed.begin(), changed.end());
}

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
    TakeIn(m_NewAnimators, m_Animators);
    TakeIn(m_NewPlayers, m_Players);
    for (const auto& animator : m_Animators)
        if (animator && animator->isActive()) Guard([&] { animator->Step(m_Changed); }, "an animator");
    for (const auto& player : m_Players)
        if (player && player->isActive()) Guard([&] { player->Step(m_Changed); }, "a clip player");
    for (const auto& animator : m_Animators)
        if (animator) animator->TellAll();
    for (const auto& player : m_Players)
        if (player) player->TellEvents();
    // Whoever was switched off leaves the list here and joins again through OnEnabled.
    std::erase_if(m_Animators, [](const auto& animator) { return !animator || !animator->isActive(); });
    std::erase_if(m_Players, [](const auto& player) { return !player || !player->isActive(); });

    for (const auto& changed : m_Changed) GatherListeners(changed, m_ToTell);
    // Emptied before the components are told, so that what they change through Animator::Play is
    // kept for the next round.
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
