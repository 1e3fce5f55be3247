/*
 * Turns a text of numbers into marks along the player's route, and records such a text while
 * driving. SetMark waits for the route, reads the lines and lets Place set a mark for positive
 * values, at a distance that grows by layoutInterval with each number. ActionMarkMaker goes the
 * other way: keys fill inputData, and GetLayout turns distances into lines. Both need the same
 * layoutInterval, or recorded marks land elsewhere. Placed marks and those already in a scene are
 * added to the race's ActionMarkList.
 */
#include "game/race/ui/marks/ActionMarks.h"
#include "engine/assets/Resources.h"
#include "engine/files/Files.h"
#include "engine/files/Folders.h"
#include "engine/input/Input.h"
#include "engine/values/Text.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/course/PlayerRoute.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/race/ui/marks/ActionBox.h"
#include <cmath>

namespace game {

// Values of lines. What the recorder writes for a comment never reaches the race.
enum LayoutValue { Nothing = 0, Tap, Left, Right, Press, Release, Comment = -1 };

// --- reading --------------------------------------------------------------------------------------------------------

void ActionMarkManager::ReadLines() {
    // Cleared before the file is looked for, so a missing one means no marks rather than the old
    // ones.
    layoutData.clear();
    const std::string file = dataPath + ".txt";
    if (!PackagedResources().HasFile(file)) return;
    std::string text = PackagedResources().Bytes(file);
    // Blanks go everywhere, not just at the ends: "1 2" is read as 12.
    std::erase_if(text, [](char letter) { return letter == ' ' || letter == '\t' || letter == '\r'; });
    for (const std::string_view line : Split(text, '\n'))
        if (!line.empty()) layoutData.emplace_back(line);
}

FrameTask ActionMarkManager::SetMark() {
    co_await Until([] { return PlayerRoute::instance() && PlayerRoute::instance()->isInitialized(); });
    ReadLines();
    float distance = 0;
    for (size_t line = 0; line < layoutData.size(); ++line) {
        int value = 0;
        // Lines that are no number do not move the distance on. With an interval of 1, a comment,
        // a 0 and a 1 put the tap at distance 1.
        if (!ParseNumber(layoutData[line], value)) continue;
        if (value > 0) Place(int(line), value, distance);
        distance += layoutInterval;
    }
}

void ActionMarkManager::Place(int line, int value, float distance) {
    const auto route = PlayerRoute::instance();
    const auto& lengths = route->lengths();
    // Finds the first route point beyond the distance: with lengths 0, 10 and 25, a distance of 12
    // lies between the second and third, 2/15 of the way. As that point is strictly farther, the
    // division below never meets 0, even if two lengths are equal.
    const auto next = std::upper_bound(lengths.begin(), lengths.end(), distance);
    if (next == lengths.begin() || next == lengths.end()) return;
    const size_t from = size_t(next - lengths.begin()) - 1;
    const auto& marks = route->routeMarks();
    const Vector3 begin = marks[from]->worldPosition(), end = marks[from + 1]->worldPosition();
    const Vector3 place = begin + (end - begin) * ((distance - lengths[from]) / (lengths[from + 1] - lengths[from]));

    const auto mark = Instantiate(actionMarker, place, NoRotation);
    mark->name = actionMarker->name + std::to_string(line);
    mark->SetParent(&object());
    mark->LookAt(end);
    if (const auto race = LevelGameManager::instance()) race->ActionMarkList.push_back(mark);
    // The order has to follow LayoutValue, as value - Tap is the index: 3 leads to 2, a swipe to
    // the right.
    static constexpr std::array types{RequiredActionType::Tap, RequiredActionType::SwipeLeft, RequiredActionType::SwipeRight,
                                      RequiredActionType::LongTouchStart, RequiredActionType::LongTouchEnd};
    if (const auto box = mark->Get<ActionBox>(); box && value <= Release) box->requiredActionType = types[size_t(value - Tap)];
}

void ActionMarkManager::fields(Fields& f) {
    Component::fields(f);
    f("dataPath", dataPath)("layoutInterval", layoutInterval)("actionMarker", actionMarker);
}

void ActionMarkCount::OnStart() {
    const auto race = LevelGameManager::instance();
    if (!race) return;
    // Tries as many numbers as there are children; a number without a child is passed over.
    for (size_t i = 0; i < object().childCount(); ++i)
        if (const auto mark = object().Child("ActionMark (" + std::to_string(i) + ")")) race->ActionMarkList.push_back(mark);
}

// --- recording ------------------------------------------------------------------------------------------------------

void ActionMarkMaker::Record(int value, float length) { inputData.emplace_back(value, length); }

void ActionMarkMaker::OnUpdate() {
    const auto player = PlayerCarManager::instance();
    if (!player) return;
    const float here = player->lengthPassed;
    // The lock keeps a held key from recording in each frame; it records again once keyLockTime is
    // over.
    const auto recordOnce = [&](int value) {
        Record(value, here);
        Start(KeyLock());
    };
    // Nothing is recorded yet: only letting go tells a tap from a press.
    if (!isLock && Input().keyDown(Key::Digit2)) {
        isPress = true;
        pressStartTime = GameNow();
        pressStartPiont = here;
        // isLock is not asked when the key goes up, since a quick tap ends while the lock started
        // here still holds.
        Start(KeyLock());
    } else if (isPress && Input().keyUp(Key::Digit2)) {
        isPress = false;
        // With 0.5 s, a key held for 0.3 s is a tap where it was let go; one held for 0.8 s gives
        // a press where it began and a release here.
        if (GameNow() - pressStartTime > keyLockTime) {
            Record(Press, pressStartPiont);
            Record(Release, here);
        } else {
            Record(Tap, here);
        }
    } else if (!isLock && !isPress && Input().keyHeld(Key::Digit1)) {
        recordOnce(Left);
    } else if (!isLock && !isPress && Input().keyHeld(Key::Digit3)) {
        recordOnce(Right);
    } else if (!isLock && Input().keyHeld(Key::Space)) {
        recordOnce(Comment);
    }
}

FrameTask ActionMarkMaker::KeyLock() {
    isLock = true;
    co_await Seconds(keyLockTime);
    isLock = false;
}

// The nearest line: at an interval of 1, 12.4 gives 12 and 12.5 gives 13. The interval must not be
// 0.
int ActionMarkMaker::GetLineNumber(float length) const { return int(std::floor(length / layoutInterval + 0.5f)); }

std::string ActionMarkMaker::GetLayout() const {
    std::map<int, int> lineData;
    // One value for each line: a later record replaces an earlier one that falls on the same line.
    for (const auto& [value, length] : inputData) lineData[GetLineNumber(length)] = value;
    std::string text = "// 0:None , 1:Tap , 2:Flick Left , 3:Flick Right , 4:Press , 5:Release\n";
    const auto race = LevelGameManager::instance();
    const int lines = race ? int(std::floor(race->racelength / layoutInterval)) : 0;
    for (int line = 0; line < lines; ++line) {
        const auto found = lineData.find(line);
        const int value = found == lineData.end() ? int(Nothing) : found->second;
        // The reader skips the comment without moving on, so the 0 after it keeps the following
        // marks in place.
        text += value == Comment ? "//Comment.\n0\n" : std::to_string(value) + "\n";
    }
    return text;
}

void ActionMarkMaker::CreateData() { Files::Write(PersistentFolder() / "Assetbundles/Resources" / (dataFilePath + ".txt"), GetLayout()); }

void ActionMarkMaker::operations(Operations& o) {
    Component::operations(o);
    o("CreateData", [this] { CreateData(); });
}

void ActionMarkMaker::fields(Fields& f) {
    Component::fields(f);
    f("keyLockTime", keyLockTime)("layoutInterval", layoutInterval)("dataFilePath", dataFilePath);
}

} // namespace game
