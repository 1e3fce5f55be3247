#include "game/car/Classes.h"
#include "game/car/assembler/Classes.h"
#include "game/car/body/Classes.h"

namespace game {

void AddCarClasses() {
    AddCarAssemblerClasses();
    AddCarBodyClasses();
}

} // namespace game
