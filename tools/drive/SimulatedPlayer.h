#pragma once
#include "engine/values/Random.h"
#include "tools/drive/RaceRun.h"

namespace drive {

/// How well somebody plays.
struct Skill {
    std::string name;
    float reaction = 0.6f, spread = 0.15f;                    // real seconds from a sign to the swipe, and how much they vary
    float wrong = 0.05f;                                      // share of the swipes that go somewhere else
    float letsGoAt = 90, pressesAt = 60;                      // engine temperature
    bool savesHeat = false;                                   // lifts the foot as soon as the car has its top speed
    float start = 0.5f;                                       // where in the sweet spot the revolutions are held; below 0: not at all
};

/// Clumsy, ordinary and excellent.
const std::vector<Skill>& AllSkills();

/// Holds the pedal and swipes like a person of that skill.
class SimulatedPlayer {
public:
    SimulatedPlayer(const RaceRun& race, Skill skill, uint64_t seed = 1) : m_Race(race), m_Skill(std::move(skill)), m_Random(seed) {}
    /// Before each frame.
    void Play();

private:
    bool WantsPedal() const;
    void Swipe();

    const RaceRun& m_Race;
    Skill m_Skill;
    Random m_Random;                                          // one's own, so that the swipes asked for stay the same
    double m_Sign = -1;                                       // the one being answered
    float m_Reaction = 0;
};

/// Drives to the goal. The race's time at the end of each third of the way; the last is the result.
std::array<float, 3> Drive(Engine& engine, const RaceRun& race, const Skill& skill, double frame = 1 / 30.0, uint64_t seed = 1);

} // namespace drive
