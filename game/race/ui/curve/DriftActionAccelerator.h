#pragma once
#include "game/race/driver/RaceViews.h"

namespace engine {
class Animator;
class Label;
}

namespace game {

class ComponentSkinner;

/// Counts the race in: 3, 2, 1, and then how the start went.
class DriftActionAccelerator : public Component, public ICountDownView {
public:
    /// Once for each number.
    void SetCount(int count) override;
    void SetCount(int count, RocketStartType rocketStart) override;
    void SetStartType(RocketStartType rocketStart);

    void fields(Fields& f) override;

private:
    Ref<Animator> _animator;
    Ref<ComponentSkinner> m_StartType;                        // good, perfect, too much
    Ref<Label> m_StartText;
    int currentCount = 4;
};

} // namespace game
