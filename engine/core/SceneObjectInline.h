/*
 * Finds components by type and copies a single one along with its object. The object's own methods
 * walk its component list, its parents or its children and match by `dynamic_cast`. The free
 * searches go through the live objects of the known classes instead, and `ClassFits` lets them
 * drop a whole class after one remembered test.
 */
#pragma once
#include "engine/core/SceneObject.h"

// The bodies of the templates that `SceneObject.h` promises.

namespace engine {

template <class T> T* SceneObject::First() const {
    for (Component* component : m_Components) {
        // A component under destruction is passed over once its slot is empty; until then it can
        // still be found.
        if (component->isBeingDestroyed() && !component->slot()->object) continue;
        if (auto* found = dynamic_cast<T*>(component)) return found;
    }
    return nullptr;
}

template <class T> std::vector<Ref<T>> SceneObject::GetAll() const {
    std::vector<Ref<T>> found;
    for (Component* component : m_Components)
        if (auto* match = dynamic_cast<T*>(component)) found.emplace_back(match);
    return found;
}

template <class T> Ref<T> SceneObject::GetAbove(Inactive inactive) const {
    for (const SceneObject* object = this; object; object = object->m_Parent) {
        // Goes on to the parent, which may be active although this object is not. Templates are in
        // no scene and never active, so the flag doesn't count there.
        if (inactive == Inactive::Skip && m_Scene && !object->m_Active) continue;
        if (T* found = object->First<T>()) return found;
    }
    return nullptr;
}

template <class T> Ref<T> SceneObject::GetBelow(Inactive inactive) const {
    // Cuts off the whole subtree, since nothing below an inactive object can be active.
    if (inactive == Inactive::Skip && m_Scene && !m_Active) return nullptr;
    if (T* found = First<T>()) return found;
    for (SceneObject* child : m_Children)
        if (auto found = child->GetBelow<T>(inactive)) return found;
    return nullptr;
}

template <class T> void SceneObject::Gather(Inactive inactive, std::vector<Ref<T>>& found) const {
    if (inactive == Inactive::Skip && m_Scene && !m_Active) return;
    for (Component* component : m_Components)
        if (auto* match = dynamic_cast<T*>(component)) found.emplace_back(match);
    for (SceneObject* child : m_Children) child->Gather(inactive, found);
}

template <class T> std::vector<Ref<T>> SceneObject::GetAllBelow(Inactive inactive) const {
    std::vector<Ref<T>> found;
    Gather(inactive, found);
    return found;
}

template <class T, class F> void SceneObject::Each(F call) {
    // The list is made beforehand, so a call may add or destroy components: new ones are not
    // visited, and each Ref is tested just before its turn.
    for (const Ref<Component>& component : GetAll<Component>())
        if (component && component->enabled())
            if (auto* match = dynamic_cast<T*>(component.get())) Guard([&] { call(*match); }, component->classInfo().name);
}

template <class T> Ref<T> Component::Get() const { return m_Object->Get<T>(); }
template <class T> Ref<T> Component::GetAbove() const { return m_Object->GetAbove<T>(); }
template <class T> Ref<T> Component::GetBelow() const { return m_Object->GetBelow<T>(); }

template <class T> Ref<T> Instantiate(const Ref<T>& source, const Ref<SceneObject>& parent) {
    const auto& siblings = source->object().components();
    // The place in the list links source and copy: the third component has index 2 and is fetched
    // by `at(2)`. Both lists must therefore have the same order.
    const auto index = std::find(siblings.begin(), siblings.end(), static_cast<Component*>(source.get())) - siblings.begin();
    const Ref<SceneObject> copy = Instantiate(Ref<SceneObject>(&source->object()), parent);
    return dynamic_cast<T*>(copy->components().at(size_t(index)));
}

/// Tells which classes fit T. A class is tested once, with its first object.
template <class T> bool ClassFits(const ClassInfo& info) {
    static std::vector<signed char> verdicts;                 // 0 not known yet
    // Classes may become known after the first search for T; their entries start at 0. Callers
    // check beforehand that `live` is not empty, because `front()` needs an object.
    if (verdicts.size() <= info.index) verdicts.resize(KnownClasses().size());
    signed char& verdict = verdicts[info.index];
    if (!verdict) verdict = dynamic_cast<T*>(info.live.front()) ? 1 : -1;
    return verdict > 0;
}

/// Searches find what is alive on an active object.
bool CanBeFound(const Component& component);

template <class T> Ref<T> Find() {
    Component* first = nullptr;
    for (const ClassInfo* info : KnownClasses()) {
        if (info->live.empty() || !ClassFits<T>(*info)) continue;
        const auto found = std::find_if(info->live.begin(), info->live.end(), [](Component* c) { return CanBeFound(*c); });
        // Takes the first hit in a class for its oldest, so `live` has to be in order of creation.
        if (found != info->live.end() && (!first || (*found)->creation() < first->creation())) first = *found;
    }
    return dynamic_cast<T*>(first);
}

template <class T> std::vector<Ref<T>> FindAll() {
    std::vector<Component*> all;
    for (const ClassInfo* info : KnownClasses()) {
        if (info->live.empty() || !ClassFits<T>(*info)) continue;
        std::copy_if(info->live.begin(), info->live.end(), std::back_inserter(all), [](Component* c) { return CanBeFound(*c); });
    }
    // Hits come class by class: creation numbers 5, 9 and then 7 become 5, 7, 9.
    std::sort(all.begin(), all.end(), [](Component* a, Component* b) { return a->creation() < b->creation(); });
    std::vector<Ref<T>> found;
    for (Component* component : all) found.emplace_back(dynamic_cast<T*>(component));
    return found;
}

} // namespace engine
