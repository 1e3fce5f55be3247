/*
 * Turns a speed into the level, brightness and gear of an engine's sound. GearAt finds the gear
 * and the way through it, GetRpmCurveUnclamped reads the curves there and adds a part for the
 * whole speed range, and GetRpmCurve clamps the level. Nothing is kept between calls, so speeding
 * up and slowing down sound alike at one speed.
 */
#include "game/car/audio/CarAudioConstDatas.h"
#include "engine/values/Numbers.h"

namespace game {

struct CarAudioConstDatas::Gear {
    size_t index = 0;
    float from = 0, to = 0;                                   // speeds
    float inside = 0;                                         // 0..1 of the way through it
    float settled = 0;                                        // from there on the change of gears is over
};

// With keys from 0 to 2, an f of 0.25 in 0..1 reads the curve at 0.5.
float CarAudioConstDatas::GetAnimationEvaluate(const Curve& curve, float min, float max, float f) {
    if (curve.keys.empty()) return 0;
    const float first = curve.keys.front().time, last = curve.keys.back().time;
    return curve.At(first + (last - first) * InverseLerp(min, max, f));
}

CarAudioConstDatas::Gear CarAudioConstDatas::GearAt(float current, float max) const {
    Gear gear;
    const float level = InverseLerp(0, max, current);
    // The ends must rise from gear to gear: a share of 0.3 takes index 2, whose 0.4 is the first
    // end not below it.
    const auto found = std::find_if(_gearLength.begin(), _gearLength.end(), [&](float end) { return end >= level; });
    if (found != _gearLength.end()) gear.index = size_t(found - _gearLength.begin());
    const bool isFirst = gear.index == 0;
    gear.from = isFirst ? 0 : _gearLength[gear.index - 1] * max;
    const float end = _gearLength[gear.index] * max;
    gear.to = isFirst ? end : end + gearChangedDownRpmDuration;
    gear.inside = InverseLerp(gear.from, gear.to, current);
    // The change takes up the first gearChangedDownRpmDuration of speed: for 2000..4000 and 0.05
    // this is 0.05 / 2000.05. In the first gear it is 0.
    gear.settled = 1 - InverseLerp(gear.from, gear.to, end);
    return gear;
}

float CarAudioConstDatas::CutoffAfterChange(const Gear& gear, float current) const {
    return _cutoffValueCurve.At(InverseLerp(0, _cutoffStartDifference, current - gear.from));
}

CarAudioConstDatas::Sound CarAudioConstDatas::GetRpmCurveUnclamped(float current, float max) const {
    // At standstill the level is 0, without _basedRpm.
    if (current == 0) return {};
    const Gear gear = GearAt(current, max);
    float rise = 0, cutoff = 1;
    if (gear.index == 0) {
        cutoff = CutoffAfterChange(gear, current);
        rise = GetAnimationEvaluate(_simpleRpmCurve, 0, 1, gear.inside);
    } else if (gear.inside > gear.settled) {
        rise = 1 - GetAnimationEvaluate(_gearChangedDownRpm, gear.settled, 1, gear.inside);
        cutoff = GetAnimationEvaluate(_cutoffValueCurve, 0, 1, rise);
    } else {
        cutoff = CutoffAfterChange(gear, current);
        // During the change the level falls back, so the rising curve is turned over.
        rise = 1 - GetAnimationEvaluate(_simpleRpmCurve, 0, gear.settled, gear.inside);
    }
    const float share = 1 - _basedRpm;
    const float inGear = rise * share * _gearTone[gear.index] * _shiftingRpmCurveMultiply;
    const float overall = GetAnimationEvaluate(_totalAdditiveRpmCurve, 0, 1, InverseLerp(0, max, current)) * share;
    // With the defaults the two parts together can pass 1, which GetRpmCurve cuts off.
    return {(inGear + overall) * _totalRpmCurveMultiply + _basedRpm, cutoff, int(gear.index)};
}

CarAudioConstDatas::Sound CarAudioConstDatas::GetRpmCurve(float current, float max) const {
    Sound sound = GetRpmCurveUnclamped(current, max);
    sound.level = Clamp01(sound.level);
    return sound;
}

void CarAudioConstDatas::fields(Fields& f) {
    f("_simpleRpmCurve", _simpleRpmCurve)("_gearChangedDownRpm", _gearChangedDownRpm)("_totalAdditiveRpmCurve", _totalAdditiveRpmCurve);
    f("_cutoffStartDifference", _cutoffStartDifference)("_cutoffValueCurve", _cutoffValueCurve)("_basedRpm", _basedRpm);
    f("gearChangedDownRpmDuration", gearChangedDownRpmDuration)("_shiftingRpmCurveMultiply", _shiftingRpmCurveMultiply);
    f("_totalRpmCurveMultiply", _totalRpmCurveMultiply)("_gearLength", _gearLength)("_gearTone", _gearTone);
}

} // namespace game
