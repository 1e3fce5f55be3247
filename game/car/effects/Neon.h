#pragma once
#include "game/car/Forward.h"
#include "game/foundation/Game.h"

namespace game {

/// A light under the car: colours that follow each other. One that begins with black is none.
class NeonPropety {
public:
    std::vector<Colour> NeonColor = {Colour::Black};
    bool Flash = false;                                       // dark between two colours
    float TransitionInterval = 0.1f;                          // ten times as many steps a second

    bool isNone() const { return NeonColor.empty() || NeonColor.front().WithAlpha(1) == Colour::Black; }
    void fields(Fields& f) { f("NeonColor", NeonColor)("Flash", Flash)("TransitionInterval", TransitionInterval); }
};

/// Steps through the colours and hands them to the glow on the ground.
class NeonFlash : public Component {
public:
    bool NeonSwitch() const { return _neonSwitch; }
    /// Switching on begins anew.
    void NeonSwitch(bool on);
    void SetNeonPropeties(const NeonPropety& neonPropety);
    void SetInitialize();
    void SetUnderNeonBillboard(const Ref<UnderNeonBillboard>& underNeonBillboard);
    const std::vector<Colour>& color() const { return _neonPropety.NeonColor; }

    void OnUpdate() override;
    void fields(Fields& f) override;

private:
    void SetNeonColors(UnderNeonBillboard& billboard, float seconds);

    bool _neonSwitch = false;
    NeonPropety _neonPropety;
    Ref<UnderNeonBillboard> _underNeonBillboard;
    size_t currentColor = 0;                                  // the one it fades to
    float neonTransition = 1;                                 // 0..1 of the way there
};

} // namespace game
