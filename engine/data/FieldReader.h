#pragma once
#include "engine/data/XmlText.h"

namespace engine {

class SignalBase;

/// Gives fields their values from the attributes and elements of XML. A list stands in one attribute, its values separated
/// by blanks, or in elements: `<m_Tabs> <item …/> <item …/> </m_Tabs>`, or one `<m_Tabs …/>` for each item.
class FieldReader {
public:
    explicit FieldReader(const XmlText& xml) : m_Xml(xml) {}

    /// Attributes and elements are the fields of that name.
    void ReadFields(const std::vector<NamedField>& fields, pugi::xml_node element) const;
    /// Throws `XmlMistake` when the text is nothing for the field.
    void ReadText(FieldValue field, std::string_view text) const;

    /// The object that `@Name` means for a field of that type; throws `XmlMistake`.
    std::function<Object*(std::string_view reference, const FieldValue::Type& type)> findObject;
    /// Adds the call that the element describes.
    std::function<void(SignalBase& signal, pugi::xml_node element)> wire;

private:
    void ReadElement(FieldValue field, pugi::xml_node element) const;
    void ReadItems(FieldValue list, pugi::xml_node element) const;
    void ReadShortList(FieldValue list, std::string_view text) const;
    void ReadReference(FieldValue field, std::string_view text) const;

    const XmlText& m_Xml;
};

} // namespace engine
