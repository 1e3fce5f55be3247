/*
 * Queues scene loads and swaps scenes. `Load` only looks up the data and hands out a handle;
 * `CarryOut` later takes the front load, removes the old scenes if asked to, and copies the
 * template's children into a new scene. The handle reads done only after their start hooks have
 * run, or when the load has failed.
 */
#include "engine/core/Scenes.h"
#include "engine/core/Clock.h"
#include "engine/core/Copier.h"
#include "engine/core/Log.h"
#include "engine/core/World.h"
#include <algorithm>

namespace engine {

std::shared_ptr<SceneLoad> SceneManager::Load(const std::string& name, SceneMode mode) {
    auto load = std::make_shared<SceneLoad>();
    load->m_Name = name;
    load->m_Mode = mode;
    if (finder) load->m_Data = finder(name);
    if (!load->m_Data) {
        Log(LogKind::Error, "There is no scene " + name + ".");
        // Such a load is never queued, so `CarryOut` can count on every queued one having data.
        load->m_Failed = load->m_Done = true;
        return load;
    }
    m_Loads.push_back(load);
    return load;
}

void SceneManager::CarryOut() {
    // Only the front load is looked at; while it is not ready, those behind it wait too, which
    // keeps the order of the requests.
    if (m_Loads.empty() || !m_Loads.front()->m_Data->ready()) return;
    const auto load = m_Loads.front();
    m_Loads.erase(m_Loads.begin());
    const Ref<SceneObject> tree = load->m_Data->tree();
    // Checked before any scene is removed, so unreadable data leaves the present scenes as they
    // are.
    if (!tree) {
        Log(LogKind::Error, "The scene " + load->m_Name + " could not be read.");
        load->m_Failed = load->m_Done = true;
        return;
    }
    World& world = TheWorld();
    // Collected first, because removing scenes changes the list that is being walked.
    std::vector<Scene*> old;
    if (load->m_Mode == SceneMode::Single)
        for (const auto& scene : world.scenes())
            if (scene.get() != &world.kept()) old.push_back(scene.get());
    // The active one goes last: what hooks make meanwhile goes with it.
    std::stable_partition(old.begin(), old.end(), [&](const Scene* scene) { return scene != &world.active(); });
    for (Scene* gone : old) world.RemoveScene(*gone);
    Scene& scene = world.AddScene(load->m_Name);              // now, so that no hook of an old one unloads it by its name
    if (load->m_Mode == SceneMode::Single) {
        world.active(scene);
        Time().SceneBegins();
    }
    Copier copier;
    SceneObject* copy = copier.Copy(*tree);
    std::vector<SceneObject*> roots;
    for (const auto& root : copy->children()) {
        // The copy is still in no scene, so no hook runs while its roots are cut loose.
        // `Keep::Local` leaves their poses as written.
        root->SetParent(nullptr, Keep::Local);
        roots.push_back(root.get());
    }
    // The emptied container goes; only its former children enter the scene.
    Destroy(copy);
    world.Enter(roots, scene);
    world.RunStarts();
    load->m_Data = nullptr;
    load->m_Done = true;
}

void SceneManager::Unload(const std::string& name) {
    World& world = TheWorld();
    if (Scene* scene = world.FindScene(name)) world.RemoveScene(*scene);
    if (&world.active() == &world.kept()) world.active(world.AddScene(""));       // what is made next does not survive
}

Scene& SceneManager::active() const { return TheWorld().active(); }

std::string SceneManager::Describe() const {
    std::string text;
    for (const auto& scene : TheWorld().scenes()) text += scene->name + (scene.get() == &active() ? " (active)\n" : "\n");
    return text;
}

} // namespace engine
