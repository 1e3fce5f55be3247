/*
 * Keeps a table from attribute names to functions that read the text into a scene object, and a
 * list of rules run on an object once its attributes are read. Other code extends both through the
 * static methods of TemplateReader. Table and list are made on first use, so they can be extended
 * while other static objects are still being set up.
 */
#include "engine/data/ObjectAttributes.h"
#include "engine/core/Fields.h"
#include "engine/core/Layers.h"
#include "engine/data/TemplateReader.h"
#include "engine/values/Text.h"

namespace engine {

using ReadAttribute = std::function<bool(SceneObject&, std::string_view)>;

static ReadAttribute VectorAttribute(void (SceneObject::*set)(Vector3)) {
    return [set](SceneObject& object, std::string_view text) {
        Vector3 value;
        if (!ParseField(text, value)) return false;
        (object.*set)(value);
        return true;
    };
}

static bool ReadLayer(SceneObject& object, std::string_view text) {
    // The text is tried as the name of a layer first and as a number only if no layer is called
    // so; numbers outside 0 to 31 are refused.
    int layer = LayerNumber(text);
    if (layer < 0 && !ParseNumber(text, layer)) return false;
    if (layer < 0 || layer > 31) return false;
    GiveLayer(object, layer);
    return true;
}

static std::map<std::string, ReadAttribute, std::less<>>& ObjectAttributes() {
    static std::map<std::string, ReadAttribute, std::less<>> attributes{
        {"name",
         [](SceneObject& object, std::string_view text) {
        object.name = text;
        return !text.empty();
    }},
        {"tag",
         [](SceneObject& object, std::string_view text) {
        object.tag = text;
        return true;
    }},
        {"active",
         [](SceneObject& object, std::string_view text) {
        object.SetActive(text == "true");
        return text == "true" || text == "false";
    }},
        {"layer", ReadLayer},
        {"position", VectorAttribute(&SceneObject::position)},
        {"rotation", VectorAttribute(&SceneObject::angles)},
        {"scale", VectorAttribute(&SceneObject::scale)},
    };
    return attributes;
}

static std::vector<std::function<void(SceneObject&)>>& ObjectRules() {
    static std::vector<std::function<void(SceneObject&)>> rules;
    return rules;
}

// A second function for the same name replaces the first, built-in attributes included.
void TemplateReader::AddAttribute(std::string name, ReadAttribute read) { ObjectAttributes()[std::move(name)] = std::move(read); }
void TemplateReader::AddRule(std::function<void(SceneObject&)> complete) { ObjectRules().push_back(std::move(complete)); }

bool IsObjectAttribute(std::string_view name) { return ObjectAttributes().contains(name); }

bool ReadObjectAttribute(SceneObject& object, std::string_view name, std::string_view text) {
    const auto found = ObjectAttributes().find(name);
    if (found == ObjectAttributes().end()) return false;
    // False is kept for an unknown name, so that the caller can look for it elsewhere; a known
    // name with bad text throws.
    if (!found->second(object, text)) throw XmlMistake{"\"" + std::string(text) + "\" is no " + std::string(name)};
    return true;
}

void GiveLayer(SceneObject& object, int layer) {
    const int before = object.layer();
    // The descent stops at a child on another layer. Moving an object from 0 to 3 takes a child on
    // 0 along, but leaves a child on 5 and all that is below it.
    for (const auto& child : object.children())
        if (child->layer() == before) GiveLayer(*child, layer);
    object.layer(layer);
}

void CompleteObject(SceneObject& object) {
    for (const auto& rule : ObjectRules()) rule(object);
}

} // namespace engine
