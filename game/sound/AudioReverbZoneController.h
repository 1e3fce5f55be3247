#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Sets how much the reverb zone of its object echoes, by one level that animations can move.
class AudioReverbZoneController : public Component {
public:
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    float _reverbLevel = 0;                                   // 0..1, between the two below
    int _minReverb = -10000;                                  // hundredths of a decibel
    int _maxReverb = 2000;
};

} // namespace game
