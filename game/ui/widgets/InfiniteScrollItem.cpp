#include "game/ui/widgets/InfiniteScrollItem.h"

namespace game {

void InfiniteScrollItem::fields(Fields& f) {
    Component::fields(f);
    f("_overrideReturnSceneObject", _overrideReturnSceneObject);
}

} // namespace game
