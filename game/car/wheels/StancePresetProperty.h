#pragma once
#include "game/foundation/Game.h"

namespace game {

/// How far a value of a car's stance can be changed, at the front and at the rear (x least, y most). The player chooses
/// shares 0..1 of it.
class StanceRange {
public:
    Vector2 F{0}, R{0};

    float LerpF(float share) const;
    float LerpR(float share) const;
    /// The share for a value; 0 when there is no choice.
    float NormalizeF(float value) const;
    float NormalizeR(float value) const;

    bool isPossibleChangeF() const;
    bool isPossibleChangeR() const;
    /// At either axle.
    bool isPossibleChange() const { return isPossibleChangeF() || isPossibleChangeR(); }
    /// At all axles.
    bool isPossibleChangeA() const { return isPossibleChangeF() && isPossibleChangeR(); }
};

class StancePresetProperty {
public:
    /// For cars whose player chose no other. Nobody changes it.
    static const std::shared_ptr<StancePresetProperty>& Default();

    StanceRange CamberAngle{Vector2(-0.5f, 0.5f), Vector2(-0.5f, 0.5f)};
    StanceRange WheelWidth{Vector2(0.5f, 2), Vector2(0.5f, 2)};
    StanceRange WheelOffset{Vector2(0.5f, 1.5f), Vector2(0.5f, 1.5f)};
    StanceRange WheelInch{Vector2(0, 1), Vector2(0, 1)};
    StanceRange WheelDepth{Vector2(0, 1), Vector2(0, 1)};
    StanceRange WheelRadius{Vector2(0.8f, 1.5f), Vector2(0.8f, 1.5f)};
    StanceRange WheelBrakeSize{Vector2(0, 1), Vector2(0, 1)};
    StanceRange TireTension{Vector2(0, 1), Vector2(0, 1)};
    StanceRange CarHeight{Vector2(0, 3), Vector2(0, 3)};      // levels, see CarHeightProperty

    // Factors of what a setting changes beside itself.
    float inchTensionCarHeightDifference = 1;
    float camberAngleOffsetChangePower = 1;
    float camberAngleHeightChangePower = 1;

    std::shared_ptr<StancePresetProperty> Clone() const { return std::make_shared<StancePresetProperty>(*this); }
    void fields(Fields& f);
};

} // namespace game
