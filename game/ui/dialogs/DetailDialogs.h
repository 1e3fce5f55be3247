#pragma once
#include "game/foundation/Game.h"
#include "game/ui/dialogs/MenuGUIDialogBase.h"
#include "game/ui/widgets/viewers/SkillViewer.h"

namespace engine {
class Label;
}

namespace game {

class AgentState;
class CharacterIconViewer;
class ExteriorIconViewer;
class ExteriorPartsState;
class ParameterViewer;
class PartsIconViewer;
class PerformancePartsState;

/// All about one agent, as dialogs show it.
struct AgentSheet {
    Ref<Label> m_CharacterName, m_CurrentAndMaxLevel;
    Ref<CharacterIconViewer> m_CharacterIcon;
    Ref<ParameterViewer> m_Parameters;
    SkillViewer::Viewers m_Skills;

    void Show(const std::shared_ptr<AgentState>& agentState) const;
    void fields(Fields& f);
};

/// All about one performance part, as dialogs show it.
struct PartsSheet {
    Ref<Label> m_CharacterName, m_CurrentAndMaxLevel;
    Ref<PartsIconViewer> m_PartsIcon;
    Ref<ParameterViewer> m_Parameters;

    void Show(const std::shared_ptr<PerformancePartsState>& partsState) const;
    /// Shows the icon alone anew, whose marks may have changed.
    void ShowIcon(const std::shared_ptr<PerformancePartsState>& partsState) const;
    void fields(Fields& f);
};

/// Shows an agent.
class MenuGUIAgentDetailDialog : public MenuGUIDialogBase<DialogProgress> {
public:
    using Agent = std::shared_ptr<AgentState>;

    static std::shared_ptr<DialogProgress> LoadDialog(const std::string& dialogName, const Agent& agentState,
                                                      const std::function<void(DialogProgress&)>& resultFunction = {});
    static FrameTask ShowDetailDialog(Agent agentState, std::function<void()> resultFunction = {});

    Agent agentState;

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    AgentSheet m_Agent;
    TitleInButtonField m_CloseButton;
};

/// Shows an agent and asks whether it is the one.
class MenuGUIAgentSelectDialog : public MenuGUIDialogBase<DialogProgressBasic> {
public:
    using Agent = std::shared_ptr<AgentState>;
    static constexpr int decision = 0, cancel = 1;            // results

    static std::shared_ptr<DialogProgressBasic> LoadDialog(const Agent& agentState,
                                                           const std::function<void(DialogProgressBasic&)>& resultFunction = {});
    static FrameTask ShowSyntheticDialog(Agent agentState, std::function<void(bool)> resultFunction = {});

    Agent agentState;

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    AgentSheet m_Agent;
    TitleInButtonField m_OkButton, m_CancelButton;
};

/// Shows a part, and lets the player lock it against being used up.
class MenuGUIPerformanceDetailDialog : public MenuGUIDialogBase<DialogProgress> {
public:
    using Parts = std::shared_ptr<PerformancePartsState>;

    static std::shared_ptr<DialogProgress> LoadDialog(const Parts& performanceState, bool isLockEnabled,
                                                      const std::function<void(DialogProgress&)>& resultFunction = {});
    static FrameTask ShowDetailDialog(Parts performanceState, bool isLockEnabled, std::function<void()> resultFunction = {});

    Parts performanceState;
    bool isLockEnabled = true;

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    void ChangeLock();
    void ShowLock() const;

    PartsSheet m_Parts;
    TitleInButtonField m_CloseButton, m_LockButton;
};

/// Shows a part and asks whether it is the one.
class MenuGUIPerformanceSyntheticDialog : public MenuGUIDialogBase<DialogProgressBasic> {
public:
    using Parts = std::shared_ptr<PerformancePartsState>;
    static constexpr int decision = 0, cancel = 1;            // results

    static std::shared_ptr<DialogProgressBasic> LoadDialog(const Parts& performanceState,
                                                           const std::function<void(DialogProgressBasic&)>& resultFunction = {});
    static FrameTask ShowSyntheticDialog(Parts performanceState, std::function<void(bool)> resultFunction = {});

    Parts performanceState;

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    PartsSheet m_Parts;
    TitleInButtonField m_OkButton, m_CancelButton;
};

/// Shows an exterior part. These cannot be locked, whatever the flag says that the other detail dialogs have.
class MenuGUIExteriorDetailDialog : public MenuGUIDialogBase<DialogProgress> {
public:
    using Parts = std::shared_ptr<ExteriorPartsState>;

    static std::shared_ptr<DialogProgress> LoadDialog(const Parts& exteriorState,
                                                      const std::function<void(DialogProgress&)>& resultFunction = {});
    static std::shared_ptr<DialogProgress> LoadDialog(const Parts& exteriorState, bool isLockEnabled,
                                                      const std::function<void()>& resultFunction);
    static FrameTask ShowDetailDialog(Parts exteriorState, bool isLockEnabled, std::function<void()> resultFunction = {});

    Parts exteriorState;

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    TitleInButtonField m_CloseButton;
    Ref<Label> m_PartsCategory, m_PartsName;
    Ref<ExteriorIconViewer> m_PartsIcon;
};

/// A short look at a part, without anything to do.
class MenuGUIPerformancePartsDialog : public MenuGUIDialogBase<DialogProgress> {
public:
    using Parts = std::shared_ptr<PerformancePartsState>;

    static std::shared_ptr<DialogProgress> LoadDialog(const std::function<void(MenuGUIPerformancePartsDialog&)>& initialFunction,
                                                      const std::function<void(DialogProgress&)>& resultFunction = {});
    static FrameTask ShowPartsDialog(Parts partsState, std::function<void()> resultFunction = {});

    Parts partsState;

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    Ref<ParameterViewer> m_Parameter;
    Ref<PartsIconViewer> m_Icon;
    Ref<Label> m_PartsName;
    TitleInButtonField m_CloseButton;
};

} // namespace game
