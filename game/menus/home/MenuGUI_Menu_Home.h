#pragma once
#include "game/gamedata/Assortement.h"
#include "game/gamedata/master/Forward.h"
#include "game/menus/customize/MenuGUI_IncludeCar.h"
#include "game/ui/base/MenuGUIAnimatorState.h"

namespace engine {
class Button;
class Label;
}

namespace game {

class AgentState;
class CharacterIconViewer;
class MenuGUISlideBanner;
class ParameterViewer;

/// The menu's first screen: the player's car, those who ride along, what is new, and the way to the next race.
class MenuGUI_Menu_Home : public MenuGUI_IncludeCar {
public:
    void OnPreInitialize(bool isStart, bool isTriggerBackButton) override;
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void OnShowCompleted() override;
    FrameTask CallBackTutorialSettings() override;
    FrameTask OnHide(bool isDestroy) override;
    void RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) override;
    void fields(Fields& f) override;

protected:
    bool RegisterInitializeLoadCar(bool isStart, bool isTriggerBackButton) override;
    /// Asks whether to leave for the title.
    void OnPushAndroidBackButton() override;

private:
    /// One of the agents who ride along.
    struct CharacterIconButton {
        Ref<CharacterIconViewer> m_Icon;
        Ref<Button> m_Button;
        void fields(Fields& f);
    };

    /// In each run of the game, the notices open once by themselves.
    bool isNotShowInitialInfomation() const;
    /// Once in each run, as long as the player has never raced.
    bool isTutorialOffered() const;
    bool showsCar() const;
    FrameTask OfferTutorial();
    /// None for an empty place.
    static std::shared_ptr<AgentState> GetDeckAgent(int index);

    void ListenToButtons();
    FrameTask FetchInfomations();
    void ShowDeckAndCar();
    void RefleshBalloons();
    void ShowParameters();
    void ToggleParameters();
    void OpenInfomations();
    void OpenAgent(int index);
    void OnClickHomeBanner(const Ref<BannerMaster>& banner);
    void OpenGacha(GachaType type);

    std::vector<CharacterIconButton> m_Characters;            // by their places in the deck
    Ref<Label> playerCarName;
    Ref<Button> stageButton, presentButton, infomationButton, menuButton, m_ParametersShowButton;
    Ref<ParameterViewer> m_Parameter;
    std::vector<Ref<SceneObject>> newBalloon;                 // notices, presents
    Ref<MenuGUISlideBanner> m_SlideBanner;
    MenuGUIAnimatorState parameterShowAnimationState;
    TaskHandle m_GoingBackTitle, m_FetchingInfomations;
};

} // namespace game
