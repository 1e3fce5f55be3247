#pragma once
#include "game/sound/PresetAudio.h"
#include <utility>

namespace game {

/// The sound of a slider that moves.
class SliderHum {
public:
    /// In every frame; and false once the slider is out of sight, for a finger may still move it.
    void Set(bool isMoving) {
        if (std::exchange(m_IsMoving, isMoving) == isMoving) return;
        if (isMoving) PresetAudio::PlaySliderSE(true);
        else PresetAudio::StopSliderSE();
    }

private:
    bool m_IsMoving = false;
};

} // namespace game
