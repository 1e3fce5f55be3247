#include "game/ui/screens/MenuGUI_TextViewBase.h"
#include "engine/interface/text/Label.h"

namespace game {

FrameTask MenuGUI_TextViewBase::Initialize(bool, bool) {
    m_Content->anchoredPosition(Vector2(0));
    text(SetInternalText());
    co_return;
}

const std::string& MenuGUI_TextViewBase::text() const { return m_Text->text(); }

void MenuGUI_TextViewBase::text(std::string text) { m_Text->text(std::move(text)); }

void MenuGUI_TextViewBase::fields(Fields& f) {
    MenuGUIContentBase::fields(f);
    f("m_Content", m_Content)("m_Text", m_Text);
}

} // namespace game
