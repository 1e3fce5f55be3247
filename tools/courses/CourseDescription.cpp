/*
 * Reads a course from text, one line at a time, into a `CourseDescription`. Words about the sky
 * and the air change the one mood of the whole course, while words about the road change a current
 * stretch that keeps its settings until another line replaces them. Each `straight` or `bend` adds
 * a copy of that stretch to the road and moves the reading position on. What goes wrong in a line
 * is thrown again with the line's number. Gates and lights at the goals are added after the last
 * line, and `ReadCourse` then checks the result against the rules of a race.
 */
#include "tools/courses/CourseDescription.h"
#include "tools/courses/CourseRules.h"
#include "tools/courses/Landmarks.h"
#include "tools/courses/Plants.h"
#include <map>
#include <sstream>

namespace courses {

namespace {

/// The words of one line, read from left to right.
class Words {
public:
    // A comment begins with a hash and a space. The space matters: without it a colour such as
    // #ff8800 would be cut off too.
    explicit Words(const std::string& line) : m_In(line.substr(0, line.find("# "))) {}
    bool Next(std::string& word) { return bool(m_In >> word); }
    std::string Word() {
        std::string word;
        if (!(m_In >> word)) throw std::runtime_error("a word is missing");
        return word;
    }
    float Number() { return Number(Word()); }
    // The whole word must be a number. A failed conversion leaves `used` at 0, and "12x" stops at
    // 2 of 3 characters; both end in the same message.
    float Number(const std::string& word) {
        size_t used = 0;
        float value = 0;
        try {
            value = std::stof(word, &used);
        } catch (const std::exception&) {}
        if (used == 0 || used != word.size()) throw std::runtime_error(word + " is no number");
        return value;
    }
    /// #rrggbb, returned as an amount of light.
    vec3 Colour() {
        const std::string word = Word();
        if (word.size() != 7 || word[0] != '#' || word.find_first_not_of("0123456789abcdefABCDEF", 1) != word.npos)
            throw std::runtime_error(word + " is no colour");
        // The test above leaves exactly six hex digits, so the conversion can neither fail nor
        // overflow.
        const auto value = std::stoul(word.substr(1), nullptr, 16);
        const vec3 c(float(value >> 16 & 255), float(value >> 8 & 255), float(value & 255));
        // Squaring roughly undoes the screen's gamma, and 65025 is 255 squared: ff becomes 1, and
        // 80 becomes 128 * 128 / 65025, about 0.25.
        return c * c / 65025.f;
    }
    template <class T> T Choice(const std::map<std::string, T>& choices) { return Choice(choices, Word()); }
    template <class T> T Choice(const std::map<std::string, T>& choices, const std::string& word) {
        const auto found = choices.find(word);
        if (found != choices.end()) return found->second;
        std::string known;
        for (const auto& [name, value] : choices) known += " " + name;
        throw std::runtime_error(word + " is none of" + known);
    }

private:
    std::istringstream m_In;
};

// Good for one text only: `Read` moves the finished course out, and the current stretch, gate and
// position are not set back.
class CourseReader {
public:
    CourseDescription Read(const std::string& text) {
        std::istringstream lines(text);
        for (std::string line; std::getline(lines, line);) {
            // Counted before reading, and for blank lines too, so mistakes name the right line.
            // Stretches copy the number along with the rest.
            ++m_Now.line;
            try {
                ReadLine(line);
            } catch (const std::exception& error) {
                throw CourseMistake(m_Now.line, error.what());
            }
        }
        // No single line is to blame here, so the first one is named.
        if (m_Course.stretches.empty()) throw CourseMistake(1, "there is no road");
        // Done at the end so that `goal` and `race` may come in either order. The last gate named
        // serves for each goal: one at 800 gets its gate at 795 and floodlights at 816.
        for (const float goal : m_Course.goals) {             // the camera looks back at the gate, the driver comes towards the light
            if (!m_Gate.empty()) m_Course.landmarks.push_back({goal - 5, 0, m_Gate});
            m_Course.landmarks.push_back({goal + 16, 0, "floodlights"});
        }
        return std::move(m_Course);
    }

private:
    // Starts from an empty side and reads to the end of the line, so a new `left` or `right`
    // replaces the former one completely; whatever is to go on must be repeated.
    static Side ReadSide(Words& words) {
        Side side;
        for (std::string word; words.Next(word);) {
            if (word == "kerb") side.kerb = true;
            else if (word == "rail") side.rail = true;
            else if (word == "posts") side.posts = true;
            else if (word == "barrier") side.barrier = true;
            else if (word == "wall") side.wall = words.Number();
            else if (word == "rock") side.rock = words.Number();
            else if (word == "rise") side.slope = words.Number();
            else if (word == "drop") side.slope = -words.Number();
            else if (word == "lamps") side.lamps = words.Number();
            else if (Plants::Knows(word)) side.tree = word, side.density = words.Number();
            else if (Landmarks::Knows(word)) side.rows.push_back({word, words.Number()});
            else throw std::runtime_error("nothing beside the road is called " + word);
        }
        for (const Row& row : side.rows)
            if (row.distance < 1) throw std::runtime_error("the " + row.kind + "s stand in each other");
        return side;
    }

