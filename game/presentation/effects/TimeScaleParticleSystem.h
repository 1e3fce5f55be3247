#pragma once
#include "game/foundation/Game.h"

namespace engine {
class ParticleDrawer;
}

namespace game {

/// Steps the particles on its object by hand, so that they also run while the game is paused or slow.
class TimeScaleParticleSystem : public Component {
public:
    enum class TimeScaleMode { Default, Unscaled, UnscaledAndIsZeroStop };        // the last stands still in a pause only

    float multiplyTimeScale() const { return _multiplyTimeScale; }
    void multiplyTimeScale(float factor) { _multiplyTimeScale = factor; }

    /// Begins anew with the next step.
    void Play() { isStart = true; }
    void Clear();

    void OnEnabled() override;
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    TimeScaleMode _timeScaleMode = TimeScaleMode::Default;
    float _multiplyTimeScale = 1;
    bool isStart = false;
};
constexpr std::array<std::string_view, 3> EnumWords(TimeScaleParticleSystem::TimeScaleMode) {
    return {"default", "unscaled", "unscaled-but-pauses"};
}

} // namespace game
