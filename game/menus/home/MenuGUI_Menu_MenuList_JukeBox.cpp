#include "game/menus/home/MenuGUI_Menu_MenuList_JukeBox.h"
#include "engine/animation/Animator.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/Slider.h"
#include "engine/interface/controls/Toggle.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Random.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/OtherMasters.h"
#include "game/gamedata/status/OptionState.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/sound/SoundManager.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/MenuListWords.h"

namespace game {

FrameTask MenuGUI_Menu_MenuList_JukeBox::Initialize(bool isStart, bool isTriggerBackButton) {
    prePlayedBgmId = SoundManager::isPlayingBGMId();
    preBgmVolume = SoundManager::bgmVolume();
    if (isStart) ListenToControls();

    isActiveInput = false;
    currentSelectingBgmIndex = currentPlayBgmIndex = -1;
    isNotPlayed = isStopping = true;
    isChangeProgress = false;
    musicName->text("- - -");
    m_ArtistName->text("-----");
    m_PlayStopToggle->isOn(false);
    m_RandomToggle->isOn(OptionState::jukeBoxOnRandom());
    m_RepeatToggle->isOn(OptionState::jukeBoxOnRepeat());
    m_VolumeSlider->value(OptionState::jukeBoxVolume());
    m_PlayProgressSlider->Range(0, 0);
    SetBGMPlayProgress(0);
    isOpenInterPanel = true;
    animator()->SetBool("ShowInterPanel", true);
    animator()->SetTrigger("ResetInterPanel");

    co_await MenuGUI_ListBase::Initialize(isStart, isTriggerBackButton);
    isActiveInput = true;
}

void MenuGUI_Menu_MenuList_JukeBox::OnHideStarted() {
    MenuGUI_ListBase::OnHideStarted();
    HideArtwork();
    OptionState::SavePrefs();
}

FrameTask MenuGUI_Menu_MenuList_JukeBox::OnHide(bool isDestroy) {
    if (!isNotPlayed) {
        RestoreVolume();
        SoundManager::StopBGM();
        AssetListManager::bgmClipData->ClearCache({prePlayedBgmId});
        if (!prePlayedBgmId.empty()) SoundManager::PlayBGM(prePlayedBgmId, true);
    }
    return MenuGUI_ListBase::OnHide(isDestroy);
}

/// A scene change has taken it away while it played; the next scene has music of its own.
void MenuGUI_Menu_MenuList_JukeBox::OnDestroyed() {
    if (!isNotPlayed && SoundManager::instance()) RestoreVolume();
    MenuGUI_ListBase::OnDestroyed();
}

void MenuGUI_Menu_MenuList_JukeBox::RestoreVolume() {
    isNotPlayed = true;
    SoundManager::isLoopBGM(true);
    SoundManager::bgmVolume(preBgmVolume);
}

// --- rows -----------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_MenuList_JukeBox::RegisterListItems() {
    for (const auto& music : MasterDataManager::bgms())
        if (ConfigDatas::IsInternalBGM(music->id()) || status()->savedata->bgmState[music->id()]) listItems().emplace_back(music);
}

void MenuGUI_Menu_MenuList_JukeBox::UpdateItem(MenuGUIListItem& item) {
    const ComponentsPackage& row = item.componentPackage();
    listItems().at(size_t(item.index)).ShowOn(row);
    const bool isSelected = item.index == currentSelectingBgmIndex;
    row.GetComponentSkinner("Selection")->SetSkins(isSelected);
    row.GetButton("Button")->interactable(!isSelected);
    item.onLongClick = [this](int index) { ShowArtwork(listItems().at(size_t(index)).artwork); };
}

void MenuGUI_Menu_MenuList_JukeBox::OnClickButton(int index) {
    currentSelectingBgmIndex = index;
    Reflesh();
    if (!isNotPlayed) SetSelectingBGM();
}

