#include "engine/interface/controls/Button.h"
#include "game/foundation/BehaviourCoroutine.h"
#include "game/foundation/ScreenSettings.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/screens/MenuGUIBackButton.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/screens/MenuGUIContentBase.h"
#include "game/ui/screens/MenuGUIHighlight.h"
#include "game/ui/screens/MenuGUILoading.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/scrolling/InfiniteScroll.h"
#include "game/ui/widgets/scrolling/MenuGUIAnnounceControl.h"

namespace game {

static PerRun<Ref<MenuGUIContentBase>> shownScreen;

Ref<MenuGUIContentBase> MenuGUIContentBase::current() { return *shownScreen; }

void MenuGUIContentBase::Show(std::function<void()> isShowCompleted, const ScreenFunction& beforeFunction, ScreenFunction afterFunction) {
    if (status()) status()->ForceSave();
    if (beforeFunction) beforeFunction(*this);
    for (const auto& callback : std::vector(outsideShowScreenCallback)) callback(*this);
    if (const auto frame = menuGuiCommon()) frame->SetGraphicRaycasterEnabled(false);
    GetComponentAndSetInitializeIndividual();
    Start(InitializeInternal(std::move(isShowCompleted), std::move(afterFunction)));
}

FrameTask MenuGUIContentBase::InitializeInternal(std::function<void()> isShowCompleted, ScreenFunction afterFunction) {
    const bool isStart = !m_HasBeenShown;
    const auto frame = menuGuiCommon();
    const auto overlay = menuGuiLoading();
    const auto previous = current();
    if (isStart) isAnimationCheckState.emplace_back(animator());

    const bool isLoading = overlay && previous && !(previous->showCommonUI() && showCommonUI());
    if (previous) co_await WaitForPrevious(previous, isLoading);
    else menuGuiRoot()->ScreenActive(object().name);

    *shownScreen = this;
    if (frame && showScreenTitleBar()) frame->SetTitleBarTitle(screenTitle(), _screenKanji, showBackButton());
    SetActiveScreen(true);
    const bool isBack = onClickedBackButton();
    co_await Attempt(Initialize(isStart, isBack), "a menu screen");                // whatever fails, there is a way back
    co_await ScreenSettings::WaitForStabilizationFrameRate(30, 1);
    onClickedBackButton(false);
    m_HasBeenShown = true;

    SetShown(true, isBack);
    if (isLoading) overlay->SetShowLoadingScreen(false);
    DressFrame();
    if (showBackButton()) OfferBackButton();
    co_await EndOfFrame();
    const auto button = showBackButton() ? GetBackButton() : nullptr;
    co_await Until([&] {
        return !isAnimation() && !(frame && frame->isAnimation()) && !(overlay && overlay->isAnimation()) &&
               !(button && button->isAnimation());
    });

    if (frame && showCommonUI()) frame->SetGraphicRaycasterEnabled(true);
    if (button) button->interactable(true);
    if (afterFunction) afterFunction(*this);
    if (isStart) Start(LoadPreloadScreenContents());
    m_IsControlPossible = true;
    isShowCompleted();
    OnShowCompleted();
    RestartTutorialStep();
}

void MenuGUIContentBase::RestartTutorialStep() {
    m_TutorialStep.Stop();
    if (StatusDataBase::isTutorial()) m_TutorialStep = Start(TutorialStep());
}

FrameTask MenuGUIContentBase::TutorialStep() {
    co_await CallBackTutorialSettings();
    co_await Until([] { return raycastOffCount() == 0; });    // else the last press leads on
    if (!showCommonUI() || !menuGuiCommon()) co_return;
    MenuGUIHighlight::Companions companions;
    if (showBackButton()) companions.mark = &AreaOf(GetBackButton()->button()->object());
    co_await MenuGUIHighlight::ShowHighlight(menuGuiCommon()->page(), [] { return false; }, {}, companions);
}

/// Until it has gone from sight and tidied up.
FrameTask MenuGUIContentBase::WaitForPrevious(Ref<MenuGUIContentBase> previous, bool isLoading) {
    const auto frame = menuGuiCommon();
    const auto overlay = menuGuiLoading();
    previous->Hide();
    if (frame && hideCommonBackground()) frame->SetShowPicture(false);        // else it lies bare until this page has come
    if (isLoading) overlay->SetShowLoadingScreen(true);
    co_await EndOfFrame();
    const auto button = previous->showBackButton() ? previous->GetBackButton() : nullptr;
    co_await Until([&] {
        const bool frameMoves = frame && (frame->isAnimation() || frame->announceControl()->isAnimation());
        return !frameMoves && !(previous && previous->isAnimation()) && !(overlay && overlay->isAnimation()) &&
               !(button && button->isAnimation());
    });
    if (button) {
        button->SetObjectEnabledBackButton(false);
        button->onClickBackButton.clear();
    }
    const auto root = menuGuiRoot();
    if (previous) previous->SetActiveScreen(false);
    root->ScreenActive(object().name);
    if (previous) co_await Attempt(previous->OnHide(root->IsDestroyScreen(previous->object().name)), "a menu screen");
    root->ScreenDestroy();
}

/// Then the picture behind it would be seen in gaps only, and stays dark.
bool MenuGUIContentBase::isPageFull() const {
    const auto isFull = [](float length, float room) { return length > 0.8f * room; };
    return isFull(contentLength(), rectTransform()->height()) ||
           std::ranges::any_of(object().GetAllBelow<InfiniteScroll>(),
                               [&](const auto& list) { return isFull(list->length(), list->viewLength()); });
}

void MenuGUIContentBase::DressFrame() {
    const auto frame = menuGuiCommon();
    if (!frame) return;
    frame->SetActiveScreen(showCommonUI());
    if (showScreenTitleBar()) frame->SetTitleBarShowHide(true);
    if (!showCommonUI()) return;
    frame->SetHideCommonBg(hideCommonBackground());
    frame->SetShowPicture(!isPageFull());
    frame->announceControl()->ShowAnnounce(screenDescription());
}

void MenuGUIContentBase::OfferBackButton() {
    const auto button = GetBackButton();
    if (!button) return;
    button->onClickBackButton = {[screen = Ref(this)] { screen->OnClickBackButton(); }, [] { PresetAudio::PlayNegativeSE(); }};
    button->SetObjectEnabledBackButton(true);
    button->SetShowBackButton(true);
}

FrameTask MenuGUIContentBase::LoadPreloadScreenContents() {
    std::vector<std::string> keys;
    RegisterPreloadScreenContents(keys);
    for (const std::string& key : keys) {
        const auto load = menuGuiRoot()->PreloadScreenAsync(key);
        co_await RealSeconds(0.2);
        co_await Finished(load);
    }
}

} // namespace game
