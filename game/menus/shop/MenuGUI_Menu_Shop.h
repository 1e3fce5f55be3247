#pragma once
#include "engine/device/Adverts.h"
#include "game/ui/lists/MenuGUI_MenuListBase.h"

namespace engine {
class Button;
class Image;
}

namespace game {

/// Fuel and room for neon, and the way to the exchange. Where a device shows adverts, whoever watches one gets something.
class MenuGUI_Menu_Shop : public MenuGUI_MenuListBase {
public:
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) override;
    void fields(Fields& f) override;

protected:
    void RegisterListItems() override;
    void OnPushAndroidBackButton() override { GoHomeByBackKey(); }

private:
    // --- for neon; one question at a time -----------------------------------------------------------------------------
    void Begin(FrameTask purchase);
    FrameTask RecoverStamina();
    FrameTask EnhanceAgentBox();
    FrameTask EnhanceExteriorPattern();
    /// Pays the price and does it, then says so.
    FrameTask Charge(int price, std::string isSufficientMessage, std::function<void()> isSufficientFunction);

    // --- for an advert ------------------------------------------------------------------------------------------------
    void OnClickAdReward();
    FrameTask ShowAdReward();
    static FrameTask WaitForAdvert();
    static FrameTask Watch(AdvertResult& result);
    FrameTask GiveAdReward();

    Ref<Sprite> m_RecoveryStaminaIcon, m_EnhanceAgentBoxIcon, m_EnhanceExteriorPatternIcon, m_ExchangeIcon;
    Ref<Button> m_RewardBanner;                               // hidden without adverts
    Ref<Image> m_RewardImage;
    TaskHandle m_Buying;
};

} // namespace game
