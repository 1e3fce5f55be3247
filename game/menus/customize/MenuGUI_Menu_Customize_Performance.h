#pragma once
#include "game/menus/customize/MenuGUI_PerformanceListBase.h"

namespace engine {
class Camera;
}

namespace game {

class FluctuationParameterViewer;
class SceneObjectSlider;
class SlideTitleField;
class TextAutoFormat;

/// Fits one of a car's sets of parts, slot by slot, with the car in view. A tap tries a part and shows what it would change; another
/// slot puts it back.
class MenuGUI_Menu_Customize_Performance : public MenuGUI_PerformanceListBase {
public:
    enum class PerformanceType : int { Engine, Airfilter, Turbo, Transmission, Suspention, CustomTire };
    static constexpr int maxPerformanceType = 6;

    // Which set of which of the player's cars, for whoever opens it.
    int currentSelectCar = 0;
    int currentSelectPerformanceState = 0;

    bool hideCommonBackground() const override { return true; }
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    FrameTask OnHide(bool isDestroy) override;
    FrameTask CallBackTutorialSettings() override;
    void OnDestroyed() override;
    void fields(Fields& f) override;

protected:
    void AwakeAfter() override;
    void LateUpdateAfter() override;
    bool isExtractEnabled() const override { return false; }
    /// All that don't fit into the slot.
    void RegisterIgnoreItems() override;
    void JustBeforeReloadAndSort(bool isStart, bool isTriggerBackButton) override;
    void ApplyIcon(MenuGUIListItem& item) override;
    void OnClickIcon(int num) override;
    void OnLongClickIcon(int num) override;

private:
    struct Slot;
    static const Slot& SlotOf(PerformanceType type);
    const Slot& slot() const { return SlotOf(currentPartsType); }
    /// In the save data; none when there is no such set.
    std::shared_ptr<PerformanceCustomState> currentPerformanceCustomState() const;
    // By the slot that is shown.
    const std::string& currentSelectItemId() const;
    const std::string& currentSetuppedItemId() const;

    void ConnectControls();
    void ChangeSlot(int step);
    void Install();
    void UpdateParameterView();

    Ref<FluctuationParameterViewer> m_Parameter;
    TitleInButtonField m_SetupButton;
    Ref<TextAutoFormat> m_SelectingPartsName;
    Ref<SceneObjectSlider> m_SelectingPartsRarity;
    Ref<SceneObject> m_GarageTargetFollow;                    // a template: stands where the car stands, and looks at it
    Ref<Camera> m_Eye;                                        // its camera
    float m_FieldOfView = 0;                                  // as the template has it
    Ref<SceneObject> m_CarView, m_SlideView;
    Ref<SlideTitleField> m_SlideTitle;

    PerformanceCustomState currentPerformanceState, backupPerformanceState;   // with the part that is tried, and as fitted
    PerformanceType currentPartsType = PerformanceType::Engine;
    bool tutorial_OnClickEngine = false;                      // a better engine than everybody's
};

} // namespace game
