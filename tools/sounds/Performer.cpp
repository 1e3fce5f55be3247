#include "tools/sounds/Performer.h"
#include "engine/values/Text.h"
#include <algorithm>
#include <cmath>

namespace sounds {

using engine::Split;

static constexpr int beatsInBar = 4;
static constexpr int lowestChordTone = 48;                    // below, the bass goes its own way

static const std::map<std::string_view, int> drumPieces{
    {"kick", 36},    {"rim", 37},    {"snare", 38},  {"clap", 39},   {"hat", 42},      {"pedal", 44}, {"open", 46},
    {"tom1", 50},    {"tom2", 47},   {"tom3", 43},   {"crash", 49},  {"ride", 59},     {"bell", 53},  {"tamb", 54},
    {"cowbell", 56}, {"conga1", 63}, {"conga2", 64}, {"shaker", 70}, {"triangle", 81},
};

void Performer::Play(const std::vector<const Section*>& song) {
    int bars = 0;
    for (const Section* section : song)
        for (const auto& chords : section->chords) {
            const double share = double(beatsInBar) / double(chords.size());
            for (size_t i = 0; i < chords.size(); ++i) m_Chords.push_back({bars * beatsInBar + double(i) * share, chords[i]});
            ++bars;
        }
    m_Score.seconds = double(m_Score.before) + bars * beatsInBar * double(m_Score.beat);

    int begin = 0;
    for (const Section* section : song) {
        const int count = int(section->chords.size());
        const float loudness = std::pow(10.f, section->level / 40);     // of a stroke; its sound grows with the square
        for (const auto& [name, line] : section->lines)
            for (int bar = 0; bar < count; ++bar) {
                const float rising = 0.96f + 0.08f * float(bar) / float(count);   // each section leans towards the next
                PlayBar(name, line[size_t(bar) % line.size()], (begin + bar) * beatsInBar, loudness * rising);
            }
        begin += count;
    }
    GiveWay();
    Breathe();
    PlayTwice();
    const auto isEarlier = [](const Note& a, const Note& b) { return a.at < b.at; };
    for (Part& part : m_Score.parts) std::stable_sort(part.notes.begin(), part.notes.end(), isEarlier);
}

Part& Performer::PartFor(const std::string& line) {
    const std::string name = drumPieces.contains(line) ? "drums" : line;
    for (Part& part : m_Score.parts)
        if (part.player.name == name) return part;
    throw ScoreMistake{"nobody is called " + name};
}

void Performer::PlayBar(const std::string& line, const Bar& bar, int firstBeat, float loudness) {
    Part& part = PartFor(line);
    const double share = double(beatsInBar) / double(bar.size());
    for (size_t i = 0; i < bar.size(); ++i) {
        const double beat = firstBeat + double(i) * share, end = SecondsAt(beat + share);
        if (bar[i] == "-") {
            for (size_t held : m_Held[line]) part.notes[held].seconds = end - part.notes[held].at;
            continue;
        }
        m_Held[line].clear();
        if (bar[i] == ".") continue;
        float strength = 0.7f;
        const std::vector<int> keys = KeysFor(bar[i], line, part.player, beat, strength);
        const double inBeat = beat - std::floor(beat);
        strength += 0.06f * Around() + (inBeat == 0 ? 0.05f : inBeat == 0.5 ? 0 : -0.05f);
        // Whoever hurries does so for a while.
        const double sway = std::sin(0.8 * beat + double(&part - m_Score.parts.data()));
        float later = float(part.player.late) / 1000 + 0.004f * float(sway) + 0.003f * Around();
        for (int key : keys) {
            m_Held[line].push_back(part.notes.size());
            Note note;
            note.at = std::max(0.0, SecondsAt(beat) + double(later));
            note.seconds = end - note.at;
            note.key = part.player.isKit || part.player.isScenery ? key : key + m_Score.transpose;
            note.strength = std::clamp(strength * loudness, 0.05f, 1.f);
            note.isMelody = NoteNamed(Split(bar[i], '+')[0]).has_value();
            part.notes.push_back(note);
            if (!part.player.isKit) later += 0.004f;          // fingers don't fall at the same moment
        }
    }
}

std::vector<int> Performer::KeysFor(const std::string& sign, const std::string& line, const Player& player, double beat,
                                    float& strength) const {
    const auto piece = drumPieces.find(line);
    if (sign == "x" || sign == "X" || sign == "o") {
        strength = sign == "x" ? 0.7f : sign == "X" ? 0.92f : 0.42f;
        if (piece != drumPieces.end()) return {piece->second};
        return player.isScenery ? std::vector{60} : ChordAround(beat, 0).VoicingFrom(player.from);
    }
    if (sign == "8") strength = 0.84f;                        // a slapped string
    if (sign.size() == 1 && sign[0] >= '1' && sign[0] <= '9') return {ChordAround(beat, 0).Degree(sign[0] - '0', player.from)};
    if (sign == "n") return {ChordAround(beat, 1).BassFrom(player.from) - 1};
    if (std::isupper(sign[0])) strength = 0.9f;
    std::vector<int> keys;
    for (std::string_view name : Split(sign, '+')) {
        const auto key = NoteNamed(name);
        if (!key) throw ScoreMistake{"there is no note " + std::string(name)};
        keys.push_back(*key);
    }
    return keys;
}

/// The one that sounds then, or one after it; the first follows the last.
const Chord& Performer::ChordAround(double beat, size_t after) const {
    const auto isLater = [](double now, const ChordAt& chord) { return now < chord.beat; };
    const auto next = std::upper_bound(m_Chords.begin(), m_Chords.end(), beat + 1e-6, isLater);
    return m_Chords[(size_t(next - m_Chords.begin()) - 1 + after) % m_Chords.size()].chord;
}

/// A tone of a chord that rubs against a melody a semitone above it goes down by a whole tone: the seventh becomes a sixth, the ninth the
/// root.
void Performer::GiveWay() {
    std::vector<Note> melodies;
    for (const Part& part : m_Score.parts)
        std::copy_if(part.notes.begin(), part.notes.end(), std::back_inserter(melodies), [](const Note& note) { return note.isMelody; });
    for (Part& part : m_Score.parts) {
        if (part.player.isKit || part.player.isScenery) continue;
        for (Note& note : part.notes) {
            const auto rubs = [&](const Note& melody) {
                const double together = std::min(note.at + note.seconds, melody.at + melody.seconds) - std::max(note.at, melody.at);
                return together > 0.1 && melody.key > note.key && (melody.key - note.key) % 12 == 1;
            };
            if (!note.isMelody && note.key >= lowestChordTone && std::any_of(melodies.begin(), melodies.end(), rubs)) note.key -= 2;
        }
    }
}

/// A melody rises and falls in strength with its line: high and long notes speak, short ones on the way lead to them, and the last one
/// before a rest is let go.
void Performer::Breathe() {
    for (Part& part : m_Score.parts) {
        std::vector<Note*> line;
        for (Note& note : part.notes)
            if (note.isMelody) line.push_back(&note);
        std::sort(line.begin(), line.end(), [](const Note* a, const Note* b) { return a->at < b->at; });
        for (size_t i = 0; i < line.size(); ++i) {
            const Note& before = *line[i > 0 ? i - 1 : i];
            const Note& after = *line[std::min(i + 1, line.size() - 1)];
            Note& note = *line[i];
            const bool isTop = note.key >= before.key && note.key >= after.key && note.key > std::min(before.key, after.key);
            const bool isLast = after.at - note.at - note.seconds > 0.15 || i + 1 == line.size();
            note.strength += (isTop ? 0.12f : -0.04f) + (note.seconds > 0.45 ? 0.06f : -0.06f) - (isLast ? 0.1f : 0);
            note.strength = std::clamp(note.strength, 0.3f, 1.f);
        }
    }
}

/// Nobody plays a line the same way twice: it becomes wide.
void Performer::PlayTwice() {
    const std::vector<Part> once = m_Score.parts;
    for (Part part : once) {
        if (part.player.twice <= 0) continue;
        part.player.pan = -part.player.pan;
        for (Note& note : part.notes) {
            note.at = std::max(0.0, note.at + part.player.twice / 1000.0 + double(0.004f * Around()));
            note.strength = std::clamp(note.strength + 0.05f * Around(), 0.05f, 1.f);
        }
        m_Score.parts.push_back(std::move(part));
    }
}

static double Bend(double beat, double pair, float lateness) {
    const double whole = std::floor(beat / pair + 1e-9), part = beat / pair - whole;
    const double middle = 0.5 + 0.5 * double(lateness);
    return (whole + (part < 0.5 ? part * 2 * middle : middle + (part - 0.5) * 2 * (1 - middle))) * pair;
}

double Performer::SecondsAt(double beat) const {
    if (beat <= 0) return 0;                                  // the first note is held for what comes before
    return double(m_Score.before) + Bend(Bend(beat, 0.5, m_Swing), 1, m_Shuffle) * double(m_Score.beat);
}

float Performer::Around() { return float(m_Chance() >> 8) / float(1 << 23) - 1; }

} // namespace sounds
