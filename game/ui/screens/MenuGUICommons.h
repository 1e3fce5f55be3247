#pragma once
#include "game/ui/base/MenuGUIBehaviour.h"

namespace engine {
class Button;
class CanvasGroup;
class Image;
class Label;
class Slider;
class Toggle;
class ToggleGroup;
}

namespace game {

class ComponentSkinner;
class MenuGUIAnnounceControl;
class MenuGUIBackButton;
class MenuGUIContentBase;
class PlayerState;
class TextAutoFormat;
class TweenValueIncrement;

/// The frame around the menu screens: the player's level and money, the title bar, the line that tells what a screen is for,
/// and the six tabs. Screens say what they want of it.
class MenuGUICommons : public MenuGUIBehaviour {
public:
    /// Of the running menu scene.
    static Ref<MenuGUICommons> current();

    // --- for the root and the screens' base -------------------------------------------------------------------------
    /// Hangs the screen where it belongs: below the header, below the title bar, or beside the frame into `parent`.
    void SetScreenParent(MenuGUIContentBase& screen, const Ref<Area>& parent);
    void SetScreenActive(const MenuGUIContentBase& screen);
    void SetTitleBarShowHide(bool show);
    /// The title begins at the edge unless the back button stands there. The kanji looms behind it.
    void SetTitleBarTitle(const std::string& title, const std::string& kanji, bool hasBackButton);
    void SetHideCommonBg(bool isHide);
    /// The picture on the background; without it, the page is dark.
    void SetShowPicture(bool isShow);
    void SetGraphicRaycasterEnabled(bool isActive) { graphicRaycasterEnabled(isActive); }
    const Ref<MenuGUIAnnounceControl>& announceControl() const { return _announceControl; }
    const Ref<MenuGUIBackButton>& backButton() const { return _commonBackButton; }
    const Ref<Image>& commonBackground() const { return m_commonBg; }
    /// All between the header and the tabs.
    const Ref<Area>& page() const { return _contentParent; }

    // --- tabs -------------------------------------------------------------------------------------------------------
    /// Lights the tab of that screen, if it has one, without moving.
    void CheckAndAddCallbackCommonScreen(const std::string& screen);
    void CheckAndAddCallbackCommonScreen(const MenuGUIContentBase& screen);
    size_t litTab() const { return m_LitTab; }
    void SelectTab(size_t tab);
    /// Leaves the shown screen, unless it objects. `footerScreenName`: whose tab lights up; empty: as the screen has it.
    FrameTask OnMoveScreenTriggeredCommon(std::string screenName, std::string footerScreenName);
    void LoadScreenHome();
    void MoveScreenBuyBillingCurrency();
    Ref<Toggle> CommonsDisable(int target) const;

    // --- header -----------------------------------------------------------------------------------------------------
    /// After the player's money, level or stamina has changed. Money counts up unless `isForceFirst`.
    void RefleshUIStatus(bool isForceFirst = false);
    void RefleshStaminaStatus();

    // --- services for screens ---------------------------------------------------------------------------------------
    /// Offers to fill up the stamina. Calls back whether there is enough afterwards.
    FrameTask ShowRecoveryStaminaDialog(std::function<void(bool)> isSufficientFunction);
    /// Fills it up for a ticket or for premium currency, and says how it went.
    FrameTask RecoveryStamina(bool isTicketRecovery, std::function<void(bool)> isSufficientFunction = {});
    /// Warns and answers true when the player has more agents than there is room for.
    bool ShowFullestAgentBoxDialog();

    void fields(Fields& f) override;

protected:
    void AwakeAfter() override;
    void UpdateAfter() override;
    bool hearsBackKey() const override { return false; }

private:
    /// A number that counts up to its new value.
    struct ValueIncrementField {
        Ref<Label> m_Value;
        Ref<TweenValueIncrement> m_Increment;
        void SetValue(int value);
        void SetValueOnNoIncrement(int value);
        void fields(Fields& f);
    };

    void RegisterTabs();
    void OnClickFooterCommonToggle(size_t tab);
    void GuardFooter();
    void ShowRecoveryTime();
    PlayerState* player() const;

    std::vector<std::string> screenName;                      // the key behind each tab
    std::vector<Ref<Toggle>> _footerCommandButtons;
    Ref<ToggleGroup> _footerCommonButtonsParent;
    Ref<CanvasGroup> _footerCanvasGroup;
    Ref<Area> _contentField;                                  // a finger that came down here never opens a tab
    Ref<Image> m_commonBg;
    Ref<Animator> _commonBgAnimator, _titleBarAnimator;
    Ref<Label> _titleBarTitle, _titleBarKanji;
    // Both parents lie below the box, which is a direct child of the frame's object.
    Ref<SceneObject> _contentBox;
    Ref<Area> _contentParent, _showTitleBarContentParent;
    Ref<MenuGUIAnnounceControl> _announceControl;
    Ref<MenuGUIBackButton> _commonBackButton;
    Ref<Label> playerNameLabel, levelLabel, expLabel;
    Ref<Slider> expGauge, staminaGauge;
    ValueIncrementField m_CacheCurrency, m_BillingCurrency;
    Ref<TextAutoFormat> m_StaminaValue;
    Ref<Label> staminaTimeRecovery;
    Ref<ComponentSkinner> m_MaxLevelView, m_MaxStaminaView;
    Ref<Button> moveBuyBillimgCurrency;

    static constexpr float FooterCanvasDisableTime = 0.1f;
    float footerCanvasDisableTime = 0;                        // until the tabs take touches again
    bool useEventPossible = true;                             // false while the frame itself switches tabs
    size_t m_LitTab = 0;
    bool calledCommonButtons = false;                         // a tab's move is under way
};

} // namespace game
