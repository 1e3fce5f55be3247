/*
 * Takes a picture of the car and then shares it or stores it on the device, as one coroutine held
 * in m_Work. The controls are hidden just for the shot, and the file must be fully written before
 * it is passed on. CaptureScreenshot holds the path of the current picture, so the order of the
 * calls to it matters.
 */
#include "engine/animation/Animator.h"
#include "engine/device/Device.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/customize/MenuGUI_Menu_Customize_View.h"
#include "game/presentation/effects/CaptureScreenshot.h"
#include "game/sound/SoundManager.h"
#include "game/ui/base/TouchesOff.h"
#include "game/ui/screens/Menu_Tap_Effect.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/CarWords.h"

namespace game {

/// As long as it lives, nothing but the car and its garage can be seen.
struct MenuGUI_Menu_Customize_View::Photo {
    explicit Photo(const std::vector<Ref<SceneObject>>& hidden) {
        // Only what is visible now is noted, so that the end of the photo doesn't switch on
        // objects that were already hidden.
        for (const auto& object : hidden)
            if (object->activeSelf()) deactiveCache.push_back(object);
        Show(false);
    }
    // Being a destructor, it also brings the controls back when the coroutine is destroyed in the
    // middle of the shot.
    ~Photo() { Show(true); }
    Photo(const Photo&) = delete;

    void Show(bool isShown) const {
        Menu_Tap_Effect::isEnabled(isShown);
        // An object may have been destroyed during the wait for the shot, hence the test of each
        // reference.
        for (const auto& object : deactiveCache)
            if (object) object->SetActive(isShown);
    }
    std::vector<Ref<SceneObject>> deactiveCache;
};

void MenuGUI_Menu_Customize_View::OnCaptureScreenShot(bool isShare) {
    if (m_Work.running()) return;
    SoundManager::PlaySE("SE_MN_00000006");
    m_Work = Start(CaptureLogic(isShare));
}

FrameTask MenuGUI_Menu_Customize_View::CaptureLogic(bool isShare) {
    const TouchesOff off{this};
    {
        // The inner block ends the hiding right after the shot, before the waiting message has to
        // be seen.
        const Photo photo(m_CaptureDeactiveObjects);
        co_await CaptureScreenshot::OnCaptureScreenshot(isShare);
    }
    animator()->SetBool("ShowWaitSharing", isShare);
    // Looks for the finished file every 0.25 seconds; sharing or saving earlier could pass on half
    // a picture.
    co_await CaptureScreenshot::WaitFileWriteCompleted(CaptureScreenshot::currentCapturedFilePath(), CaptureFileCheckIntervalSeconds);
    co_await ShareOrSave(isShare);
    animator()->SetBool("ShowWaitSharing", false);
    animator()->SetTrigger("Capture");
}

/// Where the system can't share, the picture is saved instead. The message tells what has happened.
FrameTask MenuGUI_Menu_Customize_View::ShareOrSave(bool isShare) {
    const auto& words = CarWord.MenuGUI_Menu_Customize_View;
    if (isShare) {
        const auto row = currentCarState() ? currentCarState()->GetMaster() : nullptr;
        const std::string owner = optionalUserName.value_or(status()->savedata->playerState.name());
        const std::string message = Format(words.shareWording.text(), owner, row ? row->name() : "");
        // Kept as the old path, because the call for a new file name below changes what
        // currentCapturedFilePath() gives, and the rename needs both.
        const auto picture = CaptureScreenshot::currentCapturedFilePath();
        if (ThisDevice().Share(message + "\n" + words.shareSmallWording.text(), picture)) {
            captureScreenShotMessage->SetValue(0, words.onShared.text());
            co_return;
        }
        CaptureScreenshot::GetNewCaptureFileName(false);
        std::error_code missing;
        // This overload reports through the error code and does not throw, so a failed move still
        // goes on to the save and its message.
        std::filesystem::rename(picture, CaptureScreenshot::currentCapturedFilePath(), missing);
    }
    co_await CaptureScreenshot::SaveDeviceStorage();
    captureScreenShotMessage->SetValue(0, (CaptureScreenshot::hasFailed() ? words.captureFailed : words.onCaptured).text());
}

} // namespace game
