/*
 * Feeds the countdown's animator and sets the words and skin that tell how the start went. The
 * SetCount with a start type dresses the view first and then hands over to the plain one, which
 * remembers the number and fires the shot.
 */
#include "game/race/ui/curve/DriftActionAccelerator.h"
#include "engine/animation/Animator.h"
#include "engine/interface/text/Label.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/words/RaceWords.h"

namespace game {

void DriftActionAccelerator::SetCount(int count) {
    if (count == currentCount) return;
    currentCount = count;
    // The number is already stored here, so a view without an animator still ignores repeats.
    if (!_animator) return;
    _animator->SetInteger("Count", count);
    _animator->SetTrigger("Shot");
}

void DriftActionAccelerator::SetCount(int count, RocketStartType rocketStart) {
    // The plain SetCount makes the same test, but too late for this one: without it, a repeated
    // number would still change flag, words and skin.
    if (count == currentCount) return;
    const bool isRocketStart = rocketStart == RocketStartType::Perfect || rocketStart == RocketStartType::SuperPerfect;
    if (_animator) _animator->SetBool("OnRocketStart", isRocketStart);
    SetStartType(rocketStart);
    SetCount(count);
}

void DriftActionAccelerator::SetStartType(RocketStartType rocketStart) {
    struct Look {
        Word word;
        int skin;
    };
    const auto& words = RaceWord.Race_Normal;
    // Whatever is not named here falls through to the words for good and skin 0.
    const Look look = rocketStart == RocketStartType::Perfect        ? Look{words.race_RocketStart_Perfect, 1}
                      : rocketStart == RocketStartType::SuperPerfect ? Look{words.race_RocketStart_SuperPerfect, 1}
                      : rocketStart == RocketStartType::Over         ? Look{words.race_RocketStart_Over, 2}
                                                                     : Look{words.race_RocketStart_Good, 0};
    if (m_StartText) m_StartText->text(look.word);
    if (m_StartType) m_StartType->SetSkins(look.skin);
}

void DriftActionAccelerator::fields(Fields& f) {
    Component::fields(f);
    f("_animator", _animator)("m_StartType", m_StartType)("m_StartText", m_StartText);
}

} // namespace game
