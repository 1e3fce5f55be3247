/*
 * Describes a rear wing by its mounting and its width, and lets it be fitted to the parent's
 * anchor. Both kinds and the anchor come from the content through fields, and the anchor is
 * destroyed along with the part.
 */
#pragma once
#include "game/car/parts/BasicPartProperty.h"

namespace game {

class RearSpoilerPropety : public BasicBodyPartProperty {
public:
    enum class SpoilerType : int { RearWing, TailGate, Chassie };
    enum class SpoilerWidthType : int { BodyMax, RearHatch, FixedBodyMax };

    SpoilerType spoilerType() const { return type; }
    SpoilerWidthType spoilerWidth() const { return width; }
    Ref<SceneObject> SpoilerAnchor() const { return spoilerAnchor; }

    /// Makes the wing shallower until its front no longer reaches over the parent's.
    void SetSpoilerScale(const Ref<SceneObject>& rearSpoilerParentAnchor);

    void OnDestroyed() override;
    void fields(Fields& f) override;

private:
    SpoilerType type = SpoilerType::RearWing;
    SpoilerWidthType width = SpoilerWidthType::RearHatch;
    Ref<SceneObject> spoilerAnchor;
    float _resizedHeightLevel = 0;                            // 1: a shallower wing is lower too
};
// The words stand in the order of the enumerators, so a new one needs its word at the same index:
// Chassie is 2 and reads "chassis".
constexpr std::array<std::string_view, 3> EnumWords(RearSpoilerPropety::SpoilerType) { return {"wing", "tailgate", "chassis"}; }
// Same order again; FixedBodyMax, the last, is written "narrow".
constexpr std::array<std::string_view, 3> EnumWords(RearSpoilerPropety::SpoilerWidthType) { return {"body", "hatch", "narrow"}; }

} // namespace game
