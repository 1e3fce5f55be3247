#pragma once
#include "game/gamedata/status/OptionState.h"
#include "game/ui/screens/MenuGUIContentBase.h"

namespace engine {
class Slider;
class Toggle;
}

namespace game {

/// How much work the picture may be. Each touch is kept at once and seen where a car is shown next; the whole screen's sharpness
/// changes as the player leaves, or a slider would change size under the finger.
class MenuGUI_Menu_MenuList_Enviroments : public MenuGUIContentBase {
public:
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void OnHideStarted() override;
    FrameTask OnHide(bool isDestroy) override;
    void fields(Fields& f) override;

private:
    /// The control shows the option and, from the first time on, writes it.
    template <class T> void Tie(const Ref<Slider>& slider, Option<T> option, bool isStart);
    void Tie(const Ref<Toggle>& toggle, Option<bool> option, bool isStart);

    Ref<Slider> m_TotalResolution, m_BasedResolution, m_RaceResolution, m_CarViewResolution;
    Ref<Slider> m_CameraDrawDistance, m_RaceScreenEffect, m_FlickActionScreenEffect, m_RaceReflectionRefleshRate;
    Ref<Toggle> m_UseAntiAliasing, m_UseRealityEffect;
    QualityHML4x4 cachedTotalResolution = QualityHML4x4::High;      // when the player came
    bool isActiveInput = false;                               // false: the screen itself moves the controls
};

} // namespace game
