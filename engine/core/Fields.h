#pragma once
#include "engine/core/Object.h"
#include "engine/values/Curve.h"
#include "engine/values/Rect.h"
#include <array>
#include <initializer_list>
#include <span>
#include <typeinfo>

namespace engine {

class SignalBase;

/// A record has one function that names its stored fields in their order. It serves templates, saved data, copies and
/// animation, so they cannot drift apart:
///
///     void PlayerState::fields(Fields& f) {
///         StatePrimitive::fields(f);
///         f("m_Name", m_Name)("m_Level", m_Level, {"level"});      // {…}: names under which older data holds it
///     }
template <class T>
concept Record = requires(T& value, Fields& fields) { value.fields(fields); };

enum class FieldKind : uint8_t { Bool, Int, UInt, Float, Text, Enum, Reference, Record, List, Signal };

/// One stored field, whatever its type: where it is, and what a reader or writer may do with it.
class FieldValue {
public:
    struct Type {
        FieldKind kind;
        uint8_t size = 0;                                     // of a number or enum, in bytes
        const std::type_info* type = nullptr;
        void (*copy)(void* to, const void* from) = nullptr;   // plain assignment; not for what may hold references
        bool (*parse)(void*, std::string_view) = nullptr;     // the short form in templates, for types that have one
        std::span<const std::string_view> words = {};         // of an enum
        void (*record)(void*, Fields&) = nullptr;             // Record: visits its fields; a shared one is made if it is none
        bool (*present)(const void*) = nullptr;               // Record: false while a shared one is none; not set = always there
        Object* (*object)(const void*) = nullptr;             // Reference: what it points at, or none
        bool (*assign)(void*, Object*) = nullptr;             // Reference: false when the object is of another class
        bool (*fits)(Object*) = nullptr;                      // Reference: whether it may point at that object
        const std::type_info* target = nullptr;               // Reference: the class it points at
        size_t (*count)(const void*) = nullptr;               // List
        void (*resize)(void*, size_t) = nullptr;              // List; an array keeps its length
        FieldValue (*element)(void*, size_t) = nullptr;       // List
        SignalBase* (*signal)(void*) = nullptr;               // Signal
    };
    void* address = nullptr;
    const Type* type = nullptr;

    template <class T> static FieldValue Of(T& value);
    template <class T> T& as() const { return *static_cast<T*>(address); }
    /// None when the field is of another type.
    template <class T> T* If() const { return *type->type == typeid(T) ? static_cast<T*>(address) : nullptr; }

    // For Bool, Int, UInt, Float and Enum of any size.
    double number() const;
    /// False when it does not fit into the field, which then stays as it was.
    bool SetNumber(double value) const;
    int64_t whole() const;
    bool SetWhole(int64_t value) const;
};

/// Visits the stored fields of a value in their order.
class Fields {
public:
    using FormerNames = std::initializer_list<std::string_view>;

