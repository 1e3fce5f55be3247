#pragma once
#include "game/words/Word.h"

namespace game {

/// The menu list and its screens.
struct MenuListWords {
    struct {
        Word race{"MenuGUI_Menu_Home.race"};
        Word ride{"MenuGUI_Menu_Home.ride"};
        Word goBackTitleMessage{"MenuGUI_Menu_Home.goBackTitleMessage"};
    } MenuGUI_Menu_Home;

    struct {
        Word practise{"MenuGUI_Menu_MenuList.practise"};
        Word playTutorial{"MenuGUI_Menu_MenuList.playTutorial"};
    } MenuGUI_Menu_MenuList;

    struct {                                                          // a title and a message for each theme
        Word overView_txt{"MenuGUI_Menu_MenuList_Help.overView_txt"};
        Word overView_Message{"MenuGUI_Menu_MenuList_Help.overView_Message"};
        Word exp_txt{"MenuGUI_Menu_MenuList_Help.exp_txt"};
        Word exp_Message{"MenuGUI_Menu_MenuList_Help.exp_Message"};
        Word gasolien_txt{"MenuGUI_Menu_MenuList_Help.gasolien_txt"};
        Word gasoline_Message{"MenuGUI_Menu_MenuList_Help.gasoline_Message"};
        Word ticket_txt{"MenuGUI_Menu_MenuList_Help.ticket_txt"};
        Word ticket_Message{"MenuGUI_Menu_MenuList_Help.ticket_Message"};
        Word cash_txt{"MenuGUI_Menu_MenuList_Help.cash_txt"};
        Word cash_Message{"MenuGUI_Menu_MenuList_Help.cash_Message"};
        Word agent_txt{"MenuGUI_Menu_MenuList_Help.agent_txt"};
        Word agent_Message{"MenuGUI_Menu_MenuList_Help.agent_Message"};
        Word machine_txt{"MenuGUI_Menu_MenuList_Help.machine_txt"};
        Word machine_Message{"MenuGUI_Menu_MenuList_Help.machine_Message"};
        Word race_txt{"MenuGUI_Menu_MenuList_Help.race_txt"};
        Word race_Message{"MenuGUI_Menu_MenuList_Help.race_Message"};
        Word gacha_txt{"MenuGUI_Menu_MenuList_Help.gacha_txt"};
        Word gacha_Message{"MenuGUI_Menu_MenuList_Help.gacha_Message"};
        Word shop_txt{"MenuGUI_Menu_MenuList_Help.shop_txt"};
        Word shop_Message{"MenuGUI_Menu_MenuList_Help.shop_Message"};
        Word custom_txt{"MenuGUI_Menu_MenuList_Help.custom_txt"};
        Word custom_Message{"MenuGUI_Menu_MenuList_Help.custom_Message"};
        Word synthetic_txt{"MenuGUI_Menu_MenuList_Help.synthetic_txt"};
        Word synthetic_Message{"MenuGUI_Menu_MenuList_Help.synthetic_Message"};
        Word changeData_Message{"MenuGUI_Menu_MenuList_Help.changeData_Message"};
    } MenuGUI_Menu_MenuList_Help;

    struct {
        Word creditStaff{"MenuGUI_Menu_MenuList_Credit.creditStaff"};
    } MenuGUI_Menu_MenuList_Credit;

    struct {
        Word profilePlayRecords{"MenuGUI_Menu_MenuList_Profile.profilePlayRecords"};
        Word profileUserId{"MenuGUI_Menu_MenuList_Profile.profileUserId"};
        Word profileUserName{"MenuGUI_Menu_MenuList_Profile.profileUserName"};
        Word profileLevel{"MenuGUI_Menu_MenuList_Profile.profileLevel"};
        Word profileFreeBillingCurrencies{"MenuGUI_Menu_MenuList_Profile.profileFreeBillingCurrencies"};
        Word profileCompensationBillingCurrencies{"MenuGUI_Menu_MenuList_Profile.profileCompensationBillingCurrencies"};
        Word profileGettedExps{"MenuGUI_Menu_MenuList_Profile.profileGettedExps"};
        Word profileTotalLoginDays{"MenuGUI_Menu_MenuList_Profile.profileTotalLoginDays"};
        Word profileConsectiveLoginDays{"MenuGUI_Menu_MenuList_Profile.profileConsectiveLoginDays"};
        Word profileTotalWins{"MenuGUI_Menu_MenuList_Profile.profileTotalWins"};
        Word profileTotalLoses{"MenuGUI_Menu_MenuList_Profile.profileTotalLoses"};
        Word profileTotalCaches{"MenuGUI_Menu_MenuList_Profile.profileTotalCaches"};
        Word profileEmptyNamePlaceholder{"MenuGUI_Menu_MenuList_Profile.profileEmptyNamePlaceholder"};
    } MenuGUI_Menu_MenuList_Profile;

