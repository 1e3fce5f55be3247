/*
 * Duplicates object trees in two passes. The first builds the shape: objects, their plain values
 * and a new component of the same class for each original, and notes which copy belongs to which
 * original. The second walks the paired components and copies their stored fields, using those
 * notes to turn references inside the tree towards the copy. Instantiating then renames the
 * finished copy, places it if asked and enters it into the active scene.
 */
#include "engine/core/Copier.h"
#include "engine/core/Fields.h"
#include "engine/core/Signal.h"
#include "engine/core/World.h"

namespace engine {

SceneObject* Copier::Copy(const SceneObject& source) {
    SceneObject* copy = CopyShape(source);
    // Waits until the whole tree exists: a component of the root may refer to an object far below
    // it, whose copy must be known by then.
    for (auto& [from, to] : m_Components) CopyFields(*from, *to);
    return copy;
}

SceneObject* Copier::CopyShape(const SceneObject& source) {
    auto* copy = new SceneObject;
    // Objects are noted as well as components, since a field may refer to either.
    m_Copies[&source] = copy;
    copy->name = source.name;
    copy->tag = source.tag;
    copy->m_Layer = source.m_Layer;
    copy->m_ActiveSelf = source.m_ActiveSelf;
    copy->m_Position = source.m_Position;
    copy->m_Rotation = source.m_Rotation;
    copy->m_Scale = source.m_Scale;
    for (Component* component : source.m_Components) {
        Component& made = copy->AddComponent(component->classInfo());
        m_Copies[component] = &made;
        m_Components.emplace_back(component, &made);
    }
    for (const SceneObject* child : source.m_Children) {
        SceneObject* below = CopyShape(*child);
        below->m_Parent = copy;
        copy->m_Children.push_back(below);
    }
    return copy;
}

// What was not copied, and null, comes back unchanged, so references that lead out of the tree
// keep their target.
Object* Copier::Counterpart(Object* object) const {
    const auto found = m_Copies.find(object);
    return found == m_Copies.end() ? object : found->second;
}

void Copier::CopyFields(Object& from, Object& to) {
    const auto source = FieldsOf(from), target = FieldsOf(to);
    // The lists are matched by position, not by name, so both objects must be of the same class.
    for (size_t i = 0; i < source.size(); ++i) CopyValue(source[i].value, target[i].value);
}

void Copier::CopyValue(FieldValue from, FieldValue to) {
    const FieldValue::Type& type = *from.type;
    if (type.copy) return type.copy(to.address, from.address);
    switch (type.kind) {
    case FieldKind::Reference: type.assign(to.address, Counterpart(type.object(from.address))); break;
    case FieldKind::Record: {
        // An absent shared record leaves the target as it is. A present one is never shared with
        // the copy: asking for the target's fields makes it a record of its own, which is then
        // filled.
        if (type.present && !type.present(from.address)) break;
        const auto source = FieldsOf(from), target = FieldsOf(to);
        for (size_t i = 0; i < source.size(); ++i) CopyValue(source[i].value, target[i].value);
        break;
    }
    case FieldKind::List: {
        const size_t count = type.count(from.address);
        // Sized first, because the elements are then written in place. Each goes through this
        // method again, so references inside lists are redirected too.
        type.resize(to.address, count);
        for (size_t i = 0; i < count; ++i) CopyValue(type.element(from.address, i), type.element(to.address, i));
        break;
    }
    case FieldKind::Signal: {
        // `calls` is the target's own list by now, so redirecting its entries leaves the source's
        // calls alone.
        auto& calls = type.signal(to.address)->wired = type.signal(from.address)->wired;
        for (WiredCall& call : calls) call.target = Counterpart(call.target.object());
        break;
    }
    default: break;
    }
}

// A new copier has noted no copies, so here all references keep pointing where they did.
void CopyStoredFields(Object& from, Object& to) { Copier().CopyFields(from, to); }

// ------------------------------------------------------------------------------------------------------ instantiate

static Ref<SceneObject> CopyFor(const Ref<SceneObject>& parent, const Ref<SceneObject>& source) {
    if (parent && !parent->scene()) throw std::logic_error("a template cannot get new objects");
    SceneObject* copy = Copier().Copy(*source);
    copy->name += "(Clone)";
    return copy;
}

Ref<SceneObject> Instantiate(const Ref<SceneObject>& source, const Ref<SceneObject>& parent) {
    const auto copy = CopyFor(parent, source);
    TheWorld().Enter(*copy, parent.get(), TheWorld().active());
    return copy;
}

Ref<SceneObject> Instantiate(const Ref<SceneObject>& source, Vector3 worldPosition, const Quaternion& worldRotation,
                             const Ref<SceneObject>& parent) {
    const auto copy = CopyFor(parent, source);
    copy->position(parent ? parent->ToLocal(worldPosition) : worldPosition);
    // Takes the parent's turn out of the wanted one: with the parent at 30 degrees and 90 wanted
    // about the same axis, 60 remain as the local rotation.
    copy->rotation(parent ? glm::inverse(parent->worldRotation()) * worldRotation : worldRotation);
    TheWorld().Enter(*copy, parent.get(), TheWorld().active());
    return copy;
}

} // namespace engine
