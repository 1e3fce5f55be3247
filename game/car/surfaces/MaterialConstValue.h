/*
 * Gives C++ names to the shader property names, so that code which reads or writes materials
 * shares one spelling. The strings have to match the shaders letter for letter, underscore
 * included; a constant can be renamed freely, its string cannot.
 */
#pragma once
#include "engine/values/NameId.h"

/// What the shaders of cars call their properties.
namespace game::MaterialConstValue {

using engine::NameId;

// SpinMaterial carries MainTex, ColorMap and BumpMap from one material to another, and
// MeshOnMaterialShadow writes its shadow texture to BaseTex.
inline constexpr NameId MainTex = "_MainTex", BaseTex = "_BaseTex", BumpMap = "_BumpMap", ColorMap = "_ColorMap", Color = "_Color";
inline constexpr NameId Cube = "_Cube", BlurCube = "_BlurCube", Shininess = "_Shininess", TintColor = "_TintColor";

inline constexpr NameId DecalTex = "_DecalTex", DecalATex = "_DecalATex", DecalTileTex = "_DecalTileTex", DecalTileATex = "_DecalTileATex";
inline constexpr NameId UseColorDecal = "_UseColorDecal", UseColorTiledDecal = "_UserColorTiledDecal";
inline constexpr NameId DecalColor = "_DecalColor", DecalColor1 = "_DecalColor1", DecalColor2 = "_DecalColor2",
                        DecalColor3 = "_DecalColor3";

inline constexpr NameId Center = "_Center", SampleDist = "_SampleDist", Strength = "_Strength", ChangedColor = "_ChangedColor";
inline constexpr NameId RTex = "_RTex", GTex = "_GTex", BTex = "_BTex", RMap = "_RMap", GMap = "_GMap", BMap = "_BMap";

inline constexpr NameId SporkDepth = "_SporkDepth", RimColor = "_RimColor", RimColorMode = "_RimColorMode";
inline constexpr NameId Spin = "_Spin";                       // of spokes, 0..1
inline constexpr NameId TileCount = "_TileCount", IsInvert = "_IsInvert";

} // namespace game::MaterialConstValue
