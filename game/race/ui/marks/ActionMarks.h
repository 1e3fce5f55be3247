#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Puts action marks on the road, by a packaged text. Each line with a whole number is one step along the route: 0 or less is an empty
/// one, 1 a tap, 2 and 3 a swipe to the left and right, 4 a press, 5 its release; from 6 on the template decides. Comments begin with
/// two slashes and stand on lines of their own.
class ActionMarkManager : public Component {
public:
    void SetDataPath(std::string path) { dataPath = std::move(path); }
    /// Once the route is measured. What lies beyond its end is left out.
    FrameTask SetMark();

    void OnStart() override { Start(SetMark()); }
    void fields(Fields& f) override;

private:
    void ReadLines();
    void Place(int line, int value, float distance);

    std::string dataPath = "Stages/layoutData";
    float layoutInterval = 1;                                 // units along the route from line to line
    Ref<SceneObject> actionMarker;                            // template with an `ActionBox`
    std::vector<std::string> layoutData;
};

/// For authors: keys record marks where the player's car is. 1 and 3 are swipes to the left and right, 2 is a tap or, held, a press with
/// its release, the blank a comment.
class ActionMarkMaker : public Component {
public:
    /// Writes the recording in the form that `ActionMarkManager` reads, into the folder of what the game keeps.
    void CreateData();
    /// The text alone.
    std::string GetLayout() const;
    int GetLineNumber(float length) const;
    /// As a key press does: the value of a line, at that distance.
    void Record(int value, float length);

    void OnUpdate() override;
    void operations(Operations& o) override;
    void fields(Fields& f) override;

private:
    FrameTask KeyLock();

    float keyLockTime = 0.5f;                                 // seconds until the next key counts; a longer press is held
    float layoutInterval = 1;
    std::string dataFilePath = "Stages/RecordData/layoutData";
    std::vector<std::pair<int, float>> inputData;             // value, distance
    bool isPress = false, isLock = false;
    double pressStartTime = 0;
    float pressStartPiont = 0;
};

/// Tells the race of marks that a scene has from the beginning: its children "ActionMark (0)", "ActionMark (1)", …
class ActionMarkCount : public Component {
public:
    void OnStart() override;
};

} // namespace game
