#pragma once
#include "engine/values/Format.h"
#include "game/foundation/Game.h"

namespace engine {
class Label;
}

namespace game {

/// Shows values in the label on its object or below, by a pattern. A template gives it one place for each value:
///
///     <TextAutoFormat m_Format="{0}/{1}"> <m_Values _intValue="0"/> <m_Values _intValue="0"/> </TextAutoFormat>
class TextAutoFormat : public Component {
public:
    enum class ValueType { Int, Float, String };
    struct Value {
        Value() = default;
        Value(int value) : _intValue(value) {}
        Value(float value) : _valueType(ValueType::Float), _floatValue(value) {}
        Value(std::string value) : _valueType(ValueType::String), _stringValue(std::move(value)) {}
        Value(const char* value) : Value(std::string(value)) {}

        FormatArgument GetValue() const;
        void fields(Fields& f);

    private:
        ValueType _valueType = ValueType::Int;
        int _intValue = 0;
        float _floatValue = 0;
        std::string _stringValue;
    };

    const std::string& format() const { return m_Format; }
    /// Seen with the next value.
    void format(std::string pattern) { m_Format = std::move(pattern); }

    /// False when there is no such place.
    bool TrySetValue(int index, Value value);
    bool TrySetValue(Value value) { return TrySetValue(0, std::move(value)); }
    /// Throws `std::out_of_range` when there is no such place.
    void SetValue(int index, Value value);
    /// Seen with the next value.
    void ReplaceValues(std::vector<Value> values) { m_Values = std::move(values); }
    int ValueLength() const { return int(m_Values.size()); }

    void Apply();
    std::string formattedText();

    /// `SetValue` shows a whole number: wired to a slider, it follows it.
    void operations(Operations& o) override;
    void fields(Fields& f) override;

private:
    Ref<Label> textComponent() const;

    std::string m_Format = "{0}";
    std::vector<Value> m_Values{Value()};
};
constexpr std::array<std::string_view, 3> EnumWords(TextAutoFormat::ValueType) { return {"int", "float", "string"}; }

} // namespace game
