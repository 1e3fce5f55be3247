#include "game/presentation/Classes.h"
#include "game/presentation/effects/TimeScaleParticleSystem.h"

namespace game {

void AddPresentationClasses() {
    Classes& classes = NamedClasses();
    classes.Add<TimeScaleParticleSystem>();
}

} // namespace game
