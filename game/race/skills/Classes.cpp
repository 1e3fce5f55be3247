/*
 * Adds the skill manager and its display to the table of named classes.
 */
#include "game/race/skills/Classes.h"
#include "game/race/skills/AgentSkillManager.h"
#include "game/race/skills/UI_Agent.h"

namespace game {

void AddSkillClasses() {
    Classes& classes = NamedClasses();
    classes.Add<AgentSkillManager>();
    classes.Add<UI_Agent>();
}

} // namespace game
