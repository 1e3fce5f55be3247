#include "game/flow/Classes.h"
#include "game/flow/ExternalInterrupt.h"
#include "game/flow/ScreenTransition.h"

namespace game {

void AddFlowClasses() {
    Classes& classes = NamedClasses();
    classes.Add<ExternalInterrupt>();
    classes.Add<ScreenTransition>();
}

} // namespace game
