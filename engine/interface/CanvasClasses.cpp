/*
 * Sets up the canvas side of an engine. The fonts, found in the "fonts" folder of the data path,
 * and the canvas service go into the engine itself, while the component classes go into the list
 * that NamedClasses() returns; the attributes of areas come last.
 */
#include "engine/interface/AreaText.h"
#include "engine/interface/Canvas.h"
#include "engine/interface/CanvasGroup.h"
#include "engine/interface/CanvasService.h"
#include "engine/interface/ClipArea.h"
#include "engine/interface/FitToContent.h"
#include "engine/interface/Fonts.h"
#include "engine/interface/GridLayout.h"
#include "engine/interface/Image.h"
#include "engine/interface/KeepAspect.h"
#include "engine/interface/Label.h"
#include "engine/interface/LayoutSize.h"
#include "engine/interface/LineLayout.h"
#include "engine/interface/Outline.h"
#include "engine/interface/PictureMask.h"
#include "engine/interface/TextureImage.h"

namespace engine {

// The fold over the comma adds the classes one after the other, in the order in which they are
// listed.
template <class... T> static void AddCanvasClasses() { (NamedClasses().Add<T>(), ...); }

void AddCanvasServices(Engine& engine) {
    engine.Add<Fonts>(engine.setup.data / "fonts");
    engine.Add<CanvasService>();
    AddCanvasClasses<Area, Canvas, CanvasGroup, ClipArea, PictureMask, Image, TextureImage, Label, Shadow, Outline>();
    AddCanvasClasses<RowLayout, ColumnLayout, GridLayout, LayoutSize, FitToContent, KeepAspect>();
    AddAreaAttributes();
}

} // namespace engine
