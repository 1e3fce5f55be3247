#pragma once

namespace game {

class AnimationCarController;
class BasicPartProperty;
class BodyColor;
class BodyKitPropety;
class BodyManager;
class BrakePropety;
class BurnoutSmoke;
class CarEffectController;
class CarEffectControllerInRace;
class CarManager;
class CarParticleController;
class EmblemMesh;
class EmblemTextureSet;
class EtcPartsPropety;
class ExhaustFire;
class ExhaustPropety;
class ExhaustSmoke;
class ExteriorSpaces;
class GarageCarController;
class GenericBodyPropety;
class HeadLightPropety;
class HoodPropety;
class IAbstractCarManager;
class ICarManager;
class InstancedGarageData;
class LensFlareResizer;
class MeshOnMaterial;
class MeshOnMaterialShadow;
class NeonFlash;
class NeonPropety;
class NumberPlateMesh;
class PartsResources;
class RearHatchProperty;
class RearSpoilerPropety;
class RoofscoupPropety;
class ShadowBillboard;
class StancePresetProperty;
class TailLightPropety;
class TirePropety;
class UnderNeonBillboard;
class VisualEngine;
class WheelController;
class WheelManager;
class WheelPropety;
class WheelShaftController;

} // namespace game
