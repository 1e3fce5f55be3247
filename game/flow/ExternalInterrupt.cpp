#include "game/flow/ExternalInterrupt.h"
#include "engine/core/Scenes.h"
#include "engine/device/Device.h"
#include "engine/files/PreferenceStore.h"
#include "game/flow/ScreenTransition.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/StageMasters.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/ui/base/InputBlock.h"
#include "game/ui/base/MenuGUIBehaviour.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "game/words/CommonWords.h"

namespace game {

void ExternalInterrupt::OnEnabled() {
    m_Listener = Engine::Running().onLog.Add(this, [this](const LogEntry& entry) { CatchedException(entry); });
}

void ExternalInterrupt::OnDisabled() { Engine::Running().onLog.Remove(m_Listener); }

void ExternalInterrupt::CatchedException(const LogEntry& entry) {
    if (entry.kind == LogKind::Exception && !ScreenTransition::isLeaving()) m_HasFailed = true;
}

/// Without the master data the title would never open: then the game goes on from the download, which leads there.
void ExternalInterrupt::GoTitle() {
    m_IsGoingTitle = true;
    ScreenTransition::LoadScene(MasterDataManager::isLoadCompletedMasters() ? "Title" : "DownloadAssets");
}

void ExternalInterrupt::OnUpdate() {
    if (!ScreenTransition::isChanging()) m_IsGoingTitle = false;
    if (m_HasFailed) Recover();
    WatchNetwork();
    WatchDisk();
}

/// While the scene changes, nobody can press a button: the change leads to the title by itself. If the title fails too, the
/// player sees what there is of it, and then the message.
void ExternalInterrupt::Recover() {
    if (!ScreenTransition::isChanging() && m_Dialog.running()) return;
    m_HasFailed = false;
    if (ScreenTransition::isChanging() && !m_IsGoingTitle) GoTitle();
    else if (!m_IsGoingTitle || ScreenTransition::GiveUpWaiting()) m_Dialog = Start(TellFailure());
}

FrameTask ExternalInterrupt::TellFailure() {
    co_await Until([] { return !ScreenTransition::isChanging(); });
    InputBlock::ReleaseAll();                                 // whoever holds one may wait for what the exception prevented
    co_await DialogPreset::ShowOKDialog(CommonWord.InterruptMessage.causeUnknown, [this] { GoTitle(); });
}

/// There the race would go on behind a message, which takes the touches.
static bool IsOnCourse(const CurrentDatas& current) {
    const auto stage = MasterDataManager::stages()[current.currentStageData];
    return stage && Scenes().active().name == stage->objectId();
}

void ExternalInterrupt::WatchNetwork() {
    if (ThisDevice().reachability() != Reachability::None) {
        m_IsNetworkLossTold = false;
    } else if (!m_IsNetworkLossTold && !m_Dialog.running() && !ScreenTransition::isChanging() && !IsOnCourse(*currentData())) {
        m_IsNetworkLossTold = true;
        m_Dialog = Start(DialogPreset::ShowOKDialog(CommonWord.InterruptMessage.communicationError));
    }
}

/// The menu shows a screen and nothing on it. A race does not wait for an answer, and the download has its own message.
static bool HasTimeToRead() {
    return Scenes().active().name == "Menu" && MenuGUIBehaviour::raycastOffCount() == 0 && !MenuGUIDialogParameter::isOpen();
}

void ExternalInterrupt::WatchDisk() {
    if (!Preferences().hasFailed()) {
        m_IsFullDiskTold = false;
    } else if (!m_IsFullDiskTold && !m_Dialog.running() && HasTimeToRead()) {
        m_IsFullDiskTold = true;
        m_Dialog = Start(DialogPreset::ShowOKDialog(CommonWord.InterruptMessage.saveError));
    }
}

} // namespace game
