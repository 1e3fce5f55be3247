/*
 * Steps through a list of colours frame by frame and gives the blended colour and the flash level
 * to the glow under the car. Switching on or setting new colours restarts the cycle through
 * SetInitialize.
 */
#include "game/car/effects/Neon.h"
#include "engine/core/Clock.h"
#include "engine/values/Numbers.h"
#include "game/car/effects/BillboardProjection.h"

namespace game {

void NeonFlash::NeonSwitch(bool on) {
    _neonSwitch = on;
    if (on) SetInitialize();
}

void NeonFlash::SetNeonPropeties(const NeonPropety& neonPropety) {
    _neonPropety = neonPropety;
    SetInitialize();
}

void NeonFlash::SetInitialize() {
    currentColor = 0;
    neonTransition = 0;
}

void NeonFlash::SetUnderNeonBillboard(const Ref<UnderNeonBillboard>& underNeonBillboard) { _underNeonBillboard = underNeonBillboard; }

void NeonFlash::OnUpdate() {
    if (!_underNeonBillboard) return;
    _underNeonBillboard->onLight = _neonSwitch && !_neonPropety.isNone();
    // This check also keeps an empty list away from the remainder by its size below.
    if (!_neonPropety.isNone()) SetNeonColors(*_underNeonBillboard, Time().frame());
}

void NeonFlash::SetNeonColors(UnderNeonBillboard& billboard, float seconds) {
    const auto& colors = _neonPropety.NeonColor;
    const float t = neonTransition + seconds * _neonPropety.TransitionInterval * 10;
    if (t >= 1) currentColor = (currentColor + 1) % colors.size();
    // While flashing, the level goes from 1 at t = 0 to 0 at 0.5 and back to 1 at 1.
    billboard.flashingAlphaLevel(_neonPropety.Flash ? std::abs(2 * std::min(t, 1.f) - 1) : 1);
    neonTransition = Repeat(t, 1);
    // Adding the size first keeps the unsigned index from wrapping below zero: of three colours,
    // the one before 0 is 2. A restart thus fades from the last colour to the first.
    const Colour previous = colors[(currentColor + colors.size() - 1) % colors.size()];
    billboard.SetColor(Lerp(previous, colors[currentColor], neonTransition));
}

void NeonFlash::fields(Fields& f) {
    Component::fields(f);
    f("_neonSwitch", _neonSwitch)("_neonPropety", _neonPropety)("_underNeonBillboard", _underNeonBillboard);
}

} // namespace game
