#pragma once
#include <cstddef>

namespace models {

/// Show fills the picture in garages and cutscenes; Race is one of several cars on the road.
enum class Quality { Show, Race };

/// Triangles of a piece that may have `show` of them in the better quality.
constexpr size_t Triangles(Quality quality, size_t show) { return quality == Quality::Show ? show : show * 27 / 100; }

/// Sides of a round piece.
constexpr int Segments(Quality quality, int show) { return quality == Quality::Show ? show : show * 2 / 5; }

} // namespace models
