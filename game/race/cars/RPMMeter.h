#pragma once
#include "game/foundation/Game.h"

namespace game {

/// A gauge with one value and a zone in which it is perfect, all 0..1. How it looks is up to the subclasses.
class RPMMeter : public Component {
public:
    float value() const { return _value; }
    void value(float value);
    /// Where the value lies in the perfect zone, 0..1.
    float normalizedValue() const;
    void normalizedValue(float value);

    virtual void SetPerfectZone(float min, float max);
    /// Shows with the next value.
    void SetMinMax(float min, float max);

    void OnEnabled() override { UpdateMeter(_value); }
    void OnAnimationApplied() override { UpdateMeter(_value); }
    void fields(Fields& f) override;

protected:
    virtual void UpdateMeter(float value) = 0;

private:
    float _value = 0;
    float _minPerfect = 0, _maxPerfect = 0;
};

} // namespace game
