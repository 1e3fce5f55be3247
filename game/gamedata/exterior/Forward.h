#pragma once

namespace game {

class DecalData;
class TirePatternData;
class VinylsData;
class WheelPaintMaterialData;
class WheelRimDecalData;

} // namespace game
