#pragma once
#include "game/foundation/Game.h"

namespace game {

/// What the guide tells during the first race. The menus fill it; what is not set takes no time.
struct RaceTutorial {
    using Step = std::function<FrameTask()>;
    Step playRacePhase;                                       // before the countdown
    Step firstCuveAttack;
    Step agentSkillActive;
    Step resultDescription;                                   // at the goal
    Step automaticSynthetic;                                  // after the result

    static RaceTutorial& current();
    /// To be awaited. Nothing happens outside the tutorial.
    static FrameTask Tell(Step RaceTutorial::* step);
};

} // namespace game
