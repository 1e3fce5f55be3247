#pragma once
#include "engine/core/SceneObject.h"

namespace engine {

/// Reads the places of interface objects as templates write them, in units of the canvas, y upwards:
///
///     fill [left top right bottom]                    insets
///     top-left x y width height                       any of the nine places: anchors and pivot both lie there
///     wide-top | wide-center | wide-bottom y height [left right]
///     tall-left | tall-center | tall-right x width [top bottom]
///
/// False: the text is no such thing, and the object stays as it was.
bool ReadRect(SceneObject& object, std::string_view text);

/// `rect`, and for anything else `anchors="x0 y0 x1 y1"`, `pivot="x y"`, `at="x y"`, `extent="w h"`.
void AddAreaAttributes();

} // namespace engine