    // The first word decides who reads the rest, the mood being asked before the road. Each reader
    // takes just the words it needs, so one left over is a mistake; a line without words is
    // skipped.
    void ReadLine(const std::string& line) {
        Words words(line);
        std::string word;
        if (!words.Next(word)) return;
        if (!ReadMood(words, word) && !ReadRoad(words, word)) throw std::runtime_error("nothing is called " + word);
        if (words.Next(word)) throw std::runtime_error(word + " is too much");
    }

    // The commas matter: they run the assignments from left to right, so the words must stand in
    // the order written here. Counts lose their fraction, 3.7 clouds becoming 3.
    bool ReadMood(Words& words, const std::string& word) {
        Mood& mood = m_Course.mood;
        if (word == "sky") mood.zenith = words.Colour(), mood.middle = words.Colour(), mood.horizon = words.Colour();
        else if (word == "glow") mood.glow = words.Colour(), mood.glowAt = words.Number(), mood.glowWidth = words.Number();
        else if (word == "fog") mood.fog = words.Number();
        else if (word == "moon") mood.moonAt = words.Number(), mood.moonHeight = words.Number(), mood.moonSize = words.Number();
        else if (word == "stars") mood.stars = int(words.Number());
        else if (word == "clouds") mood.clouds = int(words.Number());
        else if (word == "mountains") mood.mountains = words.Number();
        else if (word == "peak") mood.peakAt = words.Number(), mood.peakHeight = words.Number();
        else if (word == "town")
            mood.townAt = words.Number(), mood.townWidth = words.Number(), mood.townLights = int(words.Number()),
            mood.towers = int(words.Number());
        else if (word == "sea") mood.below = Mood::Below::Sea;
        else if (word == "cloudsea") mood.below = Mood::Below::Clouds;
        else if (word == "drops") mood.drops = words.Number();
        else return false;
        return true;
    }

