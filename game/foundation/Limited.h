#pragma once
#include <algorithm>
#include <cstdint>

namespace game {

/// A property that stays between its limits: what goes beyond them is lost.
template <int Least, int Most> class Limited {
public:
    int operator()() const { return m_Value; }
    void operator()(int64_t value) { m_Value = int(std::clamp<int64_t>(value, Least, Most)); }
    /// Safe for any amount.
    void Add(int amount) { (*this)(int64_t(m_Value) + amount); }
    int& operator*() { return m_Value; }

private:
    int m_Value = Least;
};

} // namespace game
