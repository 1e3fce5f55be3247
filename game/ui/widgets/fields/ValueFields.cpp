#include "game/ui/widgets/fields/ValueFields.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"

namespace game {

static void Write(const Ref<Label>& label, std::string text) {
    if (label) label->text(std::move(text));
}

void TitleAndValueField::SetValues(const std::string& title, int value) {
    Write(m_Title, title);
    SetValues(value);
}

void TitleAndValueField::SetValues(int value) { Write(m_FromValue, format.empty() ? ToText(value) : Format(format, value)); }

void TitleAndValueField::fields(Fields& f) { f("m_Title", m_Title)("m_FromValue", m_FromValue)("format", format); }

void FromToValueField::SetValues(const std::string& title, int fromValue, int toValue) {
    TitleAndValueField::SetValues(title, fromValue);
    Write(m_ToValue, ToText(toValue));
}

void FromToValueField::fields(Fields& f) {
    TitleAndValueField::fields(f);
    f("m_ToValue", m_ToValue);
}

void TitleInButtonField::SetField(const std::string& title, std::function<void()> callback) const {
    Write(m_Title, title);
    if (m_Button) m_Button->onClick.Add(std::move(callback));
}

void TitleInButtonField::fields(Fields& f) { f("m_Button", m_Button)("m_Title", m_Title); }

void IconInButtonField::SetField(const Ref<Sprite>& icon, std::function<void()> callback) const {
    SetIcon(icon);
    if (m_Button) m_Button->onClick.Add(std::move(callback));
}

void IconInButtonField::SetIcon(const Ref<Sprite>& icon) const {
    if (m_Icon) m_Icon->overrideSprite(icon);
}

void IconInButtonField::fields(Fields& f) { f("m_Button", m_Button)("m_Icon", m_Icon); }

} // namespace game
