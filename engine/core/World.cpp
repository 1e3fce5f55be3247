/*
 * Keeps the scenes, links object trees into them and calls the hooks of their components in
 * RunsBefore order. Entering a tree first links and registers all of it, then activation creates
 * and enables its components; enabling queues them for RunStarts and for the passes, and Run calls
 * those that are running and started. A hook may change the world while it runs, so the loops that
 * call hooks walk a copy or a fixed count. Stopped or destroyed components stay listed until a
 * later Run or ForgetDestroyed drops them, which is why ForgetDestroyed has to come before their
 * memory is freed.
 */
#include "engine/core/World.h"
#include "engine/core/Log.h"
#include "engine/core/TaskRunner.h"
#include <algorithm>

namespace engine {

static bool RunsBefore(const Component* a, const Component* b) {
    const int first = a->classInfo().order, second = b->classInfo().order;
    return first != second ? first < second : a->creation() < b->creation();
}
// Reads the component itself, so it may be asked only while the component's memory still exists.
static bool IsGone(const Component* component) { return !component->slot()->object; }

static void CallHook(Component& component, Hook hook, void (Component::*call)()) {
    if (component.classInfo().hooks & hook) Guard([&] { (component.*call)(); }, component.classInfo().name);
}

// The first scene must be the kept one, since kept() takes the front of the list; the second
// becomes the active scene.
World::World() {
    m_Scenes.push_back(std::make_unique<Scene>("kept"));
    m_Active = &AddScene("");
}

// Ends because RemoveScene takes each scene out of m_Scenes. Going from the back leaves the kept
// scene at the front in place while the others go.
void World::Clear() {
    while (!m_Scenes.empty()) RemoveScene(*m_Scenes.back());
    ForgetDestroyed();
}

// ----------------------------------------------------------------------------------------------------------- scenes

Scene& World::AddScene(const std::string& name) { return *m_Scenes.emplace_back(std::make_unique<Scene>(name)); }

void World::RemoveScene(Scene& scene) {
    if (scene.m_Leaving) return;                              // asked for again by a hook of its objects
    // Set before the first Destroy, so that FindScene no longer gives this scene to the hooks that
    // now run.
    scene.m_Leaving = true;
    // Hooks may make new objects in it, and those again.
    for (int round = 0; round < 10 && !scene.m_Roots.empty(); ++round)
        for (const auto& root : scene.roots()) Destroy(root);
    // Looked up only after the hooks: they may have added or removed scenes and so moved the
    // entries.
    const auto place = std::find_if(m_Scenes.begin(), m_Scenes.end(), [&](const auto& other) { return other.get() == &scene; });
    m_Left.push_back(std::move(*place));
    m_Scenes.erase(place);
    // The last scene in the list takes over, which is the kept one when no other remains; there is
    // no active scene once the list is empty.
    if (m_Active == &scene) m_Active = m_Scenes.empty() ? nullptr : m_Scenes.back().get();
}

// Searches from the back, so of two scenes with one name the later added is found. The kept scene
// is held back even when its name is asked for.
Scene* World::FindScene(const std::string& name) const {
    const auto found =
        std::find_if(m_Scenes.rbegin(), m_Scenes.rend(), [&](const auto& scene) { return scene->name == name && !scene->m_Leaving; });
    return found == m_Scenes.rend() || found->get() == &kept() ? nullptr : found->get();
}

// --------------------------------------------------------------------------------------------- entering and leaving

void World::Adopt(SceneObject& object, Scene& scene) {
    object.m_Scene = &scene;
    for (size_t i = 0; i < object.m_Components.size(); ++i) Enter(*object.m_Components[i]);
    for (SceneObject* child : object.m_Children) Adopt(*child, scene);
}

// The counter only grows, so no two entries get the same id. The live list of the class is what
// CallAll walks and ForgetDestroyed sweeps.
void World::Enter(Component& component) {
    component.m_Id = ++m_LastId;
    component.m_Class->live.push_back(&component);
}

void World::Enter(SceneObject& root, SceneObject* parent, Scene& scene) {
    root.m_Parent = parent;
    (parent ? parent->m_Children : scene.m_Roots).push_back(&root);
    // Under a parent the parent's scene counts, whatever scene was passed.
    Adopt(root, parent ? *parent->m_Scene : scene);
    if (parent) parent->ChildrenChanged();
    // Under an inactive parent no hook runs yet; activating the parent later reaches this tree
    // through m_Children.
    if (!parent || parent->m_Active) Activate(root);
}

void World::Enter(const std::vector<SceneObject*>& roots, Scene& scene) {
    for (SceneObject* root : roots) {
        root->m_Parent = nullptr;
        scene.m_Roots.push_back(root);
        Adopt(*root, scene);
    }
    // One call for all roots sorts their components together, so the order holds across the roots
    // and not just within each.
    Activate(roots);
}

// Changes only the scene pointers of the tree. The root lists are the caller's work, as in Keep.
void World::MoveToScene(SceneObject& object, Scene& scene) {
    object.m_Scene = &scene;
    for (SceneObject* child : object.m_Children) MoveToScene(*child, scene);
}

// Expects an object without a parent, since only the root list of its old scene is cleaned. No
// hooks run and activity stays as it was.
void World::Keep(SceneObject& root) {
    if (root.m_Scene == &kept()) return;
    std::erase(root.m_Scene->m_Roots, &root);
    kept().m_Roots.push_back(&root);
    MoveToScene(root, kept());
}

// ------------------------------------------------------------------------------------------------------- activation

static void GatherComponents(const SceneObject& object, std::vector<Component*>& found) {
    found.insert(found.end(), object.components().begin(), object.components().end());
}

void World::Activate(const std::vector<SceneObject*>& roots) {
    std::vector<Component*> components;
    const auto mark = [&](auto& self, SceneObject& object) -> void {
        // A switched-off object keeps its whole subtree inactive. One that is already active ends
        // the descent, so nothing is gathered twice.
        if (!object.m_ActiveSelf || object.m_Active) return;
        object.m_Active = true;
        GatherComponents(object, components);
        for (SceneObject* child : object.m_Children) self(self, *child);
    };
    for (SceneObject* root : roots) mark(mark, *root);
    std::sort(components.begin(), components.end(), RunsBefore);

    // Each step tests again: a hook may switch off, move or destroy anything. Memory stays until the end of the frame.
    for (Component* component : components) {
        if (component->m_Created || IsGone(component) || !component->m_Object->m_Active) continue;
        // Set before the hook, so that an activation started inside OnCreated does not call it
        // again. It stays set, so a later activation only enables.
        component->m_Created = true;
        CallHook(*component, HookCreated, &Component::OnCreated);
    }
    // A loop of its own, so that OnCreated has been called on the whole group before the first
    // OnEnabled. Enable tests each component afresh.
    for (Component* component : components) Enable(*component);
}

void World::Deactivate(SceneObject& root) {
    std::vector<Component*> components;
    const auto mark = [&](auto& self, SceneObject& object) -> void {
        if (!object.m_Active) return;
        object.m_Active = false;
        GatherComponents(object, components);
        for (SceneObject* child : object.m_Children) self(self, *child);
    };
    mark(mark, root);
    for (Component* component : components) {
        // A hook of an earlier component may have activated this object again; then its components
        // keep running.
        if (IsGone(component) || component->m_Object->m_Active) continue;
        Disable(*component);
        // Reached also when Disable had nothing to do, so a component that was switched off
        // earlier loses its tasks here. Disable alone leaves tasks alone.
        if (component->m_HasTasks) component->StopTasks();
    }
}

void World::Enable(Component& component) {
    const bool lives = component.m_Created && !component.m_BeingDestroyed && !IsGone(&component);
    if (component.m_Running || !component.m_Enabled || !lives || !component.m_Object->m_Active) return;
    component.m_Running = true;
    const uint32_t hooks = component.classInfo().hooks;
    if (hooks & HookFixedStep) List(component, Pass::FixedStep);
    if (hooks & HookUpdate) List(component, Pass::Update);
    if (hooks & HookLateUpdate) List(component, Pass::Late);
    // The flag keeps a component from standing in the queue twice when it is disabled and enabled
    // again before its start.
    if (!component.m_Started && !component.m_Starting) {
        component.m_Starting = true;
        m_Starting.push_back(&component);
    }
    CallHook(component, HookEnabled, &Component::OnEnabled);
}

// Leaves the component in its pass lists. If it is enabled again before the next Run, its bit in
// m_Listed is still set and List adds no second entry.
void World::Disable(Component& component) {
    if (!component.m_Running) return;
    component.m_Running = false;
    CallHook(component, HookDisabled, &Component::OnDisabled);
}

// -------------------------------------------------------------------------------------------------------- the frame

void World::List(Component& component, Pass pass) {
    // One bit for each pass: FixedStep is 1, Update 2, Late 4. It stays set while the component
    // stands in either list of that pass.
    const uint8_t bit = uint8_t(1 << int(pass));
    if (component.m_Listed & bit) return;
    component.m_Listed |= bit;
    m_Passes[size_t(pass)].joining.push_back(&component);
}

// An OnStart that activates new objects fills m_Starting again, and they start in the next round
// of the same call. Each round is sorted by itself, so a newcomer with a low order still runs
// after the round that made it.
void World::RunStarts() {
    while (!m_Starting.empty()) {
        auto round = std::exchange(m_Starting, {});
        std::sort(round.begin(), round.end(), RunsBefore);
        for (Component* component : round) {
            // Cleared before the test, so that a component stopped in the meantime can be queued
            // again by a later Enable.
            component->m_Starting = false;
            if (!component->m_Running || IsGone(component)) continue;
            component->m_Started = true;
            CallHook(*component, HookStart, &Component::OnStart);
        }
    }
}

void World::Run(Pass pass) {
    // Indexed by Pass, so the entries must stand in the order of that enum.
    static constexpr void (Component::* calls[])() = {&Component::OnFixedStep, &Component::OnUpdate, &Component::OnLateUpdate};
    const uint8_t bit = uint8_t(1 << int(pass));
    Listed& listed = m_Passes[size_t(pass)];
    // Clearing the bit along with the entry lets a later Enable list the component again.
    std::erase_if(listed.components, [&](Component* component) {
        if (component->m_Running) return false;
        component->m_Listed &= uint8_t(~bit);
        return true;
    });
    if (!listed.joining.empty()) {
        auto joining = std::exchange(listed.joining, {});
        std::sort(joining.begin(), joining.end(), RunsBefore);
        const auto middle = std::ptrdiff_t(listed.components.size());
        listed.components.insert(listed.components.end(), joining.begin(), joining.end());
        // Both parts are already sorted, as the merge requires: orders 10 and 30 with 20 joining
        // become 10, 20, 30.
        std::inplace_merge(listed.components.begin(), listed.components.begin() + middle, listed.components.end(), RunsBefore);
    }
    const auto call = calls[int(pass)];
    // Components enabled by these hooks go to the joining list, so this one does not grow during
    // the loop and they wait for the next Run of the pass.
    for (size_t i = 0, count = listed.components.size(); i < count; ++i) {
        Component& component = *listed.components[i];
        if (component.m_Running && component.m_Started) Guard([&] { (component.*call)(); }, component.classInfo().name);
    }
}

// Gathers first, because a call may create components and so grow the live lists. Running is not
// tested: created components are called even while disabled.
void World::CallAll(uint32_t hook, const std::function<void(Component&)>& call) {
    std::vector<Component*> all;
    for (const ClassInfo* info : KnownClasses())
        if (info->hooks & hook) all.insert(all.end(), info->live.begin(), info->live.end());
    std::sort(all.begin(), all.end(), RunsBefore);
    for (Component* component : all)
        if (component->m_Created && !IsGone(component)) Guard([&] { call(*component); }, component->classInfo().name);
}

void World::ComponentVanished(const Component& component) { m_ClassesWithDead.push_back(component.m_Class); }

void World::ForgetDestroyed() {
    m_Left.clear();
    if (m_ClassesWithDead.empty()) return;
    std::sort(m_ClassesWithDead.begin(), m_ClassesWithDead.end());
    // Several components of one class may have vanished; A, B, A shrinks to A, B, so each live
    // list is swept once.
    m_ClassesWithDead.erase(std::unique(m_ClassesWithDead.begin(), m_ClassesWithDead.end()), m_ClassesWithDead.end());
    for (const ClassInfo* info : std::exchange(m_ClassesWithDead, {})) std::erase_if(info->live, IsGone);
    std::erase_if(m_Starting, IsGone);
    for (Listed& listed : m_Passes) {
        std::erase_if(listed.components, IsGone);
        std::erase_if(listed.joining, IsGone);
    }
}

} // namespace engine
