#pragma once
#include "game/foundation/Property.h"
#include "game/gamedata/status/StateInterfaces.h"
#include "game/gamedata/status/StatePrimitive.h"

namespace game {

/// What the player reached in one difficulty of a stage.
class RaceLevelState : public StatePrimitive, public IStateNew {
public:
    explicit RaceLevelState(bool isNew = false) : m_IsNew(isNew) {}

    bool isNew() const override { return m_IsNew; }
    void isNew(bool isNew) override { m_IsNew = isNew; }

    Property<float> bestTime;                                 // seconds; 0: none yet
    bool isPlayed() const;
    /// A time counts, whether it was good enough to win or not.
    bool isCleared() const { return isPlayed(); }
    bool isPlayedOrNew() const { return isPlayed() || m_IsNew; }
    bool IsCleared(float bronzGoalTime) const { return isPlayed() && bestTime() <= bronzGoalTime; }

    void Reset() override { *this = RaceLevelState(); }
    void fields(Fields& f);

private:
    bool m_IsNew;
};

} // namespace game
