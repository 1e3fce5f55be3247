/*
 * Colours particles from a gradient and sets their transparency. OnStart fetches a material for
 * each entry; from then on the late update writes level and alpha into it each frame, so a new
 * level only needs to be stored.
 */
#include "game/presentation/effects/ParticleColorChanger.h"
#include "engine/picture/drawers/ParticleDrawer.h"
#include "game/car/surfaces/MaterialConstValue.h"

namespace game {

void ParticleGradient::InstanceAndAttachMaterial() {
    // Without a particle system the material stays empty, and both setters then do nothing.
    if (_particleSystem) m_Material = _particleSystem->ownMaterial();
}

void ParticleGradient::SetColor(float level) {
    if (m_Material) m_Material->Set(MaterialConstValue::ChangedColor, _gradient.At(level));
}

void ParticleGradient::SetAlpha(float alpha) {
    // Only the alpha changes; the tint's other channels are read back and kept.
    if (m_Material) m_Material->Set(MaterialConstValue::TintColor, m_Material->Get<Colour>(MaterialConstValue::TintColor).WithAlpha(alpha));
}

void ParticleGradient::fields(Fields& f) { f("_particleSystem", _particleSystem)("_gradient", _gradient); }

void ParticleColorChanger::OnStart() {
    for (ParticleGradient& gradient : _particleGradients) gradient.InstanceAndAttachMaterial();
}

void ParticleColorChanger::OnLateUpdate() {
    for (ParticleGradient& gradient : _particleGradients) {
        gradient.SetColor(_level);
        gradient.SetAlpha(_alpha);
    }
}

void ParticleColorChanger::fields(Fields& f) {
    Component::fields(f);
    f("_particleGradients", _particleGradients)("_level", _level)("_alpha", _alpha);
}

} // namespace game
