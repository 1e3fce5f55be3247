/*
 * Marks its canvas's order whenever a clip area is enabled or disabled.
 */
#include "engine/interface/ClipArea.h"
#include "engine/interface/Canvas.h"

namespace engine {

void ClipArea::OnEnabled() { MarkCanvasOrder(object()); }
void ClipArea::OnDisabled() { MarkCanvasOrder(object()); }

} // namespace engine
