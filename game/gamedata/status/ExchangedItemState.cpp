#include "game/gamedata/status/ExchangedItemState.h"

namespace game {

void ExchangedItemState::fields(Fields& f) {
    StateBase::fields(f);
    f("m_ExchangedCount", *exchangedCount);
}

} // namespace game
