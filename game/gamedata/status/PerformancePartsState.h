#pragma once
#include "game/gamedata/status/ListStateBase.h"
#include "game/gamedata/status/PowerUpStateBase.h"

namespace engine {
class JsonNode;
}

namespace game {

/// A performance part that the player owns. Any number of cars may have it fitted.
class PerformancePartsState : public PowerUpStateBase<PerformancePartsMaster>, public ILock, public IStateNew {
public:
    explicit PerformancePartsState(std::string id = {});

    bool isLock() const override { return _isLock; }
    void isLock(bool lock) override { _isLock = lock; }
    bool isNew() const override { return m_IsNew; }
    void isNew(bool isNew) override { m_IsNew = isNew; }

    /// What the server is told: all, or what differs from an earlier state. None when nothing does.
    JsonNode GetJson(const PerformancePartsState* earlier = nullptr, bool isNeedLock = true) const;
    void SetJson(const JsonNode& node);

    void Reset() override;
    void fields(Fields& f);

private:
    bool _isLock = false;
    bool m_IsNew = true;
};
using PerformancePartsListState = ListStateBase<PerformancePartsState>;

/// Tells that the player has had the part.
class PerformanceHistoryState : public StateBase<PerformancePartsMaster> {
public:
    explicit PerformanceHistoryState(std::string id = {}) : StateBase(std::move(id)) {}
    void Reset() override {}
};
using PerformanceHistoryListState = ListStateBase<PerformanceHistoryState>;

} // namespace game
