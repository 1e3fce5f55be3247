#include "engine/interface/InterfaceServices.h"
#include "engine/interface/CanvasService.h"
#include "engine/interface/TouchService.h"

namespace engine {

void AddInterfaceServices(Engine& engine) {
    AddCanvasServices(engine);
    AddTouchServices(engine);
}

} // namespace engine
