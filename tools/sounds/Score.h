#pragma once
#include <map>
#include <string>
#include <vector>

namespace sounds {

/// Who plays, and how it is mixed.
struct Player {
    std::string name;                                         // in the score; a drum kit's lines are called by its pieces
    std::string sound;                                        // a preset of the sound font, or a file of `content/sounds/scenery`
    bool isKit = false;
    bool isScenery = false;
    int from = 53;                                            // lowest note of its chords and degrees
    float level = 0;                                          // decibels; with 0 everyone is equally loud
    float pan = 0;                                            // -100..100
    float room = 15, echo = 0;                                // percent of it that the room and the echo hear
    float chorus = 0;                                         // percent
    float low = 0, high = 0;                                  // Hz: without what lies below the one and above the other
    float bright = 0;                                         // decibels more of what lies above 2,000 Hz
    float drive = 0;                                          // percent
    int late = 0;                                             // thousandths of a second behind the beat; negative: ahead
    int twice = 0;                                            // so much later he plays it again, from the other side
};

/// One stroke or tone of the finished piece.
struct Note {
    double at = 0, seconds = 0;
    int key = 60;
    float strength = 0.7f;                                    // 0..1
    bool isMelody = false;                                    // written as a note, not taken from the chord
};

struct Part {
    Player player;
    std::vector<Note> notes;                                  // in order of time
};

/// A piece of music: `content/sounds/music/*.score`. How one is written stands in `content/sounds/README.md`.
struct Score {
    std::vector<Part> parts;
    double seconds = 0;                                       // after which it begins anew
    float beat = 0.5f;                                        // seconds
    float before = 0;                                         // seconds by which the first note is longer than written
    int transpose = 0;                                        // semitones above what is written
    float roomSeconds = 1.8f;
    float loudness = -19;                                     // decibels below full scale
};

/// Throws `engine::TextError`, with file and line, for what is no score.
Score ReadScore(const std::string& text, const std::string& file);

} // namespace sounds
