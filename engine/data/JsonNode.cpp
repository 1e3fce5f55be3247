/*
 * Builds JsonNode trees from JSON text, reads values out of them and writes them as text. Parse
 * runs the SAX parser of nlohmann/json, whose events drive NodeBuilder: it keeps a stack of open
 * containers, puts each finished value into the innermost one and leaves the outermost in root.
 * Scalars are kept as text whatever their kind, and the reading methods convert anew at each call.
 * Reading falls back to zero, false or noNode, while Set and Add throw std::logic_error on a node
 * of the wrong kind.
 */
#include "engine/data/JsonNode.h"
#include "engine/data/JsonErrors.h"
#include "engine/data/JsonText.h"
#include "engine/values/Text.h"
#include <charconv>
#include <cmath>
#include <nlohmann/json.hpp>

namespace engine {

namespace {

constexpr size_t deepestNesting = 500;                        // a hostile answer must not exhaust the stack

// Errors leave the parser as exceptions out of these events, so Parse need not test the result of
// sax_parse. Binary values do not occur in JSON text.
class NodeBuilder final : public nlohmann::json_sax<nlohmann::json> {
public:
    JsonNode root;

    bool null() override { return Take({}); }
    bool boolean(bool truth) override { return Take(truth); }
    bool number_integer(number_integer_t number) override { return Take(int64_t(number)); }
    bool number_unsigned(number_unsigned_t number) override {
        // What is too large for int64_t becomes a double and may lose its last digits.
        return number <= uint64_t(INT64_MAX) ? Take(int64_t(number)) : Take(double(number));
    }
    bool number_float(number_float_t number, const string_t&) override { return Take(number); }
    bool string(string_t& text) override { return Take(std::move(text)); }
    bool binary(binary_t&) override { return false; }
    bool start_object(size_t) override { return Open(JsonNode::EmptyObject()); }
    bool start_array(size_t) override { return Open(JsonNode::EmptyList()); }
    bool key(string_t& key) override {
        m_Open.back().key = std::move(key);
        return true;
    }
    bool end_object() override { return Close(); }
    bool end_array() override { return Close(); }
    bool parse_error(size_t, const std::string&, const nlohmann::json::exception& error) override { throw TextError(PlainMessage(error)); }

private:
    // Each open container holds its own pending key. In {"a":{"b":1}} the outer one keeps a while
    // the inner one takes b; when the inner one closes, it is stored under a.
    struct Container {
        JsonNode node;
        std::string key;                                      // of the value that comes next
    };
    // With nothing open the value is the whole document. A list ignores the key.
    bool Take(JsonNode node) {
        if (m_Open.empty()) root = std::move(node);
        else if (m_Open.back().node.kind() == JsonNode::Kind::Object) m_Open.back().node.Set(m_Open.back().key, std::move(node));
        else m_Open.back().node.Add(std::move(node));
        return true;
    }
    bool Open(JsonNode node) {
        // 500 containers may be open at once; opening one more throws.
        if (m_Open.size() == deepestNesting) throw TextError("The text is nested too deeply.");
        m_Open.push_back({std::move(node), {}});
        return true;
    }
    bool Close() {
        // Moved out before the pop, so that Take sees the surrounding container on top, or none
        // for the outermost.
        JsonNode node = std::move(m_Open.back().node);
        m_Open.pop_back();
        return Take(std::move(node));
    }
    std::vector<Container> m_Open;
};

// All or nothing: an empty text, 12a, a blank in front or a number out of range gives 0, not the
// part that could be read.
template <class T> T NumberIn(const std::string& text) {
    T number{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size() ? number : T();
}

} // namespace

JsonNode::JsonNode(std::string text) : m_Kind(Kind::Text), m_Text(std::move(text)) {}
JsonNode::JsonNode(int number) : JsonNode(int64_t(number)) {}
JsonNode::JsonNode(int64_t number) : m_Kind(Kind::Number), m_Text(std::to_string(number)) {}
JsonNode::JsonNode(bool truth) : m_Kind(Kind::Bool), m_Text(truth ? "true" : "false") {}
JsonNode::JsonNode(double number) : m_Kind(Kind::Number) {
    char digits[32];
    // Infinity and NaN have no form in JSON and are stored as 0. The shortest form that reads back
    // to the same double fits easily into 32 characters.
    m_Text.assign(digits, std::to_chars(digits, std::end(digits), std::isfinite(number) ? number : 0).ptr);
}

JsonNode JsonNode::EmptyList() {
    JsonNode node;
    node.m_Kind = Kind::List;
    return node;
}
JsonNode JsonNode::EmptyObject() {
    JsonNode node;
    node.m_Kind = Kind::Object;
    return node;
}

// A key given twice keeps its first place and takes the later value, as Set does.
JsonNode JsonNode::ObjectOf(std::initializer_list<std::pair<std::string_view, JsonNode>> items) {
    JsonNode node = EmptyObject();
    for (const auto& [key, value] : items) node.Set(key, value);
    return node;
}

JsonNode JsonNode::Parse(std::string_view text) {
    NodeBuilder builder;
    nlohmann::json::sax_parse(text, &builder);
    return std::move(builder.root);
}

JsonNode JsonNode::ParseObject(std::string_view text) {
    JsonNode node = Parse(text);
    if (node.kind() != Kind::Object) throw TextError("The text is no JSON object.");
    return node;
}

std::string JsonNode::asText() const { return m_Text; }
int64_t JsonNode::asLong() const {
    // A text must be a whole decimal: the text 1.5 gives 0, while the number 1.5 gives 1.
    if (m_Kind == Kind::Text) return NumberIn<int64_t>(m_Text);
    const double number = asDouble();
    if (std::abs(number) < 1e15) return int64_t(number);      // a number may be written as 1e3 or 1.5
    // From 1e15 on the digits are read directly, because a double cannot hold them all:
    // 9007199254740993 would come out as 9007199254740992.
    return NumberIn<int64_t>(m_Text);
}
int JsonNode::asInt() const {
    const int64_t number = asLong();
    // A number that does not fit gives 0 and is not cut: 3000000000 reads as 0.
    return number == int(number) ? int(number) : 0;
}
double JsonNode::asDouble() const { return m_Kind == Kind::Bool ? double(asBool()) : NumberIn<double>(m_Text); }
// A text counts as true only if it spells true, so the text 1 is false while the number 1 is true.
// A Bool takes the text branch, so asDouble and asBool do not call each other without end.
bool JsonNode::asBool() const { return m_Kind == Kind::Number ? asDouble() != 0 : SameIgnoringCase(m_Text, "true"); }

// Stands for everything that is missing. Has recognises it by its address, so a key with the value
// null still counts as present.
static const JsonNode noNode;

// The reference points into m_Items and may dangle once Set or Add has changed this node.
const JsonNode& JsonNode::operator[](size_t index) const { return index < m_Items.size() ? m_Items[index].second : noNode; }

const JsonNode& JsonNode::operator[](std::string_view key) const {
    if (m_Kind != Kind::Object) return noNode;
    const auto found = std::find_if(m_Items.begin(), m_Items.end(), [&](const auto& item) { return item.first == key; });
    return found == m_Items.end() ? noNode : found->second;
}

bool JsonNode::Has(std::string_view key) const { return &(*this)[key] != &noNode; }

// Searches item by item, as the order of the keys is kept. A key repeated in parsed text ends with
// its last value: a:1, b:2, a:3 becomes a:3, b:2.
void JsonNode::Set(std::string_view key, JsonNode value) {
    if (m_Kind == Kind::None) m_Kind = Kind::Object;
    if (m_Kind != Kind::Object) throw std::logic_error("only an object has keys");
    const auto found = std::find_if(m_Items.begin(), m_Items.end(), [&](const auto& item) { return item.first == key; });
    if (found == m_Items.end()) m_Items.emplace_back(key, std::move(value));
    else found->second = std::move(value);
}

void JsonNode::Add(JsonNode value) {
    if (m_Kind == Kind::None) m_Kind = Kind::List;
    if (m_Kind != Kind::List) throw std::logic_error("only a list can grow");
    m_Items.emplace_back(std::string(), std::move(value));
}

// The kinds of scalars are not kept: the number 12 is written in quotes, and Parse gives it back
// as a Text, which asInt still reads as 12.
std::string JsonNode::Text() const {
    std::string text;
    if (m_Kind == Kind::Object) {
        text = "{";
        for (const auto& [key, value] : m_Items) {
            // More than the opening brace means that an item stands before this one. For lists the
            // opening is two characters long, hence the 2 below.
            if (text.size() > 1) text += ", ";
            AppendQuoted(text, key);
            text += ':';
            text += value.Text();
        }
        text += '}';
    } else if (m_Kind == Kind::List) {
        text = "[ ";
        for (const auto& [key, value] : m_Items) {
            if (text.size() > 2) text += ", ";
            text += value.Text();
        }
        text += " ]";
    } else {
        AppendQuoted(text, m_Text);
    }
    return text;
}

} // namespace engine
