#include "engine/core/Clock.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/values/Numbers.h"
#include "game/race/course/PlayerRoute.h"
#include "tests/showroom/FilmSet.h"
#include "tests/showroom/Showroom.h"
#include <fstream>

using namespace game;

namespace {

constexpr float Speed = 25;                                   // units a second: 200 km/h

/// Drives a car along the whole course, with the camera behind it as it comes out at that speed.
class CourseDrive : public Component {
public:
    Ref<CarManager> car;
    Ref<SceneObject> eye;

    void OnUpdate() override {
        const auto route = PlayerRoute::instance();
        m_Distance = std::min(m_Distance + Speed * Time().frame(), route->GetFullLength() - 20);
        const auto wayAt = [&](float distance) {
            const float at = std::max(distance, 0.5f);
            return Normalized(route->GetLookAheadPoint(at + 0.5f) - route->GetLookAheadPoint(at - 0.5f));
        };
        const Vector3 way = wayAt(m_Distance), right = Normalized(glm::cross(Up, way)),
                      place = route->GetLookAheadPoint(m_Distance) + right * 0.58f;
        const Ref<SceneObject> stand = car->object().parent();
        stand->worldPosition(place);
        stand->forward(way);
        car->worldYPosition(place.y);
        const Vector3 heading = Normalized(wayAt(m_Distance - 4) * 0.7f + wayAt(m_Distance + 9) * 0.3f);
        eye->worldPosition(place - heading * 3.15f + Up * 0.86f);
        eye->LookAt((place + heading * 9.f + route->GetLookAheadPoint(m_Distance + 9)) * 0.5f + Up * 0.1f);
    }

private:
    float m_Distance = 0;
};

void OpenCourse(const std::string& name) {
    const FilmSet set(name);
    set.rival->object().parent()->SetActive(false);
    const auto camera = NewObject("Eye")->Add<Camera>();
    camera->fieldOfView = 68;
    camera->far = 900;
    camera->clear = Camera::Clear::Depth;
    const auto drive = NewObject("Drive")->Add<CourseDrive>();
    drive->car = set.player;
    drive->eye = &camera->object();
}

/// Where the longest race ends, from the course's description.
float GoalOf(const std::filesystem::path& description) {
    std::ifstream words(description);
    std::string word;
    float goal = 0;
    while (words >> word && word != "race") {}
    words >> goal;
    return goal;
}

} // namespace

void AddCourseExhibits(std::vector<Showroom::Exhibit>& exhibits) {
    std::set<std::filesystem::path> courses;
    for (const auto& entry : std::filesystem::directory_iterator(std::filesystem::path(SHOWROOM_FOLDER) / "../../content/courses"))
        if (entry.path().extension() == ".txt") courses.insert(entry.path());
    for (const auto& course : courses) {
        const std::string name = course.stem();
        exhibits.push_back({"course-" + name, [name] { OpenCourse(name); }, GoalOf(course) / Speed});
    }
}