// --- controls -------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_MenuList_JukeBox::ListenToControls() {
    const auto onClick = [this](const Ref<Button>& button, auto action) {
        button->onClick.Add(this, [action] {
            PresetAudio::PlayButtonSE();
            action();
        });
    };
    onClick(nextButton, [this] {
        if (!isNotPlayed) PlayNextBGM();
    });
    onClick(beforeButton, [this] {
        if (!isNotPlayed) PlayBeforeBGM();
    });
    onClick(m_InterPanelOpenCloseButton, [this] { ShowInterPanel(!isOpenInterPanel); });
    m_ArtworkShowButton->onClick.Add(this, [this] { HideArtwork(); });

    const auto onChanged = [this](const Ref<Toggle>& toggle, auto action) {
        toggle->onChanged.Add(this, [this, action](bool isOn) {
            if (!isActiveInput) return;
            PresetAudio::PlayButtonSE();
            action(isOn);
        });
    };
    onChanged(m_PlayStopToggle, [this](bool isPlay) { OnChangePlay(isPlay); });
    onChanged(m_RandomToggle, [](bool isOn) { OptionState::jukeBoxOnRandom(isOn); });
    onChanged(m_RepeatToggle, [this](bool isOn) {
        OptionState::jukeBoxOnRepeat(isOn);
        if (!isNotPlayed) SoundManager::isLoopBGM(isOn);
    });
    m_VolumeSlider->onChanged.Add(this, [this](float volume) {
        if (!isActiveInput) return;
        OptionState::jukeBoxVolume(volume);
        if (!isNotPlayed) SoundManager::bgmVolume(volume);
    });
}

void MenuGUI_Menu_MenuList_JukeBox::OnChangePlay(bool isPlay) {
    if (std::exchange(isNotPlayed, false)) {
        SoundManager::bgmVolume(OptionState::jukeBoxVolume());
        SoundManager::isLoopBGM(OptionState::jukeBoxOnRepeat());
    }
    if (currentSelectingBgmIndex < 0) {
        currentSelectingBgmIndex = 0;
        Reflesh();
    }
    isStopping = !isPlay;
    if (!isPlay) SoundManager::PauseBGM();
    else if (currentSelectingBgmIndex == currentPlayBgmIndex && SoundManager::playedBGMLength() > 0) SoundManager::ResumeBGM();
    else PlayBGM(currentSelectingBgmIndex);
}

void MenuGUI_Menu_MenuList_JukeBox::SetSelectingBGM() {
    isActiveInput = false;
    m_PlayStopToggle->isOn(!isStopping && currentSelectingBgmIndex == currentPlayBgmIndex);
    isActiveInput = true;
}

void MenuGUI_Menu_MenuList_JukeBox::ShowInterPanel(bool isOpen) {
    if (animator()->playing(1)) return;
    isOpenInterPanel = isOpen;
    animator()->SetBool("ShowInterPanel", isOpen);
}

static void PlayArtworkSE(float pitch) { SoundManager::ChangeSEPitch(SoundManager::PlaySE("SE_MN_00000011"), pitch); }

void MenuGUI_Menu_MenuList_JukeBox::ShowArtwork(const std::shared_ptr<AssetRequiest<Sprite>>& artwork) {
    m_ArtworkBig->SetThumbnailAsync(artwork);
    animator()->SetBool("ShowArtwork", true);
    PlayArtworkSE(1);
}

void MenuGUI_Menu_MenuList_JukeBox::HideArtwork() {
    animator()->SetBool("ShowArtwork", false);
    PlayArtworkSE(0.7f);
}

// --- music ----------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_MenuList_JukeBox::PlayBGM(int playBgmIndex) {
    const BgmMaster& music = *listItems().at(size_t(playBgmIndex)).music;
    SoundManager::PlayBGM(music.audioClipId());
    AssetListManager::bgmClipData->UnloadCache({music.audioClipId(), prePlayedBgmId});        // a song takes much memory
    musicName->text(music.name());
    m_ArtistName->text(music.artistName());
    currentPlayBgmIndex = playBgmIndex;
    isStopping = false;
    SetBGMPlayProgress(0);
    SetSelectingBGM();
}

void MenuGUI_Menu_MenuList_JukeBox::PlayNextBGM() { PlayBGM((currentPlayBgmIndex + 1) % CountListItems()); }

