#include "game/ui/dialogs/MenuGUIDialog.h"
#include "engine/animation/Animator.h"
#include "engine/assets/Resources.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/CanvasGroup.h"
#include "engine/values/Format.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/dialogs/DialogShade.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "game/words/CommonWords.h"

namespace game {

// --- opening --------------------------------------------------------------------------------------------------------

Ref<SceneObject> MenuGUIDialog::Provide(const std::string& dialogName) {
    auto& kept = MenuGUIDialogParameter::cache()[dialogName];
    while (!kept.empty()) {
        const auto dialog = kept.back();
        kept.pop_back();
        if (!dialog) continue;                                // it went with its scene
        dialog->sceneObject()->SetActive(true);
        return dialog->sceneObject();
    }
    const auto source = PackagedResources().Get<SceneObject>("dialogs/" + dialogName);
    if (!source) {
        Log(LogKind::Error, Format("ダイアログのプレハブ ( {0} ) は存在しません。", dialogName));
        return nullptr;
    }
    const auto made = Instantiate(source);
    made->name = dialogName;                                  // under which it may be kept
    return made;
}

void MenuGUIDialog::AwakeAfter() { isAnimationCheckState.emplace_back(animator()); }

void MenuGUIDialog::Show(std::function<void()> resultFunction, InputBlock block) {
    m_ResultFunction = std::move(resultFunction);
    m_IsClosed = false;
    m_Progress->isShowStart = true;
    GetComponentAndSetInitializeIndividual();
    if (status()) Guard([this] { status()->ForceSave(); }, "saving before a dialog");         // what it calls done stays done
    Stack();
    OnShowStarted();
    m_Showing = Start(ShowLogic(std::move(block)));
}

FrameTask MenuGUIDialog::ShowLogic(InputBlock block) {
    dialogRootBlockRaycast(false);
    SetShown(true);
    co_await EndOfFrame();
    co_await Until([this] { return !isAnimation(); });
    OnShowCompleted();
    dialogRootBlockRaycast(true);
    m_Progress->isShowCompletd = true;
    block.Release();
}

// --- closing --------------------------------------------------------------------------------------------------------

void MenuGUIDialog::Close() {
    if (m_IsClosed || !m_Progress) return;
    m_IsClosed = true;
    InputBlock block;
    InvokeResult();
    OnCloseStarted();
    Start(CloseLogic(std::move(block)));
}

/// Whoever waits for the end of a dialog goes on in the next frame; no touch shall come in between.
static FrameTask HoldForAFrame(InputBlock) { co_await NextFrame(); }

FrameTask MenuGUIDialog::CloseLogic(InputBlock block) {
    m_Progress->isCloseStart = true;
    if (!m_Progress->isShowCompletd) {
        co_await EndOfFrame();                                // closed while it opened: the show begins with this frame
        co_await m_Showing;
    }
    dialogRootBlockRaycast(false);
    SetShown(false);
    co_await EndOfFrame();
    co_await Until([this] { return !isAnimation(); });
    OnCloseCompleted();
    Unstack();
    if (_background && !MenuGUIDialogParameter::isOpen()) DialogShade::Stay(*_background);
    const auto progress = m_Progress;
    if (isCachingPossible()) {
        MenuGUIDialogParameter::cache()[object().name].push_back(this);
        object().SetActive(false);
    } else {
        Destroy(&object());
    }
    progress->isCloseCompleted = true;
    if (const auto host = MainManagements::GetMainManagements()) host->Start(HoldForAFrame(std::move(block)));
}

void MenuGUIDialog::CloseWith(const TitleInButtonField& button) { CloseWith(button, CommonWord.Buttons.buttonClose); }

void MenuGUIDialog::CloseWith(const TitleInButtonField& button, const std::string& title) {
    button.SetField(title, [this] {
        PresetAudio::PlayPositiveSE();
        Close();
    });
}

void MenuGUIDialog::InvokeResult() {
    if (m_ResultFunction) m_ResultFunction();
}

void MenuGUIDialog::OnDestroyed() {
    Unstack();
    if (m_Progress) m_Progress->isCloseCompleted = true;
}

// --- the stack ------------------------------------------------------------------------------------------------------

void MenuGUIDialog::Stack() {
    auto& open = MenuGUIDialogParameter::current();
    int order = dialogSortingOrderBase;
    if (!open.empty()) {
        const auto top = open.back();
        top->SetActiveBackground(false);
        object().siblingIndex(top->sceneObject()->siblingIndex() + 1);
        order = top->sceneObject()->Get<Canvas>()->sortingOrder() + 1;
    }
    canvasOrderInLayer(order);
    SetActiveBackground(true);
    open.push_back(this);
}

void MenuGUIDialog::Unstack() {
    auto& open = MenuGUIDialogParameter::current();
    std::erase(open, Ref<IMenuGUIDialogBaseCurrent>(this));
    if (!open.empty()) open.back()->SetActiveBackground(true);
}

void MenuGUIDialog::SetActiveBackground(bool isActive) {
    if (_background) _background->SetActive(isActive);
}

// --- the sheet ------------------------------------------------------------------------------------------------------

void MenuGUIDialog::SetShown(bool isShown) {
    if (!animator()) return;
    if (isShown && animator()->Has("Stacked"))
        animator()->SetBool("Stacked", MenuGUIDialogParameter::current().size() > 1 || DialogShade::GiveWay());
    animator()->SetBool(showScreenAnimatorBoolName(), isShown);
}

bool MenuGUIDialog::dialogRootBlockRaycast() const {
    return !_dialogRootCanvasGroup.empty() && _dialogRootCanvasGroup.front() && _dialogRootCanvasGroup.front()->blocksRaycasts;
}

void MenuGUIDialog::dialogRootBlockRaycast(bool blocks) {
    for (const auto& group : _dialogRootCanvasGroup)
        if (group) group->blocksRaycasts = blocks;
}

void MenuGUIDialog::fields(Fields& f) {
    MenuGUIBehaviour::fields(f);
    f("_background", _background)("_dialogRootCanvasGroup", _dialogRootCanvasGroup);
}

} // namespace game
