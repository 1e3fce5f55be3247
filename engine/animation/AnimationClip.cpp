/*
 * Turns a clip's running time into the second that is shown, and into the events that fell due
 * within a span.
 */
#include "engine/animation/AnimationClip.h"
#include <cmath>

namespace engine {

float AnimationClip::SecondAfter(double seconds) const {
    return float(repeats() ? std::fmod(seconds, length) : std::min(seconds, double(length)));
}

std::vector<const AnimationClip::Event*> AnimationClip::EventsBetween(double from, double to) const {
    std::vector<const Event*> between;
    if (events.empty()) return between;
    // With length 2, a step from 1.5 to 2.5 covers passes 0 and 1, so an event at 0.5 is found at
    // 2.5.
    const int firstPass = repeats() ? std::max(0, int(from / length)) : 0, lastPass = repeats() ? int(to / length) : 0;
    for (int pass = firstPass; pass <= lastPass; ++pass)
        for (const Event& event : events) {
            const double at = event.at + double(pass) * length;
            if (at > from && at <= to) between.push_back(&event);
        }
    return between;
}

} // namespace engine
