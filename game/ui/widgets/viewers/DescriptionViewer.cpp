#include "game/ui/widgets/viewers/DescriptionViewer.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/CommonWords.h"

namespace game {

void DescriptionViewer::SetView(const std::string& description, bool isUnlock) {
    if (m_Description) m_Description->text(description);
    if (m_LockSkinner) m_LockSkinner->SetSkins(isUnlock ? 1 : 0);
}

void DescriptionViewer::SetLockText(const AgentMaster& master) {
    if (!m_LockText) return;
    m_LockText->format(CommonWord.DescriptionViewer.descriptionLockMessage);
    m_LockText->TrySetValue(master.maxLevel());
}

void DescriptionViewer::fields(Fields& f) {
    Component::fields(f);
    f("m_Description", m_Description)("m_LockSkinner", m_LockSkinner)("m_LockText", m_LockText);
}

} // namespace game
