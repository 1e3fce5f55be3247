/*
 * Keeps a pattern and a list of typed values and writes both, formatted, into a label. Setting a
 * value refreshes the label at once, while a new pattern or a replaced list waits for the next
 * Apply.
 */
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "engine/interface/text/Label.h"

namespace game {

FormatArgument TextAutoFormat::Value::GetValue() const {
    switch (_valueType) {
    case ValueType::Int: return _intValue;
    case ValueType::Float: return _floatValue;
    default: return _stringValue;
    }
}

// A failed call leaves the values and the label as they were.
bool TextAutoFormat::TrySetValue(int index, Value value) {
    if (index < 0 || index >= ValueLength()) return false;
    m_Values[size_t(index)] = std::move(value);
    Apply();
    return true;
}

void TextAutoFormat::SetValue(int index, Value value) {
    if (!TrySetValue(index, std::move(value))) throw std::out_of_range(object().name + " shows no value " + std::to_string(index));
}

// The arguments follow the order of the places, so the value at index 1 fills {1} in the pattern.
void TextAutoFormat::Apply() {
    std::vector<FormatArgument> arguments;
    for (const Value& value : m_Values) arguments.push_back(value.GetValue());
    if (const auto label = textComponent()) label->text(FormatList(m_Format, arguments));
}

std::string TextAutoFormat::formattedText() {
    Apply();
    return textComponent() ? textComponent()->text() : std::string();
}

// The label is looked up on each call and found even while inactive, so a hidden text is kept
// current too.
Ref<Label> TextAutoFormat::textComponent() const { return object().GetBelow<Label>(Inactive::Too); }

void TextAutoFormat::Value::fields(Fields& f) {
    f("_valueType", _valueType)("_intValue", _intValue)("_floatValue", _floatValue)("_stringValue", _stringValue);
}

void TextAutoFormat::operations(Operations& o) {
    Component::operations(o);
    o("SetValue", [this](int value) { SetValue(0, value); });
}

void TextAutoFormat::fields(Fields& f) {
    Component::fields(f);
    f("m_Format", m_Format)("m_Values", m_Values);
}

} // namespace game
