#pragma once
#include "game/gamedata/status/ListStates.h"
#include "game/gamedata/status/StateInterfaces.h"
#include <array>

namespace engine {
class JsonNode;
}

namespace game {

class ServerWords;

/// An agent or a performance part: it gains experience and levels from others that are used up for it, and a plus value
/// from each that is its equal. The player can lock it, and it is new until it was looked at.
template <class T>
class PowerUpStateBase : public StateBase<T>, public IStateLevel, public IStatePlusValueDriveParameters, public ILock, public IStateNew {
public:
    int level() const override { return _level; }
    void level(int level) override { _level = level; }
    int exp() const override { return _exp; }
    void exp(int exp) override { _exp = exp; }
    int plusValue() const { return _plusValue; }
    void plusValue(int plusValue) { _plusValue = plusValue; }
    bool isLock() const override { return _isLock; }
    void isLock(bool lock) override { _isLock = lock; }
    bool isNew() const override { return m_IsNew; }
    void isNew(bool isNew) override { m_IsNew = isNew; }

    /// False for an entry without a row.
    bool isMaxLevel() const override;
    /// At its level. An entry without a row brings nothing.
    DriveParameters GetDriveParameters(bool isAddedPlusValue) const override;

    void Reset() override;
    void DeSerializedReflesh() override;
    void fields(Fields& f);

protected:
    using StateBase<T>::StateBase;

    int _level = 1;
    int _exp = 0;
    int _plusValue = 0;
    bool _isLock = false;
    bool m_IsNew = true;
};

/// An agent that the player owns, or one made up for a helper or rival.
class AgentState : public PowerUpStateBase<AgentMaster> {
public:
    /// As it is drawn: at its first level, with all skills at 1, unlocked and new.
    explicit AgentState(std::string id = {});

    std::vector<int> skillLevel;                              // in the order of the row's skills
    /// 1 where the list is too short.
    int GetSkillLevel(int index) const;

    /// Any level below the highest, for the agent and each of its skills.
    void SetRandomParameter();

    /// What the server is told: all, or what differs from an earlier state. None when nothing does.
    JsonNode GetJson(const AgentState* earlier = nullptr, bool isNeedLock = true) const;
    void SetJson(const JsonNode& node);
    void serverWords(ServerWords& w);

    void Reset() override;
    void fields(Fields& f);
};

/// The player's agents, each at most once.
using AgentListState = ListStateBase<AgentState>;

/// Who rides along. A slot that names nobody of the player's agents is empty.
class AgentDeckState : public StatePrimitive {
public:
    static constexpr int SlotCount = 3;

    AgentDeckState() { Reset(); }

    std::array<std::string, SlotCount> currentAgentId;

    std::shared_ptr<AgentState> GetAgentFromDeckIndex(int slot) const;
    /// All slots, empty ones as none.
    std::vector<std::shared_ptr<AgentState>> GetAgents() const;
    /// Where each one stands in the list of the player's agents; -1 for an empty slot.
    std::array<int, SlotCount> GetIdToIndexArray() const;

    bool Equals(const AgentDeckState& other) const { return currentAgentId == other.currentAgentId; }

    /// The first agents of the master data.
    void Reset() override;
    void fields(Fields& f);
};

/// The decks, of which the player selects one. The first is the main deck.
class AgentDeckListState : public ArrayListStateBase<AgentDeckState> {
public:
    AgentDeckListState() { Reset(); }

    int currentDeckIndex() const { return m_CurrentDeckIndex; }
    void currentDeckIndex(int index) { m_CurrentDeckIndex = index; }
    Element currentSelectDeck() const { return (*this)[m_CurrentDeckIndex]; }
    Element mainDeck() const { return (*this)[0]; }

    void Reset() override;
    void DeSerializedReflesh() override;
    void fields(Fields& f);

private:
    int m_CurrentDeckIndex = 0;
};

} // namespace game
