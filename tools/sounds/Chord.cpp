#include "tools/sounds/Chord.h"
#include <algorithm>
#include <cctype>
#include <map>
#include <string>

namespace sounds {

// The third comes first, then the fifth, the seventh or sixth, then what lies above. Where there are more than three, hands leave the
// root to the bass.
static const std::map<std::string, std::vector<int>, std::less<>> kinds{
    {"", {4, 7, 0}},
    {"m", {3, 7, 0}},
    {"5", {7, 0}},
    {"sus4", {5, 7, 0}},
    {"sus2", {2, 7, 0}},
    {"6", {4, 7, 9, 0}},
    {"m6", {3, 7, 9, 0}},
    {"69", {4, 7, 9, 14}},
    {"add9", {4, 7, 0, 14}},
    {"madd9", {3, 7, 0, 14}},
    {"maj7", {4, 7, 11, 0}},
    {"maj9", {4, 7, 11, 14}},
    {"maj13", {4, 9, 11, 14}},
    {"maj7#11", {4, 6, 11, 14}},
    {"m7", {3, 7, 10, 0}},
    {"m9", {3, 7, 10, 14}},
    {"m11", {3, 5, 10, 14}},
    {"m7b5", {3, 6, 10, 0}},
    {"mmaj7", {3, 7, 11, 14}},
    {"7", {4, 7, 10, 0}},
    {"9", {4, 7, 10, 14}},
    {"13", {4, 9, 10, 14}},
    {"7b9", {4, 7, 10, 13}},
    {"7#9", {4, 7, 10, 15}},
    {"7#5", {4, 8, 10, 0}},
    {"13b9", {4, 9, 10, 13}},
    {"7sus4", {5, 7, 10, 0}},
    {"9sus4", {5, 7, 10, 14}},
    {"dim7", {3, 6, 9, 0}},
};

/// Semitones above the c of its octave; a flat c lies below it.
static std::optional<int> TakeLetter(std::string_view& name) {
    static constexpr std::string_view letters = "c d ef g a b";
    const size_t place = name.empty() || name[0] == ' ' ? letters.npos : letters.find(char(std::tolower(name[0])));
    if (place == letters.npos) return {};
    name.remove_prefix(1);
    const int change = name.starts_with('#') ? 1 : name.starts_with('b') ? -1 : 0;
    if (change != 0) name.remove_prefix(1);
    return int(place) + change;
}

static int Above(int note, int lowest) { return lowest + ((note - lowest) % 12 + 12) % 12; }

std::optional<int> NoteNamed(std::string_view name) {
    const auto note = TakeLetter(name);
    if (!note || name.size() != 1 || name[0] < '0' || name[0] > '8') return {};
    return *note + 12 * (name[0] - '0' + 1);
}

std::optional<Chord> Chord::Named(std::string_view name) {
    Chord chord;
    const auto root = TakeLetter(name);
    if (!root) return {};
    chord.m_Root = chord.m_Bass = *root;
    const size_t slash = name.find('/');
    if (slash != name.npos) {
        std::string_view bass = name.substr(slash + 1);
        const auto note = TakeLetter(bass);
        if (!note || !bass.empty()) return {};
        chord.m_Bass = *note;
        name = name.substr(0, slash);
    }
    const auto kind = kinds.find(name);
    if (kind == kinds.end()) return {};
    chord.m_Tones = kind->second;
    return chord;
}

std::vector<int> Chord::VoicingFrom(int lowest) const {
    std::vector<int> notes;
    for (int tone : m_Tones) notes.push_back(Above(m_Root + tone, lowest));
    std::sort(notes.begin(), notes.end());
    return notes;
}

int Chord::BassFrom(int lowest) const { return Above(m_Bass, lowest); }

int Chord::Degree(int degree, int lowest) const {
    const int bass = BassFrom(lowest);
    if (degree == 1) return bass;
    if (degree == 8) return bass + 12;
    const auto toneAmong = [&](std::initializer_list<int> wanted, int otherwise) {
        for (int tone : m_Tones)
            if (std::find(wanted.begin(), wanted.end(), tone) != wanted.end()) return tone;
        return otherwise;
    };
    static constexpr int scale[] = {0, 0, 2, 4, 5, 7, 9, 10, 12, 14};
    int tone = scale[degree];
    if (degree == 3) tone = toneAmong({3, 4, 5, 2}, 4);
    if (degree == 5) tone = toneAmong({6, 7, 8}, 7);
    if (degree == 7) tone = toneAmong({10, 11, 9}, 10);
    const int note = Above(m_Root + tone, bass);
    return degree == 9 ? note + 12 : note;
}

} // namespace sounds
