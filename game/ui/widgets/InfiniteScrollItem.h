#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Stands on a row of a recycling list, or on an icon of such a row, and knows which entry it shows now.
class InfiniteScrollItem : public Component {
public:
    int index = 0;                                            // of the entry
    int realIndex = 0;                                        // its place in the list; in a loop it counts on
    /// The object that is the row, if this one is only a part of it.
    SceneObject& returnSceneObject() const { return _overrideReturnSceneObject ? *_overrideReturnSceneObject : object(); }

    void fields(Fields& f) override;

private:
    Ref<SceneObject> _overrideReturnSceneObject;
};

} // namespace game
