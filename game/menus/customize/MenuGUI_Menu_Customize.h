#pragma once
#include "game/menus/customize/MenuGUI_IncludeCar.h"
#include "game/ui/widgets/fields/ValueFields.h"

namespace game {

class LRSlideButtonField;
class ParameterViewer;

/// The player's cars, one at a time with one of its looks and one of its sets of parts. What is chosen here counts in races, once the
/// player has taken the car's seat. From here looks and parts are changed.
class MenuGUI_Menu_Customize : public MenuGUI_IncludeCar {
public:
    void OnPreInitialize(bool isStart, bool isTriggerBackButton) override;
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    FrameTask OnHide(bool isDestroy) override;
    FrameTask CallBackTutorialSettings() override;
    void fields(Fields& f) override;

protected:
    bool RegisterInitializeLoadCar(bool isStart, bool isTriggerBackButton) override;
    void OnPushAndroidBackButton() override { GoHomeByBackKey(); }

private:
    struct TitleInLRSlideButtonField {
        Ref<LRSlideButtonField> m_Selector;
        Ref<Label> m_Title;
        void Reflesh() const;
        void fields(Fields& f);
    };

    /// None when the player has no car at all.
    Car currentSelectCarState() const;
    void ShowCar();
    void ConnectSelectors();
    void ConnectButtons();

    // Each gives the number that is shown, from 1. 0: nothing but the number is asked for.
    int ChangeCar(int direction);
    int ChangeExteriorPattern(int direction);
    int ChangePerformancePattern(int direction);

    void RideThisCar();
    void OpenExterior();
    void OpenPerformance();

    TitleInLRSlideButtonField m_Car, m_ExteriorPattern, m_PerformancePattern;
    Ref<ParameterViewer> m_CarParameter;
    TitleInButtonField m_ExteriorChange, m_PerformanceChange, m_RideThisCar, m_ViewCar;
    int currentSelectCarIndex = 0;                            // among the player's cars
};

} // namespace game
