#pragma once
#include "engine/core/Fields.h"
#include "tools/sounds/Wave.h"
#include <array>
#include <string>
#include <string_view>
#include <vector>

namespace sounds {

/// What a layer begins with. Pulses: short pushes, as from an exhaust. Grains: single clicks at random moments.
enum class Tone { Sine, Triangle, Saw, Square, Noise, Pulses, Grains };
constexpr std::array<std::string_view, 7> EnumWords(Tone) { return {"sine", "triangle", "saw", "square", "noise", "pulses", "grains"}; }

enum class Pass { All, Low, Band, High };
constexpr std::array<std::string_view, 4> EnumWords(Pass) { return {"all", "low", "band", "high"}; }

/// Something that is struck by the tone and rings.
struct Mode {
    float hz = 1000;
    float decay = 0.05f;                                      // seconds until it has died away
    float level = 1;
    void fields(engine::Fields& f) { f("hz", hz)("decay", decay)("level", level); }
};

/// One sound of several that make an effect. Curves run over the seconds of the layer. The tone strikes the modes, if there are
/// any, then goes through the filter and the drive; what comes out is brought to full scale before its level counts.
struct Layer {
    float at = 0;                                             // seconds
    Tone tone = Tone::Noise;
    engine::Curve pitch = engine::Curve::Linear(0, 440, 1, 440);        // Hz; of pulses and grains: how many a second
    float ratio = 1, depth = 0;                               // a second sine that bends the first, at so many times its pitch
    std::vector<float> pattern = {1};                         // strength of the pulses, in turn
    std::vector<Mode> modes;
    float attack = 0.001f, hold = 0, decay = 0.1f;            // seconds
    engine::Curve swell = engine::Curve::Linear(0, 1, 1, 1);
    float flutter = 0, flutterDepth = 0.5f;                   // Hz
    Pass pass = Pass::All;
    engine::Curve cutoff = engine::Curve::Linear(0, 2000, 1, 2000);     // Hz
    float resonance = 0.7f;
    float drive = 0;                                          // 0 clean, 10 torn
    float level = 1;
    engine::Curve pan = engine::Curve::Linear(0, 0, 1, 0);    // -1..1
    float room = 0;                                           // how much of it the room hears

    int repeat = 1;
    float every = 0.1f, faster = 1;                           // seconds between the repeats, and what they shrink by each time
    float rise = 0;                                           // semitones from one to the next
    float fade = 1;                                           // level of each, compared with the one before
    float scatter = 0;                                        // 0..1: how irregular repeats and pulses are

    void fields(engine::Fields& f);
    float Seconds() const;                                    // of one repeat
};

/// A described sound: `content/sounds/effects/*.xml`.
struct Effect {
    std::vector<Layer> layers;
    float loop = 0;                                           // seconds after which it begins anew without a gap; 0: it ends
    float roomSeconds = 0.4f, roomSize = 0.3f;
    float loudness = -16;                                     // decibels below full scale

    void fields(engine::Fields& f);
};

/// Throws `engine::TextError`, with file and line, for what is no effect.
Effect ReadEffect(const std::string& text, const std::string& file);

/// The sound in its own loudness. A loop can be played faster or slower: its tones move, its filters stay, as with an engine.
Wave Play(const Effect& effect, float transposed = 1);

} // namespace sounds
