/*
 * Holds the value and zone of a gauge and has the subclass draw them through UpdateMeter.
 */
#include "game/race/cars/RPMMeter.h"
#include "engine/values/Numbers.h"

namespace game {

void RPMMeter::value(float value) {
    if (value == _value) return;
    _value = value;
    UpdateMeter(value);
}

float RPMMeter::normalizedValue() const { return InverseLerp(_minPerfect, _maxPerfect, _value); }
// In a zone from 0.6 to 0.8, 0.5 sets the value to 0.7.
void RPMMeter::normalizedValue(float value) { this->value(Lerp(_minPerfect, _maxPerfect, value)); }

void RPMMeter::SetMinMax(float min, float max) {
    _minPerfect = min;
    _maxPerfect = max;
}

void RPMMeter::SetPerfectZone(float min, float max) {
    SetMinMax(min, max);
    // Drawn directly, because value() returns early when the value is unchanged.
    UpdateMeter(_value);
}

void RPMMeter::fields(Fields& f) {
    Component::fields(f);
    f("_value", _value)("_minPerfect", _minPerfect)("_maxPerfect", _maxPerfect);
}

} // namespace game
