#pragma once

namespace game {

class BodyKitData;
class BodyMaterialData;
class BodyPaintMaterialData;
class CarData;
class DecalData;
class EmblemData;
class ExhaustData;
class GarageData;
class HeadLightData;
class HoodData;
class LightColorData;
class NeonData;
class NumberPlateData;
class RearHatchData;
class RearSpoilerData;
class RoofscoupData;
class StancePresetData;
class TailLightData;
class TirePatternData;
class VinylsData;
class WheelData;
class WheelPaintMaterialData;
class WheelRimDecalData;

} // namespace game
