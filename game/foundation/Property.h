#pragma once
#include <utility>

namespace game {

/// `car.topSpeedScale()` reads the value, `car.topSpeedScale(1.1f)` writes it, `*topSpeedScale` is what is stored.
template <class T> class Property {
public:
    Property() = default;
    Property(T first) : m_Value(std::move(first)) {}

    const T& operator()() const { return m_Value; }
    void operator()(T value) { m_Value = std::move(value); }
    T& operator*() { return m_Value; }

private:
    T m_Value{};
};

} // namespace game
