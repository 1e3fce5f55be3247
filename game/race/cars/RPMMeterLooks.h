#pragma once
#include "engine/values/Curve.h"
#include "game/race/cars/RPMMeter.h"

namespace engine {
class Graphic;
class Image;
class Material;
class ParticleDrawer;
}

namespace game {

class ClipMaskImage;
class FollowPath;
class ObjectSlider;
class RadialSlicer;

/// A needle that runs along a path and turns on its way.
class NeedleRPMMeter : public RPMMeter {
public:
    void fields(Fields& f) override;

protected:
    void UpdateMeter(float value) override;

private:
    Ref<FollowPath> _meterPath;
    Ref<SceneObject> _needle;
    float _minDegree = 0, _maxDegree = 0;
    bool _isInvert = false;
};

/// Ticks that light up one after the other; those of the perfect zone have a colour of their own.
class ScaleRPMMeter : public RPMMeter {
public:
    /// The zone begins and ends at a tick.
    void SetPerfectZone(float min, float max) override;
    void fields(Fields& f) override;

protected:
    void UpdateMeter(float value) override;

private:
    Ref<RadialSlicer> m_ScaleRadialField;
    Ref<ObjectSlider> m_ScaleMeter;
    std::vector<Ref<Graphic>> m_Scales;                       // from the highest value down
    std::vector<Ref<Graphic>> m_ReachedScales;                // the same ticks once the value has come so far; may be empty
    Colour m_GoodColor{1, 1, 1, 1}, m_PerfectColor{1, 1, 1, 1}, m_OverColor{1, 1, 1, 1};
};

/// A bar that fills and changes its colour within the perfect zone.
class ColorRPMMeter : public RPMMeter {
public:
    void OnStart() override;
    void fields(Fields& f) override;

protected:
    void UpdateMeter(float value) override;

private:
    Ref<Image> m_FillImage;
    float m_MinAmount = 0, m_MaxAmount = 1;
    Gradient m_ColorGradient;
    std::vector<Ref<Image>> m_GradientImages;
    Gradient m_ColorGradientParticle;
    std::vector<Ref<ParticleDrawer>> m_GradientParticles;
    std::vector<Ref<Material>> gradientMaterials;             // the particles' own
};

/// An image that is uncovered.
class ClipRPMMeter : public RPMMeter {
public:
    void fields(Fields& f) override;

protected:
    void UpdateMeter(float value) override;

private:
    Ref<ClipMaskImage> m_GaugeFill;
};

} // namespace game
