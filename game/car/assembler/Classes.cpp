#include "game/car/assembler/Classes.h"
#include "game/car/assembler/SetParts.h"
#include "game/car/assembler/SetPartsResources.h"
#include "game/car/components/AnimationCarController.h"
#include "game/car/components/BillboardProjectionAutoSetup.h"
#include "game/car/components/BodyKitPropety.h"
#include "game/car/components/BodyManager.h"
#include "game/car/components/BrakePropety.h"
#include "game/car/components/BurnoutSmoke.h"
#include "game/car/components/CarEffectControllerInRace.h"
#include "game/car/components/CarEffectPosititioning.h"
#include "game/car/components/RaceMesh.h"
#include "game/car/components/RearHatchProperty.h"
#include "game/car/components/RearSpoilerPropety.h"
#include "game/car/components/RoofscoupPropety.h"
#include "game/car/components/ScalableTransform.h"

namespace game {

static void AddRecords(Classes& classes) {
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
    classes.Add<SetPartsResources>();
    classes.Add<StancePresetData>();
    classes.Add<TailLightData>();
    classes.Add<WheelData>();
}

void AddCarAssemblerClasses() {
    AddRecords(NamedClasses());
    NamedClasses().Add<AnimationCarController>();
    NamedClasses().Add<BillboardProjectionAutoSetup>();
    NamedClasses().Add<BodyKitPropety>();
    NamedClasses().Add<BodyManager>();
    NamedClasses().Add<BrakePropety>();
    NamedClasses().Add<BurnoutSmoke>();
    NamedClasses().Add<CarDetail>();
    NamedClasses().Add<CarEffectController>();
    NamedClasses().Add<CarEffectControllerInRace>();
    NamedClasses().Add<CarEffectPosititioning>();
    NamedClasses().Add<LightBillboard>();
    NamedClasses().Add<RaceMesh>();
    NamedClasses().Add<RearHatchProperty>();
    NamedClasses().Add<RearSpoilerPropety>();
    NamedClasses().Add<RoofscoupPropety>();
    NamedClasses().Add<ScalableTransform>();
    NamedClasses().Add<SetParts>();
    NamedClasses().Add<ShadowBillboard>();
    NamedClasses().Add<UnderNeonBillboard>();
}

} // namespace game
