#include <algorithm>
#include <cmath>
#include <random>

#include "engine/data/JsonText.h"
#include "engine/values/Text.h"
#include "tools/sounds/Chord.h"
#include "tools/sounds/Score.h"

namespace sounds {

using engine::Split;
using engine::Trim;
using engine::Words;

namespace {

constexpr int beatsInBar = 4;
constexpr int lowestChordTone = 48;                           // below, the bass goes its own way

const std::map<std::string_view, int> drumPieces{
    {"kick", 36},  {"rim", 37},  {"snare", 38}, {"clap", 39}, {"hat", 42},   {"pedal", 44},   {"open", 46},   {"tom1", 50},  {"tom2", 47},
    {"tom3", 43},  {"crash", 49}, {"ride", 51},  {"bell", 53}, {"tamb", 54},  {"cowbell", 56}, {"conga1", 63}, {"conga2", 64}, {"shaker", 70},
    {"triangle", 81},
};

struct Mistake {
    std::string what;
};

using Bar = std::vector<std::string>;                         // what happens in its equal shares
struct Section {
    std::vector<std::vector<Chord>> chords;                   // by bar
    std::map<std::string, std::vector<Bar>> lines;            // by player or piece of the kit; shorter ones are repeated
};

float NumberIn(std::string_view text) {
    float number = 0;
    if (!engine::ParseNumber(Trim(text), number)) throw Mistake{std::string(text) + " is no number"};
    return number;
}

Bar ReadBar(std::string_view text) {
    const auto words = Words(text);
    if (words.empty()) return {"."};
    if (words.size() > 1 || NoteNamed(Split(words[0], '+')[0])) return {words.begin(), words.end()};
    Bar bar;
    for (char letter : words[0]) bar.emplace_back(1, letter);
    return bar;
}

/// Shares that a bar of four beats can have; anything else is a slip.
void CheckLength(const Bar& bar) {
    const size_t count = bar.size();
    if (48 % count != 0 && 32 % count != 0) throw Mistake{"a bar has " + std::to_string(count) + " parts"};
}

std::vector<Chord> ReadChords(std::string_view text) {
    std::vector<Chord> chords;
    for (std::string_view name : Words(text)) {
        const auto chord = Chord::Named(name);
        if (!chord) throw Mistake{"there is no chord " + std::string(name)};
        chords.push_back(*chord);
    }
    if (chords.empty()) throw Mistake{"a bar has no chord"};
    return chords;
}

Player ReadPlayer(std::string name, std::string_view text) {
    static constexpr std::string_view scenery = "scenery/";
    const auto fields = Split(text, ';');
    Player player;
    player.isKit = name == "drums";
    player.name = std::move(name);
    player.sound = Trim(fields[0]);
    player.isScenery = player.sound.starts_with(scenery);
    if (player.isScenery) player.sound.erase(0, scenery.size());
    const std::map<std::string_view, float*> numbers{
        {"level", &player.level}, {"pan", &player.pan}, {"room", &player.room}, {"echo", &player.echo}, {"chorus", &player.chorus},
        {"low", &player.low}, {"high", &player.high}, {"bright", &player.bright}, {"drive", &player.drive},
    };
    for (size_t i = 1; i < fields.size(); ++i) {
        const auto words = Words(fields[i]);
        if (words.size() != 2) throw Mistake{"a setting is a word and a value"};
        const auto number = numbers.find(words[0]);
        if (number != numbers.end()) *number->second = NumberIn(words[1]);
        else if (words[0] == "late") player.late = int(NumberIn(words[1]));
        else if (words[0] == "from" && NoteNamed(words[1])) player.from = *NoteNamed(words[1]);
        else throw Mistake{"there is no setting " + std::string(Trim(fields[i]))};
    }
    return player;
}

/// Turns the sections, in the order of the song, into notes.
class Performer {
public:
    Performer(Score& score, float swing, float shuffle) : m_Score(score), m_Swing(swing), m_Shuffle(shuffle) {}

