#include "game/ui/screens/MenuGUICommons.h"
#include "engine/animation/Animator.h"
#include "engine/core/Clock.h"
#include "engine/interface/canvas/Area.h"
#include "engine/interface/canvas/CanvasGroup.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/Slider.h"
#include "engine/interface/controls/Toggle.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/status/StaminaManager.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/screens/MenuGUIBackButton.h"
#include "game/ui/screens/MenuGUIContentBase.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/fields/UIExtension.h"
#include "game/ui/widgets/motion/Tweens.h"
#include "game/ui/widgets/scrolling/MenuGUIAnnounceControl.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"

namespace game {

static PerRun<Ref<MenuGUICommons>> currentFrame;

Ref<MenuGUICommons> MenuGUICommons::current() { return *currentFrame; }

void MenuGUICommons::AwakeAfter() {
    *currentFrame = this;
    isAnimationCheckState.emplace_back(_commonBgAnimator);
    RegisterTabs();
    moveBuyBillimgCurrency->onClick.Add(this, [this] { MoveScreenBuyBillingCurrency(); });
    moveBuyBillimgCurrency->object().SetActive(false);
    RefleshUIStatus(true);
    if (const auto ticker = StaminaManager::instance()) ticker->onUpdateStamina().Add(this, [this] { RefleshStaminaStatus(); });
}

void MenuGUICommons::UpdateAfter() {
    GuardFooter();
    ShowRecoveryTime();
}

// --- screens --------------------------------------------------------------------------------------------------------

void MenuGUICommons::SetScreenParent(MenuGUIContentBase& screen, const Ref<Area>& parent) {
    const auto& inside = screen.showScreenTitleBar() ? _showTitleBarContentParent : _contentParent;
    MenuGUIUtility::SetParent(screen.rectTransform(), screen.showCommonUI() ? inside : parent);
}

void MenuGUICommons::SetScreenActive(const MenuGUIContentBase& screen) {
    if (screen.showCommonUI()) _contentBox->SetActive(true);
}

void MenuGUICommons::SetTitleBarShowHide(bool show) { _titleBarAnimator->SetBool("ShowTitleBar", show); }
void MenuGUICommons::SetTitleBarTitle(const std::string& title, const std::string& kanji, bool hasBackButton) {
    _titleBarTitle->text(title);
    _titleBarKanji->text(kanji);
    Area& place = AreaOf(_titleBarTitle->object());
    place.anchoredPosition({hasBackButton ? 172.f : 44.f, place.anchoredPosition().y});
}
void MenuGUICommons::SetHideCommonBg(bool isHide) { _commonBgAnimator->SetBool("Show", !isHide); }
void MenuGUICommons::SetShowPicture(bool isShow) { m_commonBg->Get<Animator>()->SetBool("Show", isShow); }

// --- tabs -----------------------------------------------------------------------------------------------------------

static bool IsMachCurrentScreenId(const std::string& name) {
    const auto shown = MenuGUIContentBase::current();
    return shown && shown->object().name == name;
}

void MenuGUICommons::RegisterTabs() {
    for (size_t tab = 0; tab < _footerCommandButtons.size(); ++tab) {
        _footerCommandButtons[tab]->onChanged.Add(this, [this, tab](bool isOn) {
            if (!isOn || !useEventPossible) return;
            PresetAudio::PlayButtonSE();
            OnClickFooterCommonToggle(tab);
        });
        _footerCommandButtons[tab]->onKept.Add(this, [this, tab] {    // the way up from a screen below it
            if (IsMachCurrentScreenId(screenName.at(tab))) return;
            PresetAudio::PlayButtonSE();
            OnClickFooterCommonToggle(tab);
        });
        if (MenuGUIRoot::HasScreen(screenName.at(tab))) continue;
        _footerCommandButtons[tab]->interactable(false);
        _footerCommandButtons[tab]->Get<CanvasGroup>()->alpha = 0.3f;
    }
    SelectTab(0);
}

void MenuGUICommons::SelectTab(size_t tab) {
    m_LitTab = tab;
    useEventPossible = false;
    UIExtension::SetActiveToggle(_footerCommonButtonsParent, _footerCommandButtons.at(tab), false);
    useEventPossible = true;
}

void MenuGUICommons::OnClickFooterCommonToggle(size_t tab) {
    const std::string& key = screenName.at(tab);
    if (!IsMachCurrentScreenId(key)) Start(OnMoveScreenTriggeredCommon(key, {}));
}

FrameTask MenuGUICommons::OnMoveScreenTriggeredCommon(std::string screenName, std::string footerScreenName) {
    if (calledCommonButtons) co_return;
    calledCommonButtons = true;
    bool isLeaving = false;                                   // a screen that fails at its answer stays
    try {
        const auto shown = MenuGUIContentBase::current();
        const FrameTask leave = shown ? shown->OnMoveScreenTriggeredCommon(screenName) : FrameTask();
        co_await leave;
        const bool* answer = leave.value<bool>();
        isLeaving = !answer || *answer;
    } catch (...) {
        LogException(std::current_exception(), "a menu screen");
    }
    if (isLeaving) {
        MenuGUIRoot::current()->LoadScreenContent(screenName);
        CheckAndAddCallbackCommonScreen(footerScreenName.empty() ? screenName : footerScreenName);
    } else {
        SelectTab(m_LitTab);                                  // else the one that was touched could not be touched again
    }
    calledCommonButtons = false;
}

void MenuGUICommons::CheckAndAddCallbackCommonScreen(const std::string& screen) {
    const auto found = std::find(screenName.begin(), screenName.end(), screen);
    if (found != screenName.end()) SelectTab(size_t(found - screenName.begin()));
}

void MenuGUICommons::CheckAndAddCallbackCommonScreen(const MenuGUIContentBase& screen) {
    if (!calledCommonButtons) CheckAndAddCallbackCommonScreen(screen.object().name);
}

void MenuGUICommons::LoadScreenHome() {
    MenuGUIRoot::current()->LoadScreenContent(MenuGUIRoot::defaultFirstScreenKey);
    CheckAndAddCallbackCommonScreen(MenuGUIRoot::defaultFirstScreenKey);
}

void MenuGUICommons::MoveScreenBuyBillingCurrency() {
    PresetAudio::PlayButtonSE();
    if (!IsMachCurrentScreenId("Menu_Shop_BillingCurrency")) Start(OnMoveScreenTriggeredCommon("Menu_Shop_BillingCurrency", "Menu_Shop"));
}

Ref<Toggle> MenuGUICommons::CommonsDisable(int target) const { return _footerCommandButtons.at(size_t(target)); }

/// A finger that scrolls a list down to the edge must not open a tab there.
void MenuGUICommons::GuardFooter() {
    const auto press = MenuGUIUtility::GetInputResultFromRectTransform(_contentField);
    if (press.isContain) {
        _footerCanvasGroup->blocksRaycasts = false;
        footerCanvasDisableTime = FooterCanvasDisableTime;
    } else if (footerCanvasDisableTime > 0) {
        footerCanvasDisableTime -= Time().fixedStep();
    } else if (!press.isInput) {
        _footerCanvasGroup->blocksRaycasts = true;
    }
}

void MenuGUICommons::fields(Fields& f) {
    MenuGUIBehaviour::fields(f);
    f("screenName", screenName)("_footerCommandButtons", _footerCommandButtons)("_footerCommonButtonsParent", _footerCommonButtonsParent);
    f("_footerCanvasGroup", _footerCanvasGroup)("_contentField", _contentField)("m_commonBg", m_commonBg);
    f("_commonBgAnimator", _commonBgAnimator)("_titleBarAnimator", _titleBarAnimator);
    f("_titleBarTitle", _titleBarTitle)("_titleBarKanji", _titleBarKanji);
    f("_contentBox", _contentBox)("_contentParent", _contentParent)("_showTitleBarContentParent", _showTitleBarContentParent);
    f("_announceControl", _announceControl)("_commonBackButton", _commonBackButton)("playerNameLabel", playerNameLabel);
    f("levelLabel", levelLabel)("expLabel", expLabel)("expGauge", expGauge)("staminaGauge", staminaGauge);
    f("m_CacheCurrency", m_CacheCurrency)("m_BillingCurrency", m_BillingCurrency)("m_StaminaValue", m_StaminaValue);
    f("staminaTimeRecovery", staminaTimeRecovery)("m_MaxLevelView", m_MaxLevelView)("m_MaxStaminaView", m_MaxStaminaView);
    f("moveBuyBillimgCurrency", moveBuyBillimgCurrency);
}

} // namespace game
