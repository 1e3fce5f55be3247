/*
 * Runs a tutorial step picked by member pointer; an unset std::function, which would throw when
 * called, gives an empty task instead.
 */
#include "game/race/driver/RaceTutorial.h"
#include "game/gamedata/status/StatusDataBase.h"

namespace game {

RaceTutorial& RaceTutorial::current() {
    static PerRun<RaceTutorial> tutorial;
    return *tutorial;
}

FrameTask RaceTutorial::Tell(Step RaceTutorial::* step) {
    const Step& tell = current().*step;
    return tell && StatusDataBase::isTutorial() ? tell() : FrameTask();
}

} // namespace game
