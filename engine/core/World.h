#pragma once
#include "engine/core/SceneObject.h"
#include "engine/core/Scenes.h"
#include <array>

namespace engine {

enum class Pass { FixedStep, Update, Late };

/// Calls the hooks of all components in scenes, in the order that the class list and their creation give.
class World {
public:
    World();
    /// Destroys all scenes and surviving objects.
    void Clear();

    // --- scenes
    Scene& AddScene(const std::string& name);
    void RemoveScene(Scene& scene);
    Scene& active() const { return *m_Active; }
    void active(Scene& scene) { m_Active = &scene; }
    Scene& kept() const { return *m_Scenes.front(); }         // of surviving objects
    Scene* FindScene(const std::string& name) const;
    const std::vector<std::unique_ptr<Scene>>& scenes() const { return m_Scenes; }

    // --- what changes in the tree
    /// Brings a tree that was in no scene under a parent or to the roots of a scene, and runs what is due on it.
    void Enter(SceneObject& root, SceneObject* parent, Scene& scene);
    /// The same for several roots at once, so that their hooks see all of them.
    void Enter(const std::vector<SceneObject*>& roots, Scene& scene);
    void Enter(Component& component);
    void Activate(SceneObject& root) { Activate(std::vector<SceneObject*>{&root}); }
    void Deactivate(SceneObject& root);
    void Enable(Component& component);
    void Disable(Component& component);
    void MoveToScene(SceneObject& root, Scene& scene);
    void Keep(SceneObject& root);

    // --- the frame
    void RunStarts();
    void Run(Pass pass);
    /// Calls all created components that override the hook.
    void CallAll(uint32_t hook, const std::function<void(Component&)>& call);
    /// Before memory is freed: forgets what was destroyed.
    void ForgetDestroyed();
    void ComponentVanished(const Component& component);

private:
    struct Listed {
        std::vector<Component*> components;                   // by order, then creation
        std::vector<Component*> joining;
    };
    void Activate(const std::vector<SceneObject*>& roots);
    void Adopt(SceneObject& object, Scene& scene);
    void List(Component& component, Pass pass);

    std::vector<std::unique_ptr<Scene>> m_Scenes;
    std::vector<std::unique_ptr<Scene>> m_Left;               // unloaded in this frame; their objects are still being destroyed
    Scene* m_Active = nullptr;
    std::array<Listed, 3> m_Passes;
    std::vector<Component*> m_Starting;
    std::vector<const ClassInfo*> m_ClassesWithDead;
    uint64_t m_LastId = 0;
};
World& TheWorld();

} // namespace engine
