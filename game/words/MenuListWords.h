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
        Word hasCount{"MenuGUI_Menu_MenuList_Item.hasCount"};               // {0} the number, to which its unit is added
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
};
inline constexpr MenuListWords MenuListWord{};

} // namespace game
