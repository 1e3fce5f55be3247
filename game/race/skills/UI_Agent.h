#pragma once
#include "engine/values/Colour.h"
#include "game/gamedata/GameBehaviour.h"
#include "game/gamedata/ParameterTotals.h"
#include <map>

namespace engine {
class Area;
class Canvas;
class Graphic;
class Image;
class Label;
class Sprite;
}

namespace game {

class RGBSwapImage;

/// A skill that has just begun, or ended with its part of the course.
struct SkillUseResult {
    std::shared_ptr<AgentState> agent;
    std::string skillName;
};

/// Shows what the agents do: an icon for each, which flashes while one of its skills acts, and a strip with the name of each skill that
/// begins.
class UI_Agent : public GameUIBehaviour {
public:
    static constexpr int maxSkillWindowInstance = 4;          // as many as there is room for

    /// Loads the faces of the deck, whose last place is the helper's.
    FrameTask Initialize(Agents currentDeckAgents);

    // By the agent's place in the deck; anything but the first three is the helper.
    void StartFlushIcon(int number);
    void StopFlushIcon(int number);
    /// Game seconds.
    FrameTask AutoStopFlushIcon(int number, float flushTime);

    /// Takes from the front what has a place. The rest waits for the next call.
    void ShowSkillWindow(std::vector<SkillUseResult>& skillResult);
    /// Black for none.
    Colour GetAttributeColor(AttributeType targetColor) const;

    // A single line with the name of a drift skill, by its number; one after the other.
    void AddSkillInfo(int skillIndex);
    void SetSkillDisplay(int agentNum);

    void OnEnabled() override { ShowSkillWindow(m_Interrupted); }
    void OnDisabled() override;
    void fields(Fields& f) override;

private:
    struct SkillWindow {
        Ref<Image> agentActiveSkillImage;
        Ref<RGBSwapImage> attributeActiveSkillImage;
        Ref<Label> skillName;
        Ref<Area> transform, slideTransform;
        Ref<Canvas> canvasGroup;                              // switched on while it is seen
        bool isRunning = false;
        SkillUseResult shown;
    };
    SkillWindow MakeWindow() const;
    void ShowFaces(const Agents& deck);
    FrameTask Slide(SkillWindow& window);
    FrameTask Move(Ref<Area> strip, float from, float to, bool isComing);
    FrameTask DisplaySkillInfo();
    Ref<Graphic> ShadeOf(size_t icon) const;

    Ref<Graphic> agentImage, agentImage2, agentImage3, friendAgentImage;    // shades over the faces: they fade while a skill acts
    std::vector<Ref<Image>> m_Faces;                          // in the same order
    std::vector<Ref<Graphic>> m_Fields;                       // behind them, in the agent's colour
    std::vector<Colour> attributeColor;                       // blue, red, yellow, green, white
    std::array<int, 4> inMotionSkillCount{};                  // skills that act now, for each icon
    std::map<const AgentState*, Ref<Sprite>> cachedAgentImage;

    Ref<SceneObject> skillWindowParentObject, skillWindow;    // the strips hang below the first and are copies of the second
    std::vector<SkillWindow> skillWindowInstance;
    std::vector<SkillUseResult> m_Interrupted;                // wait until the display is seen again
    float skillWindowDisplayTime = 2.5f;                      // counted twice as fast as real seconds

    Ref<Image> skillAgentImage;
    Ref<Label> skillNameDisplay;
    float displayTime = 1.5f;                                 // seconds
    std::vector<int> skillAgentNum;                           // the first one is shown
    TaskHandle m_Line;
};

} // namespace game
