#pragma once
#include "game/gamedata/status/ListStateBase.h"
#include "game/gamedata/status/StateBase.h"
#include "game/gamedata/status/StateInterfaces.h"

namespace engine {
class JsonNode;
}

namespace game {

/// An exterior part that the player owns. Any number of cars may wear it.
class ExteriorPartsState : public StateBase<ExteriorPartsMaster>, public IStateNew {
public:
    explicit ExteriorPartsState(std::string id = {}) : StateBase(std::move(id)) {}

    bool isNew() const override { return m_IsNew; }
    void isNew(bool isNew) override { m_IsNew = isNew; }

    JsonNode GetJson() const;
    void SetJson(const JsonNode& node);

    void Reset() override { m_IsNew = true; }
    void fields(Fields& f);

private:
    bool m_IsNew = true;
};
using ExteriorPartsListState = ListStateBase<ExteriorPartsState>;

} // namespace game
