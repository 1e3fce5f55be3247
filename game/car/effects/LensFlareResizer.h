#pragma once
#include "engine/picture/things/Flare.h"
#include "game/foundation/Game.h"

namespace game {

/// Dims the flare on its object the farther it is from the eye.
class LensFlareResizer : public Component {
public:
    float endDistance() const { return _endDistance; }
    void endDistance(float units) { _endDistance = units; }
    float maxBrightness() const { return _maxBrightness; }
    void maxBrightness(float brightness) { _maxBrightness = brightness; }
    const Curve& brightnessCurve() const { return _brightnessCurve; }
    void brightnessCurve(Curve curve) { _brightnessCurve = std::move(curve); }
    const Ref<Flare>& lensFlare() const;
    float GetScale() const;

    void OnWillDraw(Camera& camera) override;
    void fields(Fields& f) override;

private:
    float _endDistance = 5;
    float _maxBrightness = 50;
    Curve _brightnessCurve = Curve::Linear(0, 0, 1, 1);       // over nearness
    bool _enabledHierarchyScale = true;                       // large things shine more
    mutable Ref<Flare> _lensFlare;
};

} // namespace game
