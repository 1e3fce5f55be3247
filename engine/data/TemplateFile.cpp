/*
 * Builds a tree of scene objects from one XML file in two passes. The first walks the elements,
 * makes objects and components, copies used templates and notes names; what fills a field or needs
 * a reference goes into m_Later as a closure. Build then runs the closures in the order they were
 * queued, when the objects exist, so that references may point forward. Parameters are kept as
 * child numbers and field names, which can be followed in a copy of the tree as well. m_Own holds
 * what "@." stands for, and the closures for components and parameters set it before they read.
 */
#include "engine/data/TemplateFile.h"
#include "engine/core/Copier.h"
#include "engine/data/ObjectAttributes.h"
#include "engine/values/Text.h"

namespace engine {

TemplateFile::TemplateFile(TemplateReader& reader, const XmlText& xml) : m_Reader(reader), m_Xml(xml), m_Fields(xml) {
    // Both hooks hold the address of this object, so it must not be copied or moved once it is
    // made.
    m_Fields.findObject = [this](std::string_view reference, const FieldValue::Type& type) { return FindFitting(reference, type); };
    m_Fields.wire = [this](SignalBase& signal, pugi::xml_node element) { Wire(signal, element); };
}

void TemplateFile::Build(UsedTemplate& made) {
    m_Made = &made;
    const auto root = m_Xml.root();
    const std::string_view kind = root.name();
    m_Xml.At(root, [&] {
        if (kind == "scene") ReadScene(root);
        else if (kind == "object") ReadObject(root, nullptr);
        else if (kind == "use") ReadUse(root, nullptr);
        else throw XmlMistake{"a template begins with object, use or scene, not with " + std::string(kind)};
    });
    // A closure must not add to m_Later, since growing the vector would break this loop.
    for (const auto& fill : m_Later) fill();
}

// ---------------------------------------------------------------------------------------------------------- objects

void TemplateFile::ReadScene(pugi::xml_node element) {
    m_Made->root = new SceneObject;
    if (element.first_attribute()) {                          // the light and air of the scene
        auto* look = new SceneObject;
        look->name = "Look";
        look->SetParent(m_Made->root, Keep::Local);
        const ClassInfo* info = NamedClasses().Find("SceneLook");
        if (!info) throw XmlMistake{"there is no class SceneLook for the attributes of a scene"};
        Component& component = look->AddComponent(*info);
        // The component is made now but filled later, because its fields may name objects that are
        // not built yet. Each attribute has its own At, so one mistake need not cost the others.
        m_Later.push_back([this, &component, element] {
            for (const auto attribute : element.attributes()) {
                m_Xml.At(attribute, [&] {
                    const FieldValue field = FindField(component, attribute.name());
                    if (!field.type) throw XmlMistake{"a scene has no " + std::string(attribute.name())};
                    m_Fields.ReadText(field, attribute.value());
                });
            }
        });
    }
    ReadParts(*m_Made->root, element, false);
}

SceneObject& TemplateFile::ReadObject(pugi::xml_node element, SceneObject* parent) {
    auto* object = new SceneObject;
    object->name = "object";
    if (parent) {
        object->SetParent(parent, Keep::Local);
        // The parent's layer is given before the attributes are read, so a layer attribute on the
        // element itself overrides it.
        object->layer(parent->layer());
    } else {
        m_Made->root = object;
        m_Made->namesLayer = bool(element.attribute("layer"));
    }
    ReadAttributes(*object, element);
    CompleteObject(*object);
    // Only now is the name known, as it comes from the attributes.
    m_Names.emplace(object->name, object);
    ReadParts(*object, element, false);
    return *object;
}

SceneObject& TemplateFile::ReadUse(pugi::xml_node element, SceneObject* parent) {
    // This may build another file first. The result must not be used after ReadParts below: a
    // model used further in replaces the one it refers to.
    const UsedTemplate& used = m_Reader.Use(element.attribute("template").value());
    SceneObject* object = Copier().Copy(*used.root);
    if (parent) {
        object->SetParent(parent, Keep::Local);
        // A template that names no layer moves to that of its new parent; parts of it on a layer
        // of their own stay there.
        if (!used.namesLayer) GiveLayer(*object, parent->layer());
    } else {                                                  // a variant: it has the same parameters
        m_Made->root = object;
        m_Made->namesLayer = used.namesLayer || element.attribute("layer");
        m_Made->parameters = used.parameters;
    }
    ReadAttributes(*object, element, &used);
    CompleteObject(*object);
    m_Names.emplace(object->name, object);
    ReadParts(*object, element, true);
    return *object;
}

void TemplateFile::ReadAttributes(SceneObject& object, pugi::xml_node element, const UsedTemplate* used) {
    for (const auto attribute : element.attributes()) {
        const std::string_view name = attribute.name();
        if (used && name == "template") continue;
        m_Xml.At(attribute, [&] {
            if (ReadObjectAttribute(object, name, attribute.value())) return;
            // Without a used template there is no map to search, and this is an empty iterator
            // that the next line never compares.
            const auto parameter = used ? used->parameters.find(name) : decltype(used->parameters.end())();
            if (!used || parameter == used->parameters.end())
                throw XmlMistake{std::string(used ? element.attribute("template").value() : "object") + " has no attribute " +
                                 std::string(name)};
            // The targets are copied into the closure, so it does not depend on how long the used
            // template lives. "@." in the value means the copied object that carries the
            // attribute.
            m_Later.push_back([this, &object, attribute, targets = parameter->second] {
                m_Own = &object;
                for (const auto& target : targets) m_Xml.At(attribute, [&] { SetParameter(object, target, attribute.value()); });
            });
        });
    }
}

/// The object below of that name: a direct child first, else the only one further down; none if there is none.
static SceneObject* FindBelow(const SceneObject& object, std::string_view name) {
    std::vector<const SceneObject*> level{&object};
    // Goes down level by level, and the first level with a match decides. Two children that each
    // hold an "Icon" make that name a mistake, but an "Icon" directly below the object is found
    // before either of them is reached.
    while (!level.empty()) {
        std::vector<const SceneObject*> next;
        std::vector<SceneObject*> found;
        for (const SceneObject* above : level) {
            for (const auto& child : above->children()) {
                next.push_back(child.get());
                if (child->name == name) found.push_back(child.get());
            }
        }
        if (found.size() > 1) throw XmlMistake{"several objects below " + object.name + " are called " + std::string(name)};
        if (!found.empty()) return found.front();
        level = std::move(next);
    }
    return nullptr;
}

void TemplateFile::ReadParts(SceneObject& object, pugi::xml_node element, bool laidOver) {
    // Text between the elements is told at the place of the element around it.
    for (const auto part : element.children())
        m_Xml.At(part.type() == pugi::node_element ? part : element, [&] { ReadPart(object, part, laidOver); });
}

void TemplateFile::ReadPart(SceneObject& object, pugi::xml_node element, bool laidOver) {
    const std::string_view kind = element.name();
    if (element.type() != pugi::node_element) {
        throw XmlMistake{"an object holds no text"};
    } else if (kind == "use") {
        ReadUse(element, &object);
    } else if (kind == "parameter") {
        // Waits for the second pass, because the targets may be objects and components further
        // down in the file.
        m_Later.push_back([this, &object, element] { m_Xml.At(element, [&] { ReadParameter(object, element); }); });
    } else if (kind != "object") {
        ReadComponent(object, element, laidOver);
    } else if (SceneObject* known = laidOver ? FindBelow(object, element.attribute("name").value()) : nullptr) {
        // Changes an object that came with the copy instead of adding a second one. Noting its
        // name makes it reachable as "@Name" in this file; parts that are not mentioned need a
        // path from one that is.
        ReadAttributes(*known, element);
        m_Names.emplace(known->name, known);
        ReadParts(*known, element, true);
    } else {
        ReadObject(element, &object);
    }
}

void TemplateFile::ReadComponent(SceneObject& object, pugi::xml_node element, bool laidOver) {
    const ClassInfo* info = NamedClasses().Find(element.name());
    if (!info || !info->isComponent || !info->make)
        throw XmlMistake{"there is no component " + std::string(element.name()) + " in any Classes.cpp"};
    const auto& present = object.components();
    // Over a copied template, an element changes the first component of exactly that class, not of
    // a derived one. In a plain object each element adds a component, even a second of the same
    // class.
    const auto known =
        std::find_if(present.begin(), present.end(), [&](Component* other) { return laidOver && &other->classInfo() == info; });
    Component& component = known == present.end() ? object.AddComponent(*info) : **known;
    m_Later.push_back([this, &object, &component, element] {
        m_Own = &object;
        m_Fields.ReadFields(FieldsOf(component), element);
    });
}

// -------------------------------------------------------------------------------------------------------- references

std::pair<SceneObject*, std::string_view> TemplateFile::Follow(std::string_view reference) {
    // Cuts the reference into a path and a rest at the first dot. "@Price/Icon.Label" gives the
    // path "Price/Icon" and the rest "Label"; "@.word" starts from m_Own with the rest "word";
    // "@./Icon" goes from m_Own down to "Icon" with no rest. The rest is a view into the reference
    // and must not outlive it.
    if (!reference.starts_with('@')) throw XmlMistake{"\"" + std::string(reference) + "\" names no object: @Name"};
    std::string_view path = reference.substr(1), rest;
    const bool own = path.starts_with('.');
    if (own) path.remove_prefix(1);
    if (const auto dot = path.find('.'); dot != path.npos) {
        rest = path.substr(dot + 1);
        path = path.substr(0, dot);
    } else if (own && !path.starts_with('/')) {               // "@.word" is short for "@..word"
        rest = std::exchange(path, {});
    }
    SceneObject* object = own ? m_Own : nullptr;
    for (const std::string_view name : Split(path, '/')) {
        if (name.empty()) continue;
        if (object) {
            const SceneObject* above = object;
            object = FindBelow(*above, name);
            if (!object) throw XmlMistake{"there is no " + std::string(name) + " below " + above->name};
        } else {
            // Just the first name of a path is looked up in the whole file, where it must be
            // unique; later names are sought below the object found so far.
            if (m_Names.count(name) > 1) throw XmlMistake{"several objects of this file are called " + std::string(name)};
            const auto found = m_Names.find(name);
            if (found == m_Names.end()) throw XmlMistake{"no object of this file is called " + std::string(name)};
            object = found->second;
        }
    }
    if (!object) throw XmlMistake{"\"" + std::string(reference) + "\" names no object"};
    return {object, rest};
}

Object* TemplateFile::FindFitting(std::string_view reference, const FieldValue::Type& type) {
    const auto [object, className] = Follow(reference);
    // The object itself comes before its components if the field can hold it. Otherwise exactly
    // one component must fit, and a class name after the dot narrows the choice.
    if (className.empty() && type.fits(object)) return object;
    Object* found = nullptr;
    for (Component* component : object->components()) {
        if (!type.fits(component) || (!className.empty() && component->classInfo().name != className)) continue;
        if (found) throw XmlMistake{"several components of " + object->name + " fit; @" + object->name + ".Class names one"};
        found = component;
    }
    if (!found) throw XmlMistake{object->name + " has no component that fits"};
    return found;
}

void TemplateFile::Wire(SignalBase& signal, pugi::xml_node element) {
    const auto call = element.attribute("call"), with = element.attribute("with");
    for (const auto attribute : element.attributes())
        if (attribute != call && attribute != with) throw XmlMistake{"a call has no attribute " + std::string(attribute.name())};
    const auto [object, operation] = Follow(call.value());
    Component* target = nullptr;
    for (Component* component : object->components()) {
        Operations operations;
        component->operations(operations);
        const auto& names = operations.names;
        if (std::find(names.begin(), names.end(), operation) == names.end()) continue;
        if (target) throw XmlMistake{"several components of " + object->name + " have an operation " + std::string(operation)};
        target = component;
    }
    if (!target) throw XmlMistake{object->name + " has no operation " + std::string(operation)};
    // An attribute "with" that is there but empty still passes a text; only its absence gives the
    // empty Argument.
    signal.wired.push_back({target, std::string(operation), with ? Argument(std::string(with.value())) : Argument()});
}

// -------------------------------------------------------------------------------------------------------- parameters

/// `word`, or `Label.word` where several components have such a field.
static FieldValue FieldOnObject(const SceneObject& object, std::string_view name) {
    FieldValue found;
    for (Component* component : object.components()) {
        const std::string_view className = component->classInfo().name;
        // For a component of class Label, "Label.align" is looked up as "align". The dot is
        // required, so "Labels.align" is not mistaken for it.
        const bool named = name.starts_with(className) && name.substr(className.size()).starts_with('.');
        const FieldValue field = FindField(*component, named ? name.substr(className.size() + 1) : name);
        if (!field.type) continue;
        if (found.type) throw XmlMistake{"several components of " + object.name + " have a field " + std::string(name)};
        found = field;
    }
    if (!found.type) throw XmlMistake{object.name + " has no field " + std::string(name)};
    return found;
}

void TemplateFile::ReadParameter(SceneObject& object, pugi::xml_node element) {
    const std::string name = element.attribute("name").value();
    // ReadAttributes tries object attributes first, so a parameter with such a name could never be
    // reached.
    if (name.empty() || IsObjectAttribute(name)) throw XmlMistake{"a parameter cannot be called \"" + name + "\""};
    // A variant starts with the parameters of its template and may define them anew; elsewhere a
    // repeated name is a mistake.
    if (m_Made->parameters.contains(name) && m_Xml.root().name() != std::string_view("use")) throw XmlMistake{"a second parameter " + name};
    m_Own = &object;
    std::vector<UsedTemplate::Target> targets;
    for (const std::string_view reference : Words(element.attribute("sets").value())) {
        const auto [target, field] = Follow(reference);
        // The result is not needed: the call throws if the field is missing or ambiguous, so the
        // mistake shows here and not at each use.
        if (!IsObjectAttribute(field)) FieldOnObject(*target, field);
        std::vector<size_t> way;
        // Climbs from the target to the root and puts each child number in front. The third child
        // of the first child gives 0, 2, and the root itself an empty way. Pointers would not do,
        // as they would lead to the template and not to its copies.
        for (const SceneObject* step = target; step != m_Made->root.get(); step = step->parent().get())
            way.insert(way.begin(), size_t(step->siblingIndex()));
        targets.push_back({std::move(way), std::string(field)});
    }
    if (targets.empty()) throw XmlMistake{"the parameter " + name + " sets nothing"};
    m_Made->parameters[name] = std::move(targets);
}

void TemplateFile::SetParameter(SceneObject& root, const UsedTemplate::Target& target, std::string_view text) {
    Ref<SceneObject> object = &root;
    // Holds only while the children that came with the template keep their numbers.
    for (const size_t child : target.way) object = object->ChildAt(child);
    if (!ReadObjectAttribute(*object, target.field, text)) m_Fields.ReadText(FieldOnObject(*object, target.field), text);
}

} // namespace engine
