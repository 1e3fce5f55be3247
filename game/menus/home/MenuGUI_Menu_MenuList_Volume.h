#pragma once
#include "game/ui/screens/MenuGUIContentBase.h"
#include "game/ui/widgets/fields/VolumeSliderField.h"

namespace game {

/// How loud music and effects are.
class MenuGUI_Menu_MenuList_Volume : public MenuGUIContentBase {
public:
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void OnHideStarted() override;
    void fields(Fields& f) override;

protected:
    void LateUpdateAfter() override;

private:
    VolumeSliders m_Volumes;
};

} // namespace game
