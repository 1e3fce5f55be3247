#include "game/ui/screens/MenuGUIContentBase.h"
#include "engine/animation/Animator.h"
#include "engine/interface/controls/InputField.h"
#include "engine/interface/controls/TouchService.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "game/ui/screens/MenuGUIBackButton.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/screens/MenuGUILoading.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/scrolling/MenuGUIAnnounceControl.h"
#include "game/words/Word.h"

namespace game {

static PerRun<bool> goingBack;

bool MenuGUIContentBase::onClickedBackButton() { return *goingBack; }
void MenuGUIContentBase::onClickedBackButton(bool clicked) { *goingBack = clicked; }

Ref<MenuGUIRoot> MenuGUIContentBase::menuGuiRoot() { return MenuGUIRoot::current(); }
Ref<MenuGUICommons> MenuGUIContentBase::menuGuiCommon() { return MenuGUICommons::current(); }
Ref<MenuGUILoading> MenuGUIContentBase::menuGuiLoading() { return MenuGUILoading::current(); }

std::string MenuGUIContentBase::screenDescription() const { return WordOrText(_screenDescription); }
std::string MenuGUIContentBase::screenTitle() const { return WordOrText(_screenTitle); }

FrameTask MenuGUIContentBase::Initialize(bool, bool) { co_return; }
FrameTask MenuGUIContentBase::OnHide(bool) { co_return; }
FrameTask MenuGUIContentBase::OnMoveScreenTriggeredCommon(std::string) { co_return; }

// --- going ----------------------------------------------------------------------------------------------------------

void MenuGUIContentBase::SetShown(bool isShown, bool isBack) {
    if (!animator()) return;
    animator()->SetBool(showScreenAnimatorBoolName(), isShown);
    if (animator()->Has("Back")) animator()->SetBool("Back", isBack);
}

void MenuGUIContentBase::Hide() {
    m_IsControlPossible = false;
    m_TutorialStep.Stop();
    Guard([this] { OnHideStarted(); }, object().name);
    for (const auto& callback : std::vector(outsideHideScreenCallback)) callback(*this);
    SetShown(false, onClickedBackButton());
    if (const auto button = GetBackButton()) {
        button->interactable(false);
        if (showBackButton()) button->SetShowBackButton(false);
    }
    const auto frame = menuGuiCommon();
    if (!frame) return;
    if (showCommonUI()) frame->announceControl()->HideAnnounce();
    if (hideCommonBackground()) {
        frame->SetHideCommonBg(false);
        frame->SetShowPicture(false);                         // it comes with the next page, if that has room for it
    }
    if (showScreenTitleBar()) frame->SetTitleBarShowHide(false);
}

// --- back -----------------------------------------------------------------------------------------------------------

Ref<MenuGUIBackButton> MenuGUIContentBase::GetBackButton() const {
    if (_uniqueBackButton) return _uniqueBackButton;
    const auto frame = menuGuiCommon();
    return frame ? frame->backButton() : nullptr;
}

void MenuGUIContentBase::OnClickBackButton() {
    onClickedBackButton(true);
    if (!menuGuiRoot()->LoadScreenContentInHistory(1)) onClickedBackButton(false);
}

void MenuGUIContentBase::OnPushAndroidBackButton() {
    auto& touches = Engine::Get<TouchService>();
    if (const auto* field = dynamic_cast<const InputField*>(touches.selected().get()); field && field->isFocused())
        return touches.Select(nullptr);                       // the first press only puts the keyboard away
    if (!showBackButton()) return;
    PresetAudio::PlayNegativeSE();
    OnClickBackButton();
}

void MenuGUIContentBase::GoHomeByBackKey() const {
    PresetAudio::PlayNegativeSE();
    menuGuiCommon()->LoadScreenHome();
}

bool MenuGUIContentBase::hearsBackKey() const {
    const bool isTouchable = !graphicRaycaster() || graphicRaycasterEnabled();
    return isScreenControlPossible() && isTouchable && raycastOffCount() == 0 && !MenuGUIDialogParameter::isOpen();
}

void MenuGUIContentBase::fields(Fields& f) {
    MenuGUIBehaviour::fields(f);
    f("_showCommonUI", _showCommonUI)("_screenDescription", _screenDescription)("_showScreenTitleBar", _showScreenTitleBar);
    f("_screenTitle", _screenTitle)("_screenKanji", _screenKanji)("_hideCommonBackground", _hideCommonBackground);
    f("_contentLength", _contentLength)("_showBackButton", _showBackButton)("_uniqueBackButton", _uniqueBackButton);
}

} // namespace game
