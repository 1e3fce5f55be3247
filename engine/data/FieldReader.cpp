/*
 * Turns the attributes and elements of XML into field values, guided by the kind of each field.
 * ReadFields matches names to fields and hands attributes to ReadText and child elements to
 * ReadElement, which descends through records and lists until a plain text is left for ReadText.
 * Lists are resized first and then read item by item in place; the count is tested after the
 * resize because a list may not grow as far as asked. A mistake is thrown as XmlMistake inside
 * m_Xml.At, which is given the node at hand. Signals need wire and references with @ need
 * findObject to be set beforehand.
 */
#include "engine/data/FieldReader.h"
#include "engine/core/Signal.h"
#include "engine/values/Text.h"
#include <charconv>
#include <set>

namespace engine {

// An unknown name is a mistake and is not skipped, so a misspelt field cannot go unnoticed.
static FieldValue FieldNamed(const std::vector<NamedField>& fields, std::string_view name, pugi::xml_node owner) {
    const auto found = std::find_if(fields.begin(), fields.end(), [&](const NamedField& field) { return field.name == name; });
    if (found == fields.end()) throw XmlMistake{std::string(owner.name()) + " has no field " + std::string(name)};
    return found->value;
}

// Passes over texts and gives a null node, which tests as false, when there is no element inside.
static pugi::xml_node FirstElement(pugi::xml_node element) {
    return element.find_child([](pugi::xml_node child) { return child.type() == pugi::node_element; });
}

/// One item of a list whose elements stand beside each other, not the list as a whole.
static bool IsItemOfList(FieldValue field, pugi::xml_node element) {
    if (field.type->kind != FieldKind::List) return false;
    const auto inner = FirstElement(element);
    // With an attribute, or with a first inner element of another name than item, the element is
    // one item. With item first, or with only text inside, it is the whole list.
    return element.first_attribute() || (inner && inner.name() != std::string_view("item"));
}

void FieldReader::ReadFields(const std::vector<NamedField>& fields, pugi::xml_node element) const {
    // Attributes come first, so a child element of the same name has the last word.
    for (const auto attribute : element.attributes())
        m_Xml.At(attribute, [&] { ReadText(FieldNamed(fields, attribute.name(), element), attribute.value()); });
    std::map<std::string_view, size_t> itemsRead;
    for (const auto child : element.children()) {
        // A text has no name to point at, so its mistake is reported at the surrounding element.
        m_Xml.At(child.type() == pugi::node_element ? child : element, [&] {
            if (child.type() != pugi::node_element) throw XmlMistake{std::string(element.name()) + " holds a text that is no field"};
            const FieldValue field = FieldNamed(fields, child.name(), element);
            // The return leaves only this call; the loop goes on with the next child.
            if (!IsItemOfList(field, child)) return ReadElement(field, child);
            const size_t index = itemsRead[child.name()]++;
            // The first item empties the list, so that values it held before do not remain. The
            // third element of the same name has index 2 and grows the list to 3.
            if (index == 0) field.type->resize(field.address, 0);
            field.type->resize(field.address, index + 1);
            if (index >= field.type->count(field.address)) throw XmlMistake{std::string(child.name()) + " has no room for so many items"};
            ReadElement(field.type->element(field.address, index), child);
        });
    }
}

void FieldReader::ReadElement(FieldValue field, pugi::xml_node element) const {
    const FieldKind kind = field.type->kind;
    // Tells the long form from the short one: without attributes or inner elements, a list or a
    // record with a parser is read from its text further down.
    const bool hasParts = element.first_attribute() || FirstElement(element);
    if (kind == FieldKind::Signal) {
        if (!wire) throw XmlMistake{"only a component of a template can be wired"};
        wire(*field.type->signal(field.address), element);
    } else if (kind == FieldKind::Record && (hasParts || !field.type->parse)) {
        ReadFields(FieldsOf(field), element);
    } else if (kind == FieldKind::List && hasParts) {
        ReadItems(field, element);
    } else if (hasParts) {
        throw XmlMistake{std::string(element.name()) + " is a single value"};
    } else {
        ReadText(field, element.text().get());
    }
}

void FieldReader::ReadItems(FieldValue list, pugi::xml_node element) const {
    // Gathered before the list is touched: a wrong name throws while the field still holds its old
    // values, and the size is known for a single resize.
    std::vector<pugi::xml_node> items;
    for (const auto child : element.children()) {
        if (child.name() != std::string_view("item"))
            throw XmlMistake{std::string(element.name()) + " is a list: its elements are called item"};
        items.push_back(child);
    }
    // Going through zero drops the old items, so none of their values shine through where an item
    // leaves a field out.
    list.type->resize(list.address, 0);
    list.type->resize(list.address, items.size());
    if (list.type->count(list.address) < items.size()) throw XmlMistake{std::string(element.name()) + " has no room for so many items"};
    for (size_t i = 0; i < items.size(); ++i) m_Xml.At(items[i], [&] { ReadElement(list.type->element(list.address, i), items[i]); });
}

// ------------------------------------------------------------------------------------------------------- short forms

static XmlMistake Unreadable(std::string_view text, std::string_view wanted) {
    return {"\"" + std::string(text) + "\" is no " + std::string(wanted)};
}

// The position of a word is its value: with the words Left and Right, Right gives 1. A text that
// is none of the words may still be a number.
static void ReadEnum(FieldValue field, std::string_view text) {
    const auto words = field.type->words;
    const auto word = std::find(words.begin(), words.end(), text);
    int number = int(word - words.begin());
    if (word == words.end() && !ParseNumber(text, number)) {
        std::string known = "number";
        // Builds the end of the message, for instance: number and none of Left, Right.
        for (const auto other : words) known += (other == words.front() ? " and none of " : ", ") + std::string(other);
        throw Unreadable(text, known);
    }
    if (!field.SetWhole(number)) throw Unreadable(text, "value that fits");
}

// The whole text must be used up, so 12px fails, and so does a number with a blank or a plus sign
// in front. Unsigned fields are read as int64_t too, which limits them to its largest value.
static void ReadWhole(FieldValue field, std::string_view text) {
    int64_t number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc() || end != text.data() + text.size() || !field.SetWhole(number))
        throw Unreadable(text, "whole number that fits");
}

