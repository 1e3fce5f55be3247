#pragma once
#include "engine/picture/device/Pixels.h"

namespace content {

struct Source;

/// Draws an SVG in the size it states, or `larger` times as large. Throws a Mistake where it isn't one, states no size or holds
/// text, which would look different on each machine.
engine::Pixels DrawSvg(const Source& source, std::string_view text, int larger = 1);
/// Throws a Mistake for what is no PNG.
engine::Pixels ReadPng(const Source& source, std::string_view bytes);
/// Like its `ToPng`, but a smaller file, which takes longer: for what is downloaded.
std::string ToSmallPng(const engine::Pixels& picture);

/// Gives transparent pixels the colour of the nearest visible ones, so that no foreign colour shows at soft edges
/// when the picture is drawn smaller or larger.
void BleedColours(engine::Pixels& picture);

/// Copies a picture into a page; x and y are counted from the upper left corner. Its outermost pixels are repeated `edge` times
/// around it.
void Place(const engine::Pixels& picture, engine::Pixels& page, int x, int y, int edge);

} // namespace content
