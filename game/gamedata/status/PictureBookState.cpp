#include "game/gamedata/status/PictureBookState.h"

namespace game {

void PictureBookState::Reset() {
    m_IsNew = true;
    isUnlock(false);
    isUnlockDescription(false);
}

void PictureBookState::fields(Fields& f) {
    StateBase::fields(f);
    f("m_IsNew", m_IsNew)("_isUnlock", *isUnlock)("_isUnlockDescription", *isUnlockDescription);
}

} // namespace game
