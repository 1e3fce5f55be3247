#pragma once
#include "engine/core/ClassInfo.h"
#include "engine/core/Component.h"
#include "engine/core/Log.h"
#include "engine/core/Operations.h"
#include "engine/values/Vectors.h"

namespace engine {

enum class Keep { World, Local };
enum class Inactive { Skip, Too };

/// Decides where its object lies instead of the position written to it: the rectangles of interface objects.
class Placement {
public:
    /// Set while any placement may have to be worked out again; reads of poses then call `Settle`, from the root down.
    static inline bool anyPending = false;
    /// Called before the object's pose is read; writes it by `SceneObject::Place`.
    virtual void Settle() = 0;
    /// The object's position was written by hand.
    virtual void Moved(Vector3 position) = 0;
    /// Gives a new child of the object what it needs to be placed too.
    virtual void AddTo(SceneObject& child) = 0;

protected:
    ~Placement() = default;
};

/// A thing in a scene: a name, a pose, children, and the components that give it a life. An object tree that is in no
/// scene is a template: it has its data, but no hook has run and no search finds it.
class SceneObject : public Object {
public:
    std::string tag;

    // --- activation -----------------------------------------------------------------------------------------------
    /// The own flag. Within the call the whole subtree learns what changed.
    void SetActive(bool on);
    bool activeSelf() const { return m_ActiveSelf; }
    /// Itself and all above it are active, in a scene.
    bool isActive() const { return m_Active; }
    int layer() const { return m_Layer; }
    void layer(int layer) { m_Layer = layer; }                // 0..31, of this object only

    // --- components -----------------------------------------------------------------------------------------------
    /// On an active object, `OnCreated` and `OnEnabled` run inside the call.
    template <class T> Ref<T> Add() { return static_cast<T*>(&AddComponent(ClassOf<T>())); }
    Component& AddComponent(const ClassInfo& info);
    const std::vector<Component*>& components() const { return m_Components; }

    /// T may be a base class or an interface. Disabled components are found.
    template <class T> Ref<T> Get() const { return First<T>(); }
    template <class T> std::vector<Ref<T>> GetAll() const;
    template <class T> Ref<T> GetAbove(Inactive inactive = Inactive::Skip) const;
    template <class T> Ref<T> GetBelow(Inactive inactive = Inactive::Skip) const;
    template <class T> std::vector<Ref<T>> GetAllBelow(Inactive inactive = Inactive::Skip) const;
    /// Calls every enabled component that implements the interface.
    template <class T, class F> void Each(F call);
    /// Calls the operation on all components that list it; nobody listens = nothing happens.
    void Call(std::string_view operation, const Argument& argument = {});

    // --- the tree -------------------------------------------------------------------------------------------------
    Ref<SceneObject> parent() const { return m_Parent; }
    /// No parent = root of the object's scene.
    void SetParent(const Ref<SceneObject>& parent, Keep keep = Keep::World);
    /// A list of its own, so that a loop may destroy or move them.
    std::vector<Ref<SceneObject>> children() const;
    size_t childCount() const { return m_Children.size(); }
    Ref<SceneObject> ChildAt(size_t index) const { return m_Children.at(index); }
    /// A direct child; `a/b` goes deeper. Also inactive ones.
    Ref<SceneObject> Child(std::string_view path) const;
    bool IsBelow(const SceneObject& other) const;             // or the same
    int siblingIndex() const;
    void siblingIndex(int index);                             // clamped
    Scene* scene() const { return m_Scene; }
    /// Names from the root down, joined by `/`.
    std::string path() const;

    // --- pose: local without a word, right immediately after any write -------------------------------------------
    Vector3 position() const;
    void position(Vector3 value);
    Quaternion rotation() const { return m_Rotation; }
    void rotation(const Quaternion& value);
    Vector3 angles() const { return ToEuler(m_Rotation); }
    void angles(Vector3 degrees) { rotation(FromEuler(degrees)); }
    Vector3 scale() const { return m_Scale; }
    void scale(Vector3 value);
    void ResetPose();

    Vector3 worldPosition() const;
    void worldPosition(Vector3 value);
    Quaternion worldRotation() const;
    void worldRotation(const Quaternion& value);
    Vector3 worldAngles() const { return ToEuler(worldRotation()); }
    Vector3 worldScale() const;                               // an approximate product, with its signs
    const Matrix4& worldMatrix() const;
    Vector3 ToWorld(Vector3 point) const;
    Vector3 ToLocal(Vector3 point) const;
    Vector3 forward() const { return worldRotation() * Forward; }
    void forward(Vector3 direction);                          // a zero vector is ignored
    Vector3 up() const { return worldRotation() * Up; }
    Vector3 right() const { return worldRotation() * Right; }
    void LookAt(Vector3 worldPoint, Vector3 up = Up);
    /// True since the last change of the own or a parent's pose, until it is reset.
    bool hasMoved() const { return m_Moved; }
    void hasMoved(bool moved);

    // --- for the engine ---------------------------------------------------------------------------------------------
    Placement* placement = nullptr;
    void Place(Vector3 position);                             // what a placement worked out
    void Place(Vector2 position) { Place(Vector3(position, m_Position.z)); }
    void ChildrenChanged();
    void Settle() const;                                      // works off what is pending from the root down to here

protected:
    void Dissolve() override;

private:
    friend class World;
    friend class Component;
    friend class Copier;
    template <class T> T* First() const;
    template <class T> void Gather(Inactive inactive, std::vector<Ref<T>>& found) const;
    void CallHook(uint32_t hook, void (Component::*call)());
    void MarkMoved();
    void UpdateWorld() const;
    void Unlink();

    std::vector<Component*> m_Components;
    std::vector<SceneObject*> m_Children;
    SceneObject* m_Parent = nullptr;
    Scene* m_Scene = nullptr;
    Vector3 m_Position{0};
    Quaternion m_Rotation = NoRotation;
    Vector3 m_Scale{1};
    mutable Matrix4 m_World{1};
    mutable Quaternion m_WorldRotation = NoRotation;
    mutable bool m_WorldStale = true;
    bool m_Moved = true;
    bool m_ActiveSelf = true;
    bool m_Active = false;
    uint8_t m_Layer = 0;
};

/// An empty active object in its parent's scene, without a parent in the active one.
Ref<SceneObject> NewObject(std::string name, const Ref<SceneObject>& parent = {});

/// A copy of a template or a live object, with its name and `(Clone)`. It keeps the source's local pose and rectangle.
Ref<SceneObject> Instantiate(const Ref<SceneObject>& source, const Ref<SceneObject>& parent = {});
Ref<SceneObject> Instantiate(const Ref<SceneObject>& source, Vector3 worldPosition, const Quaternion& worldRotation,
                             const Ref<SceneObject>& parent = {});
/// Copies the component's object and returns the same component of the copy.
template <class T> Ref<T> Instantiate(const Ref<T>& source, const Ref<SceneObject>& parent = {});

// Components in all scenes, in order of creation; objects that are inactive don't count.
template <class T> Ref<T> Find();
template <class T> std::vector<Ref<T>> FindAll();
Ref<SceneObject> FindObject(std::string_view name);

} // namespace engine

#include "engine/core/SceneObjectInline.h"