    struct {
        Word volumeBgm{"MenuGUI_Menu_MenuList_Volume.volumeBgm"};
        Word volumeBgmDescription{"MenuGUI_Menu_MenuList_Volume.volumeBgmDescription"};
        Word volumeSe{"MenuGUI_Menu_MenuList_Volume.volumeSe"};
        Word volumeSeDescription{"MenuGUI_Menu_MenuList_Volume.volumeSeDescription"};
        Word volumeMin{"MenuGUI_Menu_MenuList_Volume.volumeMin"};
        Word volumeMax{"MenuGUI_Menu_MenuList_Volume.volumeMax"};
    } MenuGUI_Menu_MenuList_Volume;

    struct {
        Word notHaveItem{"MenuGUI_Menu_MenuList_Item.notHaveItem"};
        Word hasCount{"MenuGUI_Menu_MenuList_Item.hasCount"};               // {0} the number with its unit
        Word useStaminaRecovery{"MenuGUI_Menu_MenuList_Item.useStaminaRecovery"};
        Word staminaRecoveryDescription{"MenuGUI_Menu_MenuList_Item.staminaRecoveryDescription"};
        Word agentGachaTicketNormalDescription{"MenuGUI_Menu_MenuList_Item.agentGachaTicketNormalDescription"};
        Word agentGachaTicketRarity4Description{"MenuGUI_Menu_MenuList_Item.agentGachaTicketRarity4Description"};
        Word agentGachaTicketRarity5Description{"MenuGUI_Menu_MenuList_Item.agentGachaTicketRarity5Description"};
        Word performanceGachaTicketNormalDescription{"MenuGUI_Menu_MenuList_Item.performanceGachaTicketNormalDescription"};
        Word performanceGachaTicketRarity4Description{"MenuGUI_Menu_MenuList_Item.performanceGachaTicketRarity4Description"};
        Word performanceGachaTicketRarity5Description{"MenuGUI_Menu_MenuList_Item.performanceGachaTicketRarity5Description"};
        Word exteriorGachaTicketNormalDescription{"MenuGUI_Menu_MenuList_Item.exteriorGachaTicketNormalDescription"};
        Word exteriorGachaTicketRarity4Description{"MenuGUI_Menu_MenuList_Item.exteriorGachaTicketRarity4Description"};
        Word exteriorGachaTicketRarity5Description{"MenuGUI_Menu_MenuList_Item.exteriorGachaTicketRarity5Description"};
        Word limitedGachaTicketNormalDescription{"MenuGUI_Menu_MenuList_Item.limitedGachaTicketNormalDescription"};
        Word limitedGachaTicketRarity4Description{"MenuGUI_Menu_MenuList_Item.limitedGachaTicketRarity4Description"};
        Word limitedGachaTicketRarity5Description{"MenuGUI_Menu_MenuList_Item.limitedGachaTicketRarity5Description"};
        Word powerUpItemSDescription{"MenuGUI_Menu_MenuList_Item.powerUpItemSDescription"};
        Word powerUpItemMDescription{"MenuGUI_Menu_MenuList_Item.powerUpItemMDescription"};
        Word powerUpItemLDescription{"MenuGUI_Menu_MenuList_Item.powerUpItemLDescription"};
    } MenuGUI_Menu_MenuList_Item;

    struct {
        Word jukeBoxSecondFormat{"MenuGUI_Menu_MenuList_JukeBox.jukeBoxSecondFormat"};
    } MenuGUI_Menu_MenuList_JukeBox;

