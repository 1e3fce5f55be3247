#pragma once
#include "game/ui/base/MenuGUIBehaviour.h"

namespace game {

class MenuGUIBackButton;
class MenuGUICommons;
class MenuGUILoading;
class MenuGUIRoot;

/// Base of every menu screen. A screen is one class, one template `screens/<key>` and its words: it fills its widgets in
/// `Initialize` and leads on with `menuGuiRoot()->LoadScreenContent("Menu_Next")`.
class MenuGUIContentBase : public MenuGUIBehaviour {
public:
    using ScreenFunction = std::function<void(MenuGUIContentBase& screen)>;

    /// The screen that is shown; already during its `Initialize`.
    static Ref<MenuGUIContentBase> current();
    /// The switch under way leads back.
    static bool onClickedBackButton();
    static void onClickedBackButton(bool clicked);

    // --- what the frame around it shows. Templates set it; a word's key stands for the word. --------------------------
    virtual bool showCommonUI() const { return _showCommonUI; }
    virtual std::string screenDescription() const;            // runs along the line above the tabs
    virtual bool showScreenTitleBar() const { return _showScreenTitleBar; }
    virtual std::string screenTitle() const;
    virtual bool hideCommonBackground() const { return _hideCommonBackground; }
    /// How much of the page is taken by what always stands there; lists tell by themselves.
    virtual float contentLength() const { return _contentLength; }
    virtual bool showBackButton() const { return _showBackButton; }

    // --- the hooks of a screen --------------------------------------------------------------------------------------
    /// Before it is shown. `isStart`: it has just been made.
    virtual void OnPreInitialize(bool /*isStart*/, bool /*isTriggerBackButton*/) {}
    /// Each time it is shown, before it is seen. `isStart`: for the first time; `isTriggerBackButton`: by going back.
    virtual FrameTask Initialize(bool isStart, bool isTriggerBackButton);
    /// It has arrived, and touches count again.
    virtual void OnShowCompleted() {}
    /// After that, while the tutorial runs: what the player is told here, and what to press. It ends when the screen is left.
    /// Where nothing is left to say, the player may look around and go back.
    virtual FrameTask CallBackTutorialSettings() { return {}; }
    virtual void OnHideStarted() {}
    /// It is out of sight.
    virtual FrameTask OnHide(bool isDestroy);
    /// One screen back.
    virtual void OnClickBackButton();
    /// Keys of screens that the player is likely to open from here.
    virtual void RegisterPreloadScreenContents(std::vector<std::string>& /*preloadScreenContents*/) {}
    /// The player wants to leave by a tab. A task that ends with `co_yield false` keeps the screen.
    virtual FrameTask OnMoveScreenTriggeredCommon(std::string commonKey);

    // --- for the root -----------------------------------------------------------------------------------------------
    /// One screen at a time. `isShowCompleted` is called when it has arrived, and dropped uncalled when the screen dies before.
    void Show(std::function<void()> isShowCompleted, const ScreenFunction& beforeFunction = {}, ScreenFunction afterFunction = {});
    void Hide();
    std::vector<ScreenFunction> outsideShowScreenCallback, outsideHideScreenCallback;

    /// Shown, and neither coming nor going.
    bool isScreenControlPossible() const { return isScreenActiveCompleted() && m_IsControlPossible; }
    Ref<MenuGUIBackButton> GetBackButton() const;

    void fields(Fields& f) override;

protected:
    static Ref<MenuGUIRoot> menuGuiRoot();
    static Ref<MenuGUICommons> menuGuiCommon();
    static Ref<MenuGUILoading> menuGuiLoading();

    virtual const char* showScreenAnimatorBoolName() const { return "Show"; }
    /// Of the tutorial; the one under way ends.
    void RestartTutorialStep();
    void OnPushAndroidBackButton() override;
    /// What the back key does on the first screen of a tab.
    void GoHomeByBackKey() const;
    /// Only while the player could touch it too.
    bool hearsBackKey() const override;

private:
    FrameTask InitializeInternal(std::function<void()> isShowCompleted, ScreenFunction afterFunction);
    FrameTask WaitForPrevious(Ref<MenuGUIContentBase> previous, bool isLoading);
    FrameTask LoadPreloadScreenContents();
    FrameTask TutorialStep();
    bool isPageFull() const;
    void DressFrame();
    void OfferBackButton();
    void SetShown(bool isShown, bool isBack);

    bool _showCommonUI = false;
    std::string _screenDescription;
    bool _showScreenTitleBar = false;
    std::string _screenTitle, _screenKanji;                   // the kanji looms large behind the title
    bool _hideCommonBackground = false;
    float _contentLength = 0;
    bool _showBackButton = true;
    Ref<MenuGUIBackButton> _uniqueBackButton;                 // none: the frame's

    TaskHandle m_TutorialStep;
    bool m_HasBeenShown = false;
    bool m_IsControlPossible = false;
};

} // namespace game
