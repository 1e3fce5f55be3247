#pragma once
#include "game/gamedata/master/RowInterfaces.h"
#include "game/gamedata/status/ListStateBase.h"

namespace game {

/// A garage that the player owns.
class GarageState : public StatePrimitive, public IMasterStateID {
public:
    explicit GarageState(std::string id = {}) : _id(std::move(id)) {}

    const std::string& id() const override { return _id; }
    void id(std::string id) override { _id = std::move(id); }

    void Reset() override {}
    void fields(Fields& f) { f("_id", _id); }

private:
    std::string _id;
};

class GarageListState : public ListStateBase<GarageState> {
public:
    /// Stays when the garages are reset.
    const std::string& currentSelectGarageId() const { return m_CurrentSelectGarageId; }
    void currentSelectGarageId(std::string id) { m_CurrentSelectGarageId = std::move(id); }

    /// The first one when none is chosen; -1 when the chosen one is not the player's, or without garages.
    int currentSelectGarageIndex() const;
    Element currentSelectGarage() const { return (*this)[currentSelectGarageIndex()]; }

    void fields(Fields& f);

private:
    std::string m_CurrentSelectGarageId;
};

} // namespace game
