#include "tools/sounds/Mixdown.h"
#include "tools/sounds/Band.h"
#include "tools/sounds/Filter.h"
#include "tools/sounds/Room.h"
#include <algorithm>
#include <cmath>
#include <numbers>

namespace sounds {

namespace {

constexpr double tail = 5;                                    // seconds in which everything has died away

/// What goes round is heard for as long as the note lasts, and comes and goes softly.
Wave PlayScenery(const Part& part, const Effect& effect, size_t frames) {
    const Wave sound = Play(effect);
    Wave wave(frames);
    for (const Note& note : part.notes) {
        const size_t begin = FramesOf(note.at);
        if (effect.loop <= 0) {
            wave.Add(sound, begin);
            continue;
        }
        const size_t count = std::min(FramesOf(note.seconds), frames - std::min(begin, frames));
        const size_t fade = std::min(count / 2, FramesOf(0.5));
        for (size_t i = 0; i < count; ++i) {
            const float level = std::min({1.f, float(i + 1) / float(fade + 1), float(count - i) / float(fade + 1)});
            wave.left[begin + i] += sound.left[i % sound.frames()] * level;
            wave.right[begin + i] += sound.right[i % sound.frames()] * level;
        }
    }
    return wave;
}

void Colour(std::vector<float>& channel, const Player& player) {
    Filter low(player.low), high(player.high);
    Shelf bright(2000, player.bright);
    for (float& sample : channel) {
        if (player.bright != 0) sample = bright.Step(sample);
        if (player.low > 0) sample = low.Step(sample).high;
        if (player.high > 0) sample = high.Step(sample).low;
    }
}

void Drive(Wave& wave, float percent) {
    const float peak = std::max(wave.Peak(), 1e-6f), push = 1 + percent / 20;
    for (auto* channel : {&wave.left, &wave.right})
        for (float& sample : *channel) sample = std::tanh(sample / peak * push) * peak;
}

/// A second voice that wanders a little in pitch, to the other side in each channel.
void Chorus(Wave& wave, float percent) {
    const float share = percent / 100;
    const Wave dry = wave;
    float side = 0;
    for (auto [from, to] : {std::pair{&dry.left, &wave.left}, std::pair{&dry.right, &wave.right}}) {
        for (size_t i = 0; i < to->size(); ++i) {
            const float turn = 2 * std::numbers::pi_v<float> * (0.7f * float(i) / Wave::rate + side);
            const float back = float(Wave::rate) * (0.014f + 0.0035f * std::sin(turn));
            const size_t whole = size_t(back);
            const float between = back - float(whole);
            if (i <= whole + 1) continue;
            const float voice = (*from)[i - whole] * (1 - between) + (*from)[i - whole - 1] * between;
            (*to)[i] = (*from)[i] * (1 - share * 0.35f) + voice * share * 0.7f;
        }
        side += 0.5f;
    }
}

/// Comes back after three eighths, on the other side and duller each time.
Wave EchoOf(const Wave& heard, float beat) {
    const size_t back = FramesOf(double(beat) * 0.75);
    Wave echo(heard.frames());
    Filter left(2600), right(2600);
    for (size_t i = back; i < echo.frames(); ++i) {
        echo.left[i] = left.Step(heard.left[i - back] + echo.right[i - back] * 0.45f).low;
        echo.right[i] = right.Step(heard.right[i - back] + echo.left[i - back] * 0.45f).low;
    }
    return echo;
}

void Balance(Wave& wave, float level, float pan) {
    const float left = level * std::min(1.f, 1 - pan), right = level * std::min(1.f, 1 + pan);
    for (float& sample : wave.left) sample *= left;
    for (float& sample : wave.right) sample *= right;
}

/// Holds loud moments back a little, so that the players sound like one band.
void Glue(Wave& wave) {
    const float attack = std::exp(-1 / (0.02f * Wave::rate)), release = std::exp(-1 / (0.25f * Wave::rate));
    float mean = 0;
    const float threshold = wave.Peak() * 0.25f;
    const auto follow = [&](size_t i) {
        const float now = std::max(std::abs(wave.left[i]), std::abs(wave.right[i]));
        mean = now + (mean - now) * (now > mean ? attack : release);
    };
    for (size_t i = wave.frames() - std::min(wave.frames(), FramesOf(1)); i < wave.frames(); ++i) follow(i);      // it goes round
    for (size_t i = 0; i < wave.frames(); ++i) {
        follow(i);
        const float gain = mean > threshold ? std::pow(mean / threshold, -0.4f) : 1;
        wave.left[i] *= gain;
        wave.right[i] *= gain;
    }
}

/// What still sounds at the end is laid over the beginning.
Wave Fold(const Wave& wave, size_t frames) {
    Wave folded(frames);
    folded.Add(wave);
    for (size_t i = frames; i < wave.frames(); ++i) {
        folded.left[i % frames] += wave.left[i];
        folded.right[i % frames] += wave.right[i];
    }
    return folded;
}

} // namespace

Wave Play(const Score& score, const FindScenery& findScenery) {
    const size_t frames = FramesOf(score.seconds);
    Wave mix(FramesOf(score.seconds + tail)), room(mix.frames()), echo(mix.frames());
    Band band;
    for (const Part& part : score.parts) {
        const Player& player = part.player;
        Wave wave = player.isScenery ? PlayScenery(part, findScenery(player.sound), mix.frames()) : band.Play(part, mix.frames());
        Colour(wave.left, player);
        Colour(wave.right, player);
        if (player.drive > 0) Drive(wave, player.drive);
        if (player.chorus > 0) Chorus(wave, player.chorus);
        Balance(wave, FromDecibels(player.level - LoudnessOf(wave, 0.4) - 20), player.pan / 100);
        mix.Add(wave);
        room.Add(wave, 0, player.room / 100);
        echo.Add(wave, 0, player.echo / 100);
    }
    const Wave repeated = EchoOf(echo, score.beat);
    room.Add(repeated, 0, 0.3f);
    mix.Add(repeated);
    mix.Add(RoomOf(room, score.roomSeconds, 1), FramesOf(0.02));          // the walls stand behind the band
    for (auto* channel : {&mix.left, &mix.right}) {
        Filter rumble(45);                                    // what no phone and few ears hear takes room from the rest
        for (float& sample : *channel) sample = rumble.Step(sample).high;
    }
    Wave piece = Fold(mix, frames);
    Glue(piece);
    Master(piece, score.loudness, 0.4);
    return piece;
}

} // namespace sounds
