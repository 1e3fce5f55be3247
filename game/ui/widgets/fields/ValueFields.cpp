/*
 * Fills the labels and buttons that screens hold in small structs. A number passes through
 * WriteNumber, which formats it, and then WriteAmount, which shrinks the unit behind it with a
 * size tag. Labels and buttons that are not bound are skipped, so a screen may leave some out.
 */
#include "game/ui/widgets/fields/ValueFields.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"

namespace game {

static void Write(const Ref<Label>& label, std::string text) {
    if (label) label->text(std::move(text));
}

static constexpr float unitSize = 0.62f;                      // of the number's

void WriteAmount(Label& label, const std::string& amount) {
    // Without a digit, find_last_of gives npos and adding 1 wraps to 0, so the text stays as it
    // is. In "120 km" unit is 3, and " km" gets size 62 where the label has 100.
    const size_t unit = amount.find_last_of("0123456789") + 1;
    const bool hasUnit = unit > 0 && unit < amount.size();
    label.text(hasUnit ? Format("{0}<size={1}>{2}</size>", amount.substr(0, unit), int(label.size() * unitSize), amount.substr(unit))
                       : amount);
}

void WriteChange(Label& label, const std::string& fluctuation) {
    // Without two spaces and a tag, change is the whole length, rest is empty and no size tag is
    // written; npos itself would make substr throw. One of the two spaces is dropped below.
    const size_t change = std::min(fluctuation.find("  <"), fluctuation.size());
    const std::string value = fluctuation.substr(0, change), rest = fluctuation.substr(change);
    label.text(rest.empty() ? value : Format("{0}<size={1}>{2}</size>", value, int(label.size() * unitSize), rest.substr(1)));
}

static void WriteNumber(const Ref<Label>& label, const std::string& format, int value) {
    if (label) WriteAmount(*label, Format(format.empty() ? "{0:N0}" : format, value));
}

void TitleAndValueField::SetValues(const std::string& title, int value) {
    Write(m_Title, title);
    SetValues(value);
}

void TitleAndValueField::SetValues(int value) { WriteNumber(m_FromValue, format, value); }

void TitleAndValueField::fields(Fields& f) { f("m_Title", m_Title)("m_FromValue", m_FromValue)("format", format); }

// Both numbers share one format. This overload hides those of the base, which have to be called by
// the base's name.
void FromToValueField::SetValues(const std::string& title, int fromValue, int toValue) {
    TitleAndValueField::SetValues(title, fromValue);
    WriteNumber(m_ToValue, format, toValue);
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
