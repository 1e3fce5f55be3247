#include "game/ui/widgets/DescriptionViewer.h"
#include "engine/interface/Label.h"
#include "game/gamedata/master/AgentMaster.h"
#include "game/ui/widgets/ComponentSkinner.h"
#include "game/ui/widgets/TextAutoFormat.h"
#include "game/ui/words/GUIWord.h"

namespace game {

void DescriptionViewer::SetView(const std::string& description, bool isUnlock) {
    if (m_Description) m_Description->text(description);
    if (m_LockSkinner) m_LockSkinner->SetSkins(isUnlock ? 1 : 0);
}

void DescriptionViewer::SetLockText(const AgentMaster& master) {
    if (!m_LockText) return;
    m_LockText->format(GUIWord.DescriptionViewer.descriptionLockMessage);
    m_LockText->TrySetValue(master.maxLevel());
}

void DescriptionViewer::fields(Fields& f) {
    Component::fields(f);
    f("m_Description", m_Description)("m_LockSkinner", m_LockSkinner)("m_LockText", m_LockText);
}

} // namespace game
