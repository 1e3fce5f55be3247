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

/// What the engine knows of a thing that it draws. A software driver works out all of a shader for each pixel, so there the shader is
/// compiled without what does not count for the thing; graphics cards get one variant with everything.
enum ShaderFact : uint32_t {
    FactFog = 1 << 8,                                         // beside the bits of the keywords
    FactSun = 1 << 9,
    FactShadow = 1 << 10,                                     // of what stands in the sun
    FactLamps = 1 << 11,
    FactMirrors = 1 << 12,                                    // the thing mirrors its surroundings
    AllFacts = FactFog | FactSun | FactShadow | FactLamps | FactMirrors,
};

/// A shader as it is written:
///
///     queue 2000                        1000 background, 2000 solid, 3000 transparent
///     blend alpha                       none, alpha, add, multiply
///     cull none                         back, front, none
///     depth read                        write, read, none
///     keywords STRIPES WET              independent switches; with LIT, light and surroundings count for it (`ShaderFact`)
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
    /// What stands before the code of both parts: names of the properties, the set keywords and the facts.
    std::string Header(uint32_t variant) const;
};

} // namespace engine
