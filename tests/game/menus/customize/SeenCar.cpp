/*
 * Turns a car into a list of drawn pieces and tells two such lists apart. SeenOf walks the active
 * objects below the car, records meshes, sprites and lights with their numbers, adds the tyre
 * smoke and sorts by name. Difference then compares the lists place by place, which relies on that
 * order.
 */
#include "tests/game/menus/customize/SeenCar.h"
#include "engine/picture/drawers/SkinnedDrawer.h"
#include "engine/picture/drawers/SpriteDrawer.h"
#include "engine/picture/things/Light.h"
#include "engine/values/Format.h"
#include "game/car/body/CarManager.h"

using namespace game;

static bool IsNear(float a, float b) { return std::abs(a - b) < 0.001f; }
// Names must match exactly, numbers only within the tolerance. Lists of different length are never
// alike.
static bool IsLike(const Seen& a, const Seen& b) { return a.what == b.what && std::ranges::equal(a.numbers, b.numbers, IsNear); }

std::vector<Seen> SeenOf(const SceneObject& car) {
    std::vector<Seen> pieces;
    const auto visit = [&](auto& self, const SceneObject& object) -> void {
        // An inactive object hides all below it, while one whose drawer is merely disabled still
        // has its children visited.
        if (!object.isActive()) return;
        if (const auto drawer = object.Get<MeshDrawer>(); drawer && drawer->enabled() && drawer->mesh) {
            Seen piece{Format("{0} {1} of {2} corners", object.name, drawer->mesh->name, int(drawer->mesh->vertices().size())), {}};
            const auto add = [&](auto... values) { piece.numbers.insert(piece.numbers.end(), {float(values)...}); };
            // The place is taken relative to the car, so that a second car standing elsewhere can
            // be compared. Sizes lose their sign below, so a mirrored scale of -1 counts as 1.
            const Vector3 at = car.ToLocal(object.worldPosition()), size = object.worldScale();
            const Vector3 ahead = object.forward(), extent = drawer->mesh->bounds().size();
            add(at.x, at.y, at.z, std::abs(size.x), std::abs(size.y), std::abs(size.z), ahead.x, ahead.y, ahead.z, extent.x, extent.y,
                extent.z);
            if (const auto shape = dynamic_cast<SkinnedDrawer*>(drawer.get()))
                for (size_t i = 0; i < 3; ++i) add(shape->weight(i) / 100);
            for (const auto& material : drawer->materials()) {
                if (!material) continue;
                if (material->shader()->name == "Car/GroundLight") {
                    // Replaces all that was gathered for this piece, its mesh name and place
                    // included. An _Alpha of 0.3 and one of 0.8 both give "Neon on", and 0 gives
                    // "Neon off".
                    piece = {"Neon " + std::string(material->Get<float>("_Alpha") > 0 ? "on" : "off"), {}};
                    continue;
                }
                piece.what += " | " + material->shader()->name;
                for (const Vector4& value : material->numbers()) add(value.x, value.y, value.z, value.w);
                for (const auto& texture : material->textures()) piece.what += " " + (texture.texture ? texture.texture->name : "-");
            }
            pieces.push_back(std::move(piece));
        }
        const auto addColor = [&](const std::string& what, Colour c) { pieces.push_back({what, {c.r, c.g, c.b, c.a}}); };
        if (const auto sprite = object.Get<SpriteDrawer>(); sprite && sprite->enabled() && sprite->sprite)
            addColor(sprite->sprite->name, sprite->colour);
        if (const auto light = object.Get<Light>()) addColor("Light", light->colour);
        for (const auto& child : object.children()) self(self, *child);
    };
    visit(visit, car);
    const Colour smoke = car.Get<CarManager>()->tireSmokeColor;
    pieces.push_back({"Smoke", {smoke.r, smoke.g, smoke.b}});
    // Sorted so that the order of differently named objects in the tree does not count. Pieces of
    // the same name keep the order in which they were met.
    std::ranges::stable_sort(pieces, {}, &Seen::what);
    return pieces;
}

std::string Difference(const std::vector<Seen>& before, const std::vector<Seen>& after) {
    std::string text;
    for (size_t i = 0; i < std::max(before.size(), after.size()); ++i) {
        // Ends the report at the shorter list: with 5 and 6 pieces, the first 5 are compared and
        // then the two counts are told.
        if (i >= before.size() || i >= after.size()) return text + Format("{0} pieces, then {1}", int(before.size()), int(after.size()));
        if (IsLike(before[i], after[i])) continue;
        text += before[i].what == after[i].what ? before[i].what : before[i].what + " -> " + after[i].what;
        // The number in brackets is the place in numbers. For a mesh, 0 to 2 are its position, 3
        // to 5 its scale, 6 to 8 its direction and 9 to 11 its extent, so "[1] 0 -> 0.1" is a move
        // along y.
        for (size_t n = 0; n < std::min(before[i].numbers.size(), after[i].numbers.size()); ++n)
            if (!IsNear(before[i].numbers[n], after[i].numbers[n]))
                text += Format(" [{0}] {1} -> {2}", int(n), before[i].numbers[n], after[i].numbers[n]);
        text += "\n";
    }
    return text;
}
