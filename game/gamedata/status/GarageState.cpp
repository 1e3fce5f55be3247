#include "game/gamedata/status/GarageState.h"

namespace game {

int GarageListState::currentSelectGarageIndex() const {
    if (Length() == 0) return -1;
    return m_CurrentSelectGarageId.empty() ? 0 : IdOfIndex(m_CurrentSelectGarageId);
}

void GarageListState::fields(Fields& f) {
    ListStateBase::fields(f);
    f("m_CurrentSelectGarageId", m_CurrentSelectGarageId);
}

} // namespace game
