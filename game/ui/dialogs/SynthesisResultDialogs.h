#pragma once
#include "game/ui/dialogs/MenuGUIDialogBase.h"
#include "game/ui/widgets/viewers/SkillViewer.h"

namespace game {

class AgentState;
class CharacterIconViewer;
class ComponentSkinner;
class ParameterViewer;
class PartsIconViewer;
class PerformancePartsState;
class TextAutoFormat;

/// Shows what a synthesis has made of an agent or a part.
class MenuGUISyntheticResultDialogBase : public MenuGUIDialogBase<DialogProgress> {
public:
    void fields(Fields& f) override;

protected:
    struct Levels {
        int before, after, max;
    };
    virtual std::string GetName() const = 0;
    virtual Levels GetLevels() const = 0;
    virtual void SetParameters(ParameterViewer& viewer) const = 0;
    /// Fills the icon, and what else there is.
    virtual void ApplyOtherGUI() const = 0;

    void OnShowStarted() override;

private:
    TitleInButtonField m_CloseButton;
    Ref<Label> m_ObjectName;
    Ref<TextAutoFormat> m_CurrentLevel, m_MaxLevel;
    Ref<ComponentSkinner> m_CurrentAndMaxLevelHighlightSkinner;     // 1: the level rose
    Ref<ParameterViewer> m_Parameters;
};

class MenuGUIAgentSyntheticResultDialog : public MenuGUISyntheticResultDialogBase {
public:
    using Agent = std::shared_ptr<AgentState>;

    static std::shared_ptr<DialogProgress> LoadDialog(const std::function<void(MenuGUIAgentSyntheticResultDialog&)>& initialFunction,
                                                      const std::function<void(DialogProgress&)>& resultFunction = {});
    /// Shows both as they are now, whatever becomes of them.
    static FrameTask ShowSyntheticDialog(Agent beforeAgentState, Agent afterAgentState, std::function<void()> resultFunction = {});

    Agent beforeAgentState, afterAgentState;

    void fields(Fields& f) override;

protected:
    std::string GetName() const override;
    Levels GetLevels() const override;
    void SetParameters(ParameterViewer& viewer) const override;
    void ApplyOtherGUI() const override;

private:
    Ref<CharacterIconViewer> m_IconViewer;
    SkillViewer::Viewers m_Skills;
};

class MenuGUIPerformanceSyntheticResultDialog : public MenuGUISyntheticResultDialogBase {
public:
    using Parts = std::shared_ptr<PerformancePartsState>;

    static std::shared_ptr<DialogProgress> LoadDialog(const std::function<void(MenuGUIPerformanceSyntheticResultDialog&)>& initialFunction,
                                                      const std::function<void(DialogProgress&)>& resultFunction = {});
    /// Shows both as they are now, whatever becomes of them.
    static FrameTask ShowSyntheticDialog(Parts before, Parts after, std::function<void()> resultFunction = {});

    Parts beforePartsState, afterPartsState;

    void fields(Fields& f) override;

protected:
    std::string GetName() const override;
    Levels GetLevels() const override;
    void SetParameters(ParameterViewer& viewer) const override;
    void ApplyOtherGUI() const override;

private:
    Ref<PartsIconViewer> m_IconViewer;
};

} // namespace game