void FieldReader::ReadText(FieldValue field, std::string_view text) const {
    // A parser of the type's own goes before the kind, so a record that has one can stand in an
    // attribute.
    if (field.type->parse) {
        if (!field.type->parse(field.address, text)) throw Unreadable(text, "value of this kind");
        return;
    }
    switch (field.type->kind) {
    case FieldKind::Bool:
        if (text != "true" && text != "false") throw Unreadable(text, "true or false");
        field.as<bool>() = text == "true";
        break;
    case FieldKind::Enum: ReadEnum(field, text); break;
    case FieldKind::Int:
    case FieldKind::UInt: ReadWhole(field, text); break;
    case FieldKind::Float: {
        float number = 0;
        if (!ParseNumber(text, number)) throw Unreadable(text, "number");
        field.SetNumber(number);
        break;
    }
    case FieldKind::Text: field.as<std::string>() = text; break;
    case FieldKind::Reference: ReadReference(field, text); break;
    case FieldKind::List: ReadShortList(field, text); break;
    case FieldKind::Record: throw XmlMistake{"a record needs an element of its own"};
    case FieldKind::Signal: throw XmlMistake{"a call needs an element of its own: <onClick call=\"@Name.Operation\"/>"};
    }
}

void FieldReader::ReadShortList(FieldValue list, std::string_view text) const {
    list.type->resize(list.address, 0);
    if (Trim(text).empty()) return;
    // One element is made only to learn the type of the items, which decides how the text is
    // split. The real size follows below.
    list.type->resize(list.address, 1);
    const auto* type = list.type->element(list.address, 0).type;
    // Vectors hold blanks themselves, so commas stand between them.
    const bool oneWordEach = !type->parse || type == &FieldTypeOf<Colour> || type == &FieldTypeOf<Colour8>;
    // Plain numbers written as 1 2 3 give three items; with a type that needs commas, 1 2, 3 4
    // gives two.
    const auto values = oneWordEach ? Words(text) : Split(text, ',');
    list.type->resize(list.address, values.size());
    if (list.type->count(list.address) < values.size()) throw XmlMistake{"the list has no room for so many values"};
    // Splitting at commas leaves the blanks around them, which the parser of an item should not
    // get.
    for (size_t i = 0; i < values.size(); ++i) ReadText(list.type->element(list.address, i), Trim(values[i]));
}

void FieldReader::ReadReference(FieldValue field, std::string_view text) const {
    const auto& type = *field.type;
    // An empty text is a valid value: it clears the reference.
    if (text.empty()) {
        type.assign(field.address, nullptr);
    } else if (text[0] == '@') {
        if (!findObject) throw XmlMistake{"only a template can name objects"};
        type.assign(field.address, findObject(text, type));
    } else if (const auto& find = NamesOfAssets().find) {
        const Ref<Object> asset = find(text, type);
        // A name that is not found and an asset that the field refuses give the same mistake. The
        // Ref holds the asset while it is assigned.
        if (!asset || !type.assign(field.address, asset.get())) throw XmlMistake{"there is no asset " + std::string(text) + " that fits"};
    }
}

} // namespace engine
