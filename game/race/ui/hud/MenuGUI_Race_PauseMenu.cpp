/*
 * Runs the pause dialog from loading to answer: ShowPauseMenu waits until it is finished and hands
 * the caller whether the player gave up. Texts, buttons, agents, sliders and music are set up at
 * the first showing only, while the 3D sound effects are muted at each showing and come back when
 * the menu closes or is destroyed. The music buttons step through haveBgmId by preBgmIndex, and
 * SetPlayBGM carries each step to the sound, the label and the HUD.
 */
#include "game/race/ui/hud/MenuGUI_Race_PauseMenu.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/Gesture.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/OptionState.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/race/ui/hud/UI_HUD.h"
#include "game/race/ui/LevelUIManager.h"
#include "game/sound/PresetAudio.h"
#include "game/sound/SoundManager.h"
#include "game/ui/dialogs/DetailDialogs.h"
#include "game/ui/dialogs/DialogShade.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/ui/widgets/viewers/ParameterViewer.h"
#include "game/words/RaceWords.h"

namespace game {

FrameTask MenuGUI_Race_PauseMenu::ShowPauseMenu(std::function<void(bool isSurrender)> resultFunction) {
    const auto progress = LoadDialog<MenuGUI_Race_PauseMenu>("Race_Pause_Menu");
    co_await Finished(progress);
    const bool isSurrender = progress && progress->dialogResult == Surrender;
    // Only a return waits for the shade to go; a surrender is reported at once.
    if (!isSurrender) co_await Until([] { return !DialogShade::isSeen(); });  // nobody drives in the dark
    if (resultFunction) resultFunction(isSurrender);
}

void MenuGUI_Race_PauseMenu::OnShowStarted() {
    // The exchange hands back the old flag while setting it. The dialog is kept between pauses, so
    // without this a second showing would add the click and gesture handlers again.
    if (!std::exchange(isInitialize, true)) Initialize();
    SoundManager::se3DVolume(0);
}

void MenuGUI_Race_PauseMenu::OnCloseCompleted() { SoundManager::se3DVolume(1); }

/// A scene that goes takes an open menu along.
void MenuGUI_Race_PauseMenu::OnDestroyed() {
    // Without this the effects would stay mute when the menu goes without being closed. The sound
    // manager may be gone already, hence the check.
    if (SoundManager::instance()) SoundManager::se3DVolume(1);
    MenuGUIDialogBase::OnDestroyed();
}

void MenuGUI_Race_PauseMenu::Initialize() {
    const auto& words = RaceWord.Race_Normal;
    pause_Text->text(words.raceNormal_Pouse);
    AnswerWith({m_ReturnToRaceButton, returnToRace}, words.raceNormal_Race_Back, ReturnToRace, PresetAudio::PlayPositiveSE);
    AnswerWith({m_SurrenderButton, surrender_Text}, words.raceNormal_Return_Menu, Surrender, PresetAudio::PlayNegativeSE);
    m_SurrenderButton->interactable(!StatusDataBase::isTutorial());
    ShowAgents();
    m_Volumes.Show();
    InitializeMusic();
}

/// Back to the race, unless an agent's details lie above.
bool MenuGUI_Race_PauseMenu::hearsBackKey() const {
    // An empty list or an empty last entry counts as not being on top, so the key is then left
    // alone.
    const auto& open = MenuGUIDialogParameter::current();
    return raycastOffCount() == 0 && !open.empty() && open.back() && open.back()->sceneObject().get() == &object();
}

void MenuGUI_Race_PauseMenu::OnPushAndroidBackButton() {
    PresetAudio::PlayPositiveSE();
    // The result has to stand before Close, since ShowPauseMenu reads it once the dialog is
    // finished.
    dialogProgress().dialogResult = ReturnToRace;
    Close();
}

void MenuGUI_Race_PauseMenu::ShowAgents() {
    const auto race = LevelGameManager::instance();
    // Runs over the icons, not the deck: with three icons and two agents, the third is given null.
    // Without a race the icons are left as they are.
    for (size_t i = 0; race && i < characterIconViewer.size(); ++i) {
        const auto agent = i < race->currentDeck.size() ? race->currentDeck[i] : nullptr;
        characterIconViewer[i]->SetView(agent, IconViewerBase::ViewState::Rarity);
        // An empty place gets no handler, so details are never asked for a null agent. There may
        // also be fewer gestures than icons.
        if (!agent || i >= m_ShowCharacterDetail.size()) continue;
        m_ShowCharacterDetail[i]->onBegan.Add(this, [this, agent] {
            PresetAudio::PlayPositiveSE();
            Start(MenuGUIAgentDetailDialog::ShowDetailDialog(agent));
        });
    }
    if (!status()) return;
    const auto car = status()->savedata->carState.currentSelectRideCar();
    const auto deck = status()->savedata->agentDeckState.currentSelectDeck();
    if (car && deck) m_Parameter->SetView(*car, *deck);
}

// --- music ----------------------------------------------------------------------------------------------------------

void MenuGUI_Race_PauseMenu::InitializeMusic() {
    if (status()) haveBgmId = status()->savedata->bgmState.GetPlayEnabledBgmId(PlayListCategory::Race);
    const auto race = LevelGameManager::instance();
    const Ref<StageMaster> stage = race ? race->currentStageMaster() : nullptr;
    const bool hasOwnMusic = stage && stage->isUseOptionalBgm();
    // A stage with music of its own goes before the track remembered for races.
    const std::string id = hasOwnMusic ? stage->optionalBgmId() : OptionState::GetPrePlayedBgmId(PlayListCategory::Race);
    const auto found = std::find(haveBgmId.begin(), haveBgmId.end(), id);
    // An id outside the player's list, such as a stage's own track, gives -1. Its name is still
    // shown, as ShowMusic looks it up in the master data.
    preBgmIndex = found == haveBgmId.end() ? -1 : int(found - haveBgmId.begin());
    ShowMusic(id);

    const bool isChoice = !hasOwnMusic && !haveBgmId.empty();
    musicSelectLeftButton->interactable(isChoice);
    musicSelectRightButton->interactable(isChoice);
    musicSelectLeftButton->onClick.Add(this, [this] { On_Click_Left_Music(); });
    musicSelectRightButton->onClick.Add(this, [this] { On_Click_Right_Music(); });
}

// Wraps around: with three tracks it goes 2, 1, 0, 2. From -1 it also starts at the last. An empty
// list gives -1, which SetPlayBGM turns away.
void MenuGUI_Race_PauseMenu::On_Click_Left_Music() { SetPlayBGM(preBgmIndex >= 1 ? preBgmIndex - 1 : int(haveBgmId.size()) - 1); }

// With three tracks, 2 is followed by 0, and -1 leads to 0 as well.
void MenuGUI_Race_PauseMenu::On_Click_Right_Music() { SetPlayBGM(preBgmIndex + 1 < int(haveBgmId.size()) ? preBgmIndex + 1 : 0); }

void MenuGUI_Race_PauseMenu::SetPlayBGM(int nextBgmIndex) {
    if (nextBgmIndex < 0 || nextBgmIndex >= int(haveBgmId.size())) return;
    preBgmIndex = nextBgmIndex;
    const std::string& id = haveBgmId[size_t(nextBgmIndex)];
    if (const auto music = MasterDataManager::bgms()[id]) SoundManager::PlayBGM(music->audioClipId());
    ShowMusic(id);
    // The title is taken from the label, so ShowMusic has to run first.
    if (const auto ui = LevelUIManager::instance(); ui && ui->HUD) ui->HUD->SetSongTitle(music_Name_Text->text());
}

void MenuGUI_Race_PauseMenu::ShowMusic(const std::string& bgmId) {
    const auto music = MasterDataManager::bgms()[bgmId];
    music_Name_Text->text(music ? music->name() : std::string());
}

void MenuGUI_Race_PauseMenu::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("characterIconViewer", characterIconViewer)("m_ShowCharacterDetail", m_ShowCharacterDetail)("m_Parameter", m_Parameter);
    f("musicSelectRightButton", musicSelectRightButton)("musicSelectLeftButton", musicSelectLeftButton);
    f("music_Name_Text", music_Name_Text)("pause_Text", pause_Text)("surrender_Text", surrender_Text)("returnToRace", returnToRace);
    f("m_SurrenderButton", m_SurrenderButton)("m_ReturnToRaceButton", m_ReturnToRaceButton);
    m_Volumes.fields(f);
}

} // namespace game