    struct {
        Word playListSelectSetting{"MenuGUI_Menu_MenuList_PlayList.playListSelectSetting"};
        Word categoryMenu{"MenuGUI_Menu_MenuList_PlayList.categoryMenu"};
        Word categoryRace{"MenuGUI_Menu_MenuList_PlayList.categoryRace"};
        Word playListOneGreaterSelectSong{"MenuGUI_Menu_MenuList_PlayList.playListOneGreaterSelectSong"};
    } MenuGUI_Menu_MenuList_PlayList;

    struct {                                                          // a title and a description for each setting
        Word resolutionSetting{"MenuGUI_Menu_MenuList_Enviroments.resolutionSetting"};
        Word cameraSetting{"MenuGUI_Menu_MenuList_Enviroments.cameraSetting"};
        Word enviromentSetting{"MenuGUI_Menu_MenuList_Enviroments.enviromentSetting"};
        Word lowQuality{"MenuGUI_Menu_MenuList_Enviroments.lowQuality"};
        Word highQuality{"MenuGUI_Menu_MenuList_Enviroments.highQuality"};
        Word none{"MenuGUI_Menu_MenuList_Enviroments.none"};
        Word full{"MenuGUI_Menu_MenuList_Enviroments.full"};
        Word shortDistance{"MenuGUI_Menu_MenuList_Enviroments.shortDistance"};
        Word longDistance{"MenuGUI_Menu_MenuList_Enviroments.longDistance"};
        Word totalResolution{"MenuGUI_Menu_MenuList_Enviroments.totalResolution"};
        Word totalResolutionDescription{"MenuGUI_Menu_MenuList_Enviroments.totalResolutionDescription"};
        Word basedResolution{"MenuGUI_Menu_MenuList_Enviroments.basedResolution"};
        Word basedResolutionDescription{"MenuGUI_Menu_MenuList_Enviroments.basedResolutionDescription"};
        Word raceResolution{"MenuGUI_Menu_MenuList_Enviroments.raceResolution"};
        Word raceResolutionDescription{"MenuGUI_Menu_MenuList_Enviroments.raceResolutionDescription"};
        Word carViewResolution{"MenuGUI_Menu_MenuList_Enviroments.carViewResolution"};
        Word carViewResolutionDescription{"MenuGUI_Menu_MenuList_Enviroments.carViewResolutionDescription"};
        Word cameraDrawDistance{"MenuGUI_Menu_MenuList_Enviroments.cameraDrawDistance"};
        Word cameraDrawDistanceDescription{"MenuGUI_Menu_MenuList_Enviroments.cameraDrawDistanceDescription"};
        Word useAntiAliasing{"MenuGUI_Menu_MenuList_Enviroments.useAntiAliasing"};
        Word useAntiAliasingDescription{"MenuGUI_Menu_MenuList_Enviroments.useAntiAliasingDescription"};
        Word raceScreenEffect{"MenuGUI_Menu_MenuList_Enviroments.raceScreenEffect"};
        Word raceScreenEffectDescription{"MenuGUI_Menu_MenuList_Enviroments.raceScreenEffectDescription"};
        Word flickActionScreenEffect{"MenuGUI_Menu_MenuList_Enviroments.flickActionScreenEffect"};
        Word flickActionScreenEffectDescription{"MenuGUI_Menu_MenuList_Enviroments.flickActionScreenEffectDescription"};
        Word raceReflectionRefleshRate{"MenuGUI_Menu_MenuList_Enviroments.raceReflectionRefleshRate"};
        Word raceReflectionRefleshRateDescription{"MenuGUI_Menu_MenuList_Enviroments.raceReflectionRefleshRateDescription"};
        Word useRealityEffect{"MenuGUI_Menu_MenuList_Enviroments.useRealityEffect"};
        Word useRealityEffectDescription{"MenuGUI_Menu_MenuList_Enviroments.useRealityEffectDescription"};
    } MenuGUI_Menu_MenuList_Enviroments;

