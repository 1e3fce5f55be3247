#pragma once
#include "engine/picture/cameras/ImageEffects.h"
#include "game/presentation/Forward.h"

namespace game {

/// Draws the picture out from its vanishing point. A band beside the middle stays sharp, and with it the car.
class CoolMotionBlur : public BlurringEffect {
public:
    float sampleDist = 0;                                     // share of the way to the vanishing point
    Vector2 centre{0.5f, 0.6f};                               // 0..1 from the lower left
    float inner = 0.24f;                                      // half the width that stays sharp

    void Apply(EffectPass& pass) override;
    void fields(Fields& f) override;
};

/// The whole picture out of focus.
class GaussianBlur : public BlurEffect {
public:
    float size = 0;                                           // 0 is sharp; 16 leaves patches of light

    void Apply(EffectPass& pass) override;
    void fields(Fields& f) override;
};

/// Takes all colours out but the red of lamps.
class KeepRedEffect : public GreyEffect {
public:
    void Apply(EffectPass& pass) override;
};

} // namespace game
