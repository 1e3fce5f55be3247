#pragma once

namespace game {

/// What a scene change asks of the behaviours in a scene.
class IGameBehaviour {
public:
    /// The loading overlay stays up until all of them have finished whatever they load.
    virtual bool isLoadCompleted() const = 0;
    virtual bool IsDestroyed() const = 0;
    /// The loading overlay has faded out.
    virtual void OnShowScreenCompleted() = 0;

protected:
    ~IGameBehaviour() = default;
};

} // namespace game