    bool ReadRoad(Words& words, const std::string& word) {
        if (word == "height") {
            m_Course.height = words.Number();
        } else if (word == "race") {
            m_Course.goals.push_back(words.Number());
            for (std::string more; words.Next(more);) m_Course.goals.push_back(words.Number(more));
        } else if (word == "lesson") {
            m_Course.hasLesson = true;
        } else if (word == "start") {
            // This place is fixed, 4.5 units before the road's zero, so the gate can be added at
            // once; the one for the goal has to wait until the goals are known.
            m_Course.landmarks.push_back({-4.5f, 0, Gate(LandmarkName(words))});
        } else if (word == "goal") {
            m_Gate = Gate(LandmarkName(words));
        } else if (word == "left") {
            m_Now.left = ReadSide(words);
        } else if (word == "right") {
            m_Now.right = ReadSide(words);
        } else if (word == "lamplight") {
            m_Now.lampColour = words.Colour();
            // The kind may be left out, and then the one from an earlier line stays, as it does
            // for bridges.
            if (std::string kind; words.Next(kind))
                m_Now.lamp = words.Choice<LampKind>(
                    {{"arm", LampKind::Arm}, {"twin", LampKind::Twin}, {"bulb", LampKind::Bulb}, {"mast", LampKind::Mast}}, kind);
        } else if (word == "tunnellight") {
            m_Now.tunnelColour = words.Colour();
            // The air in tunnels belongs to the mood, which exists once, so the last `tunnellight`
            // line sets it for the whole course, though each stretch keeps its own lamp colour.
            m_Course.mood.shelter = m_Now.tunnelColour * 0.13f;
        } else if (word == "ground") {
            m_Now.ground = words.Choice<Ground>({{"grass", Ground::Grass},
                                                 {"forest", Ground::Forest},
                                                 {"sand", Ground::Sand},
                                                 {"stone", Ground::Stone},
                                                 {"snow", Ground::Snow},
                                                 {"concrete", Ground::Concrete},
                                                 {"pampas", Ground::Pampas}});
        } else if (word == "bridge") {
            m_Now.cover = Cover::Bridge;
            if (std::string kind; words.Next(kind))
                m_Now.bridge = words.Choice<BridgeKind>(
                    {{"cables", BridgeKind::Cables}, {"towers", BridgeKind::Towers}, {"plain", BridgeKind::Plain}}, kind);
        } else if (word == "open") {
            m_Now.cover = Cover::Open;
        } else if (word == "tunnel") {
            m_Now.cover = Cover::Tunnel;
        } else if (word == "viaduct") {
            m_Now.cover = Cover::Viaduct;
        } else if (word == "shed") {
            m_Now.cover = Cover::Shed;
        } else if (word == "straight" || word == "bend") {
            ReadStretch(words, word == "bend");
        } else if (word == "place") {
            // It stands where the stretches read so far end, so the line's position among them
            // matters. Without a side it goes above the road, which only gates may do.
            Landmark landmark{m_At, 0, LandmarkName(words)};
            if (std::string side; words.Next(side)) landmark.side = words.Choice<int>({{"left", -1}, {"right", 1}}, side);
            else Gate(landmark.kind);
            m_Course.landmarks.push_back(landmark);
        } else {
            return false;
        }
        return true;
    }

    static std::string LandmarkName(Words& words) {
        std::string name = words.Word();
        if (!Landmarks::Knows(name)) throw std::runtime_error("no landmark is called " + name);
        return name;
    }

    /// What has no side stands above the road and leaves room for the cars.
    static std::string Gate(const std::string& name) {
        if (!Landmarks::Gates().contains(name)) throw std::runtime_error(name + " is no gate: it needs a side");
        return name;
    }

    // Turn and rise are set anew for each stretch, while everything else in `m_Now` carries over.
    // A straight has no turn to read: `straight 64 8` climbs 8 units, `bend 64 90 8` does so while
    // turning 90 degrees.
    void ReadStretch(Words& words, bool isBend) {
        m_Now.length = words.Number();
        m_Now.turn = isBend ? words.Number() : 0;
        std::string rise;
        m_Now.rise = words.Next(rise) ? words.Number(rise) : 0;
        // Infinite or undefined lengths fail here too, as their remainder is not a number and so
        // differs from 0.
        if (m_Now.length < 16 || std::fmod(m_Now.length, 8.f) != 0) throw std::runtime_error("lengths are multiples of 8, from 16");
        // At most a quarter of the length, so 64 units may climb or fall by 16. Written as a
        // negation so that a rise that is not a number is refused as well.
        if (!(std::abs(m_Now.rise) <= m_Now.length / 4)) throw std::runtime_error("this climb is too steep");
        m_Course.stretches.push_back(m_Now);
        m_At += m_Now.length;
    }

    CourseDescription m_Course;
    Stretch m_Now;                                            // what holds from here on
    std::string m_Gate;                                       // above the road right before the goal
    // Sum of the lengths read so far, where the next stretch will begin.
    float m_At = 0;
};

}

// Rules are checked on the complete course, once the goals have their landmarks.
CourseDescription ReadCourse(const std::string& text) {
    CourseDescription course = ReadSet(text);
    CheckRules(course);
    return course;
}

CourseDescription ReadSet(const std::string& text) { return CourseReader().Read(text); }

} // namespace courses
