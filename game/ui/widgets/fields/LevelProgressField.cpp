/*
 * Spreads a gain of experience over the levels it passes and shows any part of it. Initialize
 * works out once what each of these levels needs and what is left in the last one. SetProgress
 * walks that list from its start on each call and keeps nothing, so parts may come in any order;
 * before Initialize it does nothing.
 */
#include "game/ui/widgets/fields/LevelProgressField.h"
#include "engine/interface/controls/Slider.h"
#include "game/gamedata/GameMath.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"

namespace game {

std::string LevelProgressField::levelFormat() const { return m_Level ? m_Level->format() : "{0}"; }

void LevelProgressField::levelFormat(const std::string& format) {
    if (m_Level) m_Level->format(format);
}

std::string LevelProgressField::remainExpFormat() const { return m_RemainExp ? m_RemainExp->format() : "{0}"; }

void LevelProgressField::remainExpFormat(const std::string& format) {
    if (m_RemainExp) m_RemainExp->format(format);
}

void LevelProgressField::Initialize(int basedLevel, int exp, int totalGetExp, int maxLevel, const NeedExp& getRemainExp) {
    const auto need = [&](int level) { return getRemainExp ? getRemainExp(level) : GameMath::GetNeedExp(level); };
    fromLevel = basedLevel;
    basedExp = exp;
    getTotalExp = totalGetExp;
    remainExps = {need(basedLevel)};
    surplusExp = basedExp + totalGetExp;
    // With needs of 100, 200 and 300 from level 1 on, 50 at hand and 300 gained, 350 are spent as
    // 100 and 200. The list becomes {100, 200, 300} and 50 are left in level 3.
    for (int level = basedLevel; remainExps.back() <= surplusExp;) {
        // Reached only when the amount would fill the highest level as well; the rest is dropped
        // and no further need is asked for.
        if (level >= maxLevel) {
            surplusExp = 0;
            break;
        }
        surplusExp -= remainExps.back();
        remainExps.push_back(need(++level));
    }
}

void LevelProgressField::SetProgress(float progress) {
    if (remainExps.empty()) return;
    // In the example above half the gain makes 50 + 150 = 200; level 1 takes 100, so level 2 shows
    // 100 of 200.
    float reached = float(basedExp) + float(getTotalExp) * progress;
    size_t index = 0;
    // What goes beyond the highest level is lost: the display stays there.
    while (index + 1 < remainExps.size() && reached >= float(remainExps[index])) reached -= float(remainExps[index++]);

    const bool isLast = index + 1 == remainExps.size();
    // A level before the last will be filled, so its second gauge aims at the full need.
    const float need = float(remainExps[index]), end = isLast ? float(surplusExp) : need;
    if (m_RemainExp) m_RemainExp->TrySetValue(need);
    if (m_ExpToGauge) {
        m_ExpToGauge->Range(0, need);
        m_ExpToGauge->value(end);
    }
    if (m_ExpFromGauge) {
        m_ExpFromGauge->Range(0, need);
        // At the end the whole number from Initialize is used instead of the float sum; in the
        // last level that is just where m_ExpToGauge stands.
        m_ExpFromGauge->value(progress >= 1 ? float(surplusExp) : reached);
    }
    if (m_Level) m_Level->TrySetValue(fromLevel + int(index));
}

void LevelProgressField::fields(Fields& f) {
    Component::fields(f);
    f("m_Level", m_Level)("m_RemainExp", m_RemainExp)("m_ExpFromGauge", m_ExpFromGauge)("m_ExpToGauge", m_ExpToGauge);
}

} // namespace game