    void Play(const std::vector<const Section*>& song) {
        int bars = 0;
        for (const Section* section : song) {
            for (const auto& chords : section->chords) {
                for (size_t i = 0; i < chords.size(); ++i) m_Chords.push_back({bars * beatsInBar + double(i) * beatsInBar / double(chords.size()), chords[i]});
                ++bars;
            }
        }
        m_Score.seconds = bars * beatsInBar * double(m_Score.beat);
        int begin = 0;
        for (const Section* section : song) {
            const int count = int(section->chords.size());
            for (const auto& [name, line] : section->lines)
                for (int bar = 0; bar < count; ++bar) PlayBar(name, line[size_t(bar) % line.size()], (begin + bar) * beatsInBar);
            begin += count;
        }
        GiveWay();
        for (Part& part : m_Score.parts) std::stable_sort(part.notes.begin(), part.notes.end(), [](const Note& a, const Note& b) { return a.at < b.at; });
    }

private:
    struct ChordAt {
        double beat;
        Chord chord;
    };

    Part& PartFor(const std::string& line) {
        const std::string name = drumPieces.contains(line) ? "drums" : line;
        const auto part = std::find_if(m_Score.parts.begin(), m_Score.parts.end(), [&](const Part& p) { return p.player.name == name; });
        if (part == m_Score.parts.end()) throw Mistake{"nobody is called " + name};
        return *part;
    }

    void PlayBar(const std::string& line, const Bar& bar, int firstBeat) {
        Part& part = PartFor(line);
        const double share = double(beatsInBar) / double(bar.size());
        for (size_t i = 0; i < bar.size(); ++i) {
            const double beat = firstBeat + double(i) * share;
            if (bar[i] == "-") {
                for (size_t held : m_Held[line]) part.notes[held].seconds = SecondsAt(beat + share) - part.notes[held].at;
                continue;
            }
            m_Held[line].clear();
            if (bar[i] == ".") continue;
            float strength = 0.7f;
            const std::vector<int> keys = KeysFor(bar[i], line, part.player, beat, strength);
            float later = float(part.player.late) / 1000 + 0.004f * Around();
            strength += 0.05f * Around() + (beat == std::floor(beat) ? 0.04f : 0);
            for (int key : keys) {
                m_Held[line].push_back(part.notes.size());
                const double at = std::max(0.0, SecondsAt(beat) + later);
                part.notes.push_back({at, SecondsAt(beat + share) - at, key, std::clamp(strength, 0.05f, 1.f), NoteNamed(Split(bar[i], '+')[0]).has_value()});
                if (!part.player.isKit) later += 0.004f;      // fingers don't fall at the same moment
            }
        }
    }

    /// A tone of a chord that rubs against a melody a semitone above it goes down by a whole tone: the seventh becomes a sixth, the
    /// ninth the root.
    void GiveWay() {
        std::vector<Note> melodies;
        for (const Part& part : m_Score.parts) std::copy_if(part.notes.begin(), part.notes.end(), std::back_inserter(melodies), [](const Note& n) { return n.isMelody; });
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

    std::vector<int> KeysFor(const std::string& sign, const std::string& line, const Player& player, double beat, float& strength) const {
        const auto piece = drumPieces.find(line);
        if (sign == "x" || sign == "X" || sign == "o") {
            strength = sign == "x" ? 0.7f : sign == "X" ? 0.92f : 0.42f;
            if (piece != drumPieces.end()) return {piece->second};
            return player.isScenery ? std::vector{60} : ChordAround(beat, 0).VoicingFrom(player.from);
        }
        if (sign == "8") strength = 0.84f;                    // a slapped string
        if (sign.size() == 1 && sign[0] >= '1' && sign[0] <= '9') return {ChordAround(beat, 0).Degree(sign[0] - '0', player.from)};
        if (sign == "n") return {ChordAround(beat, 1).BassFrom(player.from) - 1};
        std::vector<int> keys;
        if (std::isupper(sign[0])) strength = 0.9f;
        for (std::string_view name : Split(sign, '+')) {
            const auto key = NoteNamed(name);
            if (!key) throw Mistake{"there is no note " + std::string(name)};
            keys.push_back(*key);
        }
        return keys;
    }

    /// The one that sounds then, or one after it; the first follows the last.
    const Chord& ChordAround(double beat, size_t after) const {
        const auto next = std::upper_bound(m_Chords.begin(), m_Chords.end(), beat + 1e-6, [](double b, const ChordAt& chord) { return b < chord.beat; });
        return m_Chords[(size_t(next - m_Chords.begin()) - 1 + after) % m_Chords.size()].chord;
    }

    /// Off-beat notes come late: every second sixteenth by the swing, every second eighth by the shuffle.
    double SecondsAt(double beat) const { return Bend(Bend(beat, 0.5, m_Swing), 1, m_Shuffle) * double(m_Score.beat); }
    static double Bend(double beat, double pair, float lateness) {
        const double whole = std::floor(beat / pair + 1e-9), part = beat / pair - whole;
        const double middle = 0.5 + 0.5 * double(lateness);
        return (whole + (part < 0.5 ? part * 2 * middle : middle + (part - 0.5) * 2 * (1 - middle))) * pair;
    }

    float Around() { return float(m_Chance() >> 8) / float(1 << 23) - 1; }    // -1..1

    Score& m_Score;
    float m_Swing, m_Shuffle;
    std::vector<ChordAt> m_Chords;
    std::map<std::string, std::vector<size_t>> m_Held;        // notes that a line may hold on
    std::mt19937 m_Chance{7};
};

class ScoreReader {
public:
    void ReadLine(std::string_view line) {
        if (line[0] == '[') return BeginSection(line);
        if (m_Section) return ReadBars(line);
        const size_t sign = line.find('=');
        if (sign == line.npos) throw Mistake{"a line before the sections is a name, = and a value"};
        const std::string name(Trim(line.substr(0, sign)));
        const std::string_view value = Trim(line.substr(sign + 1));
        if (name == "tempo") m_Score.beat = 60 / std::clamp(NumberIn(value), 20.f, 400.f);
        else if (name == "swing") m_Swing = NumberIn(value);
        else if (name == "shuffle") m_Shuffle = NumberIn(value);
        else if (name == "room") m_Score.roomSeconds = NumberIn(value);
        else if (name == "loudness") m_Score.loudness = NumberIn(value);
        else if (name == "song") m_Song = value;
        else m_Score.parts.push_back({ReadPlayer(name, value), {}});
    }

