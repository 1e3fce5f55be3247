#pragma once
#include "game/ui/base/MenuGUIBehaviour.h"

namespace engine {
class Button;
class Label;
}

namespace game {

/// The first thing that the player sees: a warning, and after a moment the request to tap.
class MenuGUI_Splash : public MenuGUIBehaviour {
public:
    void OnShowScreenCompleted() override;
    void fields(Fields& f) override;

protected:
    void AwakeAfter() override;

private:
    FrameTask ShowLogic();

    float m_WaitSeconds = 0.5f;                               // before the request
    Ref<Button> m_TapToNextButton;                            // as large as the screen
    Ref<Label> m_TapToNextText, m_WarningText;
    bool isWait = true;                                       // until the player taps, which may be before the request
};

} // namespace game
