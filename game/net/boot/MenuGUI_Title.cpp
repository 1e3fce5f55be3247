#include "game/net/boot/MenuGUI_Title.h"
#include "engine/animation/Animator.h"
#include "engine/device/Device.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/Toggle.h"
#include "engine/interface/text/Label.h"
#include "game/flow/ScreenTransition.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/OtherMasters.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/net/ServerSettings.h"
#include "game/sound/PresetAudio.h"
#include "game/sound/SoundManager.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/dialogs/MenuGUIAccountTypeDialog.h"
#include "game/ui/dialogs/MenuGUIInputTypeDialog.h"
#include "game/ui/dialogs/MenuGUIYesNoInputTypeDialog.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/BootWords.h"
#include "game/words/CommonWords.h"

namespace game {

void MenuGUI_Title::AwakeAfter() {
    status()->LoadSavedatas();
    m_Version->format(BootWord.MenuGUI_Title.titleVersion);
    m_Credit->text(BootWord.MenuGUI_Title.titleCredit);
    m_SupportText->text(BootWord.MenuGUI_Title.titleSupportTitle);

    m_GoMenuButton->isOn(false);
    m_GoMenuButton->onChanged.Add(this, [this](bool isOn) {
        if (isOn && !m_GoingMenu.running() && !ScreenTransition::isChanging()) m_GoingMenu = Start(OnClickGoMenu());
    });
    m_SupportButton->onClick.Add(this, [this] {
        PresetAudio::PlayButtonSE();
        Start(OnClickSupport());
    });
    m_Version->SetValue(0, ThisDevice().applicationVersion);
    Start(LoadedMasterPlayBGM());
    Start(IntroAnimation());
}

FrameTask MenuGUI_Title::LoadedMasterPlayBGM() {
    co_await Until([] { return MasterDataManager::isLoadCompletedMasters(); });
    if (const auto music = MasterDataManager::bgms()[PresetAudio::TitleBgmId]) SoundManager::PlayBGM(music->audioClipId());
    isLoadCompletedInternal = true;
}

FrameTask MenuGUI_Title::IntroAnimation() {
    co_await EndOfFrame();
    animator()->SetTrigger("StartIntro");
}

// --- the way into the menu ------------------------------------------------------------------------------------------

// A dialog that a scene change has closed was not answered: the way ends there.

FrameTask MenuGUI_Title::OnClickGoMenu() {
    if (!StatusDataBase::isTutorial()) {
        GoMenu();
        co_return;
    }
    PresetAudio::PlayButtonSE();
    const auto& terms = BootWord.MenuGUITermsOfService;
    co_await DialogPreset::ShowLongMessageDialog(terms.termsOfServiceDescription, terms.termsOfServiceTitle,
                                                 CommonWord.Buttons.buttonAgree);
    if (!ScreenTransition::isChanging()) co_await StartTutorialLogic();
}

FrameTask MenuGUI_Title::StartTutorialLogic() {
    PlayerState& player = status()->savedata->playerState;
    co_await Finished(MenuGUIInputTypeDialog::LoadDialog(player.name()));
    if (ScreenTransition::isChanging()) co_return;
    player.SetTutorialClear(true);
    GoMenu();
}

void MenuGUI_Title::GoMenu() {
    PresetAudio::PlayEngineKeySE();
    SoundManager::StopBGM(1);
    MenuGUIRoot::SetLoadFirstScreenKey(MenuGUIRoot::FirstScreenKey::Home);
    ScreenTransition::LoadScene("Menu");
}

// --- support --------------------------------------------------------------------------------------------------------

/// `result`: the index of the entry that was chosen; it stays as it is when the menu is closed.
static FrameTask ShowSupportMenu(std::vector<std::string> entries, int& result) {
    std::vector<MenuGUIVerticalBasicDialog::ButtonSetting> buttons;
    for (std::string& entry : entries) buttons.push_back({std::move(entry)});
    co_await DialogPreset::ShowVerticalLayoutButtonDialog(BootWord.MenuGUI_Title.titleSupportTitle, std::move(buttons), Into(result));
}

FrameTask MenuGUI_Title::OnClickSupport() {
    if (status()->savedata->playerState.loginActive()) {
        co_await ShowAccountMenu();
        co_return;
    }
    int result = -2;
    co_await ShowSupportMenu({BootWord.MenuGUI_Title.titleSupportHelp}, result);
    if (result == 0) ThisDevice().OpenPage(Servers().contactPage());
}

FrameTask MenuGUI_Title::ShowAccountMenu() {
    enum : int { ChangeMailAddress, ChangePassword, Restore, Logout, Help };
    const auto& words = BootWord.MenuGUI_Support;
    int result = -2;
    co_await ShowSupportMenu({words.supportChangeMailAddress, words.supportChangePassword, words.supportRestore, words.supportLogout,
                              BootWord.MenuGUI_Title.titleSupportHelp},
                             result);

    if (result == ChangeMailAddress) co_await Finished(MenuGUIYesNoInputTypeDialog::LoadDialog());
    if (result == ChangePassword) co_await Finished(MenuGUIAccountTypeDialog::LoadDialog());
    if (result == Logout) {
        bool isYes = false;
        co_await DialogPreset::ShowYesNoDialog(words.logoutDescription, Into(isYes));
        if (isYes) status()->savedata->playerState.loginActive(false);
    }
    if (result == Help) ThisDevice().OpenPage(Servers().contactPage());
}

void MenuGUI_Title::fields(Fields& f) {
    MenuGUIBehaviour::fields(f);
    f("m_GoMenuButton", m_GoMenuButton)("m_SupportButton", m_SupportButton)("m_Credit", m_Credit)("m_SupportText", m_SupportText);
    f("m_Version", m_Version);
}

} // namespace game
