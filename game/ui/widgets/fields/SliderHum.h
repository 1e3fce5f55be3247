#pragma once
#include "game/sound/PresetAudio.h"
#include <utility>

namespace game {

/// The sound of a slider that moves.
class SliderHum {
public:
    /// In every frame. Whoever asks no more while it moves says false at last, or it hums for ever.
    void Set(bool isMoving) {
        if (std::exchange(m_IsMoving, isMoving) == isMoving) return;
        if (isMoving) PresetAudio::PlaySliderSE(true);
        else PresetAudio::StopSliderSE();
    }

private:
    bool m_IsMoving = false;
};

} // namespace game
