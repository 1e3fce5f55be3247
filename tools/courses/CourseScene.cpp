#include "tools/courses/CourseScene.h"
#include "engine/values/Format.h"

namespace courses {

using engine::Format;

static std::string Text(vec3 v) { return Format("{0:F3} {1:F3} {2:F3}", v.x, v.y, v.z); }

/// Display values for an amount of light.
static std::string Hex(vec3 light) {
    const vec3 c = glm::pow(glm::clamp(light, 0.f, 1.f), vec3(1 / 2.2f)) * 255.f;
    return Format("#{0:X2}{1:X2}{2:X2}", int(c.r + 0.5f), int(c.g + 0.5f), int(c.b + 0.5f));
}

static std::string MarksOf(const Route& route) {
    std::string xml;
    for (size_t i = 0; i < route.marks.size(); ++i)
        xml += Format("        <object name=\"{0}\" position=\"{1}\"{2}/>\n", i, Text(route.marks[i].position),
                      route.marks[i].straight ? " tag=\"IgnoreCurve\"" : "");
    return xml;
}

/// Lamps that can shine on a car.
static std::string LampsOf(const Scenery& scenery) {
    std::string xml;
    for (const Lamp& lamp : scenery.lamps)
        xml += Format("        <lamps place=\"{0}\" colour=\"{1}\" reach=\"{2:F1}\"{3}/>\n", Text(lamp.position),
                      Hex(WithoutDazzling(lamp.colour / 1.5f)), lamp.reach, lamp.isInside ? " isInside=\"true\"" : "");
    return xml;
}

/// The sky's own colour, bright.
static vec3 RimOf(const Mood& mood) {
    const vec3 sky = mood.middle + mood.horizon + mood.glow * 0.5f;
    return glm::mix(vec3(0.6f, 0.65f, 0.8f), sky / std::max(sky.r, std::max(sky.g, sky.b)), 0.4f);
}

/// A volume across the road that cars set off.
static std::string VolumeAt(const Route& route, float distance, const char* name, const std::string& trigger) {
    const vec3 way = route.At(distance).forward;
    return Format(
        "        <object name=\"{0}\" position=\"{1}\" rotation=\"0 {2:F1} 0\"> <BoxShape centre=\"0 1 0\" size=\"4 2 2\" "
        "isTrigger=\"true\"/> {3} </object>\n",
        name, Text(route.At(distance).position), glm::degrees(std::atan2(way.x, way.z)), trigger);
}

/// One that lets cars drift before each bend, one behind the last of those that follow each other. Whoever has become too slow to swing
/// round where the road turns back straightens up.
static std::string DriftsOf(const CourseDescription& course, const Route& route) {
    constexpr float before = 6.5f, behind = 2;                // units; right after it the curve game brakes, and slow cars do not drift
    std::string xml;
    const auto add = [&](float distance, const std::string& trigger) { xml += VolumeAt(route, distance, "Drift", trigger); };
    float at = 0;
    for (size_t i = 0; i < course.stretches.size(); ++i) {
        const Stretch& stretch = course.stretches[i];
        if (stretch.turn != 0) {
            const bool turnsBack = course.stretches[i - 1].turn * stretch.turn < 0;
            add(at - before, Format("{0}<DriftCinematicsTrigger _cinematicTurnMode=\"{1}\"/>",
                                    turnsBack ? "<DriftCinematicsEndTrigger/> " : "", stretch.turn > 0 ? "right" : "left"));
            if (course.stretches[i + 1].turn == 0) add(at + stretch.length + behind, "<DriftCinematicsEndTrigger/>");
        }
        at += stretch.length;
    }
    return xml;
}

/// Early enough to read what a bend asks for; late enough afterwards to have felt what it gave.
static std::string LessonOf(const CourseDescription& course, const Route& route) {
    constexpr float before = 30, behind = 40;                 // units
    const auto& all = course.stretches;
    float begins = 0;
    size_t bend = 0;
    while (all[bend].turn == 0) begins += all[bend++].length;
    float ends = begins;
    while (all[bend].turn != 0) ends += all[bend++].length;
    return VolumeAt(route, begins - before, "LessonBegins", "<CameraCinematicsTrigger/>") +
           VolumeAt(route, ends + behind, "LessonEnds", "<CinematicsEndTrigger/>");
}

std::string MakeScene(const CourseDescription& course, const Route& route, const Scenery& scenery, const std::string& shown) {
    std::string xml = R"(<scene>
    <object name="Look"> <SceneLook ambient="#000000" ambientEquator="#000000" ambientGround="#000000" sky="CourseSky"/> </object>
    <object name="Stage"> <StageParameters m_OnNight="true"/> <Load_Stage m_ReflectionProbe="@Probe"/> <QualityController m_RoadStage="@Stage"/> </object>
    <object name="Probe" position="0 0.6 0"> <ReflectionProbe layers="Enviroments" far="900"/> </object>
    <object name="Road"> <RoadScript/> </object>
)";
    xml += "    <object name=\"Route\"> <PlayerRoute assignedStraitValue=\"10\"/>\n" + MarksOf(route) + "    </object>\n";
    xml += "    <object name=\"Drifts\">\n" + DriftsOf(course, route) + "    </object>\n";
    if (course.hasLesson) xml += "    <object name=\"Lesson\">\n" + LessonOf(course, route) + "    </object>\n";
    xml += "    <object name=\"Scenery\" layer=\"Enviroments\"> " + shown + " </object>\n";
    xml += "    <object name=\"StreetLights\"> <StreetLights lights=\"@LightA @LightB @LightC @LightD\" rim=\"@Rim\" skyColour=\"" +
           Hex(RimOf(course.mood)) + "\">\n" + LampsOf(scenery) + "    </StreetLights>\n";
    for (const char* light : {"LightA", "LightB", "LightC", "LightD"})
        xml += Format("        <object name=\"{0}\"> <Light kind=\"point\" intensity=\"0\"/> </object>\n", light);
    xml += "        <object name=\"Rim\"> <Light intensity=\"0.2\"/> </object>\n";
    return xml + "    </object>\n</scene>\n";
}

} // namespace courses
