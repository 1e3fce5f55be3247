#include "game/ui/dialogs/ScrollWindow.h"
#include "engine/interface/canvas/Area.h"

namespace game {

LayoutWish ScrollWindow::LayoutWishes(int axis) {
    if (axis == 0) return {};
    return {-1, std::min(m_ContentHeight, most), -1};
}

void ScrollWindow::OnLateUpdate() {
    const float height = content->height();
    if (height == m_ContentHeight) return;
    m_ContentHeight = height;
    if (bar) bar->SetActive(height > most);
    MarkLayout(AreaOf(object()));
}

void ScrollWindow::fields(Fields& f) {
    Component::fields(f);
    f("content", content)("bar", bar)("most", most);
}

} // namespace game
