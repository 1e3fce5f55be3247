#pragma once
#include "engine/values/NameId.h"
#include "engine/values/Vectors.h"
#include <functional>
#include <string>
#include <vector>

namespace engine {

/// What a material can set.
struct ShaderProperty {
    enum class Kind : uint8_t { Number, Colour, Vector, Matrix, Texture };
    std::string name;
    NameId id;
    Kind kind;
    size_t slot;                                              // among numbers, matrices or textures
    Vector4 first{0};                                         // value of a new material
    bool firstIsWhite = true;                                 // of a texture: white, else transparent
};

/// A shader as it is written:
///
///     queue 2000                        1000 background, 2000 solid, 3000 transparent
///     blend alpha                       none, alpha, add, multiply
///     cull none                         back, front, none
///     depth read                        write, read, none
///     keywords STRIPES WET              independent switches
///     number _Roughness 0.4             also: colour _Color #ffffff, vector _Wind 1 0 0 0, matrix, texture _MainTex white
///     uses Course/Air                   the same of `Course/Air.glsl`; its code, after `--- both`, stands before that of both parts
///     --- vertex                        GLSL; `content/shaders/Common.glsl` stands before it
///     --- fragment
///
/// Properties are used in the code by their names; `_MainTex` comes with `_MainTex_Place` (scale xy, offset zw).
struct ShaderText {
    enum class Blend : uint8_t { None, Alpha, Add, Multiply };
    enum class Cull : uint8_t { Back, Front, None };
    enum class Depth : uint8_t { Write, Read, None };

    int queue = 2000;
    Blend blend = Blend::None;
    Cull cull = Cull::Back;
    Depth depth = Depth::Write;
    bool castsShadow = true;
    std::vector<std::string> keywords;
    std::vector<ShaderProperty> properties;
    std::string vertex, fragment;

    /// Throws `std::runtime_error` with the line of a mistake. `open` gives the text of what the shader uses, by its name.
    static ShaderText Read(std::string_view text, const std::function<std::string(std::string_view name)>& open = {});
    /// What stands before the code of both parts: names of the properties and the set keywords.
    std::string Header(uint32_t variant) const;
};

} // namespace engine
