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
        xml += Format("        <lamps place=\"{0}\" colour=\"{1}\" reach=\"{2:F1}\"/>\n", Text(lamp.position),
                      Hex(glm::min(lamp.colour / 1.5f, vec3(1))), lamp.reach);
    return xml;
}

/// The sky's own colour, bright.
static vec3 RimOf(const Mood& mood) {
    const vec3 sky = mood.middle + mood.horizon + mood.glow * 0.5f;
    return glm::mix(vec3(0.6f, 0.65f, 0.8f), sky / std::max(sky.r, std::max(sky.g, sky.b)), 0.4f);
}

/// Volumes across the road that let cars drift, one before each bend and one behind the last of those that follow each other.
static std::string DriftsOf(const CourseDescription& course, const Route& route) {
    constexpr float before = 2;                               // units
    std::string xml;
    const auto add = [&](float distance, const std::string& trigger) {
        const vec3 way = route.At(distance).forward;
        xml += Format(
            "        <object name=\"Drift\" position=\"{0}\" rotation=\"0 {1:F1} 0\"> <BoxShape centre=\"0 1 0\" size=\"4 2 2\" "
            "isTrigger=\"true\"/> {2} </object>\n",
            Text(route.At(distance).position), glm::degrees(std::atan2(way.x, way.z)), trigger);
    };
    float at = 0;
    for (size_t i = 0; i < course.stretches.size(); ++i) {
        const Stretch& stretch = course.stretches[i];
        if (stretch.turn != 0) {
            add(at - before, Format("<DriftCinematicsTrigger _cinematicTurnMode=\"{0}\"/>", stretch.turn > 0 ? "right" : "left"));
            if (course.stretches[i + 1].turn == 0) add(at + stretch.length + before, "<DriftCinematicsEndTrigger/>");
        }
        at += stretch.length;
    }
    return xml;
}

std::string MakeScene(const CourseDescription& course, const Route& route, const Scenery& scenery, const std::string& layers) {
    std::string xml = R"(<scene>
    <object name="Look"> <SceneLook ambient="#000000" ambientEquator="#000000" ambientGround="#000000" sky="CourseSky" reflectionStrength="1.3"/> </object>
    <object name="Stage"> <StageParameters m_OnNight="true"/> <Load_Stage m_ReflectionProbe="@Probe"/> <QualityController m_RoadStage="@Stage"/> </object>
    <object name="Probe" position="0 0.6 0"> <ReflectionProbe layers="Enviroments" far="900"/> </object>
    <object name="Road"> <RoadScript/> </object>
)";
    xml += "    <object name=\"Route\"> <PlayerRoute assignedStraitValue=\"10\"/>\n" + MarksOf(route) + "    </object>\n";
    xml += "    <object name=\"Drifts\">\n" + DriftsOf(course, route) + "    </object>\n";
    xml +=
        "    <object name=\"Scenery\" layer=\"Enviroments\"> <CourseScenery castsShadow=\"false\" tailMesh=\"Tail\" "
        "tailMaterial=\"CourseTail\">\n" +
        layers + "    </CourseScenery> </object>\n";
    xml += "    <object name=\"StreetLights\"> <StreetLights lights=\"@LightA @LightB\" rim=\"@Rim\">\n" + LampsOf(scenery) +
           "    </StreetLights>\n";
    for (const char* light : {"LightA", "LightB"})
        xml += Format("        <object name=\"{0}\"> <Light kind=\"point\" intensity=\"0\"/> </object>\n", light);
    xml += Format("        <object name=\"Rim\"> <Light colour=\"{0}\" intensity=\"0.6\"/> </object>\n", Hex(RimOf(course.mood)));
    return xml + "    </object>\n</scene>\n";
}

}
