/*
 * Turns the track names of a clip into direct targets once, at construction, so that playback no
 * longer searches the scene by name. The constructor hands each track and its object to Bind,
 * which either records what to write or refuses, and refused tracks are listed as unbound. Write
 * samples the bound curves at a given time and passes each number to WriteValue, whose answer
 * decides whether the object is gathered as changed. Switches such as enabled and active are
 * applied too, but are not reported there.
 */
#include "engine/animation/TrackBinding.h"
#include "engine/core/ClassInfo.h"
#include "engine/core/Log.h"
#include "engine/picture/drawers/Drawer.h"
#include "engine/values/Text.h"

namespace engine {

// Maps "y" and "g" to 1, "w" and "a" to 3. Empty text means member 0; longer or unknown text gives
// -1, on which Bind refuses the track.
static int MemberIndex(std::string_view member) {
    if (member.size() != 1) return member.empty() ? 0 : -1;
    const auto xyz = std::string_view("xyzw").find(member[0]), rgb = std::string_view("rgba").find(member[0]);
    return xyz != std::string_view::npos ? int(xyz) : rgb != std::string_view::npos ? int(rgb) : -1;
}

/// Cuts the text behind the first dot off and returns what stood before it.
static std::string_view CutFirst(std::string_view& text) {
    const auto dot = text.find('.');
    const std::string_view first = text.substr(0, dot);
    // Without a dot the whole text is the first part and nothing remains, so "active" leaves an
    // empty rest, which MemberIndex reads as 0.
    text = dot == text.npos ? std::string_view() : text.substr(dot + 1);
    return first;
}

TrackBinding::TrackBinding(const Ref<AnimationClip>& clip, SceneObject& root) : m_Clip(clip) {
    for (size_t i = 0; i < clip->tracks.size(); ++i) {
        const auto& track = clip->tracks[i];
        const Ref<SceneObject> object = track.object.empty() ? Ref<SceneObject>(&root) : root.Child(track.object);
        if (object && Bind(i, *object)) continue;
        m_Unbound.push_back(i);
        Log(LogKind::Warning, "The clip " + clip->name + " finds no " + track.field + " at " + root.name + "/" + track.object + ".");
    }
}

// The object's own names are tried before its components. Of several components of one class the
// first decides alone, since both outcomes return from the loop. For a drawer class D,
// "D.material.tint.g" ends as property "tint" with member 1.
bool TrackBinding::Bind(size_t index, SceneObject& object) {
    static constexpr std::pair<std::string_view, Target> ownTargets[] = {
        {"position", Target::Position}, {"rotation", Target::Rotation}, {"scale", Target::Scale}, {"active", Target::Active}};
    std::string_view rest = m_Clip->tracks[index].field;
    const std::string_view first = CutFirst(rest);
    for (const auto& [name, target] : ownTargets) {
        if (first != name) continue;
        const int member = MemberIndex(rest);
        // These targets are written through a Vector3, so "position.w", which is member 3, must be
        // refused before WriteValue indexes with it.
        if (member < 0 || member > 2) return false;
        m_Bound.push_back({index, Ref<Object>(&object), target, member, {}, {}});
        return true;
    }
    for (Component* component : object.components()) {
        if (component->classInfo().name != first) continue;
        Bound bound{index, Ref<Object>(component), Target::Field, 0, {}, {}};
        std::string_view property = rest;
        if (rest == "enabled") {
            bound.target = Target::Enabled;
        } else if (rest.starts_with("material.") && dynamic_cast<Drawer*>(component)) {
            CutFirst(property);
            bound.target = Target::Material;
            bound.property = CutFirst(property);
            bound.member = MemberIndex(property);
            if (bound.member < 0) return false;
        } else {
            bound.field = FindField(*component, rest);
            // Leans on the order of FieldKind: kinds after Enum, and Text, are refused because
            // WriteValue sets fields as numbers. A kind inserted before Enum would be accepted
            // here.
            if (!bound.field.type || bound.field.type->kind > FieldKind::Enum || bound.field.type->kind == FieldKind::Text) return false;
        }
        m_Bound.push_back(std::move(bound));
        return true;
    }
    return false;
}

bool TrackBinding::WriteValue(const Bound& bound, float value) {
    switch (bound.target) {
    case Target::Field: {
        const double before = bound.field.number();
        bound.field.SetNumber(value);
        // Compares the field with its own earlier reading, not with the value given, so a write
        // that leaves the stored number as it was does not count as a change.
        return bound.field.number() != before;
    }
    case Target::Material: {
        const Ref<Material> material = static_cast<Drawer&>(*bound.object).ownMaterial();
        if (!material) return false;
        // Reads the whole vector and replaces one member, so tracks for "r" and "g" of the same
        // property keep each other's values.
        Vector4 vector = material->Get<Vector4>(bound.property);
        if (vector[bound.member] == value) return false;
        vector[bound.member] = value;
        material->Set(bound.property, vector);
        return true;
    }
    // Exactly 0.5 is still off.
    case Target::Enabled: static_cast<Component&>(*bound.object).enabled(value > 0.5f); return false;
    default: break;
    }
    auto& object = static_cast<SceneObject&>(*bound.object);
    if (bound.target == Target::Active) {
        object.SetActive(value > 0.5f);
        return false;
    }
    // One member changes and the others are kept: position (1, 2, 3) with member 1 and value 5
    // becomes (1, 5, 3). An equal value returns early and spares the setter.
    Vector3 vector = bound.target == Target::Position   ? object.position()
                     : bound.target == Target::Rotation ? object.angles()
                                                        : object.scale();
    if (vector[bound.member] == value) return false;
    vector[bound.member] = value;
    if (bound.target == Target::Position) object.position(vector);
    else if (bound.target == Target::Rotation) object.angles(vector);
    else object.scale(vector);
    return true;
}

// Appends without clearing, and an object appears once for each of its tracks that changed
// something, so the list can hold duplicates.
void TrackBinding::Write(float time, std::vector<Ref<Object>>& changed) const {
    if (!m_Clip) return;
    for (const Bound& bound : m_Bound)
        if (bound.object && WriteValue(bound, m_Clip->tracks[bound.track].curve.At(time))) changed.push_back(bound.object);
}

} // namespace engine
