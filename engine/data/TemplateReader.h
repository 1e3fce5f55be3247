#pragma once
#include "engine/core/SceneObject.h"
#include "engine/data/JsonText.h"
#include <filesystem>

namespace engine {

/// Reads object trees, written as XML, into templates: objects in no scene, only ever copied.
///
///     <object name="Price" rect="top-right -40 -40 300 64"> <Label align="right"/> </object>
///
/// Elements are `object`, `use`, `parameter` or the class of a component; attributes are fields; `@Name` is another object
/// of the file, or the component on it that fits. A name that nothing answers to is a `TextError` with file and line.
class TemplateReader {
public:
    /// The text of a used template by its path ("widgets/Button"), and the name to show in errors.
    struct Source {
        std::string text;
        std::string file;
    };
    std::function<Source(std::string_view path)> open;

    /// The root object, or the scene's objects below a nameless root.
    Ref<SceneObject> Read(const Source& source);

    /// Lets a folder further down the house read an attribute of `object`, such as `rect`. False: the text is no such thing.
    static void AddAttribute(std::string name, std::function<bool(SceneObject& object, std::string_view text)> read);
};

/// Reads one element of XML into a record: its attributes and elements are fields. For data assets, machines, clips.
void ReadRecord(const TemplateReader::Source& source, FieldValue record);

} // namespace engine
