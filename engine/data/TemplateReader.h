#pragma once
#include "engine/core/SceneObject.h"
#include "engine/data/XmlText.h"
#include <map>

namespace engine {

struct UsedTemplate;

/// Reads object trees, written as XML, into templates: objects in no scene, only ever copied.
///
///     <object name="Price" rect="top-right -40 -40 300 64"> <Label align="right"/> </object>
///
/// Elements are `object`, `use`, `parameter` or the class of a component; attributes are fields; `@Name` is another object
/// of the file, or the component on it that fits. A name that nothing answers to is a mistake, told with file and line.
class TemplateReader {
public:
    using Source = XmlText::Source;

    TemplateReader();
    ~TemplateReader();                                        // used templates go with it, what it has read stays

    /// The text of a used template by its path ("widgets/Button"), and the name to show in errors; no text if there is none.
    std::function<Source(std::string_view path)> open;
    /// Where there is no such text: an object tree made otherwise, such as a model. It is copied and stays.
    std::function<Ref<SceneObject>(std::string_view path)> findModel;
    /// Is told each mistake, and reading goes on. Without it the first one is thrown as a `TextError`.
    XmlText::OnMistake onMistake;

    /// The root object, or the scene's objects below a nameless root. Throws `TextError` for what is no XML.
    Ref<SceneObject> Read(const Source& source);

    /// Lets another folder read an attribute of `object`, as `interface/` does with `rect`. False: the text is no such thing.
    static void AddAttribute(std::string name, std::function<bool(SceneObject& object, std::string_view text)> read);
    /// Called for each new object of a template when its attributes are read and its parent is set.
    static void AddRule(std::function<void(SceneObject& object)> complete);

private:
    friend class TemplateFile;
    /// Throws `XmlMistake` for an unknown path.
    const UsedTemplate& Use(std::string_view path);

    const UsedTemplate& UseModel(std::string_view path);

    std::map<std::string, std::unique_ptr<UsedTemplate>, std::less<>> m_Used;
    std::unique_ptr<UsedTemplate> m_Model;                    // the last one used; its tree belongs to others
};

/// Reads one element of XML into a record: its attributes and elements are fields. Mistakes are told as in `XmlText`.
void ReadRecord(const XmlText::Source& source, FieldValue record, XmlText::OnMistake onMistake = {});

} // namespace engine
