#include "game/ui/lists/MenuGUIIconListItem.h"
#include "game/ui/widgets/viewers/IconViewers.h"

namespace game {

void MenuGUIAgentListItem::fields(Fields& f) {
    MenuGUIListItem::fields(f);
    f("m_IconField", m_IconField);
}

void MenuGUIPerformanceListItem::fields(Fields& f) {
    MenuGUIListItem::fields(f);
    f("m_IconField", m_IconField);
}

} // namespace game
