#include "game/car/assembler/PartsDatas.h"

namespace game {

void SceneObjectData::fields(Fields& f) { f("m_SceneObject", *sceneObject); }

void WheelData::fields(Fields& f) {
    SceneObjectData::fields(f);
    f("useSporkRimColor", *useSporkRimColor)("useRimRimColor", *useRimRimColor)("useFloaterRimColor", *useFloaterRimColor);
    f("useFloater", *useFloater);
}

void ExhaustData::fields(Fields& f) {
    SceneObjectData::fields(f);
    f("m_CenterExhaust", *centerExhaust);
}

void BodyPaintMaterialData::fields(Fields& f) {
    MaterialData::fields(f);
    f("simpleMaterial", *simpleMaterial);
}

} // namespace game
