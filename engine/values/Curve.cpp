/*
 * Evaluates and parses keyed curves of numbers and of colours. Both look up the first key later
 * than the given time and blend it with the key before; outside the keys the nearest end holds.
 * The lookup is a binary search, so keys must be in order of time: Parse refuses others, while the
 * constructors take them as they come.
 */
#include "engine/values/Curve.h"
#include "engine/values/Numbers.h"
#include "engine/values/Text.h"
#include <algorithm>
#include <cmath>

namespace engine {

/// The first key later than `time`.
template <class Key> static size_t KeyAfter(const std::vector<Key>& keys, float time) {
    // A time equal to a key's counts as past it, so of several keys at one time the last wins and
    // the value jumps there.
    return std::upper_bound(keys.begin(), keys.end(), time, [](float t, const Key& key) { return t < key.time; }) - keys.begin();
}

// Keys at the same time have no slope; 0 avoids the division.
static float Slope(const Curve::Key& a, const Curve::Key& b) { return b.time > a.time ? (b.value - a.value) / (b.time - a.time) : 0; }

/// Runs through key `i` without swinging beyond the values of its neighbours.
static float SmoothTangent(const std::vector<Curve::Key>& keys, size_t i) {
    if (keys.size() < 2) return 0;
    if (i == 0) return Slope(keys[0], keys[1]);
    if (i + 1 == keys.size()) return Slope(keys[i - 1], keys[i]);
    float before = Slope(keys[i - 1], keys[i]);
    float after = Slope(keys[i], keys[i + 1]);
    // The harmonic mean leans to the flatter side: slopes 1 and 3 give 1.5. At a peak, a dip or
    // beside a level stretch the tangent is 0, which also keeps zero slopes out of the divisions.
    return before * after > 0 ? 2 / (1 / before + 1 / after) : 0;
}

Curve Curve::Linear(float time0, float value0, float time1, float value1) {
    float slope = Slope({time0, value0}, {time1, value1});
    return Curve({{time0, value0, slope, slope}, {time1, value1, slope, slope}});
}

// The tangents left at their default 0 make the ends level.
Curve Curve::EaseInOut(float time0, float value0, float time1, float value1) { return Curve({{time0, value0}, {time1, value1}}); }

std::optional<Curve> Curve::Parse(std::string_view text) {
    Curve curve;
    // Blank text is a valid curve without keys, not a failure.
    if (Trim(text).empty()) return curve;
    std::vector<bool> smooth;
    for (std::string_view part : Split(text, ',')) {
        std::vector<std::string_view> words = Words(part);
        Key key;
        if (words.size() != 2 && words.size() != 4) return {};
        if (!ParseNumber(words[0], key.time) || !ParseNumber(words[1], key.value)) return {};
        if (words.size() == 4 && (!ParseNumber(words[2], key.inTangent) || !ParseNumber(words[3], key.outTangent))) return {};
        // Equal times are allowed, since they make a jump.
        if (!curve.keys.empty() && key.time < curve.keys.back().time) return {};
        curve.keys.push_back(key);
        smooth.push_back(words.size() == 2);
    }
    // A smooth tangent needs the neighbours on both sides, so this waits until all keys are read.
    for (size_t i = 0; i < curve.keys.size(); ++i)
        if (smooth[i]) curve.keys[i].inTangent = curve.keys[i].outTangent = SmoothTangent(curve.keys, i);
    return curve;
}

float Curve::At(float time) const {
    if (keys.empty()) return 0;
    size_t next = KeyAfter(keys, time);
    if (next == 0) return keys.front().value;
    if (next == keys.size()) return keys.back().value;
    const Key& a = keys[next - 1];
    const Key& b = keys[next];
    // Above 0, because a.time <= time < b.time.
    float span = b.time - a.time;
    float t = (time - a.time) / span;
    float rest = 1 - t;
    // Tangents are per unit of time while t runs 0..1, hence the factor span. From (0, 0) to (2,
    // 4) with level tangents, time 1 gives t 0.5 and 0.25 * 2 * 4 = 2.
    return rest * rest * ((1 + 2 * t) * a.value + t * span * a.outTangent) + t * t * ((1 + 2 * rest) * b.value - rest * span * b.inTangent);
}

std::optional<Gradient> Gradient::Parse(std::string_view text) {
    Gradient gradient;
    if (Trim(text).empty()) return gradient;
    for (std::string_view part : Split(text, ',')) {
        std::vector<std::string_view> words = Words(part);
        Key key;
        if (words.size() != 2 || !ParseNumber(words[0], key.time)) return {};
        std::optional<Colour> colour = ParseColour(words[1]);
        // A bad colour or a step back in time rejects the whole text, not just this key.
        if (!colour || (!gradient.keys.empty() && key.time < gradient.keys.back().time)) return {};
        key.colour = *colour;
        gradient.keys.push_back(key);
    }
    return gradient;
}

Colour Gradient::At(float time) const {
    if (keys.empty()) return Colour::White;
    size_t next = KeyAfter(keys, time);
    if (next == 0) return keys.front().colour;
    if (next == keys.size()) return keys.back().colour;
    return Lerp(keys[next - 1].colour, keys[next].colour, InverseLerp(keys[next - 1].time, keys[next].time, time));
}

} // namespace engine
