#pragma once
#include "game/foundation/Singleton.h"

namespace game {

enum class FloaterRotateType : int { Custom = -1, CenterGravity, BottomGravity };

/// How caps that float in the middle of a wheel sway.
class FloaterConstDatas : public InternalSingletonDataAsset<FloaterConstDatas> {
public:
    class FloaterRotate {
    public:
        float GetRotation() const;                            // degrees, now
        void fields(Fields& f) { f("_animation", _animation)("_speedMultiply", _speedMultiply); }

    private:
        Curve _animation;                                     // degrees over seconds, again and again
        float _speedMultiply = 1;
    };

    /// Null: it stays upright.
    const FloaterRotate* GetAngle(FloaterRotateType type) const;
    void fields(Fields& f) override { f("m_CenterGravity", m_CenterGravity)("m_BottomGravity", m_BottomGravity); }

private:
    FloaterRotate m_CenterGravity, m_BottomGravity;
};

} // namespace game
