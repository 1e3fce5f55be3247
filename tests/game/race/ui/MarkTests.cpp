/*
 * Checks the marks along the route in both directions, from a layout file to objects in the race
 * and from recorded actions to layout text. A layout has one number per unit of length, and its
 * position in the file gives the distance. The first test replaces the packaged layout with a file
 * of its own, and the second compares the whole text.
 */
#include "engine/core/SceneObject.h"
#include "engine/files/Files.h"
#include "game/race/ui/marks/ActionBox.h"
#include "game/race/ui/marks/ActionMarks.h"
#include "tests/engine/files/TemporaryFolder.h"
#include "tests/game/race/driver/TestRace.h"
#include <gtest/gtest.h>

TEST(ActionMarkTest, LinesOfTheLayoutStandAlongTheRoute) {
    TestRace race;
    const TemporaryFolder folder;
    // Lines that aren't plain numbers take up no distance. So 1 stands at 0, the 0 after the
    // comment at 1, 3 at 2, five zeros at 3 to 7, 8 at 8 and 99 at 9; zeros place no mark.
    Files::Write(folder.path / "Stages/layoutData.txt", "1\n// a comment\n0\r\n\n 2 // spoils its line\nx\n3\n0\n0\n0\n0\n0\n 8\n99\n");
    PackagedResources().AddFolder(folder.path);
    const auto marker = NewObject("Mark");
    // The marks for 8 and 99 keep this type, as those numbers choose none of their own.
    marker->Add<ActionBox>()->requiredActionType = RequiredActionType::SwipeUp;
    const auto manager = NewObject("Marks")->Add<ActionMarkManager>();
    const FieldValue field = FindField(*manager, "actionMarker");
    field.type->assign(field.address, marker.get());
    race.Frames(2);

    const auto& marks = race.driver().ActionMarkList;
    ASSERT_EQ(marks.size(), 4u);
    const std::pair<float, RequiredActionType> expected[] = {{0, RequiredActionType::Tap},
                                                             {2, RequiredActionType::SwipeRight},
                                                             {8, RequiredActionType::SwipeUp},
                                                             {9, RequiredActionType::SwipeUp}};
    for (size_t i = 0; i < marks.size(); ++i) {
        EXPECT_NEAR(marks[i]->worldPosition().z, expected[i].first, 1e-4f) << i;
        EXPECT_EQ(marks[i]->Get<ActionBox>()->requiredActionType, expected[i].second) << i;
    }
}

TEST(ActionMarkTest, ARecordingBecomesALayout) {
    TestRace race;
    race.driver().racelength = 5.5f;
    const auto maker = NewObject("Maker")->Add<ActionMarkMaker>();
    maker->Record(1, 0.4f);
    maker->Record(2, 2.5f);
    maker->Record(-1, 4);
    EXPECT_EQ(maker->GetLayout(), "// 0:None , 1:Tap , 2:Flick Left , 3:Flick Right , 4:Press , 5:Release\n1\n0\n0\n2\n//Comment.\n0\n");
}
