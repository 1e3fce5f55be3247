#pragma once
#include "game/menus/gacha/GachaOffer.h"
#include "game/ui/base/MenuGUIAnimatorState.h"
#include "game/ui/screens/MenuGUIContentBase.h"

namespace engine {
class Button;
class Image;
class Label;
class Sprite;
class SwipeGesture;
class Toggle;
}

namespace game {

/// The lotteries: a tab for each, with its banners and the ways to draw from it.
class MenuGUI_Menu_Gacha : public MenuGUIContentBase {
public:
    /// With which one it opens: chosen by whoever opens it.
    GachaType currentGachaType = GachaType::Agent;

    void OnPreInitialize(bool isStart, bool isTriggerBackButton) override;
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    FrameTask CallBackTutorialSettings() override;
    FrameTask OnHide(bool isDestroy) override;
    void operations(Operations& o) override;
    void fields(Fields& f) override;

protected:
    void OnPushAndroidBackButton() override { GoHomeByBackKey(); }
    /// Not while it draws.
    bool hearsBackKey() const override { return MenuGUIContentBase::hearsBackKey() && !m_Purchase.running(); }

private:
    struct GachaButtonField {
        Ref<Button> m_Button;
        Ref<Label> m_CostValue;
        void fields(Fields& f);
    };
    static constexpr size_t tabCount = 4;

    // --- tabs -------------------------------------------------------------------------------------------------------
    void ListenToControls();
    GachaType TypeToOpen(bool isTriggerBackButton) const;
    void SelectTab(GachaType type);
    FrameTask ChangeTabLogic(GachaType type);
    void SetGachaField(GachaType type);
    /// What the navigator says, with the odds below it.
    std::string Message(GachaType type) const;

    // --- banners ----------------------------------------------------------------------------------------------------
    void RestartBanner();
    FrameTask LoadBanners();
    void PageBanner(int pages);
    /// Called by the animation while no banner can be seen.
    void OnChangeBanner();

    // --- drawing ----------------------------------------------------------------------------------------------------
    FrameTask Purchase(size_t offer);
    FrameTask PlayAgentGacha();
    FrameTask PlayExteriorGacha();
    FrameTask PlayPerformanceGacha();

    std::array<Ref<Toggle>, tabCount> m_Tabs;                 // by `GachaType`
    std::array<GachaButtonField, GachaOffer::Count> m_Buttons;
    Ref<SceneObject> oneOrTenGachaRoot, ticketGachaRoot;
    Ref<Label> m_EmptyButtonPlaceholder, m_CharacterMessage;
    Ref<Button> m_AdSlideLButton, m_AdSlideRButton;
    Ref<SwipeGesture> m_AdChangeSwipe;
    Ref<Image> m_AdBannerImage;

    std::array<GachaOffer, GachaOffer::Count> m_Offers;       // of the lottery that is shown
    bool isActiveInput = false;                               // false while the screen itself lights a tab
    TaskHandle m_Purchase;
    MenuGUIAnimatorState gachaTabChangeAnimationState, waitBannerStartAnimation;

    std::vector<Ref<Sprite>> gachaBannerSprites;
    int currentGachaBanner = 0;
    int m_PagesToTurn = 0;                                    // with the next change
    TaskHandle m_LoadBanners;
};

} // namespace game
