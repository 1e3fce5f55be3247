#include "tools/sounds/Band.h"
#include <algorithm>
#include <fluidsynth.h>
#include <stdexcept>

namespace sounds {

static constexpr const char* soundFont = "/usr/share/sounds/sf3/MuseScore_General_Lite.sf3";
static constexpr int kitBank = 128;

struct Band::Synthesiser {
    Synthesiser() {
        fluid_set_log_function(FLUID_WARN, nullptr, nullptr);
        fluid_settings_setnum(settings.get(), "synth.sample-rate", Wave::rate);
        fluid_settings_setnum(settings.get(), "synth.gain", 0.5);
        fluid_settings_setint(settings.get(), "synth.dynamic-sample-loading", 1);
        fluid_settings_setint(settings.get(), "synth.reverb.active", 0);
        fluid_settings_setint(settings.get(), "synth.chorus.active", 0);
        synth.reset(new_fluid_synth(settings.get()));
        font = fluid_synth_sfload(synth.get(), soundFont, 1);
        if (font == FLUID_FAILED) throw std::runtime_error(std::string("cannot read ") + soundFont);
    }

    /// Silences whoever played before.
    void Take(const Player& player) {
        fluid_synth_system_reset(synth.get());
        fluid_sfont_t* sounds = fluid_synth_get_sfont_by_id(synth.get(), font);
        fluid_sfont_iteration_start(sounds);
        while (fluid_preset_t* preset = fluid_sfont_iteration_next(sounds)) {
            const int bank = fluid_preset_get_banknum(preset);
            if (player.sound != fluid_preset_get_name(preset) || (bank == kitBank) != player.isKit) continue;
            channel = player.isKit ? 9 : 0;
            fluid_synth_program_select(synth.get(), channel, font, bank, fluid_preset_get_num(preset));
            return;
        }
        throw std::runtime_error("there is no instrument " + player.sound);
    }

    void Fill(Wave& wave, size_t from, size_t to) {
        float *left = wave.left.data() + from, *right = wave.right.data() + from;
        if (to > from) fluid_synth_write_float(synth.get(), int(to - from), left, 0, 1, right, 0, 1);
    }

    std::unique_ptr<fluid_settings_t, void (*)(fluid_settings_t*)> settings{new_fluid_settings(), delete_fluid_settings};
    std::unique_ptr<fluid_synth_t, void (*)(fluid_synth_t*)> synth{nullptr, delete_fluid_synth};
    int font = FLUID_FAILED, channel = 0;
};

Band::Band() : m_Synthesiser(std::make_unique<Synthesiser>()) {}
Band::~Band() = default;

Wave Band::Play(const Part& part, size_t frames) {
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
    const auto isEarlier = [](const Moment& a, const Moment& b) { return a.frame != b.frame ? a.frame < b.frame : a.begins < b.begins; };
    std::stable_sort(moments.begin(), moments.end(), isEarlier);

    m_Synthesiser->Take(part.player);
    fluid_synth_t* synth = m_Synthesiser->synth.get();
    const int channel = m_Synthesiser->channel;
    Wave wave(frames);
    size_t played = 0;
    // Long notes of a melody begin to sing after a moment; each begins a little flat and slides up.
    constexpr double scoop = 0.05, patience = 0.28, step = 0.01;
    const Note* singing = nullptr;
    const auto sing = [&](size_t until) {
        while (played < until) {
            const size_t next = std::min(until, played + FramesOf(step));
            if (singing) {
                const double age = double(played) / Wave::rate - singing->at;
                const double flat = age < scoop ? 1 - age / scoop : 0;
                fluid_synth_pitch_bend(synth, channel, 8192 - int(flat * 8192 * 0.35));
                fluid_synth_cc(synth, channel, 1, int(std::clamp((age - patience) / 0.3, 0.0, 1.0) * 60));
            }
            m_Synthesiser->Fill(wave, played, next);
            played = next;
        }
    };
    for (const Moment& moment : moments) {
        const size_t until = std::min(moment.frame, frames);
        sing(until);
        if (moment.begins) singing = moment.note->isMelody && !part.player.isKit ? moment.note : nullptr;
        if (moment.begins) fluid_synth_noteon(synth, channel, moment.note->key, std::clamp(int(moment.note->strength * 127), 1, 127));
        else fluid_synth_noteoff(synth, channel, moment.note->key);
    }
    sing(frames);
    return wave;
}

} // namespace sounds
