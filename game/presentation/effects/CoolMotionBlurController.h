#pragma once
#include "game/presentation/Forward.h"

namespace game {

/// Switches the blur beside it and sets its strength.
class CoolMotionBlurController : public Component {
public:
    static constexpr int order = 500;                         // after all that may switch it on

    bool blurEnabled() const { return m_BlurEnabled; }
    void blurEnabled(bool isEnabled);
    float value() const { return _value; }
    void value(float strength);

    void OnStart() override;
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    float _value = 0;
    bool m_BlurEnabled = true;
    Ref<CoolMotionBlur> m_CoolMotionBlur;
};

} // namespace game
