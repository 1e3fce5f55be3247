#pragma once
#include "game/foundation/Property.h"
#include "game/gamedata/status/ListStateBase.h"
#include "game/gamedata/status/StateBase.h"
#include "game/gamedata/status/StateInterfaces.h"

namespace game {

/// An agent's page in the picture book.
class PictureBookState : public StateBase<AgentMaster>, public IStateNew {
public:
    explicit PictureBookState(std::string id = {}, bool isUnlock = false) : StateBase(std::move(id)), isUnlock(isUnlock) {}

    Property<bool> isUnlock;                                  // the player has had the agent
    Property<bool> isUnlockDescription;
    bool isNew() const override { return m_IsNew; }
    void isNew(bool isNew) override { m_IsNew = isNew; }

    void Reset() override;
    void fields(Fields& f);

private:
    bool m_IsNew = true;
};
using PictureBookListState = ListStateBase<PictureBookState>;

} // namespace game
