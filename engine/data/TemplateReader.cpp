/*
 * Reads templates from XML and keeps the used ones by path, so that a file used many times is
 * built once and then copied. Use is called back by TemplateFile while another file is being
 * built, so files nest through the call stack. Where a path has no text, findModel may supply a
 * tree.
 */
#include "engine/data/TemplateReader.h"
#include "engine/data/TemplateFile.h"
#include "engine/values/Text.h"

namespace engine {

TemplateReader::TemplateReader() = default;

TemplateReader::~TemplateReader() {
    for (const auto& [path, used] : m_Used) Destroy(used->root);
}

static void BuildTemplate(TemplateReader& reader, const XmlText::Source& source, UsedTemplate& made) {
    const XmlText xml(source, reader.onMistake);
    try {
        TemplateFile(reader, xml).Build(made);
    } catch (...) {
        // Build sets the root before it reads further, so a half-built tree can be destroyed here.
        Destroy(made.root);
        throw;
    }
}

Ref<SceneObject> TemplateReader::Read(const Source& source) {
    UsedTemplate made;
    BuildTemplate(*this, source, made);
    return made.root;
}

const UsedTemplate& TemplateReader::Use(std::string_view path) {
    const std::string key = Lower(path);
    const auto known = m_Used.find(key);
    if (known != m_Used.end() && known->second->complete) return *known->second;
    // An entry that is not complete is still being built further up the stack, so the template
    // uses itself, directly or through others.
    if (known != m_Used.end()) throw XmlMistake{"the template " + std::string(path) + " uses itself"};
    const Source source = open ? open(path) : Source();
    if (source.text.empty()) return UseModel(path);

    UsedTemplate& made = *(m_Used[key] = std::make_unique<UsedTemplate>());
    try {
        BuildTemplate(*this, source, made);
    } catch (const std::exception& error) {
        // Without this, a later use would take the failed entry for a template that uses itself.
        // The reference made is dead from here on.
        m_Used.erase(key);
        if (!onMistake) throw;
        onMistake(error.what());
        throw XmlMistake{"the template " + std::string(path) + " cannot be read"};
    }
    made.complete = true;
    return made;
}

const UsedTemplate& TemplateReader::UseModel(std::string_view path) {
    // Replaces the previous model, so a result of this method is good only until the next call.
    m_Model = std::make_unique<UsedTemplate>();
    m_Model->root = findModel ? findModel(path) : nullptr;
    if (!m_Model->root) throw XmlMistake{"there is no template " + std::string(path)};
    return *m_Model;
}

void ReadRecord(const XmlText::Source& source, FieldValue record, XmlText::OnMistake onMistake) {
    const XmlText xml(source, std::move(onMistake));
    FieldReader(xml).ReadFields(FieldsOf(record), xml.root());
}

} // namespace engine
