#include "game/foundation/Classes.h"
#include "engine/core/Layers.h"
#include "game/foundation/behaviours/ApplicationConstDatas.h"
#include "game/foundation/behaviours/HitColliderManager.h"
#include "game/foundation/behaviours/Rotate.h"
#include "game/foundation/CameraLayerDatabase.h"
#include "game/foundation/path/FollowPath.h"
#include "game/foundation/path/TargetWalker.h"

namespace game {

void AddFoundationClasses() {
    NameLayer(13, "Enviroments");                             // all that stands around the cars
    NameLayer(14, "Garage");                                  // light that only cameras in a garage care for
    NameLayer(15, "IgnoreLayer");                             // of a car as a whole: nothing of it is drawn or hit
    Classes& classes = NamedClasses();
    classes.Add<ApplicationConstDatas>();
    classes.Add<CameraLayerDatabase>();
    classes.Add<HitColliderManager>();

    classes.Add<FollowPath>();
    classes.Add<FollowUpTarget>();
    classes.Add<NodeBehaviour>();
    classes.Add<Rotate>();
    classes.Add<RotationFixer>();
    classes.Add<TargetWalker>();
}

} // namespace game