    struct {
        Word friendDialogTitle{"FriendCommon.friendDialogTitle"};
        Word friendWatchAgent{"FriendCommon.friendWatchAgent"};
        Word friendGoGarage{"FriendCommon.friendGoGarage"};
    } FriendCommon;

    struct {
        Word friendLastLogin{"FriendListItem.friendLastLogin"};
        Word friendLv{"FriendListItem.friendLv"};
        Word friendLastLoginDateFormat{"FriendListItem.friendLastLoginDateFormat"}; // a pattern
    } FriendListItem;

    struct {                                                          // {0} the friend's name
        Word friendOut{"MenuGUI_Menu_MenuList_Friend_List.friendOut"};
        Word friendRemoveConfirm{"MenuGUI_Menu_MenuList_Friend_List.friendRemoveConfirm"};
        Word friendRemoveConfirmYes{"MenuGUI_Menu_MenuList_Friend_List.friendRemoveConfirmYes"};
        Word friendListEmptyPlaceholder{"MenuGUI_Menu_MenuList_Friend_List.friendListEmptyPlaceholder"};
    } MenuGUI_Menu_MenuList_Friend_List;

    struct {
        Word friendApprovalPendingApproval{"MenuGUI_Menu_MenuList_Friend_ApprovalPending.friendApprovalPendingApproval"};
        Word friendApprovalPendingRegect{"MenuGUI_Menu_MenuList_Friend_ApprovalPending.friendApprovalPendingRegect"};
        Word friendApprovalPendingApprovalConfirm{"MenuGUI_Menu_MenuList_Friend_ApprovalPending.friendApprovalPendingApprovalConfirm"};
        Word friendApprovalPendingApprovalConfirmYes{
            "MenuGUI_Menu_MenuList_Friend_ApprovalPending.friendApprovalPendingApprovalConfirmYes"};
        Word friendApprovalPendingRegectConfirm{"MenuGUI_Menu_MenuList_Friend_ApprovalPending.friendApprovalPendingRegectConfirm"};
        Word friendApprovalPendingRegectConfirmYes{"MenuGUI_Menu_MenuList_Friend_ApprovalPending.friendApprovalPendingRegectConfirmYes"};
        Word friendApprovalPendingEmptyPlaceholder{"MenuGUI_Menu_MenuList_Friend_ApprovalPending.friendApprovalPendingEmptyPlaceholder"};
    } MenuGUI_Menu_MenuList_Friend_ApprovalPending;

    struct {
        Word friendRequiestPendingCancel{"MenuGUI_Menu_MenuList_Friend_RequiestPending.friendRequiestPendingCancel"};
        Word friendRequiestPendingCancelConfirm{"MenuGUI_Menu_MenuList_Friend_RequiestPending.friendRequiestPendingCancelConfirm"};
        Word friendRequiestPendingCancelConfirmYes{"MenuGUI_Menu_MenuList_Friend_RequiestPending.friendRequiestPendingCancelConfirmYes"};
        Word friendRequiestPendingEmptyPlaceholder{"MenuGUI_Menu_MenuList_Friend_RequiestPending.friendRequiestPendingEmptyPlaceholder"};
    } MenuGUI_Menu_MenuList_Friend_RequiestPending;

    struct {
        Word friendSearchSearch{"MenuGUI_Menu_MenuList_Friend_Search.friendSearchSearch"};
        Word friendSearchPlaceholder{"MenuGUI_Menu_MenuList_Friend_Search.friendSearchPlaceholder"};
        Word friendSearchSendRequiest{"MenuGUI_Menu_MenuList_Friend_Search.friendSearchSendRequiest"};
        Word friendSearchSendRequiestConfirm{"MenuGUI_Menu_MenuList_Friend_Search.friendSearchSendRequiestConfirm"};
        Word friendSearchSendRequiestConfirmYes{"MenuGUI_Menu_MenuList_Friend_Search.friendSearchSendRequiestConfirmYes"};
        Word friendSearchEmptyPlaceholder{"MenuGUI_Menu_MenuList_Friend_Search.friendSearchEmptyPlaceholder"};
    } MenuGUI_Menu_MenuList_Friend_Search;
};
inline constexpr MenuListWords MenuListWord{};

} // namespace game
