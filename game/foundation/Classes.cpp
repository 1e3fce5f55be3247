#include "game/foundation/Classes.h"
#include "game/foundation/behaviours/ApplicationConstDatas.h"
#include "game/foundation/behaviours/Rotate.h"
#include "game/foundation/CameraLayerDatabase.h"
#include "game/foundation/path/FollowPath.h"
#include "game/foundation/path/TargetWalker.h"

namespace game {

void AddFoundationClasses() {
    Classes& classes = NamedClasses();
    classes.Add<ApplicationConstDatas>();
    classes.Add<CameraLayerDatabase>();

    classes.Add<FollowPath>();
    classes.Add<FollowUpTarget>();
    classes.Add<NodeBehaviour>();
    classes.Add<Rotate>();
    classes.Add<RotationFixer>();
    classes.Add<TargetWalker>();
}

} // namespace game
