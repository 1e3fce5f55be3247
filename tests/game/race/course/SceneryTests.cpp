/*
 * Checks that the course's spark material gets a matrix other than the current view's after a
 * small camera movement, and the current one after a jump. The lambda runs one frame per call and
 * each view is judged against the one before, so the order of the four calls matters.
 */
#include "engine/assets/Resources.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/cameras/DrawList.h"
#include "game/race/course/Classes.h"
#include "game/race/course/CourseScenery.h"
#include "tests/world/GameWorld.h"
#include <gtest/gtest.h>

TEST(SceneryTest, LightsAreDrawnOutByMovementNotByCuts) {
    GameWorld world({.addClasses = AddCourseClasses});
    const auto scenery = Instantiate(PackagedResources().Get<SceneObject>("sets/Gacha_Road"))->GetBelow<CourseScenery>();
    const auto lights = PackagedResources().Get<Material>("sets/Gacha_Road/CourseSpark");
    const auto camera = NewObject("Eye")->Add<Camera>();
    const auto areDrawnOut = [&](float way, float turn) {
        camera->object().position({0, 1, way});
        camera->object().angles({0, turn, 0});
        world.player.Frames(1);
        DrawList list(*camera);
        scenery->Gather(list);
        return lights->matrices().at(0) != camera->projectionMatrix() * camera->viewMatrix();
    };
    EXPECT_FALSE(areDrawnOut(0, 0));
    EXPECT_TRUE(areDrawnOut(0.5f, 3));
    // Since the last call the camera has moved 0.5 and turned 33 degrees, so the turn alone makes
    // the cut. The next call moves 7 units and turns only 2 degrees.
    EXPECT_FALSE(areDrawnOut(1, 36)) << "a shot from the same place";
    EXPECT_FALSE(areDrawnOut(8, 38));
}
