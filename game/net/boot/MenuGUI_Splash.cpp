#include "game/net/boot/MenuGUI_Splash.h"
#include "engine/animation/Animator.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "game/flow/ScreenTransition.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/words/BootWords.h"
#include "game/words/CommonWords.h"

namespace game {

void MenuGUI_Splash::AwakeAfter() {
    MenuGUIUtility::SetGUILanguage(SystemLanguage::Japanese);
    m_WarningText->text(BootWord.Splash.warningText);
    m_TapToNextText->text(CommonWord.ETC.tapToNext);
    m_TapToNextButton->onClick.Add(this, [this] { isWait = false; });
}

void MenuGUI_Splash::OnShowScreenCompleted() {
    MenuGUIBehaviour::OnShowScreenCompleted();
    Start(ShowLogic());
}

FrameTask MenuGUI_Splash::ShowLogic() {
    co_await Seconds(m_WaitSeconds);
    animator()->SetTrigger("ShowTapToScreen");
    co_await Until([this] { return !isWait; });
    ScreenTransition::LoadScene("DownloadAssets");
}

void MenuGUI_Splash::fields(Fields& f) {
    MenuGUIBehaviour::fields(f);
    f("m_WaitSeconds", m_WaitSeconds)("m_TapToNextButton", m_TapToNextButton);
    f("m_TapToNextText", m_TapToNextText)("m_WarningText", m_WarningText);
}

} // namespace game
