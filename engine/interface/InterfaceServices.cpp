/*
 * Gives an engine its canvas services and then its touch services, in that order.
 */
#include "engine/interface/InterfaceServices.h"
#include "engine/interface/canvas/CanvasService.h"
#include "engine/interface/controls/TouchService.h"

namespace engine {

void AddInterfaceServices(Engine& engine) {
    AddCanvasServices(engine);
    AddTouchServices(engine);
}

} // namespace engine
