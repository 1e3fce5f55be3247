#include "game/car/Classes.h"
#include "game/car/assembler/SetParts.h"

namespace game {

void AddCarClasses() { NamedClasses().Add<SetParts>(); }

} // namespace game
