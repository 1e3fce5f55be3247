#pragma once
#include "engine/core/Fields.h"
#include "engine/core/SceneObject.h"
#include <unordered_map>

namespace engine {

/// Copies object trees by their stored fields. References inside the tree point at the copy, others stay as they are.
class Copier {
public:
    /// The copy is in no scene yet.
    SceneObject* Copy(const SceneObject& source);
    void CopyFields(Object& from, Object& to);

private:
    SceneObject* CopyShape(const SceneObject& source);
    void CopyValue(FieldValue from, FieldValue to);
    Object* Counterpart(Object* object) const;

    std::unordered_map<const Object*, Object*> m_Copies;
    std::vector<std::pair<Component*, Component*>> m_Components;
};

/// Copies the stored fields of one record or asset onto another of the same class.
void CopyStoredFields(Object& from, Object& to);

} // namespace engine
