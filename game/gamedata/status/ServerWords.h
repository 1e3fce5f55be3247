#pragma once
#include "engine/data/JsonNode.h"
#include "engine/values/DateTime.h"

namespace game {

/// Visits the words by which the server knows the values of a state. Each state lists them once, in the server's order, and the
/// list serves both ways:
///
///     void PlayerState::serverWords(ServerWords& w) {
///         w("name", name)("cash", Cash);
///         w("stamina", Stamina(), [this](int value) { Stamina(value); });
///     }
class ServerWords {
public:
    using JsonNode = engine::JsonNode;

    /// What it means for a state that a word is missing.
    enum class Missing { Keeps, Empties };

    /// All, or what differs from an earlier state; none when nothing does.
    template <class State> static JsonNode Write(const State& state, const State* earlier = nullptr, std::string_view without = {}) {
        ServerWords words;
        words.m_Without = without;
        const_cast<State&>(state).serverWords(words);         // which only reads it then
        return earlier ? Changes(words.m_Written, Write(*earlier)) : words.m_Written;
    }
    /// With `Empties`, a date that makes no sense throws `std::invalid_argument`; else it counts as missing.
    template <class State> static void Read(State& state, const JsonNode& node, Missing missing = Missing::Keeps) {
        ServerWords words;
        words.m_Read = &node;
        words.m_Missing = missing;
        state.serverWords(words);
    }
    /// The values of `now` that `earlier` lacks or has otherwise, objects within likewise. None when there are none.
    static JsonNode Changes(const JsonNode& now, const JsonNode& earlier);

    // --- for the lists ----------------------------------------------------------------------------------------------

    /// A value that is set by a call.
    template <class T, class Set> ServerWords& operator()(std::string_view key, const T& value, Set&& set) {
        if (key == m_Without) return *this;
        if (!m_Read) {
            m_Written.Set(key, ToNode(value));
        } else if (m_Missing == Missing::Empties || m_Read->Has(key)) {
            T taken = value;
            if (Take((*m_Read)[key], taken)) set(taken);
        }
        return *this;
    }
    /// A property, a plain field, or a state within this one.
    template <class T> ServerWords& operator()(std::string_view key, T& field) {
        if constexpr (requires { field(); }) {
            return (*this)(key, field(), [&field](const auto& value) { field(value); });
        } else if constexpr (requires { field.serverWords(*this); }) {
            if (m_Read) Read(field, (*m_Read)[key]);
            else m_Written.Set(key, Write(field));
            return *this;
        } else {
            return (*this)(key, field, [&field](const T& value) { field = value; });
        }
    }
    /// The server is told, but never tells.
    ServerWords& Told(std::string_view key, const JsonNode& value);
    /// The entries stand under the key with 1, 2, 3 … behind it.
    ServerWords& Numbered(std::string_view key, std::vector<int>& entries, size_t most);

private:
    ServerWords() = default;

    static JsonNode ToNode(const std::string& text) { return text; }
    static JsonNode ToNode(engine::DateTime date);
    template <class T> static JsonNode ToNode(T number) { return int64_t(number); }

    // False when there is nothing to take.
    static bool Take(const JsonNode& node, std::string& text);
    static bool Take(const JsonNode& node, bool& flag);
    bool Take(const JsonNode& node, engine::DateTime& date) const;
    template <class T> static bool Take(const JsonNode& node, T& number) {
        number = T(node.asLong());
        return true;
    }

    JsonNode m_Written;
    const JsonNode* m_Read = nullptr;                         // none: it writes
    Missing m_Missing = Missing::Keeps;
    std::string_view m_Without;
};

} // namespace game
