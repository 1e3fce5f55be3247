/*
 * Has the canvas order marked whenever the cut is switched on or off.
 */
#include "engine/interface/canvas/ClipArea.h"
#include "engine/interface/canvas/Canvas.h"

namespace engine {

void ClipArea::OnEnabled() { MarkCanvasOrder(object()); }
void ClipArea::OnDisabled() { MarkCanvasOrder(object()); }

} // namespace engine
