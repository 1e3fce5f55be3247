#pragma once
#include "engine/values/Rect.h"

namespace engine {

/// A light beside the sun, as shaders read it.
struct Lamp {
    static constexpr size_t most = 8;                         // that shine on one thing

    Vector4 place;                                            // w: 1 / range²; 0 for directional ones, which stand very far away
    Vector4 colour;                                           // w: cosine of half the cone
    Vector4 way;                                              // w: 1 / softness of the cone's edge

    /// Whether its light may fall on something in there.
    bool Reaches(const Bounds& bounds) const;
};

/// What all shaders may read of the present camera, its light and air; the block `View` of `Common.glsl`, field by field.
struct ViewValues {
    Matrix4 toClip, fromClip, toShadow;
    Vector4 eye;                                              // w: game time, from 0 again every 255 s
    Vector4 screen;                                           // width, height in pixels; units a pixel at distance 1; 1 if flat
    Vector4 lens;                                             // near, far; lower left corner of the camera's part, in pixels
    Vector4 ambient[3];                                       // sky, equator, ground
    Vector4 fogColour;                                        // w: density
    Vector4 fogRange;                                         // start, end, 1 if there is fog
    Vector4 sun;                                              // the way to it; w: strength of its shadow
    Vector4 sunColour;
    Vector4 shadow;                                           // 1 / pixels, units of a pixel, depth in units
    Vector4 reflection;                                       // cosine and sine of its turn, strength
    Vector4 diffuse[9];                                       // see `SkyFile`
};

} // namespace engine
