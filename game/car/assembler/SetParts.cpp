#include "game/car/assembler/SetParts.h"
#include "game/gamedata/MainManagements.h"

namespace game {

Ref<SetParts> MainManagements::GetSetParts() { return Shared<SetParts>(); }

} // namespace game
