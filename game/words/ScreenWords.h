#pragma once
#include "game/words/Word.h"

namespace game {

/// Titles and one-line descriptions of the screens.
struct ScreenWords {
    struct {
        Word menuMain{"ScreenTitles.menuMain"};
        Word menuMain_Present{"ScreenTitles.menuMain_Present"};
        Word menuList{"ScreenTitles.menuList"};
        Word menuList_Information{"ScreenTitles.menuList_Information"};
        Word menuList_Profile{"ScreenTitles.menuList_Profile"};
        Word menuList_ItemList{"ScreenTitles.menuList_ItemList"};
        Word menuList_JukeBox{"ScreenTitles.menuList_JukeBox"};
        Word menuList_playList{"ScreenTitles.menuList_playList"};
        Word menuList_Volume{"ScreenTitles.menuList_Volume"};
        Word menuList_Enviroments{"ScreenTitles.menuList_Enviroments"};
        Word menuList_Help{"ScreenTitles.menuList_Help"};
        Word menuList_Credit{"ScreenTitles.menuList_Credit"};
        Word menuList_License{"ScreenTitles.menuList_License"};
        Word menuList_GoBackTitle{"ScreenTitles.menuList_GoBackTitle"};
        Word menuList_Friend{"ScreenTitles.menuList_Friend"};
        Word menuList_FriendSearch{"ScreenTitles.menuList_FriendSearch"};
        Word menuList_FriendApproval{"ScreenTitles.menuList_FriendApproval"};
        Word menuList_FriendApplication{"ScreenTitles.menuList_FriendApplication"};
        Word menuList_FriendList{"ScreenTitles.menuList_FriendList"};
        Word agent{"ScreenTitles.agent"};
        Word agent_List{"ScreenTitles.agent_List"};
        Word agent_Organization{"ScreenTitles.agent_Organization"};
        Word agent_Organization_AgentSelect{"ScreenTitles.agent_Organization_AgentSelect"};
        Word agent_Synthetic{"ScreenTitles.agent_Synthetic"};
        Word agent_Sell{"ScreenTitles.agent_Sell"};
        Word agent_PictureBook{"ScreenTitles.agent_PictureBook"};
        Word customize{"ScreenTitles.customize"};
        Word customizeExterior{"ScreenTitles.customizeExterior"};
        Word customizePerformance{"ScreenTitles.customizePerformance"};
        Word powerUp{"ScreenTitles.powerUp"};
        Word powerUp_Agent_Synthetic{"ScreenTitles.powerUp_Agent_Synthetic"};
        Word powerUp_Performance_Synthetic{"ScreenTitles.powerUp_Performance_Synthetic"};
        Word powerUp_Synthetic_Confirmation{"ScreenTitles.powerUp_Synthetic_Confirmation"};
        Word powerUp_Synthetic_MaterialSelect{"ScreenTitles.powerUp_Synthetic_MaterialSelect"};
        Word gacha{"ScreenTitles.gacha"};
        Word gacha_result{"ScreenTitles.gacha_result"};               // {0} the name of the lottery
        Word shop{"ScreenTitles.shop"};
        Word shop_GasolineRecovery{"ScreenTitles.shop_GasolineRecovery"};
        Word shop_BoxExtend{"ScreenTitles.shop_BoxExtend"};
        Word shop_ExteriorPatternExtend{"ScreenTitles.shop_ExteriorPatternExtend"};
        Word shop_BuyBillingCurrency{"ScreenTitles.shop_BuyBillingCurrency"};
        Word shop_Exchange{"ScreenTitles.shop_Exchange"};
        Word stage{"ScreenTitles.stage"};
        Word stage_L{"ScreenTitles.stage_L"};
        Word stage_L_M{"ScreenTitles.stage_L_M"};                     // {0} the name of the area
        Word stage_Daily{"ScreenTitles.stage_Daily"};
        Word stage_Event{"ScreenTitles.stage_Event"};
        Word stage_RegularBattle{"ScreenTitles.stage_RegularBattle"};
        Word stage_RivalSelect{"ScreenTitles.stage_RivalSelect"};
        Word stage_RegularBattle_History{"ScreenTitles.stage_RegularBattle_History"};
        Word stage_RegularBattle_PointReward{"ScreenTitles.stage_RegularBattle_PointReward"};
        Word stage_Helper{"ScreenTitles.stage_Helper"};
        Word stage_OrganizationConfirmation{"ScreenTitles.stage_OrganizationConfirmation"};
        Word stage_RemunerationList{"ScreenTitles.stage_RemunerationList"};
        Word eventMain{"ScreenTitles.eventMain"};
        Word eventMain_Reward{"ScreenTitles.eventMain_Reward"};
    } ScreenTitles;

