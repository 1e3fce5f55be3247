#include "game/car/Classes.h"
#include "game/car/assembler/SetParts.h"
#include "game/car/audio/CarAudioConstDatas.h"
#include "game/car/audio/CarAudioController.h"
#include "game/car/audio/EngineSynth.h"
#include "game/car/body/AnimationCarController.h"
#include "game/car/body/BodyManager.h"
#include "game/car/body/CarEffectControllerInRace.h"
#include "game/car/body/CarEffectPosititioning.h"
#include "game/car/body/CarManager.h"
#include "game/car/body/ExteriorSpaces.h"
#include "game/car/body/SuspensionManager.h"
#include "game/car/body/WheelShaftController.h"
#include "game/car/effects/BillboardProjectionAutoSetup.h"
#include "game/car/effects/BurnoutSmoke.h"
#include "game/car/effects/ExhaustEffects.h"
#include "game/car/effects/LensFlareResizer.h"
#include "game/car/effects/Neon.h"
#include "game/car/garage/CarNameBoard.h"
#include "game/car/garage/GarageCarController.h"
#include "game/car/garage/InstancedGarageData.h"
#include "game/car/garage/NaturalCar.h"
#include "game/car/garage/VisualEngine.h"
#include "game/car/garage/WindAudioPlayer.h"
#include "game/car/parts/BodyKitPropety.h"
#include "game/car/parts/EtcPartsPropety.h"
#include "game/car/parts/ExhaustPropety.h"
#include "game/car/parts/GenericBodyPropety.h"
#include "game/car/parts/HeadLightPropety.h"
#include "game/car/parts/HoodPropety.h"
#include "game/car/parts/RearHatchProperty.h"
#include "game/car/parts/RearSpoilerPropety.h"
#include "game/car/parts/RoofscoupPropety.h"
#include "game/car/parts/ScalableTransform.h"
#include "game/car/parts/TailLightPropety.h"
#include "game/car/surfaces/MaterialAttacher.h"
#include "game/car/surfaces/RaceMesh.h"
#include "game/car/surfaces/SetPartsResources.h"
#include "game/car/wheels/BrakePropety.h"
#include "game/car/wheels/FloaterConstDatas.h"
#include "game/car/wheels/TirePropety.h"
#include "game/car/wheels/WheelController.h"
#include "game/car/wheels/WheelManager.h"
#include "game/car/wheels/WheelPropety.h"

namespace game {

/// The assembler, and what the content describes for it.
static void AddAssembler(Classes& classes) {
    classes.Add<BgmData>();
    classes.Add<BodyKitData>();
    classes.Add<BodyMaterialData>();
    classes.Add<BodyPaintMaterialData>();
    classes.Add<CarData>();
    classes.Add<EmblemData>();
    classes.Add<ExhaustData>();
    classes.Add<GarageData>();
    classes.Add<HeadLightData>();
    classes.Add<HoodData>();
    classes.Add<LightColorData>();
    classes.Add<NeonData>();
    classes.Add<NumberPlateData>();
    classes.Add<RearHatchData>();
    classes.Add<RearSpoilerData>();
    classes.Add<RoofscoupData>();
    classes.Add<SetParts>();
    classes.Add<SetPartsResources>();
    classes.Add<StancePresetData>();
    classes.Add<TailLightData>();
    classes.Add<WheelData>();
}

/// The body, its parts and their effects.
static void AddBody(Classes& classes) {
    classes.Add<AnimationCarController>();
    classes.Add<BillboardProjectionAutoSetup>();
    classes.Add<BodyKitPropety>();
    classes.Add<BodyManager>();
    classes.Add<BrakePropety>();
    classes.Add<BurnoutSmoke>();
    classes.Add<CarDetail>();
    classes.Add<CarEffectController>();
    classes.Add<CarEffectControllerInRace>();
    classes.Add<CarEffectPosititioning>();
    classes.Add<CarManager>();
    classes.Add<EtcPartsPropety>();
    classes.Add<ExhaustFire>();
    classes.Add<ExhaustPropety>();
    classes.Add<ExhaustSmoke>();
    classes.Add<ExteriorSpaces>();
    classes.Add<GenericBodyPropety>();
    classes.Add<HeadLightPropety>();
    classes.Add<HoodPropety>();
    classes.Add<LensFlareResizer>();
    classes.Add<LightBillboard>();
    classes.Add<MaterialAttacher>();
    classes.Add<NeonFlash>();
    classes.Add<ObjectSpace>();
    classes.Add<RaceMesh>();
    classes.Add<RearHatchProperty>();
    classes.Add<RearSpoilerPropety>();
    classes.Add<RoofscoupPropety>();
    classes.Add<ScalableTransform>();
    classes.Add<ShadowBillboard>();
    classes.Add<SuspensionManager>();
    classes.Add<TailLightPropety>();
    classes.Add<UnderNeonBillboard>();
}

static void AddWheels(Classes& classes) {
    classes.Add<FloaterConstDatas>();
    classes.Add<TirePropety>();
    classes.Add<WheelController>();
    classes.Add<WheelManager>();
    classes.Add<WheelPropety>();
    classes.Add<WheelShaftController>();
}

static void AddGarageAndSounds(Classes& classes) {
    classes.Add<CarAudioConstDatas>();
    classes.Add<CarAudioController>();
    classes.Add<CarNameBoard>();
    classes.Add<EngineSynthAudioClip>();
    classes.Add<EngineSynthAudioSource>();
    classes.Add<GarageCarController>();
    classes.Add<InstancedGarageData>();
    classes.Add<NaturalCar>();
    classes.Add<VisualEngine>();
    classes.Add<WindAudioPlayer>();
}

void AddCarClasses() {
    AddAssembler(NamedClasses());
    AddBody(NamedClasses());
    AddWheels(NamedClasses());
    AddGarageAndSounds(NamedClasses());
}

} // namespace game
