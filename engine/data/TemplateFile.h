#pragma once
#include "engine/data/FieldReader.h"
#include "engine/data/TemplateReader.h"

namespace engine {

/// A template that others copy into themselves.
struct UsedTemplate {
    struct Target {
        std::vector<size_t> way;                              // from the root down, the number of the child each time
        std::string field;
    };
    Ref<SceneObject> root;
    bool namesLayer = false;                                  // else it takes the layer of the place where it is used
    bool complete = false;                                    // false while it is read
    std::map<std::string, std::vector<Target>, std::less<>> parameters;
};

/// Builds the objects of one file: first all of them with their components, then the values of the fields, so that a
/// reference may point at what stands further down.
class TemplateFile {
public:
    TemplateFile(TemplateReader& reader, const XmlText& xml);
    /// `made.root` is set from the beginning, so that its owner can destroy what an exception leaves.
    void Build(UsedTemplate& made);

private:
    void ReadScene(pugi::xml_node element);
    SceneObject& ReadObject(pugi::xml_node element, SceneObject* parent);
    SceneObject& ReadUse(pugi::xml_node element, SceneObject* parent);
    void ReadParts(SceneObject& object, pugi::xml_node element, bool laidOver);
    void ReadPart(SceneObject& object, pugi::xml_node element, bool laidOver);
    void ReadComponent(SceneObject& object, pugi::xml_node element, bool laidOver);
    void ReadAttributes(SceneObject& object, pugi::xml_node element, const UsedTemplate* used = nullptr);
    void ReadParameter(SceneObject& object, pugi::xml_node element);
    void SetParameter(SceneObject& root, const UsedTemplate::Target& target, std::string_view text);
    void Wire(SignalBase& signal, pugi::xml_node element);

    /// Path and the rest of `@Name/Inner.rest`.
    std::pair<SceneObject*, std::string_view> Follow(std::string_view reference);
    Object* FindFitting(std::string_view reference, const FieldValue::Type& type);

    TemplateReader& m_Reader;
    const XmlText& m_Xml;
    FieldReader m_Fields;
    UsedTemplate* m_Made = nullptr;
    SceneObject* m_Own = nullptr;                             // what `@.` means at the moment
    std::multimap<std::string, SceneObject*, std::less<>> m_Names;
    std::vector<std::function<void()>> m_Later;               // fills fields once all objects are there
};

} // namespace engine