    struct {
        Word menuMain{"ScreenDescriptions.menuMain"};
        Word menuMainPresent{"ScreenDescriptions.menuMainPresent"};
        Word menuList{"ScreenDescriptions.menuList"};
        Word menuList_Informaion{"ScreenDescriptions.menuList_Informaion"};
        Word menuList_Profile{"ScreenDescriptions.menuList_Profile"};
        Word menuList_ItemList{"ScreenDescriptions.menuList_ItemList"};
        Word menuList_JukeBox{"ScreenDescriptions.menuList_JukeBox"};
        Word menuList_playList{"ScreenDescriptions.menuList_playList"};
        Word menuList_Volume{"ScreenDescriptions.menuList_Volume"};
        Word menuList_Enviroments{"ScreenDescriptions.menuList_Enviroments"};
        Word menuList_Help{"ScreenDescriptions.menuList_Help"};
        Word menuList_Credit{"ScreenDescriptions.menuList_Credit"};
        Word menuList_License{"ScreenDescriptions.menuList_License"};
        Word menuList_Friend{"ScreenDescriptions.menuList_Friend"};
        Word menuList_FriendSearch{"ScreenDescriptions.menuList_FriendSearch"};
        Word menuList_FriendApproval{"ScreenDescriptions.menuList_FriendApproval"};
        Word menuList_FriendApplication{"ScreenDescriptions.menuList_FriendApplication"};
        Word menuList_FriendList{"ScreenDescriptions.menuList_FriendList"};
        Word agent{"ScreenDescriptions.agent"};
        Word agent_List{"ScreenDescriptions.agent_List"};
        Word agent_Organization{"ScreenDescriptions.agent_Organization"};
        Word agent_Organization_AgentSelect{"ScreenDescriptions.agent_Organization_AgentSelect"};
        Word agent_Synthetic{"ScreenDescriptions.agent_Synthetic"};
        Word agent_Synthetic_Confirmation{"ScreenDescriptions.agent_Synthetic_Confirmation"};
        Word agent_Synthetic_MaterialSelect{"ScreenDescriptions.agent_Synthetic_MaterialSelect"};
        Word agent_Sell{"ScreenDescriptions.agent_Sell"};
        Word agent_PictureBook{"ScreenDescriptions.agent_PictureBook"};
        Word customize{"ScreenDescriptions.customize"};
        Word customizeExterior{"ScreenDescriptions.customizeExterior"};
        Word customizePerformance{"ScreenDescriptions.customizePerformance"};
        Word performance_Synthetic{"ScreenDescriptions.performance_Synthetic"};
        Word performance_Synthetic_Confirmation{"ScreenDescriptions.performance_Synthetic_Confirmation"};
        Word performance_Synthetic_MaterialSelect{"ScreenDescriptions.performance_Synthetic_MaterialSelect"};
        Word powerUp{"ScreenDescriptions.powerUp"};
        Word gacha{"ScreenDescriptions.gacha"};
        Word gacha_result{"ScreenDescriptions.gacha_result"};         // {0} the name of the lottery
        Word gacha_result_exterior{"ScreenDescriptions.gacha_result_exterior"};
        Word gacha_result_exteriorPoints{"ScreenDescriptions.gacha_result_exteriorPoints"};
        Word shop{"ScreenDescriptions.shop"};
        Word shop_BuyBillingCurrency{"ScreenDescriptions.shop_BuyBillingCurrency"};
        Word shop_Exchange{"ScreenDescriptions.shop_Exchange"};
        Word stage{"ScreenDescriptions.stage"};
        Word stage_L{"ScreenDescriptions.stage_L"};
        Word stage_L_M{"ScreenDescriptions.stage_L_M"};
        Word stage_Daily{"ScreenDescriptions.stage_Daily"};
        Word stage_Event{"ScreenDescriptions.stage_Event"};
        Word stage_RegularBattle{"ScreenDescriptions.stage_RegularBattle"};
        Word stage_RivalSelect{"ScreenDescriptions.stage_RivalSelect"};
        Word stage_RegularBattle_History{"ScreenDescriptions.stage_RegularBattle_History"};
        Word stage_RegularBattle_PointReward{"ScreenDescriptions.stage_RegularBattle_PointReward"};
        Word stage_Helper{"ScreenDescriptions.stage_Helper"};
        Word stage_OrganizationConfirmation{"ScreenDescriptions.stage_OrganizationConfirmation"};
        Word stage_RemunerationList{"ScreenDescriptions.stage_RemunerationList"};
        Word eventMain{"ScreenDescriptions.eventMain"};
        Word eventMain_Reward{"ScreenDescriptions.eventMain_Reward"};
    } ScreenDescriptions;
};
inline constexpr ScreenWords ScreenWord{};

} // namespace game
