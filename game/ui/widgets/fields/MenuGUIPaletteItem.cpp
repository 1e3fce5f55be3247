/*
 * Shows one colour on a graphic and passes the clicks of a button on as its own signal. Each
 * setter stores its part and runs Show, which writes the whole state anew, so the setters can be
 * called in any order.
 */
#include "game/ui/widgets/fields/MenuGUIPaletteItem.h"
#include "engine/interface/controls/Button.h"

namespace game {

void MenuGUIPaletteItem::OnEnabled() {
    // A reference that is already set wins over the one on this object. Setters used before this
    // only store; the Show below catches up.
    if (!m_Button) m_Button = Get<Button>();
    if (!m_Graphic) m_Graphic = Get<Graphic>();
    if (m_Button) m_Listener = m_Button->onClick.Add(this, [this] { onClick.Raise(); });
    Show();
}

void MenuGUIPaletteItem::OnDisabled() {
    if (m_Button) m_Button->onClick.Remove(m_Listener);
}

void MenuGUIPaletteItem::color(Colour color) {
    m_Color = color;
    Show();
}

void MenuGUIPaletteItem::interactable(bool on) {
    m_Interactable = on;
    Show();
}

void MenuGUIPaletteItem::buttonInteractable(bool on) {
    m_ButtonInteractable = on;
    Show();
}

void MenuGUIPaletteItem::Show() {
    if (m_Graphic) {
        m_Graphic->colour(m_Color);
        m_Graphic->enabled(m_Interactable);
    }
    // The button needs both flags, the graphic only the first.
    if (m_Button) m_Button->interactable(m_Interactable && m_ButtonInteractable);
}

void MenuGUIPaletteItem::fields(Fields& f) {
    Component::fields(f);
    f("m_Interactable", m_Interactable)("m_ButtonInteractable", m_ButtonInteractable)("m_Color", m_Color)("m_OnClick", onClick);
    f("m_Button", m_Button)("m_Graphic", m_Graphic);
}

} // namespace game
