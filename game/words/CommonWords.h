#pragma once
#include "game/words/Word.h"

namespace game {

/// Words that many screens share.
struct CommonWords {
    struct {
        Word buttonClose{"Buttons.buttonClose"};
        Word buttonOK{"Buttons.buttonOK"};
        Word buttonCancel{"Buttons.buttonCancel"};
        Word buttonYes{"Buttons.buttonYes"};
        Word buttonNo{"Buttons.buttonNo"};
        Word buttonDecision{"Buttons.buttonDecision"};
        Word buttonKillApp{"Buttons.buttonKillApp"};
        Word buttonDownload{"Buttons.buttonDownload"};
        Word buttonUpdate{"Buttons.buttonUpdate"};
        Word buttonRetrie{"Buttons.buttonRetrie"};
        Word buttonAgree{"Buttons.buttonAgree"};
        Word buttonMailSend{"Buttons.buttonMailSend"};
        Word buttonRegistration{"Buttons.buttonRegistration"};
        Word buttonInstall{"Buttons.buttonInstall"};
    } Buttons;

    struct {
        Word naviName{"NaviAbout.naviName"};
    } NaviAbout;

    struct {
        Word iconLv{"IconViewerBase.iconLv"};
        Word iconPlusValue{"IconViewerBase.iconPlusValue"};
    } IconViewerBase;

    struct {
        Word descriptionLockMessage{"DescriptionViewer.descriptionLockMessage"};
    } DescriptionViewer;

    struct {
        Word parameterTopSpeed{"Parameter.parameterTopSpeed"};
        Word parameterAcceleration{"Parameter.parameterAcceleration"};
        Word parameterGrip{"Parameter.parameterGrip"};
        Word parameterRecovery{"Parameter.parameterRecovery"};
    } Parameter;

    struct {
        Word skillTitle{"SkillViewer.skillTitle"};
        Word skillLv{"SkillViewer.skillLv"};
        Word skillCurrentAndMaxLv{"SkillViewer.skillCurrentAndMaxLv"};
        Word nameAndSkillLv{"SkillViewer.nameAndSkillLv"};
    } SkillViewer;

    struct {
        Word highRarityWarning{"ItemObjectCommon.highRarityWarning"}; // {0} the rarity from which on it warns
    } ItemObjectCommon;

    struct {
        Word lrSlideButtonCurrentSelectViewFormat{"LRSlideButtonField.lrSlideButtonCurrentSelectViewFormat"};
    } LRSlideButtonField;

    struct {
        Word shortageGasoline{"StaminaCommon.shortageGasoline"};
        Word shortageGasolineBCAndTicket{"StaminaCommon.shortageGasolineBCAndTicket"};
        Word recoveryBillingCurrency{"StaminaCommon.recoveryBillingCurrency"};
        Word recoveryTicket{"StaminaCommon.recoveryTicket"};
        Word isMaxStamina{"StaminaCommon.isMaxStamina"};
        Word isShortageStaminaRecoveryTicket{"StaminaCommon.isShortageStaminaRecoveryTicket"};
        Word shopRecoveryGasolineYes{"StaminaCommon.shopRecoveryGasolineYes"};
        Word shopRecoveryGasolineEnd{"StaminaCommon.shopRecoveryGasolineEnd"};
    } StaminaCommon;

    struct {
        Word compensationBillingCurrency{"ShowUseBillingCurrencyYesNoDialog.compensationBillingCurrency"};
        Word billingCurrency{"ShowUseBillingCurrencyYesNoDialog.billingCurrency"};
    } ShowUseBillingCurrencyYesNoDialog;

    struct {
        Word idSort{"SortingMenu.idSort"};
        Word obtainSort{"SortingMenu.obtainSort"};
        Word attributeSort{"SortingMenu.attributeSort"};
        Word nameSort{"SortingMenu.nameSort"};
        Word realitySort{"SortingMenu.realitySort"};
        Word levelSort{"SortingMenu.levelSort"};
        Word accelerationSort{"SortingMenu.accelerationSort"};
        Word topSpeedSort{"SortingMenu.topSpeedSort"};
        Word gripSort{"SortingMenu.gripSort"};
        Word recoverySort{"SortingMenu.recoverySort"};
        Word openSort{"SortingMenu.openSort"};
        Word sorting{"SortingMenu.sorting"};
        Word activeOnOff{"SortingMenu.activeOnOff"};
    } SortingMenu;

    struct {
        Word pleaseName{"InputCommand.pleaseName"};
        Word pleaseInput{"InputCommand.pleaseInput"};
    } InputCommand;

    struct {
        Word timeFormat{"ETC.timeFormat"};                            // of durations
        Word timeNoMillisecondsFormat{"ETC.timeNoMillisecondsFormat"}; // of durations
        Word nonrotatableCharacters{"ETC.nonrotatableCharacters"};
        Word autoScrollSeparator{"ETC.autoScrollSeparator"};
        Word tapToNext{"ETC.tapToNext"};
        Word skip{"ETC.skip"};
        Word languageIndex{"ETC.languageIndex"};                      // of the notices that the server sends
    } ETC;

    struct {
        Word communicationError{"InterruptMessage.communicationError"};
        Word saveError{"InterruptMessage.saveError"};
        Word causeUnknown{"InterruptMessage.causeUnknown"};
        Word storeUpdateMessage{"InterruptMessage.storeUpdateMessage"};
        Word downloadNeedMessage{"InterruptMessage.downloadNeedMessage"};
        Word isFullInAgentBox{"InterruptMessage.isFullInAgentBox"};
    } InterruptMessage;

    struct {
        Word easy{"Difficulty.easy"};
        Word normal{"Difficulty.normal"};
        Word hard{"Difficulty.hard"};
        Word extra{"Difficulty.extra"};
    } Difficulty;

    struct {
        Word update{"InfomationViewer.update"};
        Word mentenance{"InfomationViewer.mentenance"};
        Word campain{"InfomationViewer.campain"};
        Word eventText{"InfomationViewer.eventText"};
        Word infomationDate{"InfomationViewer.infomationDate"};       // a pattern
        Word noInfomations{"InfomationViewer.noInfomations"};
    } InfomationViewer;

    struct {
        Word presentCurrentSelectViewFormat{"PresentViewer.presentCurrentSelectViewFormat"};
        Word presentCollectiveReceipt{"PresentViewer.presentCollectiveReceipt"};
        Word presentDateTitle{"PresentViewer.presentDateTitle"};
        Word presentDate{"PresentViewer.presentDate"};                // a pattern
        Word presentDeadlineLimited{"PresentViewer.presentDeadlineLimited"};
        Word presentDeadlineUnlimited{"PresentViewer.presentDeadlineUnlimited"};
        Word presentEmptyPlaceholder{"PresentViewer.presentEmptyPlaceholder"};
        Word presentOneGetConfirm{"PresentViewer.presentOneGetConfirm"};
        Word presentAllGetConfirm{"PresentViewer.presentAllGetConfirm"};
        Word isFull{"PresentViewer.isFull"};
    } PresentViewer;
};
inline constexpr CommonWords CommonWord{};

} // namespace game
