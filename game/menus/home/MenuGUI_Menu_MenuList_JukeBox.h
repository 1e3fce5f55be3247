#pragma once
#include "game/menus/home/Song.h"
#include "game/ui/lists/MenuGUI_ListBase.h"

namespace engine {
class Button;
class Slider;
class Toggle;
}

namespace game {

class GenericIconViewer;
class TextAutoFormat;

/// Plays the music that the player owns. The menu's music goes on until the first song is started, and comes back in the end.
///
/// The chosen row and the song that plays are two things: a tap on a row only chooses, and what follows by itself chooses nothing.
class MenuGUI_Menu_MenuList_JukeBox : public MenuGUI_ListBase<Song> {
public:
    static constexpr float BeforeBgmChangeTrackLength = 5;    // seconds; later, "previous" begins the same song again
    static constexpr float TrackEndTimeDifference = 0.01f;    // seconds; no finger gets nearer to the end

    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void OnHideStarted() override;
    FrameTask OnHide(bool isDestroy) override;
    void OnDestroyed() override;
    void fields(Fields& f) override;

protected:
    void RegisterListItems() override;
    void UpdateItem(MenuGUIListItem& item) override;
    void OnClickButton(int index) override;
    void UpdateAfter() override;

private:
    // --- the controls -----------------------------------------------------------------------------------------------
    void ListenToControls();
    void OnChangePlay(bool isPlay);
    /// The switch says whether the chosen row plays.
    void SetSelectingBGM();
    void ShowInterPanel(bool isOpen);
    void ShowArtwork(const std::shared_ptr<AssetRequiest<Sprite>>& artwork);
    void HideArtwork();

    // --- the music --------------------------------------------------------------------------------------------------
    /// From its beginning.
    void PlayBGM(int playBgmIndex);
    void PlayNextBGM();
    void PlayBeforeBGM();
    void PlayRandomBGM();
    /// The song never came.
    void StopWithoutClip();
    /// As the menu has it, which also plays its music round and round.
    void RestoreVolume();

    // --- the position -----------------------------------------------------------------------------------------------
    /// A finger on the slider holds the music; where it leaves, the music goes on.
    void FollowProgressChange();
    void SetBGMPlayProgress(float seconds);

    Ref<Label> musicName, m_ArtistName;
    Ref<Toggle> m_PlayStopToggle, m_RepeatToggle, m_RandomToggle;
    Ref<Button> nextButton, beforeButton, m_InterPanelOpenCloseButton, m_ArtworkShowButton;
    Ref<Slider> m_PlayProgressSlider, m_VolumeSlider;
    Ref<TextAutoFormat> m_PlayProgressStartToCurrent, m_PlayProgressCurrentToEnd;
    Ref<GenericIconViewer> m_ArtworkBig;

    int currentSelectingBgmIndex = -1;                        // the chosen row; -1: none
    int currentPlayBgmIndex = -1;                             // the row of the present song
    std::string prePlayedBgmId;                               // the menu's music
    float preBgmVolume = 0;
    bool isNotPlayed = true;                                  // the music is still the menu's
    bool isStopping = true;
    bool isChangeProgress = false;
    bool isOpenInterPanel = true;
    bool isActiveInput = false;                               // false: the screen itself moves the controls
};

} // namespace game
