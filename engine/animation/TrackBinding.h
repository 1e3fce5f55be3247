#pragma once
#include "engine/animation/AnimationClip.h"
#include "engine/core/Fields.h"
#include "engine/core/SceneObject.h"

namespace engine {

/// A clip's tracks tied to the objects below one animator. What is not there is left out and logged once.
class TrackBinding {
public:
    TrackBinding(const Ref<AnimationClip>& clip, SceneObject& root);

    /// Writes all values at that time of the clip. `changed` gathers the components and objects whose values became others.
    void Write(float time, std::vector<Ref<Object>>& changed) const;
    const Ref<AnimationClip>& clip() const { return m_Clip; }
    /// Tracks that found no object or field to write to, by their place in the clip.
    const std::vector<size_t>& unbound() const { return m_Unbound; }

private:
    enum class Target : uint8_t { Field, Enabled, Active, Position, Rotation, Scale, Material };
    struct Bound {
        size_t track;
        Ref<Object> object;                                   // the component, or the scene object for its pose
        Target target;
        int member = 0;                                       // of a vector or colour
        FieldValue field;
        std::string property;                                 // of a drawer's material
    };
    bool Bind(size_t index, SceneObject& object);
    static bool WriteValue(const Bound& bound, float value);

    Ref<AnimationClip> m_Clip;
    std::vector<Bound> m_Bound;
    std::vector<size_t> m_Unbound;
};

} // namespace engine
