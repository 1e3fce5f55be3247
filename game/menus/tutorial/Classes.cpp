/*
 * Registers the tutorial's manager class by name, so that data can refer to it.
 */
#include "game/menus/tutorial/Classes.h"
#include "game/menus/tutorial/TutorialManager.h"

namespace game {

void AddTutorialClasses() { NamedClasses().Add<TutorialManager>(); }

} // namespace game
