#include "game/menus/home/MenuGUI_Menu_MenuList_Enviroments.h"
#include "engine/interface/controls/Slider.h"
#include "engine/interface/controls/Toggle.h"
#include "game/presentation/effects/QualityController.h"
#include "game/sound/PresetAudio.h"

namespace game {

template <class T> void MenuGUI_Menu_MenuList_Enviroments::Tie(const Ref<Slider>& slider, Option<T> option, bool isStart) {
    slider->value(float(option()));
    if (!isStart) return;
    slider->onChanged.Add(this, [this, option](float step) {
        if (!isActiveInput) return;
        option(T(step));
        PresetAudio::PlaySliderSE(false);
    });
}

void MenuGUI_Menu_MenuList_Enviroments::Tie(const Ref<Toggle>& toggle, Option<bool> option, bool isStart) {
    toggle->isOn(option());
    if (!isStart) return;
    toggle->onChanged.Add(this, [this, option](bool isOn) {
        if (!isActiveInput) return;
        PresetAudio::PlayButtonSE();
        option(isOn);
    });
}

FrameTask MenuGUI_Menu_MenuList_Enviroments::Initialize(bool isStart, bool) {
    isActiveInput = false;
    cachedTotalResolution = OptionState::totalResolution();
    Tie(m_TotalResolution, OptionState::totalResolution, isStart);
    Tie(m_BasedResolution, OptionState::carCameraResolution, isStart);
    Tie(m_RaceResolution, OptionState::raceCameraResolution, isStart);
    Tie(m_CarViewResolution, OptionState::carViewerCameraResolution, isStart);
    Tie(m_CameraDrawDistance, OptionState::raceCameraClippingPlane, isStart);
    Tie(m_RaceScreenEffect, OptionState::raceScreenEffect, isStart);
    Tie(m_FlickActionScreenEffect, OptionState::flickActionScreenEffect, isStart);
    Tie(m_RaceReflectionRefleshRate, OptionState::carReflectionRefleshRate, isStart);
    Tie(m_UseAntiAliasing, OptionState::onAntiAliasing, isStart);
    Tie(m_UseRealityEffect, OptionState::onRealityEffects, isStart);
    isActiveInput = true;
    co_return;
}

void MenuGUI_Menu_MenuList_Enviroments::OnHideStarted() { OptionState::SavePrefs(); }

FrameTask MenuGUI_Menu_MenuList_Enviroments::OnHide(bool isDestroy) {
    if (OptionState::totalResolution() != cachedTotalResolution) QualityController::UpdateResolution();
    return MenuGUIContentBase::OnHide(isDestroy);
}

void MenuGUI_Menu_MenuList_Enviroments::fields(Fields& f) {
    MenuGUIContentBase::fields(f);
    f("m_TotalResolution", m_TotalResolution)("m_BasedResolution", m_BasedResolution)("m_RaceResolution", m_RaceResolution);
    f("m_CarViewResolution", m_CarViewResolution)("m_CameraDrawDistance", m_CameraDrawDistance)("m_RaceScreenEffect", m_RaceScreenEffect);
    f("m_FlickActionScreenEffect", m_FlickActionScreenEffect)("m_RaceReflectionRefleshRate", m_RaceReflectionRefleshRate);
    f("m_UseAntiAliasing", m_UseAntiAliasing)("m_UseRealityEffect", m_UseRealityEffect);
}

} // namespace game
