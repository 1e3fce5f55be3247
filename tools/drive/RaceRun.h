#pragma once
#include "engine/run/FullEngine.h"
#include "game/gamedata/DriveParameters.h"
#include "game/gamedata/master/Forward.h"
#include "game/race/driver/RaceViews.h"
#include "game/race/Forward.h"

namespace drive {

using namespace game;

/// A point of a course's road. Where it is straight, the curve game has nothing to do.
struct Mark {
    Vector3 place{0};
    bool isStraight = true;
};
using Course = std::vector<Mark>;

/// The master rows of `content/master`, below the folder from which the program runs.
std::vector<Ref<StageMaster>> AllStages();

/// A straight, or a bend to the right by so many degrees.
struct Piece {
    float length, turn = 0;
};
/// Marks 8 units apart, as courses have them.
Course MakeCourse(const std::vector<Piece>& pieces);

/// Stands where the interface of a race would be, and remembers what the player would see.
class Spectator : public Component, public IRaceUI, public ICurveView {
public:
    ICurveView& curveView() override { return *this; }
    void SetActionNotes(const std::vector<RequiredActionType>& notes) override;
    void ReloadActionNote(RequiredActionType note) override;
    void EndOfFlickGameView(FlickEvaluation evaluation) override;
    void ShowPauseMenu(std::function<void(bool)> result) override { pauseMenu = std::move(result); }
    void UIEvent_RaceFinished(bool isWin) override;
    void SetRaceResult(bool isWin, bool isRetire) override;

    std::vector<RequiredActionType> notes;                    // none outside the curve game
    double shownSince = 0;                                    // real time at which the first of them could be answered
    // Of each curve.
    std::vector<FlickEvaluation> curves;
    std::vector<int> points;
    std::function<void(bool isSurrender)> pauseMenu;
    int results = 0;                                          // how often one was applied
    bool isWon = false, isRetired = false;
};

/// The race itself: both cars, the route and the driver, without models, interface and pictures.
///
///     RaceRun race(engine, {.stage = "STG_B_00000001_01", .course = course});
///     race.pedal(true);
///     while (!race.isOver()) engine.Frame(1 / 30.0);
class RaceRun {
public:
    struct Setup {
        std::string stage;                                    // its rules count, whatever the course is
        Difficulty difficulty = Difficulty::Easy;
        Course course;                                        // none: one of 1,128 units with four bends
        DriveParameters strength;                             // top speed 0: what the player's own car has
        bool hasSkills = false;                               // of a new player's agents, and of a helper
        float rivalTime = 0;                                  // 0: the stage's bronze time
        uint64_t seed = 1;                                    // of the swipes
    };
    /// An engine serves any number of races, one after the other. The countdown has just begun.
    RaceRun(Engine& engine, const Setup& setup);

    void pedal(bool isDown) const;
    bool isOver() const { return spectator().results > 0; }
    float time() const;                                       // of the race's clock

    Spectator& spectator() const { return *m_Spectator; }
    LevelGameManager& driver() const;
    PlayerCarManager& player() const;
    RivalCarManager& rival() const;

private:
    Ref<Spectator> m_Spectator;
};

} // namespace drive
