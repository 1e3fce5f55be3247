/*
 * Sets up the interface's share of the engine: it adds the services for fonts and canvases, then
 * registers the component classes for areas, graphics, text and layouts under their names.
 */
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/CanvasGroup.h"
#include "engine/interface/canvas/CanvasService.h"
#include "engine/interface/canvas/ClipArea.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/canvas/Outline.h"
#include "engine/interface/canvas/PictureMask.h"
#include "engine/interface/canvas/TextureImage.h"
#include "engine/interface/layout/FitToContent.h"
#include "engine/interface/layout/GridLayout.h"
#include "engine/interface/layout/KeepAspect.h"
#include "engine/interface/layout/LayoutSize.h"
#include "engine/interface/layout/LineLayout.h"
#include "engine/interface/text/AreaText.h"
#include "engine/interface/text/Fonts.h"
#include "engine/interface/text/Label.h"

namespace engine {

void AddCanvasServices(Engine& engine) {
    engine.Add<Fonts>(engine.setup.data / "fonts");
    // The service hooks itself to `Pictures` in its constructor and only if it finds it then, so
    // `Pictures` has to be there before this call.
    engine.Add<CanvasService>();
    NamedClasses().Add<Area, Canvas, CanvasGroup, ClipArea, PictureMask, Image, TextureImage, Label, Shadow, Outline>();
    NamedClasses().Add<RowLayout, ColumnLayout, GridLayout, LayoutSize, FitToContent, KeepAspect>();
    AddAreaAttributes();
}

} // namespace engine
