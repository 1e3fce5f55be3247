#pragma once
#include "engine/core/Object.h"
#include <variant>

namespace engine {

/// What data hands to an operation: nothing, a truth, a number or a text. Texts convert to numbers and back.
using Argument = std::variant<std::monostate, bool, int, float, std::string>;
bool AsBool(const Argument& argument);
int AsInt(const Argument& argument);
float AsFloat(const Argument& argument);
std::string AsText(const Argument& argument);

/// Lists the operations that templates, clip events and `SceneObject::Call` reach by name:
///
///     void Lottery::operations(Operations& o) {
///         ScreenBase::operations(o);
///         o("OnDecide", [this] { OnDecide(); })("ShowTab", [this](int tab) { ShowTab(tab); });
///     }
class Operations {
public:
    /// Calls the operation of that name.
    Operations(std::string_view wanted, const Argument& argument) : m_Wanted(wanted), m_Argument(&argument) {}
    /// Only gathers the names.
    Operations() = default;

    template <class F> Operations& operator()(std::string_view name, F operation) {
        if (!m_Argument) names.push_back(name);
        else if (name == m_Wanted && !found) {
            found = true;
            Invoke(operation);
        }
        return *this;
    }

    bool found = false;
    std::vector<std::string_view> names;

private:
    template <class C, class A> static std::decay_t<A> ParameterOf(void (C::*)(A) const);
    template <class F> void Invoke(F& operation) {
        if constexpr (std::invocable<F&>) {
            operation();
        } else {
            using Parameter = decltype(ParameterOf(&F::operator()));
            if constexpr (std::is_same_v<Parameter, bool>) operation(AsBool(*m_Argument));
            else if constexpr (std::is_same_v<Parameter, float>) operation(AsFloat(*m_Argument));
            else if constexpr (std::is_same_v<Parameter, std::string>) operation(AsText(*m_Argument));
            else operation(Parameter(AsInt(*m_Argument)));
        }
    }
    std::string_view m_Wanted;
    const Argument* m_Argument = nullptr;
};

/// False when the component lists no such operation.
bool CallOperation(Component& component, std::string_view name, const Argument& argument = {});

} // namespace engine
