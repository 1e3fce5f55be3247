/*
 * Counts the judged swipes and turns their shares into a rank.
 */
#include "game/race/driver/JudgementCounters.h"

namespace game {

void JudgementCounters::InitializeJudgement() {
    for (Judgement* judgement : {&m_Perfect, &m_Great, &m_Good, &m_Miss}) judgement->count.set(0);
}

JudgementCounters::Shares JudgementCounters::shares() const {
    const int all = PerfectCount() + GreatCount() + GoodCount() + MissCount();
    // Without a swipe there is nothing to divide by; three zeros end as E.
    if (all == 0) return {0, 0, 0};
    const auto share = [all](int count) { return double(count) / all * 100; };
    return {share(PerfectCount()), share(PerfectCount() + GreatCount()), share(PerfectCount() + GreatCount() + GoodCount())};
}

FlickRank JudgementCounters::resultFlickRank() const {
    const auto [perfect, great, hit] = shares();
    // Shares add up, so 6 perfect, 3 great and 1 good give 60, 90 and 100: an S, which a single
    // miss rules out.
    if (hit >= 100 && perfect >= 60) return FlickRank::S;
    if (hit >= 90 && great >= 50) return FlickRank::A;
    if (hit >= 80 && great >= 10) return FlickRank::B;
    if (hit >= 70) return FlickRank::C;
    if (hit >= 60) return FlickRank::D;
    return FlickRank::E;
}

} // namespace game
