#include "game/ui/screens/MenuGUIFollowing.h"
#include "engine/interface/canvas/Image.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/screens/MenuGUICommons.h"

namespace game {

void MenuGUIFollowing::OnLateUpdate() {
    const auto frame = MenuGUICommons::current();
    if (!m_RectTransform || !frame || !frame->commonBackground()) return;
    MenuGUIUtility::FollowupRectTransform(&AreaOf(frame->commonBackground()->object()), &AreaOf(object()));
}

void MenuGUIFollowing::fields(Fields& f) {
    Component::fields(f);
    f("m_RectTransform", m_RectTransform);
}

} // namespace game
