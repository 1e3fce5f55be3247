/*
 * Turns the field functions of records into lists, and reads, writes and finds single values
 * through them. A collector plays the visitor: the record shows it each field, and the list keeps
 * their order. Numbers of any kind and size pass through one whole and one floating form, and
 * storing refuses what does not fit an integer field. The rest reads the short text forms of value
 * types and names their parts, which is what lets a path lead into a vector or a colour.
 */
#include "engine/core/Fields.h"
#include "engine/values/Text.h"
#include <cmath>
#include <limits>

namespace engine {

namespace {

struct Collector final : Fields {
    std::vector<NamedField> list;
    // Only a view of the name is kept, so its text must outlive the list, as a literal does.
    void Visit(std::string_view name, FieldValue value, FormerNames) override { list.push_back({name, value}); }
};

template <class T> bool StoreWhole(void* address, int64_t value) {
    if (value < int64_t(std::numeric_limits<T>::min())) return false;
    // Left out for eight bytes: the largest `uint64_t` turns into -1 as `int64_t`, and each value
    // from 0 up would be refused. For `uint8_t`, 255 passes and 256 does not.
    if (sizeof(T) < 8 && value > int64_t(std::numeric_limits<T>::max())) return false;
    *static_cast<T*>(address) = T(value);
    return true;
}

bool ParseFloats(std::string_view text, float* values, size_t count) {
    std::vector<float> read;
    for (const std::string_view word : Words(text))
        if (!ParseNumber(word, read.emplace_back())) return false;
    // The numbers are gathered aside and copied only when all were read and their count is right,
    // so failure leaves the target untouched. "1 0" fails for a `Vector3`.
    if (read.size() != count) return false;
    std::copy(read.begin(), read.end(), values);
    return true;
}

} // namespace

int64_t FieldValue::whole() const {
    // The kind decides how the same bits read: a byte with all bits set is -1 as `Int` and 255 as
    // `UInt`. Enums count as signed here and in `SetWhole`, so the two agree.
    const bool isSigned = type->kind == FieldKind::Int || type->kind == FieldKind::Enum;
    switch (type->size) {
    case 1: return isSigned ? as<int8_t>() : as<uint8_t>();
    case 2: return isSigned ? as<int16_t>() : as<uint16_t>();
    case 4: return isSigned ? int64_t(as<int32_t>()) : int64_t(as<uint32_t>());
    default: return as<int64_t>();
    }
}

bool FieldValue::SetWhole(int64_t value) const {
    // Handled before the sizes, so that 2 or -1 becomes true instead of being stored as a raw
    // byte.
    if (type->kind == FieldKind::Bool) {
        as<bool>() = value != 0;
        return true;
    }
    // `SetNumber` stores floats itself and comes back here only for other kinds, so the two cannot
    // call each other forever.
    if (type->kind == FieldKind::Float) return SetNumber(double(value));
    const bool isSigned = type->kind == FieldKind::Int || type->kind == FieldKind::Enum;
    switch (type->size) {
    case 1: return isSigned ? StoreWhole<int8_t>(address, value) : StoreWhole<uint8_t>(address, value);
    case 2: return isSigned ? StoreWhole<int16_t>(address, value) : StoreWhole<uint16_t>(address, value);
    case 4: return isSigned ? StoreWhole<int32_t>(address, value) : StoreWhole<uint32_t>(address, value);
    default: return isSigned ? StoreWhole<int64_t>(address, value) : StoreWhole<uint64_t>(address, value);
    }
}

double FieldValue::number() const {
    if (type->kind != FieldKind::Float) return double(whole());
    return type->size == 4 ? double(as<float>()) : as<double>();
}

bool FieldValue::SetNumber(double value) const {
    if (type->kind == FieldKind::Float) {
        if (type->size == 4) as<float>() = float(value);
        else as<double>() = value;
        return true;
    }
    // Written as a negation so that NaN is refused too. The limit lies just below 2^63, about
    // 9.22e18, from where the conversion to `int64_t` is undefined.
    if (!(std::abs(value) < 9.2e18)) return false;
    // Rounds to the nearest instead of cutting off: 2.6 gives 3. In the default rounding mode
    // halves go to the even neighbour, so 2.5 gives 2.
    return SetWhole(int64_t(std::nearbyint(value)));
}

std::vector<NamedField> FieldsOf(FieldValue record) {
    Collector collector;
    // Only for values of kind `Record`, as others have no such function. Not a mere look: a shared
    // record that is none yet gets made by it.
    record.type->record(record.address, collector);
    return std::move(collector.list);
}

std::vector<NamedField> FieldsOf(Object& object) {
    Collector collector;
    object.fields(collector);
    return std::move(collector.list);
}

// Takes one name off the path each round. For "m_Colour.r" it finds "m_Colour", checks that it is
// a record and lists its fields; the second round finds "r" there, sees no further dot and returns
// it. A path through a list finds nothing.
FieldValue FindField(Object& object, std::string_view path) {
    auto list = FieldsOf(object);
    for (;;) {
        const auto dot = path.find('.');
        const std::string_view name = path.substr(0, dot);
        const auto field = std::find_if(list.begin(), list.end(), [&](const NamedField& f) { return f.name == name; });
        if (field == list.end()) return {};
        if (dot == path.npos) return field->value;
        if (field->value.type->kind != FieldKind::Record) return {};
        path.remove_prefix(dot + 1);
        list = FieldsOf(FieldValue(field->value));
    }
}

// Passing the address of `x` relies on the members being floats that lie directly behind one
// another, in the order of the text.
bool ParseField(std::string_view text, Vector2& value) { return ParseFloats(text, &value.x, 2); }
bool ParseField(std::string_view text, Vector3& value) { return ParseFloats(text, &value.x, 3); }
bool ParseField(std::string_view text, Vector4& value) { return ParseFloats(text, &value.x, 4); }
bool ParseField(std::string_view text, Rect& value) { return ParseFloats(text, &value.x, 4); }
// The text holds three angles, while the visited fields below are the four parts of the quaternion
// itself.
bool ParseField(std::string_view text, Quaternion& value) {
    Vector3 angles;
    if (!ParseField(text, angles)) return false;
    value = FromEuler(angles);
    return true;
}

// Text that cannot be parsed leaves the value as it was.
template <class T, class Parsed> static bool Take(const std::optional<Parsed>& parsed, T& value) {
    if (parsed) value = *parsed;
    return parsed.has_value();
}
bool ParseField(std::string_view text, Colour& value) { return Take(ParseColour(text), value); }
bool ParseField(std::string_view text, Colour8& value) { return Take(ParseColour(text), value); }
bool ParseField(std::string_view text, Curve& value) { return Take(Curve::Parse(text), value); }
bool ParseField(std::string_view text, Gradient& value) { return Take(Gradient::Parse(text), value); }

// `FindField` compares these names exactly, so renaming one makes the paths that use it find
// nothing. They refer to the members in place, so writing through them changes the value itself.
void VisitFields(Fields& f, Vector2& v) { f("x", v.x)("y", v.y); }
void VisitFields(Fields& f, Vector3& v) { f("x", v.x)("y", v.y)("z", v.z); }
void VisitFields(Fields& f, Vector4& v) { f("x", v.x)("y", v.y)("z", v.z)("w", v.w); }
void VisitFields(Fields& f, Quaternion& q) { f("x", q.x)("y", q.y)("z", q.z)("w", q.w); }
void VisitFields(Fields& f, Rect& r) { f("x", r.x)("y", r.y)("width", r.width)("height", r.height); }
void VisitFields(Fields& f, Bounds& b) { f("centre", b.centre)("extents", b.extents); }
void VisitFields(Fields& f, Colour& c) { f("r", c.r)("g", c.g)("b", c.b)("a", c.a); }
void VisitFields(Fields& f, Colour8& c) { f("r", c.r)("g", c.g)("b", c.b)("a", c.a); }
// Curves and gradients are lists of keys, so fields are named for a single key and not for the
// whole.
void VisitFields(Fields& f, Curve::Key& k) { f("time", k.time)("value", k.value)("inTangent", k.inTangent)("outTangent", k.outTangent); }
void VisitFields(Fields& f, Gradient::Key& k) { f("time", k.time)("colour", k.colour); }

} // namespace engine
