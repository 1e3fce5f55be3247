/*
 * Registers a maker for each entry of a packaged table, which cuts a sprite out of its page when
 * it is called. Without the table nothing is registered.
 */
#include "engine/picture/things/SpriteTable.h"
#include "engine/assets/Resources.h"
#include "engine/data/JsonNode.h"
#include "engine/picture/things/Sprite.h"

namespace engine {

// The table counts pixels from the top.
static Ref<Object> MakeSprite(const JsonNode& entry) {
    const auto page = PackagedResources().Get<Texture>(entry["page"].asText());
    if (!page) return nullptr;
    const JsonNode &rect = entry["rect"], &border = entry["border"], &pivot = entry["pivot"];
    const float height = rect[size_t(3)].asFloat();
    const auto number = [](const JsonNode& list, size_t index) { return list[index].asFloat(); };
    // On a page 256 high, a rect 10 from the top and 20 high starts at 256 - 10 - 20 = 226 from
    // below.
    const Rect place{number(rect, 0), float(page->height()) - number(rect, 1) - height, number(rect, 2), height};
    auto sprite = NewAsset<Sprite>(page, place, entry["scale"].asFloat());
    // The table lists left, top, right, bottom, so the second and fourth change places.
    sprite->border = {number(border, 0), number(border, 3), number(border, 2), number(border, 1)};
    sprite->pivot = {number(pivot, 0), number(pivot, 1)};
    return sprite;
}

void AddPackagedSprites() {
    if (!PackagedResources().HasFile("pictures/sprites.json")) return;
    // Shared by the makers, which outlive this function.
    const auto table = std::make_shared<JsonNode>(JsonNode::Parse(PackagedResources().Bytes("pictures/sprites.json")));
    for (size_t i = 0; i < table->size(); ++i)
        PackagedResources().AddMade((*table)[i]["name"].asText(), [table, i] { return MakeSprite((*table)[i]); });
}

} // namespace engine
