#pragma once
#include "game/ui/dialogs/MenuGUIDialogBase.h"

namespace game {

class ComponentSkinner;
class ParameterViewer;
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
    /// The icon, and what else there is.
    virtual void ApplyOtherGUI() const = 0;

    void OnShowStarted() override;

private:
    TitleInButtonField m_CloseButton;
    Ref<Label> m_ObjectName;
    Ref<TextAutoFormat> m_CurrentLevel, m_MaxLevel;
    Ref<ComponentSkinner> m_CurrentAndMaxLevelHighlightSkinner;     // 1: the level rose
    Ref<ParameterViewer> m_Parameters;
};

} // namespace game