void MenuGUI_Menu_MenuList_JukeBox::PlayBeforeBGM() {
    const bool isEarly = SoundManager::playedBGMProgress() < BeforeBgmChangeTrackLength;
    const int before = currentPlayBgmIndex > 0 ? currentPlayBgmIndex - 1 : CountListItems() - 1;
    PlayBGM(isEarly ? before : currentPlayBgmIndex);
}

void MenuGUI_Menu_MenuList_JukeBox::PlayRandomBGM() {
    const int others = CountListItems() - 1;
    PlayBGM(others > 0 ? (currentPlayBgmIndex + 1 + Dice().Range(0, others)) % CountListItems() : currentPlayBgmIndex);
}

void MenuGUI_Menu_MenuList_JukeBox::StopWithoutClip() {
    if (std::exchange(isStopping, true)) return;
    SoundManager::StopBGM();
    SetSelectingBGM();
}

void MenuGUI_Menu_MenuList_JukeBox::UpdateAfter() {
    MenuGUI_ListBase::UpdateAfter();
    if (isNotPlayed || SoundManager::isLoadingBGM()) return;
    const float length = SoundManager::playedBGMLength();
    if (length <= 0) return StopWithoutClip();
    if (isStopping) SoundManager::PauseBGM();                 // it has only now arrived
    if (m_PlayProgressSlider->most() != length) m_PlayProgressSlider->Range(0, length);

    FollowProgressChange();
    if (isStopping || isChangeProgress) return;
    if (SoundManager::isPlayingBGM()) SetBGMPlayProgress(SoundManager::playedBGMProgress());
    else OptionState::jukeBoxOnRandom() ? PlayRandomBGM() : PlayNextBGM();
}

// --- position -------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_MenuList_JukeBox::FollowProgressChange() {
    const bool isHeld = m_PlayProgressSlider->state() == ControlState::Pressed;
    if (!isHeld && !isChangeProgress) return;
    const float wanted = m_PlayProgressSlider->value();
    if (isHeld && !isChangeProgress) SoundManager::PauseBGM();
    isChangeProgress = isHeld;
    SetBGMPlayProgress(wanted);
    if (isHeld) return;
    SoundManager::playedBGMProgress(std::min(wanted, SoundManager::playedBGMLength() - TrackEndTimeDifference));
    if (!isStopping) SoundManager::ResumeBGM();
}

/// In whole seconds: the picture stays as it is meanwhile.
void MenuGUI_Menu_MenuList_JukeBox::SetBGMPlayProgress(float seconds) {
    const int played = int(seconds), remaining = int(m_PlayProgressSlider->most()) - played;
    if (!isChangeProgress) m_PlayProgressSlider->value(float(played));
    for (const auto& [view, time] : {std::pair(m_PlayProgressStartToCurrent, played), {m_PlayProgressCurrentToEnd, remaining}}) {
        view->format(MenuListWord.MenuGUI_Menu_MenuList_JukeBox.jukeBoxSecondFormat);
        view->ReplaceValues({time / 60, time % 60});
        view->Apply();
    }
}

void MenuGUI_Menu_MenuList_JukeBox::fields(Fields& f) {
    MenuGUI_ListBase::fields(f);
    f("musicName", musicName)("m_ArtistName", m_ArtistName)("m_PlayStopToggle", m_PlayStopToggle)("nextButton", nextButton);
    f("beforeButton", beforeButton)("m_RepeatToggle", m_RepeatToggle)("m_RandomToggle", m_RandomToggle);
    f("m_InterPanelOpenCloseButton", m_InterPanelOpenCloseButton)("m_PlayProgressSlider", m_PlayProgressSlider);
    f("m_PlayProgressStartToCurrent", m_PlayProgressStartToCurrent)("m_PlayProgressCurrentToEnd", m_PlayProgressCurrentToEnd);
    f("m_VolumeSlider", m_VolumeSlider)("m_ArtworkShowButton", m_ArtworkShowButton)("m_ArtworkBig", m_ArtworkBig);
}

} // namespace game
