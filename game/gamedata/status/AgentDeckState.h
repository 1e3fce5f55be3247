#pragma once
#include "game/gamedata/status/ArrayListStateBase.h"
#include <array>

namespace game {

class AgentState;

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
