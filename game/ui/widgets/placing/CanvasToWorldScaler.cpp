/*
 * Divides the wanted scale by that of a canvas above, so that the two cancel out: 1 below a canvas
 * scaled to 0.5 becomes 2.
 */
#include "game/ui/widgets/placing/CanvasToWorldScaler.h"
#include "engine/interface/canvas/Canvas.h"

namespace game {

void CanvasToWorldScaler::ApplyScale() {
    const auto canvas = object().GetAbove<Canvas>(Inactive::Too);
    object().scale(canvas ? _outCanvasLocalScale / canvas->object().scale() : _outCanvasLocalScale);
}

// OnStart applies the scale in every mode; this repeats it on each enabling.
void CanvasToWorldScaler::OnEnabled() {
    if (_updateMode == UpdateMode::OnEnable) ApplyScale();
}

void CanvasToWorldScaler::OnUpdate() {
    if (_updateMode == UpdateMode::OnUpdate) ApplyScale();
}

void CanvasToWorldScaler::fields(Fields& f) {
    Component::fields(f);
    f("_outCanvasLocalScale", _outCanvasLocalScale)("_updateMode", _updateMode);
}

} // namespace game
