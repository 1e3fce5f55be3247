#include "game/ui/dialogs/MenuGUISyntheticResultDialogBase.h"
#include "engine/interface/Label.h"
#include "game/ui/widgets/ParameterViewer.h"
#include "game/ui/widgets/TextAutoFormat.h"
#include "game/ui/words/GUIWord.h"

namespace game {

void MenuGUISyntheticResultDialogBase::OnShowStarted() {
    const auto& words = GUIWord.MenuGUISyntheticResultDialogBase;
    CloseWith(m_CloseButton);
    SetParameters(*m_Parameters);
    m_ObjectName->text(GetName());
    const Levels levels = GetLevels();
    m_CurrentLevel->format(words.syntheticResultDialogLv);
    m_CurrentLevel->SetValue(0, levels.after);
    m_MaxLevel->format(words.syntheticResultDialogMaxLv);
    m_MaxLevel->SetValue(0, levels.max);
    m_CurrentAndMaxLevelHighlightSkinner->SetSkins(levels.before != levels.after);
    ApplyOtherGUI();
}

void MenuGUISyntheticResultDialogBase::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("m_CloseButton", m_CloseButton)("m_ObjectName", m_ObjectName)("m_CurrentLevel", m_CurrentLevel)("m_MaxLevel", m_MaxLevel);
    f("m_CurrentAndMaxLevelHighlightSkinner", m_CurrentAndMaxLevelHighlightSkinner)("m_Parameters", m_Parameters);
}

} // namespace game
