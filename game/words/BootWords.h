#pragma once
#include "game/words/Word.h"

namespace game {

/// From the start of the program to the title, and the player's account.
struct BootWords {
    struct {
        Word warningText{"Splash.warningText"};
    } Splash;

    struct {
        Word initializing{"DownloadAsset.initializing"};
        Word downloading{"DownloadAsset.downloading"};
        Word dataDeploying{"DownloadAsset.dataDeploying"};
        Word count{"DownloadAsset.count"};                            // {0} fetched, {1} in all
        Word wifiConnection{"DownloadAsset.wifiConnection"};
        Word diskError{"DownloadAsset.diskError"};
    } DownloadAsset;

    struct {
        Word titleVersion{"MenuGUI_Title.titleVersion"};
        Word titleStart{"MenuGUI_Title.titleStart"};
        Word titleCredit{"MenuGUI_Title.titleCredit"};
        Word titleSupportTitle{"MenuGUI_Title.titleSupportTitle"};
        Word titleSupportHelp{"MenuGUI_Title.titleSupportHelp"};
    } MenuGUI_Title;

    struct {
        Word supportCreateAccount{"MenuGUI_Support.supportCreateAccount"};
        Word supportRestore{"MenuGUI_Support.supportRestore"};
        Word supportChangeMailAddress{"MenuGUI_Support.supportChangeMailAddress"};
        Word supportChangePassword{"MenuGUI_Support.supportChangePassword"};
        Word supportLogout{"MenuGUI_Support.supportLogout"};
        Word logoutDescription{"MenuGUI_Support.logoutDescription"};
        Word createAccountWarring{"MenuGUI_Support.createAccountWarring"};
        Word mailAddress{"MenuGUI_Support.mailAddress"};
        Word hereMailAddresss{"MenuGUI_Support.hereMailAddresss"};
        Word passwordLimitation{"MenuGUI_Support.passwordLimitation"};
        Word passwordConfirmation{"MenuGUI_Support.passwordConfirmation"};
        Word herePassword{"MenuGUI_Support.herePassword"};
        Word changeMailAddressDescription{"MenuGUI_Support.changeMailAddressDescription"};
        Word newMailAddress{"MenuGUI_Support.newMailAddress"};
        Word changePasswordAddressDescription{"MenuGUI_Support.changePasswordAddressDescription"};
        Word nowPassword{"MenuGUI_Support.nowPassword"};
        Word newPasswordlimit{"MenuGUI_Support.newPasswordlimit"};
        Word newPasswordConfirmation{"MenuGUI_Support.newPasswordConfirmation"};
        Word passwordUpdate{"MenuGUI_Support.passwordUpdate"};
        Word passwordResetTitle{"MenuGUI_Support.passwordResetTitle"};
        Word passwordResetMessage{"MenuGUI_Support.passwordResetMessage"};
        Word createAcountMailAddressAuthenticationMessage{"MenuGUI_Support.createAcountMailAddressAuthenticationMessage"};
        Word loginMailAddressAuthenticationMessage{"MenuGUI_Support.loginMailAddressAuthenticationMessage"};
        Word mailAddressFormatError{"MenuGUI_Support.mailAddressFormatError"};
        Word passwordMismatchError{"MenuGUI_Support.passwordMismatchError"};
        Word passwordNowMismatchError{"MenuGUI_Support.passwordNowMismatchError"};
        Word passwordOverInputError{"MenuGUI_Support.passwordOverInputError"};
        Word differentAccountDataLoginError{"MenuGUI_Support.differentAccountDataLoginError"};
        Word supportLogin{"MenuGUI_Support.supportLogin"};
        Word password{"MenuGUI_Support.password"};
        Word fogotPassword{"MenuGUI_Support.fogotPassword"};
        Word loginWarringMessage{"MenuGUI_Support.loginWarringMessage"};
    } MenuGUI_Support;

    struct {
        Word termsOfServiceTitle{"MenuGUITermsOfService.termsOfServiceTitle"};
        Word termsOfServiceDescription{"MenuGUITermsOfService.termsOfServiceDescription"};
    } MenuGUITermsOfService;

    struct {
        Word downlodProgress{"MenuGUIDownloadAssets.downlodProgress"};
    } MenuGUIDownloadAssets;
};
inline constexpr BootWords BootWord{};

} // namespace game
