/*
 * Folds an object's fields into one 64-bit sum and compares it with the sum of the call before, so
 * no old values are kept. Records and lists are walked down to their single values.
 */
#include "engine/interface/canvas/FieldWatch.h"
#include "engine/core/Fields.h"

namespace engine {

namespace {

class FieldSum final : public Fields {
public:
    uint64_t sum = 14695981039346656037u;

protected:
    void Visit(std::string_view, FieldValue value, FormerNames) override { Add(value); }

private:
    void Add(uint64_t part) { sum = (sum ^ part) * 1099511628211u; }
    void Add(FieldValue value) {
        const FieldValue::Type& type = *value.type;
        switch (type.kind) {
        case FieldKind::Text: Add(std::hash<std::string>()(value.as<std::string>())); break;
        // Only which object is meant counts, not what changes inside it.
        case FieldKind::Reference: Add(reinterpret_cast<uintptr_t>(type.object(value.address))); break;
        case FieldKind::Record: type.record(value.address, *this); break;
        case FieldKind::List:
            for (size_t i = 0; i < type.count(value.address); ++i) Add(type.element(value.address, i));
            break;
        case FieldKind::Signal: break;
        default: Add(std::hash<double>()(value.number()));
        }
    }
};

} // namespace

bool FieldWatch::HasChanged(Object& object) {
    FieldSum sum;
    object.fields(sum);
    // One call both compares and remembers, so a second one right after it gives false.
    return std::exchange(m_Last, sum.sum) != sum.sum;
}

} // namespace engine
