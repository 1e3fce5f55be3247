#include "engine/animation/AnimationClip.h"
#include <cmath>

namespace engine {

float AnimationClip::SecondAfter(float seconds) const { return repeats() ? std::fmod(seconds, length) : std::min(seconds, length); }

float AnimationClip::AfterFewPasses(float seconds) const {
    constexpr float many = 600;                               // seconds
    return repeats() && seconds > many + 2 * length ? length + std::fmod(seconds, length) : seconds;
}

std::vector<const AnimationClip::Event*> AnimationClip::EventsBetween(float from, float to) const {
    std::vector<const Event*> between;
    if (events.empty()) return between;
    const int firstPass = repeats() ? std::max(0, int(from / length)) : 0, lastPass = repeats() ? int(to / length) : 0;
    for (int pass = firstPass; pass <= lastPass; ++pass)
        for (const Event& event : events) {
            const float at = event.at + float(pass) * length;
            if (at > from && at <= to) between.push_back(&event);
        }
    return between;
}

} // namespace engine
