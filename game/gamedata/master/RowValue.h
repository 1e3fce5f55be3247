#pragma once
#include <utility>

namespace game {

/// A value of a row: `car.topSpeedScale()` reads it, `car.topSpeedScale(1.1f)` writes it, `*topSpeedScale` is what the row
/// stores.
template <class T> class RowValue {
public:
    RowValue() = default;
    RowValue(T first) : m_Value(std::move(first)) {}

    const T& operator()() const { return m_Value; }
    void operator()(T value) { m_Value = std::move(value); }
    T& operator*() { return m_Value; }

private:
    T m_Value{};
};

} // namespace game