    Score Finish() {
        std::vector<const Section*> song;
        for (std::string_view name : Words(m_Song)) {
            const auto section = m_Sections.find(std::string(name));
            if (section == m_Sections.end()) throw Mistake{"there is no section " + std::string(name)};
            song.push_back(&section->second);
        }
        if (song.empty()) throw Mistake{"the song is empty"};
        Performer(m_Score, m_Swing, m_Shuffle).Play(song);
        return std::move(m_Score);
    }

private:
    void BeginSection(std::string_view line) {
        const size_t end = line.find(']');
        if (end == line.npos) throw Mistake{"a section's name ends with ]"};
        const std::string_view rest = Trim(line.substr(end + 1));
        Section section;
        if (rest.starts_with("as ")) {
            const auto other = m_Sections.find(std::string(Trim(rest.substr(3))));
            if (other == m_Sections.end()) throw Mistake{"there is no section " + std::string(rest.substr(3))};
            section = other->second;
        } else {
            for (std::string_view bar : Split(rest, '|')) section.chords.push_back(ReadChords(bar));
        }
        m_Section = &(m_Sections[std::string(line.substr(1, end - 1))] = std::move(section));
    }

    void ReadBars(std::string_view line) {
        const std::string name(Words(line)[0]);
        std::vector<Bar> bars;
        const std::string_view rest = Trim(line.substr(name.size()));
        if (rest.empty()) {                                   // silent, unlike in the section that this one is made from
            m_Section->lines.erase(name);
            return;
        }
        for (std::string_view bar : Split(rest, '|')) {
            bars.push_back(ReadBar(bar));
            CheckLength(bars.back());
        }
        if (m_Section->chords.size() % bars.size() != 0) {
            throw Mistake{std::to_string(bars.size()) + " bars don't fit into " + std::to_string(m_Section->chords.size())};
        }
        m_Section->lines[name] = std::move(bars);
    }

    Score m_Score;
    float m_Swing = 0, m_Shuffle = 0;
    std::string m_Song;
    std::map<std::string, Section> m_Sections;
    Section* m_Section = nullptr;
};

}

Score ReadScore(const std::string& text, const std::string& file) {
    ScoreReader reader;
    int number = 0;
    try {
        for (std::string_view line : Split(text, '\n')) {
            ++number;
            line = Trim(line);
            if (!line.empty() && line[0] != '#') reader.ReadLine(line);
        }
        return reader.Finish();
    } catch (const Mistake& mistake) {
        throw engine::TextError(file + ":" + std::to_string(number) + ": " + mistake.what);
    }
}

}
