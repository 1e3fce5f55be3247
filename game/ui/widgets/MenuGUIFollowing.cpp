/*
 * On each late update, hands the areas of the current frame's common background and of this object
 * to MenuGUIUtility::FollowupRectTransform; without a frame, a background or m_RectTransform
 * nothing happens.
 */
#include "game/ui/widgets/MenuGUIFollowing.h"
#include "engine/interface/Image.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/words/MenuGUIUtility.h"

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
