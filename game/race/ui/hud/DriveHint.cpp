/*
 * Each frame this works out the one thing the player fails to do, times how long that stays the
 * same, and fades in the matching text once patience runs out. Words are compared by address, so a
 * change from one hint to another starts the clock again. While the time scale is 0, neither clock
 * nor fade moves.
 */
#include "game/race/ui/hud/DriveHint.h"
#include "engine/interface/canvas/CanvasGroup.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Numbers.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/driver/FlickGameManager.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/race/ui/curve/UserActionReciever.h"
#include "game/words/RaceWords.h"

namespace game {

static constexpr float patience = 1.3f;                       // real seconds
static constexpr float coldEngine = 25;                       // degrees: nobody lets it cool further on purpose
static constexpr float fadeSeconds = 0.15f;

static const Word* FindMissing() {
    const auto race = LevelGameManager::instance();
    const auto car = PlayerCarManager::instance();
    const auto finger = UserActionReciever::instance();
    if (!race || !car || !finger || race->IsFinised()) return nullptr;
    const auto& words = RaceWord.Race_Normal;
    if (car->intoCurve) return race->flickGame() && race->flickGame()->points() == 0 ? &words.hintSwipe : nullptr;
    if (finger->isTouching()) return nullptr;
    if (car->accelManager()->isCountDown()) return &words.hintStart;
    return car->temperature < coldEngine ? &words.hintThrottle : nullptr;
}

void DriveHint::OnUpdate() {
    if (Time().scale() == 0) return;
    const Word* const missing = FindMissing();
    // Real time, so a slowed race does not stretch the wait.
    m_Waited = missing == m_Missing ? m_Waited + Time().realFrame() : 0;
    m_Missing = missing;
    const bool isShown = missing && m_Waited > patience;
    // Set only while shown: once the reason goes, the old words stay on the label for the fade
    // out.
    if (isShown) m_Text->text(*missing);
    m_Group->alpha = MoveTowards(m_Group->alpha, isShown ? 1 : 0, Time().realFrame() / fadeSeconds);
}

void DriveHint::fields(Fields& f) {
    Component::fields(f);
    f("m_Group", m_Group)("m_Text", m_Text);
}

} // namespace game
