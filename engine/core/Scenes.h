#pragma once
#include "engine/core/Object.h"

namespace engine {

/// What is loaded and goes together.
class Scene {
public:
    explicit Scene(std::string name) : name(std::move(name)) {}
    const std::string name;
    std::vector<Ref<SceneObject>> roots() const;

private:
    friend class World;
    friend class SceneObject;
    std::vector<SceneObject*> m_Roots;
    bool m_Leaving = false;
};

enum class SceneMode {
    Single,                                                   // replaces all but surviving objects
    Added,                                                    // joins what is there; the active scene and its look stay
};

/// A scene on its way. It is never done in the frame that asked; when it reads done, everything in it has been started.
class SceneLoad {
public:
    bool done() const { return m_Done; }
    bool failed() const { return m_Failed; }

private:
    friend class SceneManager;
    std::string m_Name;
    SceneMode m_Mode = SceneMode::Single;
    std::shared_ptr<class SceneData> m_Data;
    bool m_Done = false, m_Failed = false;
};

/// Gives the objects of a scene once they are read.
class SceneData {
public:
    virtual ~SceneData() = default;
    virtual bool ready() const = 0;
    /// The scene's roots are the children of this template; none if it could not be read.
    virtual Ref<SceneObject> tree() = 0;
};

class SceneManager {
public:
    /// Where scenes come from; none for an unknown name. Letter case is kept.
    std::function<std::shared_ptr<SceneData>(const std::string& name)> finder;

    /// Several loads are carried out one after the other, each in a frame of its own. An unknown name changes nothing.
    std::shared_ptr<SceneLoad> Load(const std::string& name, SceneMode mode = SceneMode::Single);
    /// Destroys the scene's objects within the call. Unknown or already unloaded: nothing happens.
    void Unload(const std::string& name);
    Scene& active() const;

    /// For the engine: carries out the next load that is ready.
    void CarryOut();
    void ForgetLoads() { m_Loads.clear(); }
    std::string Describe() const;

private:
    std::vector<std::shared_ptr<SceneLoad>> m_Loads;
};
SceneManager& Scenes();

/// Takes the object out of its parent and lets it, its children and their tasks survive single loads.
void KeepAcrossScenes(const Ref<SceneObject>& object);

} // namespace engine
