#include "game/gamedata/master/BannerMaster.h"

namespace game {

void BannerMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("m_ImageId", *imageId)("m_TransitionType", *transitionType)("m_TransitionParameters", *transitionParameters);
    f("m_ShowStartDate", _showStartDate)("m_ShowFinishDate", _showFinishDate);
}

} // namespace game
