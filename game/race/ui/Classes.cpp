/*
 * Enters the component classes of the race interface into the table that NamedClasses returns,
 * grouped as the folders are: general display, curve game, action marks and result screens. It has
 * to run before anything looks one of these classes up there.
 */
#include "game/race/ui/Classes.h"
#include "game/race/ui/curve/ActionManager.h"
#include "game/race/ui/curve/DriftActionAccelerator.h"
#include "game/race/ui/curve/DriftActionMain.h"
#include "game/race/ui/curve/DriftTrigger.h"
#include "game/race/ui/curve/QTESlider.h"
#include "game/race/ui/curve/UI_DriftAction.h"
#include "game/race/ui/curve/UserActionReciever.h"
#include "game/race/ui/hud/DebugModeManager.h"
#include "game/race/ui/hud/DriveHint.h"
#include "game/race/ui/hud/MenuGUI_Race_PauseMenu.h"
#include "game/race/ui/hud/UI_HUD.h"
#include "game/race/ui/LevelUIManager.h"
#include "game/race/ui/marks/ActionBox.h"
#include "game/race/ui/marks/ActionMarks.h"
#include "game/race/ui/marks/UIElement_HitZone.h"
#include "game/race/ui/result/MenuGUI_ClearResult_Basic.h"
#include "game/race/ui/result/MenuGUI_ClearResult_RegularBattle.h"
#include "game/race/ui/result/UI_RaceEnd.h"

namespace game {

void AddRaceUIClasses() {
    // Held by reference, so the additions land in the table itself and not in a copy.
    Classes& classes = NamedClasses();
    classes.Add<LevelUIManager>();
    classes.Add<UI_HUD>();
    classes.Add<DriveHint>();
    classes.Add<MenuGUI_Race_PauseMenu>();
    classes.Add<DebugModeManager>();

    classes.Add<ActionManager>();
    classes.Add<DriftActionAccelerator>();
    classes.Add<DriftActionMain>();
    classes.Add<DriftTrigger>();
    // QTENote has no include of its own name above; its declaration comes with one of the other
    // headers, as do those of ActionBoxFX and the ActionMark classes.
    classes.Add<QTENote>();
    classes.Add<QTESlider>();
    classes.Add<UI_DriftAction>();
    classes.Add<UserActionReciever>();

    classes.Add<ActionBox>();
    classes.Add<ActionBoxFX>();
    classes.Add<ActionMarkCount>();
    classes.Add<ActionMarkMaker>();
    classes.Add<ActionMarkManager>();
    classes.Add<UIElement_HitZone>();

    classes.Add<MenuGUI_ClearResult_Basic>();
    classes.Add<MenuGUI_ClearResult_RegularBattle>();
    classes.Add<UI_RaceEnd>();
}

} // namespace game
