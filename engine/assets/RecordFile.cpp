/*
 * Turns the bytes of one file into a new record: it finds the class, makes an empty object and
 * fills it from JSON or, for other extensions, from XML.
 */
#include "engine/assets/RecordFile.h"
#include "engine/assets/Asset.h"
#include "engine/data/TemplateReader.h"

namespace engine {

Ref<Object> ReadRecordFile(std::string_view className, const std::string& file, const std::string& bytes) {
    const ClassInfo* info = NamedClasses().Find(className);
    if (!info && file.ends_with(".xml")) info = NamedClasses().Find(XmlText({bytes, file}).root().name());
    // A class that is abstract or lacks a default constructor has no `make`; components are
    // refused even if they have one.
    if (!info || !info->make || info->isComponent) throw std::runtime_error(file + ": there is no class " + std::string(className));
    const Ref<Object> record = info->make();
    if (auto* asset = dynamic_cast<Asset*>(record.get())) asset->assetClass = info;
    try {
        if (file.ends_with(".json")) FromJson(bytes, *record);
        else ReadRecord({bytes, file}, FieldValue::Of(*record), [](const std::string& mistake) { Log(LogKind::Error, mistake); });
    } catch (...) {
        // A half-filled record must not outlive the error.
        Destroy(record);
        throw;
    }
    return record;
}

} // namespace engine
