#pragma once
#include "tools/models/Mesh.h"

namespace models {

/// Where the texture coordinates of a car lie, so that one picture can be laid over the whole body.
///
/// The picture is a square of 6 x 6 metres, the same for all cars. Nothing is stretched, and what is written on it reads
/// from left to right on the car. Metres from the picture's upper left corner:
///
///     down        across
///     0.0 - 1.4   0 - 6   left flank, nose to the left;   the ground is 1.45 down, the middle of the wheelbase 3 across
///     1.4 - 2.8   0 - 6   right flank, nose to the right; the ground is 2.85 down
///     2.8 - 4.8   0 - 6   from above, nose to the left;   the car's middle line is 3.8 down, its left side the lower one
///     4.8 - 6.0   0 - 2   front, middle line 1 across;    the ground is 6.15 down
///     4.8 - 6.0   2 - 4   rear, middle line 3 across;     the ground is 6.15 down
///
/// Flanks, top and ends meet where the sheet metal turns by 45 degrees. A band that runs round the car at a fixed distance
/// from its middle is one straight bar across the first three strips.
///
/// A wheel has a picture of its own: 0.8 x 0.8 metres seen from outside, the axle in the middle.
enum class VinylPart : uint8_t { LeftFlank, RightFlank, Top, Front, Rear, Wheel };

VinylPart VinylPartOf(const Mesh& mesh, const Face& face);

/// Texture coordinates, (0, 0) in the upper left corner.
glm::vec2 VinylPlace(VinylPart part, glm::vec3 position);

} // namespace models
