#pragma once
#include "game/foundation/Game.h"
#include "game/foundation/IGameBehaviour.h"
#include "game/foundation/Singleton.h"

namespace game {

/// Base of the game's behaviours: gives them the save data and the current data. A subclass that loads something answers
/// `isLoadCompleted` from its own progress.
class GameBehaviour : public Component, public IGameBehaviour {
public:
    void OnCreated() override;
    /// Fetches the shared data. Objects that are still inactive call it to have them early.
    void InitializeGameBehaviour();

    bool isLoadCompleted() const override { return _isLoadCompleted; }
    bool IsDestroyed() const override { return isBeingDestroyed(); }
    void OnShowScreenCompleted() override {}

protected:
    /// None in a scene that runs without the main management object.
    const Ref<StatusDataBase>& status() const { return _status; }
    const Ref<CurrentDatas>& currentData() const { return _currentData; }
    bool _isLoadCompleted = false;

private:
    Ref<StatusDataBase> _status;
    Ref<CurrentDatas> _currentData;
};

/// The same for behaviours on interface objects.
class GameUIBehaviour : public GameBehaviour {};

template <class T> class SingletonGameUIBehaviour : public GameUIBehaviour {
public:
    static Ref<T> instance() { return SingletonOf<T>(); }
};

} // namespace game
