/*
 * Keeps the pictures and colours that menu screens share in one record and hands them out through
 * static functions, so callers need not hold the record. The members are private, are listed by
 * fields() and leave as copies. Two kinds of default meet here: the initial values below count
 * when a record exists, the fallbacks of the getters when there is none.
 */
#pragma once
#include "engine/picture/things/Sprite.h"
#include "game/foundation/Singleton.h"
#include "game/gamedata/Assortement.h"

namespace game {

/// Pictures and colours that the menus share. Without the record, pictures are none and colours transparent.
class MenuGUIConstDatas : public InternalSingletonDataAsset<MenuGUIConstDatas> {
public:
    /// None for anything but performance parts.
    static Ref<Sprite> GetPerformancePartsExtractIcon(PartsType type);
    // The id is turned into its type first and then answered as above.
    static Ref<Sprite> GetPerformancePartsExtractIcon(const std::string& id);

    // What presents and rewards show.
    static Ref<Sprite> cacheIcon();
    static Ref<Sprite> billingCurrencyIcon();
    static Ref<Sprite> bgmIcon();
    static Ref<Sprite> carIcon();
    static Ref<Sprite> staminaIcon();
    static Ref<Sprite> garageIcon();
    static Ref<Sprite> GetTicketIcon(TicketType ticketType);
    static Ref<Sprite> GetPowerUpItemIcon(PowerUpItemType powerUpItemType);

    // On courses and areas.
    static Ref<Sprite> GetTrophyIcon(TrophyType trophyType);
    static Ref<Sprite> completedStatusIcon();
    static Ref<Sprite> newStatusIcon();
    static Ref<Sprite> clearedStatusIcon();

    /// Shows nothing, in place of a picture that is on its way.
    static Ref<Sprite> clear();

    // A type without a colour of its own gets the one for news.
    static Colour GetInfomationColor(InfomationType type);
    /// Transparent for what has no colour.
    static Colour GetAttributeColor(AttributeType type);
    // A copy of the list, empty without the record.
    static std::vector<Colour8> systemPalettes();
    static Colour carViewCameraBackground();

    void fields(Fields& f) override;

private:
    Ref<Sprite> m_PerformanceEngineExtractIcon, m_PerformanceCustomTireExtractIcon, m_PerformanceSuspensionExtractIcon;
    Ref<Sprite> m_PerformanceTransmissionExtractIcon, m_PerformanceAirFilterExtractIcon, m_PerformanceTurboExtractIcon;
    // These five start opaque, so a record that sets none of them still tells the types apart;
    // without a record they are transparent all the same.
    Colour m_MentenanceInfomationColor{0.51f, 0, 0.98f, 1};
    Colour m_UpdateInfomationColor{0.98f, 0.35f, 0.08f, 1};
    Colour m_CampainInfomationColor{0.39f, 0.71f, 0.24f, 1};
    Colour m_EventInfomationColor{0.38f, 0.67f, 0.78f, 1};
    Colour m_NewsInfomationColor{0.19f, 0.35f, 0.82f, 1};
    Ref<Sprite> m_CachePresentIcon, m_BillingCurrencyPresentIcon, m_BgmPresentIcon, m_CarPresentIcon, m_GaragePresentIcon;
    Ref<Sprite> m_StaminaPresentIcon, m_TicketPresentIcon, m_Ticket4PresentIcon, m_Ticket5PresentIcon;
    Ref<Sprite> m_PowerUpItemSPresentIcon, m_PowerUpItemMPresentIcon, m_PowerUpItemLPresentIcon;
    std::vector<Colour8> m_SystemPalettes;
    Ref<Sprite> m_BronzTrophyIcon, m_SilverTrophyIcon, m_GoldTrophyIcon;
    Ref<Sprite> m_CompletedStatusIcon, m_NewStatusIcon, m_ClearedStatusIcon;
    // These start transparent, so an attribute looks the same whether its colour is unset or the
    // record is missing.
    Colour m_AttributeBlueColor = Colour::Clear, m_AttributeRedColor = Colour::Clear, m_AttributeYellowColor = Colour::Clear;
    Colour m_AttributeGreenColor = Colour::Clear, m_AttributeWhiteColor = Colour::Clear;
    // Serves clear() and, through it, the trophy type None.
    Ref<Sprite> m_Clear;
    Colour m_CarViewCameraBackground = Colour::Clear;
};

} // namespace game
