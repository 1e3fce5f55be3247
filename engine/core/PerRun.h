#pragma once
#include <functional>
#include <vector>

namespace engine {

class PerRunBase {
public:
    /// Gives every such value its first state back.
    static void ResetAll();

protected:
    PerRunBase();
    ~PerRunBase() = default;
    virtual void Reset() = 0;
};

/// A static that begins anew with each run of the engine. All of the game's mutable statics are such, so a test begins
/// like the program.
template <class T>
class PerRun final : PerRunBase {
public:
    PerRun() : m_Value{}, m_Make([] { return T{}; }) {}
    explicit PerRun(std::function<T()> make) : m_Value(make()), m_Make(std::move(make)) {}
    PerRun(T first)
        requires std::copyable<T>
        : m_Value(first), m_Make([first] { return first; }) {}

    T& operator*() { return m_Value; }
    T* operator->() { return &m_Value; }

private:
    void Reset() override { m_Value = m_Make(); }
    T m_Value;
    std::function<T()> m_Make;
};

} // namespace engine
