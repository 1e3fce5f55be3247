#include "game/ui/lists/MenuGUIListItem.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/Gesture.h"

namespace game {

const ComponentsPackage& MenuGUINoButtonListItem::componentPackage() const {
    if (!m_componentPackage) m_componentPackage = returnSceneObject().Get<ComponentsPackage>();
    return *m_componentPackage;
}

void MenuGUIListItem::OnCreated() {
    if (const auto button = object().GetBelow<Button>(Inactive::Too))
        button->onClick.Add(this, [this] {
            if (onClick) onClick(index);
        });
    if (const auto gesture = object().GetBelow<LongTapGesture>(Inactive::Too))
        gesture->onBegan.Add(this, [this] {
            if (onLongClick) onLongClick(index);
        });
}

void MultiButtonMenuGUIListItem::OnCreated() {
    onClick.resize(std::max(onClick.size(), m_Buttons.size()));
    for (size_t i = 0; i < m_Buttons.size(); ++i) {
        if (!m_Buttons[i]) continue;
        m_Buttons[i]->onClick.Add(this, [this, i] {
            if (onClick[i]) onClick[i](index);
        });
    }
}

void MultiButtonMenuGUIListItem::fields(Fields& f) {
    MenuGUINoButtonListItem::fields(f);
    f("m_Buttons", m_Buttons);
}

} // namespace game
