#include "game/ui/dialogs/TypedText.h"
#include "engine/interface/text/Label.h"

namespace game {

int TypedText::length() const {
    const auto characters = ReadTags(Get<Label>()->text());
    return int(std::count_if(characters.begin(), characters.end(), [](const StyledCharacter& character) { return !character.isTag; }));
}

void TypedText::shown(int letters) {
    m_Shown = letters;
    Mark();
}

void TypedText::ModifyMesh(std::vector<CanvasVertex>& vertices) {
    static constexpr size_t verticesOfCharacter = 6;          // tags have theirs too
    int letters = 0;
    size_t seen = 0;
    for (const StyledCharacter& character : ReadTags(Get<Label>()->text())) {
        if (!character.isTag && ++letters > m_Shown) break;
        seen += verticesOfCharacter;
    }
    if (seen < vertices.size()) vertices.resize(seen);
}

} // namespace game
