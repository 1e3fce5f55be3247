#pragma once
#include "engine/animation/AnimationClip.h"
#include "engine/core/SceneObject.h"
#include <functional>
#include <set>

namespace content {

/// Finds curves and calls of clips that have nothing to move or to call where the clips are played. Each is told once.
class ClipCheck {
public:
    using OnMistake = std::function<void(const std::string& path, int line, const std::string& what)>;

    explicit ClipCheck(OnMistake onMistake) : m_OnMistake(std::move(onMistake)) {}

    /// All animators and players of a tree; `user` is its file, to be named in mistakes.
    void Check(const engine::SceneObject& tree, const std::string& user);

private:
    void Check(const engine::Ref<engine::AnimationClip>& clip, engine::SceneObject& root, const std::string& user);
    void Complain(const engine::AnimationClip& clip, const char* element, size_t number, const std::string& what);

    OnMistake m_OnMistake;
    std::set<std::pair<std::string, int>> m_Told;             // clips and their lines
};

} // namespace content
