#pragma once
#include "game/gamedata/master/Forward.h"
#include "game/ui/screens/MenuGUIContentBase.h"
#include "game/ui/widgets/viewers/SkillViewer.h"

namespace engine {
class Button;
class Image;
class Slider;
class Toggle;
}

namespace game {

class AgentState;
class CharacterIconViewer;
class ComponentSkinner;
class DescriptionViewer;
class ParameterViewer;
class SlideTitleField;
class TextAutoFormat;

/// All about one agent: the picture, and below it one of three pages of facts. Whoever opens it says whom it shows.
class MenuGUI_Menu_Agent_Detail : public MenuGUIContentBase {
public:
    static constexpr int MaxViewState = 3;                    // pages

    /// `isLockEnabled`: the lock is seen; `isLockChangeEnabled`: and can be used.
    void SetAgent(std::shared_ptr<AgentState> agentState, bool isLockEnabled, bool isLockChangeEnabled);
    /// Somebody whom the player need not have, with all that can be reached.
    void SetAgent(const Ref<AgentMaster>& agentMaster, bool isUnlock);
    const std::shared_ptr<AgentState>& agentState() const { return m_AgentState; }

    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void OnShowCompleted() override;
    FrameTask OnHide(bool isDestroy) override;

    void fields(Fields& f) override;

private:
    // --- controls ---------------------------------------------------------------------------------------------------
    void ListenToControls();
    void ShowStandingImage(bool isShown);
    void SetLock(bool isLock);
    /// The player's own, if there is one: after a lottery a copy may be shown.
    std::shared_ptr<AgentState> OwnedAgent() const;
    void SetViewState(int state, int direction);
    FrameTask WaitForSlide();

    // --- what is shown ----------------------------------------------------------------------------------------------
    FrameTask LoadStandingImage(std::string overrallImageId);
    void ShowGrowth(const AgentMaster& master);
    void ShowDescriptions(const AgentMaster& master);

    Ref<CharacterIconViewer> m_CharacterIcon;
    Ref<Label> m_AgentName;
    Ref<Toggle> m_ChangeLockToggle;
    std::vector<Ref<Image>> m_StandingImages;
    Ref<Button> m_ShowStandingImageButton, m_HideStandingImageButton;
    Ref<SlideTitleField> m_SlideTitle;
    Ref<TextAutoFormat> m_Level, m_MaxLevel, m_NextLevelRemaingExp;
    Ref<Slider> m_Exp;
    Ref<ParameterViewer> m_Parameters;
    SkillViewer::Viewers m_SkillViewers;
    std::vector<Ref<DescriptionViewer>> m_DescriptionViews;   // for everybody, for the highest level
    Ref<ComponentSkinner> m_AttributeSkinner;                 // colours the poster: blue, red, yellow, green, white

    std::shared_ptr<AgentState> m_AgentState;
    std::optional<bool> isUnlock;                             // of the descriptions; none: by the level
    bool m_LockToggleEnabled = true, m_IsLockChangeEnabled = true;
    int currentViewState = 0;
    MenuGUIAnimatorState agentImageShow, viewSlideChanging;
    TaskHandle m_Slide;
    bool m_IsFilling = false;                                 // the lock is not changed by the player
};

} // namespace game
