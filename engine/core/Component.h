#pragma once
#include "engine/core/FrameTask.h"
#include "engine/core/Object.h"

namespace engine {

/// Sits on a scene object and is called by the engine. A class overrides the hooks it needs and calls its base's where
/// it wants it. `static constexpr int order` (0 unless given) puts a class before or after others in every pass.
class Component : public Object {
public:
    SceneObject& object() const { return *m_Object; }
    const ClassInfo& classInfo() const { return *m_Class; }

    /// Only stops or resumes the calls of the frame; tasks go on.
    bool enabled() const { return m_Enabled; }
    void enabled(bool on);
    /// Enabled on an object that is active in its scene.
    bool isActive() const { return m_Running; }
    /// Counts up with each component that enters a scene.
    uint64_t creation() const { return m_Id; }
    /// Nothing is drawn before it has been started.
    bool started() const { return m_Started; }

    /// Runs the first step at once. The task ends with this component, or when its object becomes inactive.
    TaskHandle Start(FrameTask task);
    void StopTasks();

    // Short forms of `object()`'s.
    template <class T> Ref<T> Get() const;
    template <class T> Ref<T> GetAbove() const;
    template <class T> Ref<T> GetBelow() const;

    /// Once, when the object is first active in a scene; every component of the tree exists and has its values.
    virtual void OnCreated() {}
    virtual void OnEnabled() {}
    virtual void OnDisabled() {}
    /// Once, before the first of the next three, while enabled.
    virtual void OnStart() {}
    virtual void OnFixedStep() {}
    virtual void OnUpdate() {}
    virtual void OnLateUpdate() {}
    /// An animator wrote a field of this component or moved its object.
    virtual void OnAnimationApplied() {}
    /// Once, if `OnCreated` had run. References to all that goes still read.
    virtual void OnDestroyed() {}
    virtual void OnParentChanged() {}
    /// A direct child came, went, changed its place among the others or its own active flag.
    virtual void OnChildrenChanged() {}
    /// The own rectangle was moved or resized.
    virtual void OnAreaChanged() {}
    /// The canvas above was replaced or switched.
    virtual void OnCanvasChanged() {}
    /// For each camera that sees a drawer of this object.
    virtual void OnWillDraw(Camera&) {}
    /// With the other object's box; also while this component is disabled.
    virtual void OnTriggerEntered(BoxShape&) {}
    virtual void OnTriggerLeft(BoxShape&) {}
    virtual void OnPause(bool) {}
    virtual void OnQuit() {}

    void fields(Fields& f) override;
    /// Operations that data reaches by name.
    virtual void operations(Operations&) {}

protected:
    void Dissolve() override;

private:
    friend class SceneObject;
    friend class World;
    friend class TaskRunner;
    SceneObject* m_Object = nullptr;
    const ClassInfo* m_Class = nullptr;
    uint64_t m_Id = 0;                                        // counts creations in scenes
    bool m_Enabled = true;
    bool m_Created = false;                                   // `OnCreated` has run
    bool m_Running = false;                                   // between `OnEnabled` and `OnDisabled`
    bool m_Started = false;
    bool m_Starting = false;                                  // waits for its `OnStart`
    bool m_HasTasks = false;
    uint8_t m_Listed = 0;                                     // a bit for each pass that lists it
};

} // namespace engine
