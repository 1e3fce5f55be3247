#pragma once
#include "game/foundation/Game.h"

namespace game {

/// An open or kept dialog, whatever it reports.
class IMenuGUIDialogBaseCurrent {
public:
    /// The dark behind its sheet. Only the top dialog shows its own.
    virtual void SetActiveBackground(bool isActive) = 0;
    virtual Ref<SceneObject> sceneObject() const = 0;
    virtual void Close() = 0;

protected:
    ~IMenuGUIDialogBaseCurrent() = default;
};

} // namespace game