    template <class T> Fields& operator()(std::string_view name, T& value, FormerNames former = {}) {
        Visit(name, FieldValue::Of(value), former);
        return *this;
    }

protected:
    ~Fields() = default;
    virtual void Visit(std::string_view name, FieldValue value, FormerNames former) = 0;
};

/// The fields of a record as a list, base class first.
struct NamedField {
    std::string_view name;
    FieldValue value;
};
std::vector<NamedField> FieldsOf(FieldValue record);
std::vector<NamedField> FieldsOf(Object& object);
/// None when the record has no such field. `path` may lead into records: "m_Colour.r".
FieldValue FindField(Object& object, std::string_view path);

// An enum that templates may write as words declares beside itself:
//     constexpr std::array<std::string_view, 2> EnumWords(ImageType) { return {"simple", "sliced"}; }
template <class T>
concept WordyEnum = requires(T value) { EnumWords(value); };
template <WordyEnum T> inline constexpr auto WordsOf = EnumWords(T());

// Short forms in templates: "1 0 0.5", "#rrggbb", …
bool ParseField(std::string_view text, Vector2& value);
bool ParseField(std::string_view text, Vector3& value);
bool ParseField(std::string_view text, Vector4& value);
bool ParseField(std::string_view text, Quaternion& value);    // three Euler angles
bool ParseField(std::string_view text, Rect& value);
bool ParseField(std::string_view text, Colour& value);
bool ParseField(std::string_view text, Colour8& value);
bool ParseField(std::string_view text, Curve& value);
bool ParseField(std::string_view text, Gradient& value);
template <class T>
concept ShortForm = requires(std::string_view text, T& value) {
    { ParseField(text, value) } -> std::same_as<bool>;
};

// The fields of value types.
void VisitFields(Fields& f, Vector2& value);
void VisitFields(Fields& f, Vector3& value);
void VisitFields(Fields& f, Vector4& value);
void VisitFields(Fields& f, Quaternion& value);
void VisitFields(Fields& f, Rect& value);
void VisitFields(Fields& f, Bounds& value);
void VisitFields(Fields& f, Colour& value);
void VisitFields(Fields& f, Colour8& value);
void VisitFields(Fields& f, Curve::Key& value);
void VisitFields(Fields& f, Gradient::Key& value);
template <class T>
concept ValueRecord = requires(Fields& f, T& value) { VisitFields(f, value); };

template <class T> struct ListTraits : std::false_type {};
template <class E, class A> struct ListTraits<std::vector<E, A>> : std::true_type {
    static_assert(!std::is_same_v<E, bool>, "a list of bool has no addresses; store whole numbers or an enum");
    static std::vector<E, A>& items(void* list) { return *static_cast<std::vector<E, A>*>(list); }
    static void Resize(void* list, size_t count) { items(list).resize(count); }
};
template <class E, size_t N> struct ListTraits<std::array<E, N>> : std::true_type {
    static std::array<E, N>& items(void* list) { return *static_cast<std::array<E, N>*>(list); }
    static void Resize(void*, size_t) {}
};
template <> struct ListTraits<Curve> : std::true_type {
    static std::vector<Curve::Key>& items(void* list) { return static_cast<Curve*>(list)->keys; }
    static void Resize(void* list, size_t count) { items(list).resize(count); }
};
template <> struct ListTraits<Gradient> : std::true_type {
    static std::vector<Gradient::Key>& items(void* list) { return static_cast<Gradient*>(list)->keys; }
    static void Resize(void* list, size_t count) { items(list).resize(count); }
};
template <class T> struct RefTraits : std::false_type {};
template <class T> struct RefTraits<Ref<T>> : std::true_type {
    using Target = T;
};

template <class T> struct SharedTraits : std::false_type {};
template <class T> struct SharedTraits<std::shared_ptr<T>> : std::true_type {
    using Target = T;
};

template <class T> constexpr FieldValue::Type MakeFieldType() {
    using Type = FieldValue::Type;
    Type type{};
    type.type = &typeid(T);
    if constexpr (ShortForm<T>) type.parse = [](void* to, std::string_view text) { return ParseField(text, *static_cast<T*>(to)); };
    if constexpr (RefTraits<T>::value) {
        using Target = typename RefTraits<T>::Target;
        type.kind = FieldKind::Reference;
        type.target = &typeid(Target);
        type.object = [](const void* value) { return static_cast<const T*>(value)->object(); };
        type.assign = [](void* value, Object* object) {
            auto* target = dynamic_cast<Target*>(object);
            *static_cast<T*>(value) = target;
            return target || !object;
        };
        type.fits = [](Object* object) { return dynamic_cast<Target*>(object) != nullptr; };
    } else if constexpr (ListTraits<T>::value) {
        type.kind = FieldKind::List;
        type.count = [](const void* list) { return ListTraits<T>::items(const_cast<void*>(list)).size(); };
        type.resize = &ListTraits<T>::Resize;
        type.element = [](void* list, size_t index) { return FieldValue::Of(ListTraits<T>::items(list)[index]); };
    } else if constexpr (std::derived_from<T, SignalBase>) {
        type.kind = FieldKind::Signal;
        type.signal = [](void* value) -> SignalBase* { return static_cast<T*>(value); };
    } else if constexpr (SharedTraits<T>::value) {            // a record that others may hold too
        type.kind = FieldKind::Record;
        type.present = [](const void* value) { return *static_cast<const T*>(value) != nullptr; };
        type.record = [](void* value, Fields& f) {
            auto& shared = *static_cast<T*>(value);
            if (!shared) shared = std::make_shared<typename SharedTraits<T>::Target>();
            shared->fields(f);
        };
    } else if constexpr (ValueRecord<T>) {
        type.kind = FieldKind::Record;
        type.copy = [](void* to, const void* from) { *static_cast<T*>(to) = *static_cast<const T*>(from); };
        type.record = [](void* value, Fields& f) { VisitFields(f, *static_cast<T*>(value)); };
    } else if constexpr (Record<T>) {
        type.kind = FieldKind::Record;
        type.record = [](void* value, Fields& f) { static_cast<T*>(value)->fields(f); };
    } else {
        static_assert(std::is_arithmetic_v<T> || std::is_enum_v<T> || std::is_same_v<T, std::string>,
                      "a stored field needs fields() of its own");
        type.copy = [](void* to, const void* from) { *static_cast<T*>(to) = *static_cast<const T*>(from); };
        type.size = sizeof(T);
        if constexpr (std::is_same_v<T, std::string>) type.kind = FieldKind::Text;
        else if constexpr (std::is_same_v<T, bool>) type.kind = FieldKind::Bool;
        else if constexpr (std::is_enum_v<T>) type.kind = FieldKind::Enum;
        else if constexpr (std::is_floating_point_v<T>) type.kind = FieldKind::Float;
        else type.kind = std::is_signed_v<T> ? FieldKind::Int : FieldKind::UInt;
        if constexpr (WordyEnum<T>) type.words = WordsOf<T>;
    }
    return type;
}
template <class T> inline constexpr FieldValue::Type FieldTypeOf = MakeFieldType<T>();
template <class T> FieldValue FieldValue::Of(T& value) { return {&value, &FieldTypeOf<T>}; }

} // namespace engine
