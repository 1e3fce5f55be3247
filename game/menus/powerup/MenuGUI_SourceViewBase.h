#pragma once
#include "game/gamedata/status/ItemStates.h"
#include "game/menus/powerup/Synthesis.h"
#include "game/ui/screens/MenuGUIContentBase.h"

namespace engine {
class Button;
class Label;
class Slider;
class Toggle;
}

namespace game {

class CharacterIconViewer;
class ComponentSkinner;
class FluctuationParameterViewer;
class MaterialItems;
class PartsIconViewer;
class TextAutoFormat;

/// Where a power-up is put together and done: the base with what will come of it, and below it what is used up, either others of its
/// kind or items.
template <class State> class MenuGUI_SourceViewBase : public MenuGUIContentBase {
public:
    using Item = std::shared_ptr<State>;

    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    FrameTask OnMoveScreenTriggeredCommon(std::string commonKey) override;
    void fields(Fields& f) override;

protected:
    virtual std::string listKey() const = 0;                  // of the screen where the base is chosen
    virtual const std::string& materialWord() const = 0;
    virtual void UpdateParameterView(const Synthesis<State>& synthesis);
    virtual FrameTask ShowResultDialog(Item before, Item after) = 0;

private:
    using IconViewer = std::conditional_t<std::is_same_v<State, AgentState>, CharacterIconViewer, PartsIconViewer>;

    void ListenToControls();
    void ListenToTab(const Ref<Toggle>& tab, bool isCannibals);
    void ListenToCounter(const Ref<MaterialItems>& counter, PowerUpItemType type, int* chosen, ItemCount ItemState::* owned);
    void ResetView();
    void ShowMaterials(bool isCannibals);
    void OnChangedParameters();
    FrameTask SyntheticLogic();
    std::string Question(const Synthesis<State>& synthesis) const;

    Ref<Toggle> m_CannibalsMaterialToggle, m_ItemMaterialToggle;
    std::vector<Ref<Button>> sourceSelectButtons;
    Ref<Button> syntheticStartButton, materialSelectButton;
    Ref<Label> basedNameLabel, m_Level, getExpLabel, needCacheLabel;
    Ref<IconViewer> m_BasedIcon;
    Ref<TextAutoFormat> m_NextLevelRequiedExp;
    Ref<FluctuationParameterViewer> m_BasedParameter;
    Ref<Slider> m_CurrentExpGauge, m_AfterIncreaseExpGauge;   // the first lies on the other
    Ref<ComponentSkinner> needCacheSkinner;                   // 1: the player has less
    Ref<SceneObject> m_CannibalsRoot, itemRoot;
    std::vector<Ref<IconViewer>> m_MaterialCannibalsIcon;
    Ref<MaterialItems> powerUpItemS, powerUpItemM, powerUpItemL;

    bool m_IsFilling = false;                                 // the tabs are not changed by the player
    TaskHandle m_Synthesis;
};

} // namespace game
