/*
 * Carries out changes to the object tree and keeps activity, hooks and the world in step with
 * them. An object without a scene is a template: its tree can change, but no hook runs. In a
 * scene, activity changes go through the world, and the hooks called here run under Guard, so an
 * exception ends only that one hook. Hooks may change the tree in turn, which is why lists are
 * copied, sizes read anew and subtrees gathered again around them.
 */
#include "engine/core/SceneObject.h"
#include "engine/core/Scenes.h"
#include "engine/core/World.h"
#include <algorithm>

namespace engine {

// A copy made of references, so a caller may move or destroy objects while walking it.
std::vector<Ref<SceneObject>> Scene::roots() const { return {m_Roots.begin(), m_Roots.end()}; }

// ------------------------------------------------------------------------------------------------------- activation

void SceneObject::SetActive(bool on) {
    if (m_ActiveSelf == on) return;
    m_ActiveSelf = on;
    if (!m_Scene) return;
    // Switching on below an inactive parent changes only m_ActiveSelf; the object cannot be active
    // before its parent is.
    if (!on) TheWorld().Deactivate(*this);
    else if (!m_Parent || m_Parent->m_Active) TheWorld().Activate(*this);
    if (m_Parent) m_Parent->ChildrenChanged();
}

void SceneObject::CallHook(uint32_t hook, void (Component::*call)()) {
    for (size_t i = 0; i < m_Components.size(); ++i) {        // a hook may add or remove some
        Component& component = *m_Components[i];
        if (component.m_Class->hooks & hook) Guard([&] { (component.*call)(); }, component.m_Class->name);
    }
}

void SceneObject::ChildrenChanged() {
    if (m_Scene) CallHook(HookChildrenChanged, &Component::OnChildrenChanged);
}

// ------------------------------------------------------------------------------------------------------- components

Component& SceneObject::AddComponent(const ClassInfo& info) {
    if (!info.isComponent || !info.make) throw std::logic_error(std::string(info.name) + " cannot be added to an object");
    auto* component = static_cast<Component*>(info.make());
    // Class and object are set before anything else sees the component, since the hooks and the
    // world work with them.
    component->m_Class = &info;
    component->m_Object = this;
    m_Components.push_back(component);
    // The first component that is a Placement takes this role; later ones do not replace it.
    if (!placement) placement = dynamic_cast<Placement*>(component);
    if (m_Scene) {
        TheWorld().Enter(*component);
        if (m_Active) {
            // Set before the hook runs: Dissolve calls OnDestroyed only on created components, so
            // this one is still told if its hook destroys the object.
            component->m_Created = true;
            if (info.hooks & HookCreated) Guard([&] { component->OnCreated(); }, info.name);
            TheWorld().Enable(*component);
        }
    }
    return *component;
}

void SceneObject::Call(std::string_view operation, const Argument& argument) {
    // Each component is tested when its turn comes, as an earlier operation may have destroyed it.
    // A name that no component lists passes silently.
    for (const auto& component : GetAll<Component>())
        if (component) Guard([&] { CallOperation(*component, operation, argument); }, component->classInfo().name);
}

// --------------------------------------------------------------------------------------------------------- the tree

void SceneObject::SetParent(const Ref<SceneObject>& parent, Keep keep) {
    SceneObject* above = parent.get();
    if (above == m_Parent || m_BeingDestroyed) return;        // nothing leaves a tree that is going
    // IsBelow counts an object as below itself, so this also refuses an object as its own parent.
    if (above && above->IsBelow(*this)) throw std::logic_error(name + " cannot move below itself");
    // World values depend on the parents, so they are read before the links change.
    const Vector3 worldPositionBefore = keep == Keep::World ? worldPosition() : Vector3();
    const Quaternion worldRotationBefore = keep == Keep::World ? worldRotation() : Quaternion();
    const Vector3 worldScaleBefore = keep == Keep::World ? worldScale() : Vector3();

    // A reference, not a pointer: the hooks below may destroy the old parent before it is told.
    const Ref<SceneObject> old = m_Parent;
    Unlink();
    m_Parent = above;
    if (above) above->m_Children.push_back(this);
    else if (m_Scene) m_Scene->m_Roots.push_back(this);
    if (above && above->m_Scene && m_Scene && above->m_Scene != m_Scene) TheWorld().MoveToScene(*this, *above->m_Scene);
    m_WorldStale = false;                                     // so that the mark below reaches the whole subtree
    MarkMoved();
    if (keep == Keep::World) {
        worldPosition(worldPositionBefore);
        worldRotation(worldRotationBefore);
        // The scale is restored axis by axis: a world scale of 6 below a parent scale of 2 gives
        // 3. Where the parent's scale is 0 no local value could restore it, so the axis keeps what
        // it had.
        const Vector3 aboveScale = above ? above->worldScale() : Vector3(1);
        for (int i = 0; i < 3; ++i)
            if (aboveScale[i] != 0) m_Scale[i] = worldScaleBefore[i] / aboveScale[i];
        // The scale was written straight to the field, so the subtree is marked once more.
        MarkMoved();
    }
    if (!m_Scene) return;                                     // no hook runs in a template
    // Only a change of the resulting state reaches the world; a move from one active parent to
    // another calls neither Activate nor Deactivate.
    const bool active = m_ActiveSelf && (!above || above->m_Active);
    if (active && !m_Active) TheWorld().Activate(*this);
    if (!active && m_Active) TheWorld().Deactivate(*this);
    CallHook(HookParentChanged, &Component::OnParentChanged);
    if (old) old->ChildrenChanged();
    if (above) above->ChildrenChanged();
}

void SceneObject::Unlink() {
    // Corrects only the list above. m_Parent keeps its value, so SetParent assigns it right after,
    // and Dissolve lets the object vanish.
    if (m_Parent) std::erase(m_Parent->m_Children, this);
    else if (m_Scene) std::erase(m_Scene->m_Roots, this);
}

std::vector<Ref<SceneObject>> SceneObject::children() const { return {m_Children.begin(), m_Children.end()}; }

Ref<SceneObject> SceneObject::Child(std::string_view path) const {
    const auto slash = path.find('/');
    const std::string_view first = path.substr(0, slash);
    for (SceneObject* child : m_Children) {
        // Siblings may share a name: for "A/B", each child A is tried until one has a B below it.
        if (child->name != first) continue;
        if (slash == path.npos) return child;
        if (auto found = child->Child(path.substr(slash + 1))) return found;
    }
    return nullptr;
}

bool SceneObject::IsBelow(const SceneObject& other) const {
    for (const SceneObject* object = this; object; object = object->m_Parent)
        if (object == &other) return true;
    return false;
}

int SceneObject::siblingIndex() const {
    // The root of a template is in no list, so it has no siblings to count.
    if (!m_Parent && !m_Scene) return 0;
    const auto& siblings = m_Parent ? m_Parent->m_Children : m_Scene->m_Roots;
    return int(std::find(siblings.begin(), siblings.end(), this) - siblings.begin());
}

void SceneObject::siblingIndex(int index) {
    if (!m_Parent && !m_Scene) return;
    auto& siblings = m_Parent ? m_Parent->m_Children : m_Scene->m_Roots;
    std::erase(siblings, this);
    // The index counts in the list without this object: in A, B, C, moving A to 1 gives B, A, C.
    // Values out of range go to the nearest end.
    siblings.insert(siblings.begin() + std::clamp(index, 0, int(siblings.size())), this);
    if (m_Parent) m_Parent->ChildrenChanged();
}

// Starts with the root's own name and no leading slash: B below root A gives "A/B".
std::string SceneObject::path() const { return m_Parent ? m_Parent->path() + "/" + name : name; }

// ------------------------------------------------------------------------------------------------------ destruction

void SceneObject::Dissolve() {
    // Goes in stages: mark the whole subtree, run the hooks while references still read, cut it
    // off from its parent, then let everything vanish.
    std::vector<SceneObject*> objects;
    const auto gather = [&](auto& self, SceneObject& object) -> void {
        objects.push_back(&object);
        for (SceneObject* child : object.m_Children) self(self, *child);
    };
    gather(gather, *this);
    for (SceneObject* object : objects) {
        // Marked before any hook runs, so a hook that destroys or moves one of these objects
        // changes nothing.
        object->m_BeingDestroyed = true;
        for (Component* component : object->m_Components) component->m_BeingDestroyed = true;
    }
    if (m_Scene) {
        TheWorld().Deactivate(*this);
        for (SceneObject* object : objects)
            for (const auto& component : object->GetAll<Component>())
                if (component && component->m_Created && (component->m_Class->hooks & HookDestroyed))
                    Guard([&] { component->OnDestroyed(); }, component->m_Class->name);
    }
    const Ref<SceneObject> above = m_Parent;
    Unlink();
    objects.clear();                                          // a hook may have added or moved children
    gather(gather, *this);
    for (SceneObject* object : objects) {
        for (Component* component : object->m_Components) {
            // The world is told before Vanish, while references to the component still read.
            if (object->m_Scene) TheWorld().ComponentVanished(*component);
            component->m_Running = false;
            component->Vanish();
        }
        object->m_Active = false;
        object->Vanish();
    }
    // Told last, when the object is out of the parent's list and reads as none.
    if (above) above->ChildrenChanged();
}

// -------------------------------------------------------------------------------------------------- making, finding

Ref<SceneObject> NewObject(std::string name, const Ref<SceneObject>& parent) {
    if (parent && !parent->scene()) throw std::logic_error("a template cannot get new objects");
    auto* object = new SceneObject;
    object->name = std::move(name);
    // Layer and placement are dealt with before the world gets the object.
    if (parent) object->layer(parent->layer());
    if (parent && parent->placement) parent->placement->AddTo(*object);
    TheWorld().Enter(*object, parent.get(), TheWorld().active());
    return object;
}

static SceneObject* FindActive(SceneObject& object, std::string_view name) {
    // An inactive object hides its whole subtree from the search. Otherwise an object comes before
    // its children, and an earlier child's subtree before the next child.
    if (!object.isActive()) return nullptr;
    if (object.name == name) return &object;
    for (const auto& child : object.children())
        if (SceneObject* found = FindActive(*child, name)) return found;
    return nullptr;
}

Ref<SceneObject> FindObject(std::string_view name) {
    for (const auto& scene : TheWorld().scenes())
        for (const auto& root : scene->roots())
            if (SceneObject* found = FindActive(*root, name)) return found;
    return nullptr;
}

void KeepAcrossScenes(const Ref<SceneObject>& object) {
    // An empty reference throws NoneUsed here. Moving to the root runs hooks, so the next line
    // tests the object and its parent again.
    if (object->parent()) object->SetParent(nullptr);
    if (object && !object->parent()) TheWorld().Keep(*object);     // unless a hook has decided otherwise
}

} // namespace engine
