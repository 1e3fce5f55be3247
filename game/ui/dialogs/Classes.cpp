#include "game/ui/dialogs/Classes.h"
#include "game/ui/dialogs/DetailDialogs.h"
#include "game/ui/dialogs/DialogShade.h"
#include "game/ui/dialogs/ExchangeDialogs.h"
#include "game/ui/dialogs/MenuGUIAccountTypeDialog.h"
#include "game/ui/dialogs/MenuGUIAgentOrganizeDialog.h"
#include "game/ui/dialogs/MenuGUICommunicationDialog.h"
#include "game/ui/dialogs/MenuGUIDialogBasic.h"
#include "game/ui/dialogs/MenuGUIEventPointDialog.h"
#include "game/ui/dialogs/MenuGUIGetRewardDialog.h"
#include "game/ui/dialogs/MenuGUIInputTypeDialog.h"
#include "game/ui/dialogs/MenuGUILevelUpDialog.h"
#include "game/ui/dialogs/MenuGUILongMessageDialog.h"
#include "game/ui/dialogs/MenuGUINaviMessageDialog.h"
#include "game/ui/dialogs/MenuGUIPresentDialog.h"
#include "game/ui/dialogs/MenuGUIRankingRewordDialog.h"
#include "game/ui/dialogs/MenuGUISwitchSelectDialog.h"
#include "game/ui/dialogs/MenuGUIUseItemDialog.h"
#include "game/ui/dialogs/MenuGUIVerticalBasicDialog.h"
#include "game/ui/dialogs/MenuGUIYesNoInputTypeDialog.h"
#include "game/ui/dialogs/ScrollWindow.h"
#include "game/ui/dialogs/SynthesisResultDialogs.h"
#include "game/ui/dialogs/TypedText.h"

namespace game {

void AddDialogClasses() {
    Classes& classes = NamedClasses();
    classes.Add<MenuGUIDialogBasic>();
    classes.Add<MenuGUIUseItemDialog>();
    classes.Add<MenuGUIVerticalBasicDialog>();
    classes.Add<MenuGUISwitchSelectDialog>();
    classes.Add<MenuGUILongMessageDialog>();
    classes.Add<MenuGUICommunicationDialog>();
    classes.Add<MenuGUINaviMessageDialog>();

    classes.Add<MenuGUIInputTypeDialog>();
    classes.Add<MenuGUIYesNoInputTypeDialog>();
    classes.Add<MenuGUIAccountTypeDialog>();

    classes.Add<MenuGUIAgentDetailDialog>();
    classes.Add<MenuGUIAgentSelectDialog>();
    classes.Add<MenuGUIAgentOrganizeDialog>();
    classes.Add<MenuGUIAgentSyntheticResultDialog>();

    classes.Add<MenuGUIPerformancePartsDialog>();
    classes.Add<MenuGUIPerformanceDetailDialog>();
    classes.Add<MenuGUIPerformanceSyntheticDialog>();
    classes.Add<MenuGUIPerformanceSyntheticResultDialog>();
    classes.Add<MenuGUIExteriorDetailDialog>();

    classes.Add<MenuGUIExchangeSpecifyDialog>();
    classes.Add<MenuGUIExchangeConfirmDialog>();
    classes.Add<MenuGUIExchangeCompleteDialog>();

    classes.Add<MenuGUIGetRewardDialog>();
    classes.Add<MenuGUIPresentDialog>();
    classes.Add<MenuGUIEventPointDialog>();
    classes.Add<MenuGUILevelUpDialog>();
    classes.Add<MenuGUIRankingRewordDialog>();

    classes.Add<DialogShade>();
    classes.Add<ScrollWindow>();
    classes.Add<TypedText>();
}

} // namespace game
