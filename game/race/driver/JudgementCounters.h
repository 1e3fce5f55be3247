#pragma once
#include "game/gamedata/Assortement.h"
#include <cstdint>

namespace game {

/// How the swipes of a race were judged, for its rank in the curves. Memory never shows the plain numbers.
class JudgementCounters {
public:
    int PerfectCount() const { return m_Perfect.count.get(); }
    int GreatCount() const { return m_Great.count.get(); }
    int GoodCount() const { return m_Good.count.get(); }
    int MissCount() const { return m_Miss.count.get(); }
    void SetPerfect(int count) { m_Perfect.count.set(count); }
    void SetGreat(int count) { m_Great.count.set(count); }
    void SetGood(int count) { m_Good.count.set(count); }
    void SetMiss(int count) { m_Miss.count.set(count); }

    // The same since the race was built; `InitializeJudgement` leaves them.
    int PerfectAmount() const { return m_Perfect.amount.get(); }
    int GreatAmount() const { return m_Great.amount.get(); }
    int GoodAmount() const { return m_Good.amount.get(); }
    int MissAmount() const { return m_Miss.amount.get(); }
    void PerfectAmount(int amount) { m_Perfect.amount.set(amount); }
    void GreatAmount(int amount) { m_Great.amount.set(amount); }
    void GoodAmount(int amount) { m_Good.amount.set(amount); }
    void MissAmount(int amount) { m_Miss.amount.set(amount); }

    void AddPerfect() { m_Perfect.Add(); }
    void AddGreat() { m_Great.Add(); }
    void AddGood() { m_Good.Add(); }
    void AddMiss() { m_Miss.Add(); }
    void InitializeJudgement();

    /// Of the whole race; `E` when nothing was swiped.
    FlickRank resultFlickRank() const;

protected:
    /// In percent of all swipes; all 0 when there was none.
    struct Shares {
        double perfect, great, hit;                           // each includes the ones before
    };
    Shares shares() const;

private:
    class Masked {
    public:
        int get() const { return m_Value ^ KEY; }
        void set(int value) { m_Value = value ^ KEY; }

    private:
        static constexpr int KEY = 0x5A3C;
        int m_Value = KEY;
    };
    struct Judgement {
        Masked count, amount;
        void Add() {
            count.set(count.get() + 1);
            amount.set(amount.get() + 1);
        }
    };
    Judgement m_Perfect, m_Great, m_Good, m_Miss;
};

} // namespace game
