#pragma once
#include "engine/values/Curve.h"
#include "game/presentation/Forward.h"

namespace engine {
class Material;
}

namespace game {

/// Particles whose colour is a place in a gradient.
class ParticleGradient {
public:
    /// A material that only these particles use.
    void InstanceAndAttachMaterial();
    void SetColor(float level);
    void SetAlpha(float alpha);
    void fields(Fields& f);

private:
    Ref<ParticleDrawer> _particleSystem;
    Gradient _gradient;
    Ref<Material> m_Material;
};

class ParticleColorChanger : public Component {
public:
    float level() const { return _level; }                    // 0..1
    void level(float level) { _level = level; }

    void OnStart() override;
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    std::vector<ParticleGradient> _particleGradients;
    float _level = 0, _alpha = 1;
};

} // namespace game
