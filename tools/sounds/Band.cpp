#include "tools/sounds/Band.h"

#include <algorithm>
#include <memory>
#include <stdexcept>

#include <fluidsynth.h>

namespace sounds {

namespace {

constexpr const char* soundFont = "/usr/share/sounds/sf2/TimGM6mb.sf2";
constexpr int kitBank = 128;

template <class T> using Held = std::unique_ptr<T, void (*)(T*)>;

class Instrument {
public:
    explicit Instrument(const Player& player) {
        fluid_set_log_function(FLUID_WARN, nullptr, nullptr);
        fluid_settings_setnum(m_Settings.get(), "synth.sample-rate", Wave::rate);
        fluid_settings_setnum(m_Settings.get(), "synth.gain", 0.5);
        fluid_settings_setint(m_Settings.get(), "synth.reverb.active", 0);
        fluid_settings_setint(m_Settings.get(), "synth.chorus.active", 0);
        m_Synth = {new_fluid_synth(m_Settings.get()), delete_fluid_synth};
        const int font = fluid_synth_sfload(m_Synth.get(), soundFont, 1);
        fluid_sfont_t* sounds = font == FLUID_FAILED ? nullptr : fluid_synth_get_sfont_by_id(m_Synth.get(), font);
        if (!sounds) throw std::runtime_error(std::string("cannot read ") + soundFont);
        fluid_sfont_iteration_start(sounds);
        while (fluid_preset_t* preset = fluid_sfont_iteration_next(sounds)) {
            const int bank = fluid_preset_get_banknum(preset);
            if (player.sound != fluid_preset_get_name(preset) || (bank == kitBank) != player.isKit) continue;
            m_Channel = player.isKit ? 9 : 0;
            fluid_synth_program_select(m_Synth.get(), m_Channel, font, bank, fluid_preset_get_num(preset));
            fluid_synth_set_interp_method(m_Synth.get(), -1, FLUID_INTERP_HIGHEST);
            return;
        }
        throw std::runtime_error("there is no instrument " + player.sound);
    }

    void Begin(const Note& note) { fluid_synth_noteon(m_Synth.get(), m_Channel, note.key, std::clamp(int(note.strength * 127), 1, 127)); }
    void End(const Note& note) { fluid_synth_noteoff(m_Synth.get(), m_Channel, note.key); }
    void Fill(Wave& wave, size_t from, size_t to) {
        if (to > from) fluid_synth_write_float(m_Synth.get(), int(to - from), wave.left.data(), int(from), 1, wave.right.data(), int(from), 1);
    }

private:
    Held<fluid_settings_t> m_Settings{new_fluid_settings(), delete_fluid_settings};
    Held<fluid_synth_t> m_Synth{nullptr, delete_fluid_synth};
    int m_Channel = 0;
};

void PlayInstrument(const Part& part, Wave& wave) {
    struct Moment {
        size_t frame;
        bool begins;
        const Note* note;
    };
    std::vector<Moment> moments;
    for (const Note& note : part.notes) {
        moments.push_back({FramesOf(note.at), true, &note});
        moments.push_back({FramesOf(note.at + std::max(0.03, note.seconds * 0.96)), false, &note});
    }
    // A key is let go before it is struck again.
    std::stable_sort(moments.begin(), moments.end(), [](const Moment& a, const Moment& b) { return a.frame != b.frame ? a.frame < b.frame : a.begins < b.begins; });
    Instrument instrument(part.player);
    size_t played = 0;
    for (const Moment& moment : moments) {
        const size_t until = std::min(moment.frame, wave.frames());
        instrument.Fill(wave, played, until);
        played = until;
        if (moment.begins) instrument.Begin(*moment.note);
        else instrument.End(*moment.note);
    }
    instrument.Fill(wave, played, wave.frames());
}

void PlayScenery(const Part& part, const Effect& effect, Wave& wave) {
    const Wave sound = Play(effect);
    for (const Note& note : part.notes) {
        const size_t begin = FramesOf(note.at);
        if (effect.loop <= 0) {
            wave.Add(sound, begin);
            continue;
        }
        const size_t count = std::min(FramesOf(note.seconds), wave.frames() - std::min(begin, wave.frames()));
        const size_t fade = std::min(count / 2, FramesOf(0.5));
        for (size_t i = 0; i < count; ++i) {
            const float level = std::min({1.f, float(i + 1) / float(fade + 1), float(count - i) / float(fade + 1)});
            wave.left[begin + i] += sound.left[i % sound.frames()] * level;
            wave.right[begin + i] += sound.right[i % sound.frames()] * level;
        }
    }
}

}

Wave Play(const Part& part, double pieceSeconds, double tail, const FindScenery& findScenery) {
    Wave wave(FramesOf(pieceSeconds + tail));
    if (part.player.isScenery) PlayScenery(part, findScenery(part.player.sound), wave);
    else PlayInstrument(part, wave);
    return wave;
}

}
