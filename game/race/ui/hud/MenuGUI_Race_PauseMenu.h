#pragma once
#include "game/ui/dialogs/MenuGUIDialogBase.h"
#include "game/ui/widgets/fields/VolumeSliderField.h"

namespace engine {
class LongTapGesture;
}

namespace game {

class CharacterIconViewer;
class ParameterViewer;

/// Opens over a race that stands still. It is kept for the next pause.
class MenuGUI_Race_PauseMenu : public MenuGUIDialogBase<DialogProgressBasic> {
public:
    enum Result { ReturnToRace, Surrender };

    /// `resultFunction` hears whether the player gives up. Without such a dialog the race goes on.
    static FrameTask ShowPauseMenu(std::function<void(bool isSurrender)> resultFunction);

    void On_Click_Left_Music();
    void On_Click_Right_Music();

    void OnDestroyed() override;
    void fields(Fields& f) override;

protected:
    bool isCachingPossible() const override { return true; }
    void OnShowStarted() override;
    void OnCloseCompleted() override;
    void UpdateAfter() override { m_Volumes.Update(); }
    void OnPushAndroidBackButton() override;
    bool hearsBackKey() const override;

private:
    void Initialize();
    void ShowAgents();
    void InitializeMusic();
    void SetPlayBGM(int nextBgmIndex);
    void ShowMusic(const std::string& bgmId);

    std::vector<Ref<CharacterIconViewer>> characterIconViewer;
    std::vector<Ref<LongTapGesture>> m_ShowCharacterDetail;   // one for each icon
    Ref<ParameterViewer> m_Parameter;
    Ref<Button> musicSelectRightButton, musicSelectLeftButton;
    Ref<Label> music_Name_Text;
    Ref<Label> pause_Text, surrender_Text, returnToRace;
    Ref<Button> m_SurrenderButton, m_ReturnToRaceButton;
    VolumeSliders m_Volumes;

    std::vector<std::string> haveBgmId;                       // the player's race music
    int preBgmIndex = -1;                                     // the one that plays; -1: none of them
    bool isInitialize = false;
};

} // namespace game
