#pragma once

namespace game {

// body
class BodyColor;
class CarManager;
class CarParticleController;
class EmblemMesh;
class EmblemTextureSet;
class EtcPartsPropety;
class ExhaustFire;
class ExhaustPropety;
class ExhaustSmoke;
class ExteriorSpaces;
class GenericBodyPropety;
class HeadLightPropety;
class HoodPropety;
class ICarManager;
class LensFlareResizer;
class MeshOnMaterial;
class MeshOnMaterialShadow;
class NeonFlash;
class NeonPropety;
class NumberPlateMesh;
class PartsResources;
class TailLightPropety;

// wheels
class TirePropety;
class WheelController;
class WheelManager;
class WheelPropety;
class WheelShaftController;

// garage
class GarageCarController;
class IAbstractCarManager;
class InstancedGarageData;
class VisualEngine;

// components
class AnimationCarController;
class BasicPartProperty;
class BodyKitPropety;
class BodyManager;
class BrakePropety;
class BurnoutSmoke;
class CarEffectController;
class CarEffectControllerInRace;
class RearHatchProperty;
class RearSpoilerPropety;
class RoofscoupPropety;
class ShadowBillboard;
class StancePresetProperty;
class UnderNeonBillboard;

} // namespace game
