/*
 * Stores whether the masking graphic is seen itself and has the canvas order marked whenever the
 * mask is switched.
 */
#include "engine/interface/canvas/PictureMask.h"
#include "engine/core/Fields.h"
#include "engine/interface/canvas/Canvas.h"

namespace engine {

void PictureMask::fields(Fields& f) {
    Component::fields(f);
    f("showGraphic", m_ShowGraphic);
}

void PictureMask::OnEnabled() { MarkCanvasOrder(object()); }
void PictureMask::OnDisabled() { MarkCanvasOrder(object()); }

} // namespace engine
