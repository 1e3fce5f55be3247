#pragma once
#include <optional>
#include <string_view>
#include <vector>

namespace sounds {

/// Numbers of notes: 60 is the middle c, each semitone counts one. "c4", "F#5", "bb3"; letter case does not count.
std::optional<int> NoteNamed(std::string_view name);

/// A chord by its usual name: "Fmaj7", "Bbm9", "A7#5", "C/G".
class Chord {
public:
    /// None for an unknown name.
    static std::optional<Chord> Named(std::string_view name);

    /// What hands play on keys: its tones within the octave that begins with `lowest`. Neighbouring chords so lie close together.
    std::vector<int> VoicingFrom(int lowest) const;
    /// The tone of that number (1 the bass note, 3 the third, 5, 7, 8 the bass note above, 9 …), counted up from the first bass note
    /// that is not below `lowest`.
    int Degree(int degree, int lowest) const;
    int BassFrom(int lowest) const;

private:
    int m_Root = 0, m_Bass = 0;                               // semitones above c
    std::vector<int> m_Tones;                                 // semitones above the root
};

} // namespace sounds
