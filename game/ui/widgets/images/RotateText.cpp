#include "game/ui/widgets/images/RotateText.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Text.h"
#include "game/words/CommonWords.h"

namespace game {

void RotateText::ModifyMesh(std::vector<CanvasVertex>& vertices) {
    const auto label = Get<Label>();
    if (!label) return;
    const std::u32string characters = ToCodePoints(label->text());
    const std::u32string upright = ToCodePoints(CommonWord.ETC.nonrotatableCharacters.text() + nonrotatableCharacters);
    for (size_t k = 0; k < vertices.size() / 6 && !characters.empty(); ++k) {             // outlines have copied them
        if (upright.find(characters[k % characters.size()]) != upright.npos) continue;
        const auto quad = vertices.begin() + std::ptrdiff_t(k * 6);
        const Vector3 middle = (quad[0].position + quad[3].position) / 2.f;
        for (auto corner = quad; corner != quad + 6; ++corner) {
            const Vector3 way = corner->position - middle;
            corner->position = middle + Vector3(-way.y, way.x, 0);
        }
    }
}

void RotateText::fields(Fields& f) {
    MeshModifier::fields(f);
    f("nonrotatableCharacters", nonrotatableCharacters);
}

} // namespace game
