#include "game/ui/widgets/Classes.h"
#include "game/ui/widgets/ComponentSkinner.h"
#include "game/ui/widgets/TextAutoFormat.h"
#include "game/ui/widgets/TweenAlpha.h"
#include "game/ui/widgets/TweenValueIncrement.h"

namespace game {

void AddWidgetClasses() {
    Classes& classes = NamedClasses();
    classes.Add<ComponentSkinner>();
    classes.Add<TextAutoFormat>();
    classes.Add<TweenAlpha>();
    classes.Add<TweenValueIncrement>();
}

} // namespace game
