#pragma once
#include <cstdint>
#include <initializer_list>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

/// A tree for server messages. Objects keep their order. What is missing or of another kind reads as 0, empty text, empty
/// list, so that an answer can be taken apart without a test at each step.
class JsonNode {
public:
    enum class Kind : uint8_t { None, Text, Number, Bool, List, Object };

    JsonNode() = default;
    JsonNode(std::string text);
    JsonNode(const char* text) : JsonNode(std::string(text)) {}
    JsonNode(int number);
    JsonNode(int64_t number);
    JsonNode(double number);
    JsonNode(bool truth);
    static JsonNode EmptyList();
    static JsonNode EmptyObject();
    static JsonNode ObjectOf(std::initializer_list<std::pair<std::string_view, JsonNode>> items);
    /// What `make` gives for each element; those that are none are left out.
    template <class Range, class Make> static JsonNode ListOf(const Range& range, Make make) {
        JsonNode list = EmptyList();
        for (const auto& element : range)
            if (JsonNode node = make(element); !node.isNone()) list.Add(std::move(node));
        return list;
    }

    /// Throws `TextError` for what is not JSON.
    static JsonNode Parse(std::string_view text);
    static JsonNode ParseObject(std::string_view text);       // throws also for anything but an object

    Kind kind() const { return m_Kind; }
    bool isNone() const { return m_Kind == Kind::None; }
    std::string asText() const;                               // a number reads like its text
    int asInt() const;                                        // of a text: its decimal, else 0
    int64_t asLong() const;
    double asDouble() const;
    float asFloat() const { return float(asDouble()); }
    bool asBool() const;

    size_t size() const { return m_Items.size(); }
    const JsonNode& operator[](size_t index) const;
    const JsonNode& operator[](int index) const { return (*this)[size_t(index)]; }
    const JsonNode& operator[](std::string_view key) const;
    const JsonNode& operator[](const char* key) const { return (*this)[std::string_view(key)]; }
    bool Has(std::string_view key) const;
    const std::vector<std::pair<std::string, JsonNode>>& items() const { return m_Items; }   // keys are empty in a list

    /// Makes an object of none. A known key keeps its place.
    void Set(std::string_view key, JsonNode value);
    /// Makes a list of none.
    void Add(JsonNode value);

    /// `{"k":"v", "k2":"v2"}`, `[ "a", "b" ]`, `{}`, `[  ]`, every scalar in quotes.
    std::string Text() const;

private:
    Kind m_Kind = Kind::None;
    std::string m_Text;                                       // of a scalar
    std::vector<std::pair<std::string, JsonNode>> m_Items;
};

} // namespace engine
