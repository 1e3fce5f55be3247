/*
 * Turns entries of a JSON table into materials. `AddPackagedMaterials` registers a maker for each
 * entry, and `MakeMaterial` does the work when that maker is called, so errors in an entry show up
 * then. The shader comes first, because properties and keywords can only be set on a material that
 * has one.
 */
#include "engine/picture/things/MaterialTable.h"
#include "engine/assets/Resources.h"
#include "engine/values/Colour.h"

namespace engine {

static void SetByText(Material& material, const std::string& name, const JsonNode& value) {
    // `Set` ignores unknown names silently, so a misspelt one has to be caught here.
    if (!material.Has(name)) throw std::runtime_error("its shader has no " + name);
    if (value.kind() == JsonNode::Kind::Number) return material.Set(name, value.asFloat());
    if (value.kind() == JsonNode::Kind::List) {
        Vector4 vector(0);
        // Missing numbers stay 0 and those after the fourth are ignored: [1, 0.5] becomes (1, 0.5,
        // 0, 0).
        for (size_t i = 0; i < std::min<size_t>(value.size(), 4); ++i) vector[int(i)] = value[i].asFloat();
        return material.Set(name, vector);
    }
    const std::string text = value.asText();
    // Colours are tried first; only text that is not a colour is looked up as a texture.
    if (const auto colour = ParseColour(text)) return material.Set(name, *colour);
    const auto texture = PackagedResources().GetNamed<Texture>(text);
    if (!texture) throw std::runtime_error(name + " is neither a colour nor a picture: " + text);
    material.Set(name, texture);
}

static void SwitchOn(Material& material, const std::string& keyword) {
    material.keyword(keyword, true);
    // Reads the keyword back, because switching on one that the shader lacks changes nothing.
    if (!material.keyword(keyword)) throw std::runtime_error("its shader has no keyword " + keyword);
}

Ref<Material> MakeMaterial(const JsonNode& entry) {
    auto material = NewAsset<Material>(entry["shader"].asText());
    // Without a shader each property would throw, so the rest of the entry is skipped.
    if (!material->shader()) return material;
    for (const auto& [name, value] : entry.items()) {
        if (name == "shader") continue;
        if (name == "queue") material->queue(value.asInt());
        else if (name == "keywords")
            for (const auto& [key, keyword] : value.items()) SwitchOn(*material, keyword.asText());
        else SetByText(*material, name, value);
    }
    return material;
}

void AddPackagedMaterials() {
    static constexpr std::string_view file = "shaders/materials.json";
    if (!PackagedResources().HasFile(file)) return;
    const auto table = std::make_shared<JsonNode>(JsonNode::ParseObject(PackagedResources().Bytes(file)));
    for (const auto& [name, entry] : table->items()) {
        // `entry` is a reference into the table; the shared pointer in each maker keeps the table
        // alive for it.
        PackagedResources().AddMade("materials/" + name, [table, &entry = entry] { return MakeMaterial(entry); });
    }
}

} // namespace engine
