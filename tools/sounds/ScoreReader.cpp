#include "engine/data/JsonText.h"
#include "engine/values/Text.h"
#include "tools/sounds/Performer.h"
#include <algorithm>

namespace sounds {

using engine::Split;
using engine::Trim;
using engine::Words;

namespace {

float NumberIn(std::string_view text) {
    float number = 0;
    if (!engine::ParseNumber(Trim(text), number)) throw ScoreMistake{std::string(text) + " is no number"};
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
    if (48 % count != 0 && 32 % count != 0) throw ScoreMistake{"a bar has " + std::to_string(count) + " parts"};
}

std::vector<Chord> ReadChords(std::string_view text) {
    std::vector<Chord> chords;
    for (std::string_view name : Words(text)) {
        const auto chord = Chord::Named(name);
        if (!chord) throw ScoreMistake{"there is no chord " + std::string(name)};
        chords.push_back(*chord);
    }
    if (chords.empty()) throw ScoreMistake{"a bar has no chord"};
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
        {"level", &player.level}, {"pan", &player.pan},   {"room", &player.room},     {"echo", &player.echo},   {"chorus", &player.chorus},
        {"low", &player.low},     {"high", &player.high}, {"bright", &player.bright}, {"drive", &player.drive},
    };
    for (size_t i = 1; i < fields.size(); ++i) {
        const auto words = Words(fields[i]);
        if (words.size() != 2) throw ScoreMistake{"a setting is a word and a value"};
        const auto number = numbers.find(words[0]);
        if (number != numbers.end()) *number->second = NumberIn(words[1]);
        else if (words[0] == "late") player.late = int(NumberIn(words[1]));
        else if (words[0] == "twice") player.twice = int(NumberIn(words[1]));
        else if (words[0] == "from" && NoteNamed(words[1])) player.from = *NoteNamed(words[1]);
        else throw ScoreMistake{"there is no setting " + std::string(Trim(fields[i]))};
    }
    return player;
}

class ScoreReader {
public:
    void ReadLine(std::string_view line) {
        if (line[0] == '[') return BeginSection(line);
        if (m_Section) return ReadBars(line);
        const size_t sign = line.find('=');
        if (sign == line.npos) throw ScoreMistake{"a line before the sections is a name, = and a value"};
        const std::string name(Trim(line.substr(0, sign)));
        const std::string_view value = Trim(line.substr(sign + 1));
        if (name == "tempo") m_Score.beat = 60 / std::clamp(NumberIn(value), 20.f, 400.f);
        else if (name == "before") m_Score.before = NumberIn(value);
        else if (name == "swing") m_Swing = NumberIn(value);
        else if (name == "shuffle") m_Shuffle = NumberIn(value);
        else if (name == "room") m_Score.roomSeconds = NumberIn(value);
        else if (name == "loudness") m_Score.loudness = NumberIn(value);
        else if (name == "transpose") m_Score.transpose = int(NumberIn(value));
        else if (name == "song") m_Song = value;
        else m_Score.parts.push_back({ReadPlayer(name, value), {}});
    }

    Score Finish() {
        std::vector<const Section*> song;
        for (std::string_view name : Words(m_Song)) {
            const auto section = m_Sections.find(std::string(name));
            if (section == m_Sections.end()) throw ScoreMistake{"there is no section " + std::string(name)};
            song.push_back(&section->second);
        }
        if (song.empty()) throw ScoreMistake{"the song is empty"};
        Performer(m_Score, m_Swing, m_Shuffle).Play(song);
        return std::move(m_Score);
    }

private:
    void BeginSection(std::string_view line) {
        const size_t end = line.find(']');
        if (end == line.npos) throw ScoreMistake{"a section's name ends with ]"};
        const std::string_view rest = Trim(line.substr(end + 1));
        Section section;
        if (rest.starts_with("as ")) {
            const auto other = m_Sections.find(std::string(Trim(rest.substr(3))));
            if (other == m_Sections.end()) throw ScoreMistake{"there is no section " + std::string(rest.substr(3))};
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
        if (name == "level") {
            m_Section->level = NumberIn(rest);
            return;
        }
        if (name == "first" || name == "last") return ChangeBar(rest, name == "first");
        if (rest.empty()) {                                   // silent, unlike in the section that this one is made from
            m_Section->lines.erase(name);
            return;
        }
        for (std::string_view bar : Split(rest, '|')) {
            bars.push_back(ReadBar(bar));
            CheckLength(bars.back());
        }
        if (m_Section->chords.size() % bars.size() != 0)
            throw ScoreMistake{std::to_string(bars.size()) + " bars don't fit into " + std::to_string(m_Section->chords.size())};
        m_Section->lines[name] = std::move(bars);
    }

    /// At an edge of the section a line plays something else: a crash that opens it, a fill that leads on.
    void ChangeBar(std::string_view line, bool isFirst) {
        if (line.empty()) throw ScoreMistake{"whose bar changes?"};
        const std::string name(Words(line)[0]);
        const Bar changed = ReadBar(line.substr(name.size()));
        CheckLength(changed);
        std::vector<Bar>& bars = m_Section->lines[name];
        if (bars.empty()) bars = {{"."}};
        for (size_t i = 0; bars.size() < m_Section->chords.size(); ++i) bars.push_back(Bar(bars[i]));
        (isFirst ? bars.front() : bars.back()) = changed;
    }

    Score m_Score;
    float m_Swing = 0, m_Shuffle = 0;
    std::string m_Song;
    std::map<std::string, Section> m_Sections;
    Section* m_Section = nullptr;
};

} // namespace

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
    } catch (const ScoreMistake& mistake) {
        throw engine::TextError(file + ":" + std::to_string(number) + ": " + mistake.what);
    }
}

} // namespace sounds
