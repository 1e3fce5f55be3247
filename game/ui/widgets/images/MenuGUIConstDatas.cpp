/*
 * Answers requests for shared menu pictures and colours from one record, the singleton instance.
 * Each value is named by a pointer to its member; ValueOf fetches the instance and copies that
 * member out, or gives a fallback when there is no instance, so callers need not check for the
 * record. Functions that take a type first choose the member by a switch. They differ in what an
 * unlisted type gets: nothing, or a general picture or colour.
 */
#include "game/ui/widgets/images/MenuGUIConstDatas.h"
#include "game/gamedata/ConfigDatas.h"

namespace game {

/// One of the record's values; without the record the other one.
template <class T> static T ValueOf(T MenuGUIConstDatas::* value, T otherwise = T()) {
    // Looked up anew on each call, so a record that appears later is used from then on. T() is an
    // empty reference for pictures and an empty list for palettes.
    const Ref<MenuGUIConstDatas> datas = MenuGUIConstDatas::instance();
    return datas ? (*datas).*value : otherwise;
}
// Names Clear as the fallback, so that colours do not depend on what a default Colour is.
static Colour ColourOf(Colour MenuGUIConstDatas::* colour) { return ValueOf(colour, Colour::Clear); }

Ref<Sprite> MenuGUIConstDatas::GetPerformancePartsExtractIcon(PartsType type) {
    switch (type) {
    case PartsType::Engine: return ValueOf(&MenuGUIConstDatas::m_PerformanceEngineExtractIcon);
    case PartsType::AirFilter: return ValueOf(&MenuGUIConstDatas::m_PerformanceAirFilterExtractIcon);
    case PartsType::Turbo: return ValueOf(&MenuGUIConstDatas::m_PerformanceTurboExtractIcon);
    case PartsType::Transmission: return ValueOf(&MenuGUIConstDatas::m_PerformanceTransmissionExtractIcon);
    case PartsType::Suspention: return ValueOf(&MenuGUIConstDatas::m_PerformanceSuspensionExtractIcon);
    case PartsType::CustomTire: return ValueOf(&MenuGUIConstDatas::m_PerformanceCustomTireExtractIcon);
    default: return nullptr;
    }
}

// Goes by the type that ConfigDatas gives for the id; if that is not among the six above, there is
// no picture.
Ref<Sprite> MenuGUIConstDatas::GetPerformancePartsExtractIcon(const std::string& id) {
    return GetPerformancePartsExtractIcon(ConfigDatas::PartsIdToPartsType(id));
}

// A missing record and a member that was never filled both give an empty reference here, so the
// caller cannot tell them apart and has to be ready for none.
Ref<Sprite> MenuGUIConstDatas::cacheIcon() { return ValueOf(&MenuGUIConstDatas::m_CachePresentIcon); }
Ref<Sprite> MenuGUIConstDatas::billingCurrencyIcon() { return ValueOf(&MenuGUIConstDatas::m_BillingCurrencyPresentIcon); }
Ref<Sprite> MenuGUIConstDatas::bgmIcon() { return ValueOf(&MenuGUIConstDatas::m_BgmPresentIcon); }
Ref<Sprite> MenuGUIConstDatas::carIcon() { return ValueOf(&MenuGUIConstDatas::m_CarPresentIcon); }
Ref<Sprite> MenuGUIConstDatas::staminaIcon() { return ValueOf(&MenuGUIConstDatas::m_StaminaPresentIcon); }
Ref<Sprite> MenuGUIConstDatas::garageIcon() { return ValueOf(&MenuGUIConstDatas::m_GaragePresentIcon); }
Ref<Sprite> MenuGUIConstDatas::completedStatusIcon() { return ValueOf(&MenuGUIConstDatas::m_CompletedStatusIcon); }
Ref<Sprite> MenuGUIConstDatas::newStatusIcon() { return ValueOf(&MenuGUIConstDatas::m_NewStatusIcon); }
Ref<Sprite> MenuGUIConstDatas::clearedStatusIcon() { return ValueOf(&MenuGUIConstDatas::m_ClearedStatusIcon); }
// Comes from the record as well: without it the result is none, not a picture that shows nothing.
Ref<Sprite> MenuGUIConstDatas::clear() { return ValueOf(&MenuGUIConstDatas::m_Clear); }
// Copies the whole list on each call. Changing the copy leaves the record as it was, and a loop
// does better to fetch it once.
std::vector<Colour8> MenuGUIConstDatas::systemPalettes() { return ValueOf(&MenuGUIConstDatas::m_SystemPalettes); }

Colour MenuGUIConstDatas::carViewCameraBackground() { return ColourOf(&MenuGUIConstDatas::m_CarViewCameraBackground); }

// Any type but the two named gets the general ticket picture, so a type added later shows that one
// until it has a case here.
Ref<Sprite> MenuGUIConstDatas::GetTicketIcon(TicketType ticketType) {
    switch (ticketType) {
    case TicketType::RarityOver4: return ValueOf(&MenuGUIConstDatas::m_Ticket4PresentIcon);
    case TicketType::RarityOver5: return ValueOf(&MenuGUIConstDatas::m_Ticket5PresentIcon);
    default: return ValueOf(&MenuGUIConstDatas::m_TicketPresentIcon);
    }
}

Ref<Sprite> MenuGUIConstDatas::GetPowerUpItemIcon(PowerUpItemType powerUpItemType) {
    switch (powerUpItemType) {
    case PowerUpItemType::Middle: return ValueOf(&MenuGUIConstDatas::m_PowerUpItemMPresentIcon);
    case PowerUpItemType::Large: return ValueOf(&MenuGUIConstDatas::m_PowerUpItemLPresentIcon);
    // A type added later would also pass for the small item until it has a case.
    default: return ValueOf(&MenuGUIConstDatas::m_PowerUpItemSPresentIcon);
    }
}

Ref<Sprite> MenuGUIConstDatas::GetTrophyIcon(TrophyType trophyType) {
    switch (trophyType) {
    // Having no trophy is answered with the picture that shows nothing, unlike a value not listed
    // here, which ends at the null below.
    case TrophyType::None: return clear();
    case TrophyType::Bronz: return ValueOf(&MenuGUIConstDatas::m_BronzTrophyIcon);
    case TrophyType::Silver: return ValueOf(&MenuGUIConstDatas::m_SilverTrophyIcon);
    case TrophyType::Gold: return ValueOf(&MenuGUIConstDatas::m_GoldTrophyIcon);
    }
    return nullptr;
}

Colour MenuGUIConstDatas::GetInfomationColor(InfomationType type) {
    switch (type) {
    case InfomationType::Update: return ColourOf(&MenuGUIConstDatas::m_UpdateInfomationColor);
    case InfomationType::Mentenance: return ColourOf(&MenuGUIConstDatas::m_MentenanceInfomationColor);
    case InfomationType::Campain: return ColourOf(&MenuGUIConstDatas::m_CampainInfomationColor);
    case InfomationType::Event: return ColourOf(&MenuGUIConstDatas::m_EventInfomationColor);
    // News and any type without a case share this colour.
    default: return ColourOf(&MenuGUIConstDatas::m_NewsInfomationColor);
    }
}

Colour MenuGUIConstDatas::GetAttributeColor(AttributeType type) {
    switch (type) {
    case AttributeType::Blue: return ColourOf(&MenuGUIConstDatas::m_AttributeBlueColor);
    case AttributeType::Red: return ColourOf(&MenuGUIConstDatas::m_AttributeRedColor);
    case AttributeType::Yellow: return ColourOf(&MenuGUIConstDatas::m_AttributeYellowColor);
    case AttributeType::Green: return ColourOf(&MenuGUIConstDatas::m_AttributeGreenColor);
    case AttributeType::White: return ColourOf(&MenuGUIConstDatas::m_AttributeWhiteColor);
    // An unlisted type stays transparent instead of borrowing another's colour, so what is tinted
    // with it is not seen.
    default: return Colour::Clear;
    }
}

// Each key repeats the member's name as text, odd spellings included. Renaming a member does not
// change its key, and a new member has to be added here too.
void MenuGUIConstDatas::fields(Fields& f) {
    f("m_PerformanceEngineExtractIcon", m_PerformanceEngineExtractIcon);
    f("m_PerformanceCustomTireExtractIcon", m_PerformanceCustomTireExtractIcon);
    f("m_PerformanceSuspensionExtractIcon", m_PerformanceSuspensionExtractIcon);
    f("m_PerformanceTransmissionExtractIcon", m_PerformanceTransmissionExtractIcon);
    f("m_PerformanceAirFilterExtractIcon", m_PerformanceAirFilterExtractIcon);
    f("m_PerformanceTurboExtractIcon", m_PerformanceTurboExtractIcon);
    f("m_MentenanceInfomationColor", m_MentenanceInfomationColor)("m_UpdateInfomationColor", m_UpdateInfomationColor);
    f("m_CampainInfomationColor", m_CampainInfomationColor)("m_EventInfomationColor", m_EventInfomationColor);
    f("m_NewsInfomationColor", m_NewsInfomationColor);
    f("m_CachePresentIcon", m_CachePresentIcon)("m_BillingCurrencyPresentIcon", m_BillingCurrencyPresentIcon);
    f("m_BgmPresentIcon", m_BgmPresentIcon)("m_CarPresentIcon", m_CarPresentIcon)("m_GaragePresentIcon", m_GaragePresentIcon);
    f("m_StaminaPresentIcon", m_StaminaPresentIcon)("m_TicketPresentIcon", m_TicketPresentIcon);
    f("m_Ticket4PresentIcon", m_Ticket4PresentIcon)("m_Ticket5PresentIcon", m_Ticket5PresentIcon);
    f("m_PowerUpItemSPresentIcon", m_PowerUpItemSPresentIcon)("m_PowerUpItemMPresentIcon", m_PowerUpItemMPresentIcon);
    f("m_PowerUpItemLPresentIcon", m_PowerUpItemLPresentIcon);
    f("m_SystemPalettes", m_SystemPalettes);
    f("m_BronzTrophyIcon", m_BronzTrophyIcon)("m_SilverTrophyIcon", m_SilverTrophyIcon)("m_GoldTrophyIcon", m_GoldTrophyIcon);
    f("m_CompletedStatusIcon", m_CompletedStatusIcon)("m_NewStatusIcon", m_NewStatusIcon)("m_ClearedStatusIcon", m_ClearedStatusIcon);
    f("m_AttributeBlueColor", m_AttributeBlueColor)("m_AttributeRedColor", m_AttributeRedColor);
    f("m_AttributeYellowColor", m_AttributeYellowColor)("m_AttributeGreenColor", m_AttributeGreenColor);
    f("m_AttributeWhiteColor", m_AttributeWhiteColor);
    f("m_Clear", m_Clear)("m_CarViewCameraBackground", m_CarViewCameraBackground);
}

// Forwards, so both classes give the same colour for a type, Clear included.
Colour Assortement::GetOperatorColor(AttributeType type) { return MenuGUIConstDatas::GetAttributeColor(type); }

} // namespace game
