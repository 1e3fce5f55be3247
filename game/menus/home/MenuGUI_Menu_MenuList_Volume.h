#pragma once
#include "game/ui/screens/MenuGUIContentBase.h"

namespace game {

class VolumeSliderField;

/// How loud music and effects are. Every change is heard at once.
class MenuGUI_Menu_MenuList_Volume : public MenuGUIContentBase {
public:
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void OnHideStarted() override;
    void fields(Fields& f) override;

protected:
    void LateUpdateAfter() override;

private:
    void PlaySliderSE(bool isMoving);

    Ref<VolumeSliderField> m_Bgm, m_Se;
    bool preChanged = false;                                  // a slider moved in the last frame
};

} // namespace game
