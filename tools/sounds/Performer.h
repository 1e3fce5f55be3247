#pragma once
#include "tools/sounds/Chord.h"
#include "tools/sounds/Score.h"
#include <map>
#include <random>

namespace sounds {

/// A slip in a score; whoever knows its line adds it.
struct ScoreMistake {
    std::string what;
};

using Bar = std::vector<std::string>;                         // what happens in its equal shares
struct Section {
    std::vector<std::vector<Chord>> chords;                   // by bar
    std::map<std::string, std::vector<Bar>> lines;            // by player or piece of the kit; shorter ones are repeated
    float level = 0;                                          // decibels
};

/// Turns sections into the notes of a score whose players are known.
class Performer {
public:
    /// How late every second sixteenth and every second eighth comes, as a part of it.
    Performer(Score& score, float swing, float shuffle) : m_Score(score), m_Swing(swing), m_Shuffle(shuffle) {}
    void Play(const std::vector<const Section*>& song);

private:
    struct ChordAt {
        double beat;
        Chord chord;
    };
    Part& PartFor(const std::string& line);
    void PlayBar(const std::string& line, const Bar& bar, int firstBeat, float loudness);
    std::vector<int> KeysFor(const std::string& sign, const std::string& line, const Player& player, double beat, float& strength) const;
    const Chord& ChordAround(double beat, size_t after) const;
    void GiveWay();
    void Breathe();
    void PlayTwice();
    double SecondsAt(double beat) const;
    float Around();                                           // -1..1

    Score& m_Score;
    float m_Swing, m_Shuffle;
    std::vector<ChordAt> m_Chords;
    std::map<std::string, std::vector<size_t>> m_Held;        // notes that a line may hold on
    std::mt19937 m_Chance{7};
};

} // namespace sounds
