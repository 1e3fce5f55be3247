#pragma once
#include "game/foundation/Singleton.h"

namespace game {

/// A gearbox for the ear: tells how an engine sounds at a speed. Within a gear it rises, with each change it falls back.
class CarAudioConstDatas : public SingletonDataAsset<CarAudioConstDatas> {
public:
    struct Sound {
        float level = 0;                                      // of the revolutions, about 0..1
        float cutoff = 1;                                     // 0..1: how bright
        int currentGear = 0;
    };
    Sound GetRpmCurveUnclamped(float current, float max) const;
    /// With the level kept in 0..1.
    Sound GetRpmCurve(float current, float max) const;

    /// The value of a curve when `min`..`max` spans all its keys.
    static float GetAnimationEvaluate(const Curve& curve, float min, float max, float f);

    void fields(Fields& f) override;

private:
    struct Gear;
    Gear GearAt(float current, float max) const;
    float CutoffAfterChange(const Gear& gear, float current) const;

    Curve _simpleRpmCurve = Curve::EaseInOut(0, 0, 1, 1);
    Curve _gearChangedDownRpm = Curve::EaseInOut(0, 1, 1, 0);
    Curve _totalAdditiveRpmCurve = Curve::EaseInOut(0, 1, 1, 0);
    float _cutoffStartDifference = 0.1f;
    Curve _cutoffValueCurve{{{0, 1, 0, 0}, {0.5f, 0, 0, 0}, {1, 1, 0, 0}}};
    float _basedRpm = 0.01f;
    float gearChangedDownRpmDuration = 0.05f;
    float _shiftingRpmCurveMultiply = 1, _totalRpmCurveMultiply = 1;
    std::array<float, 5> _gearLength = {0.1f, 0.2f, 0.4f, 0.8f, 1};       // where each ends, as a share of the highest speed
    std::array<float, 5> _gearTone = {1, 0.98f, 0.95f, 0.85f, 0.7f};
};

} // namespace game
