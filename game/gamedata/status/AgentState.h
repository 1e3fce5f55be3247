#pragma once
#include "game/gamedata/status/ListStateBase.h"
#include "game/gamedata/status/PowerUpStateBase.h"

namespace engine {
class JsonNode;
}

namespace game {

/// An agent that the player owns, or one made up for a helper or rival.
class AgentState : public PowerUpStateBase<AgentMaster>, public ILock, public IStateNew {
public:
    /// As it is drawn: at its first level, with all skills at 1, unlocked and new.
    explicit AgentState(std::string id = {});

    std::vector<int> skillLevel;                              // in the order of the row's skills
    /// 1 where the list is too short.
    int GetSkillLevel(int index) const;

    bool isLock() const override { return _isLock; }
    void isLock(bool lock) override { _isLock = lock; }
    bool isNew() const override { return m_IsNew; }
    void isNew(bool isNew) override { m_IsNew = isNew; }

    /// Any level below the highest, for the agent and each of its skills.
    void SetRandomParameter();

    /// What the server is told: all, or what differs from an earlier state. None when nothing does.
    JsonNode GetJson(const AgentState* earlier = nullptr, bool isNeedLock = true) const;
    void SetJson(const JsonNode& node);

    void Reset() override;
    void fields(Fields& f);

private:
    bool _isLock = false;
    bool m_IsNew = true;
};

/// The player's agents, each at most once.
using AgentListState = ListStateBase<AgentState>;

} // namespace game
