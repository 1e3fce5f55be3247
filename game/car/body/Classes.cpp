/*
 * Puts the component classes of car bodies, wheels, garages and their sounds into the registry
 * that NamedClasses gives. AddCarBodyClasses is the only function here that can be called from
 * outside; it hands the registry to three static helpers in turn, and each adds one group. Add
 * takes the class as its template argument, so a new component needs both a line in one of these
 * lists and its header among the includes.
 */
#include "game/car/body/Classes.h"
#include "game/car/audio/CarAudioConstDatas.h"
#include "game/car/audio/CarAudioController.h"
#include "game/car/audio/EngineSynth.h"
#include "game/car/body/CarManager.h"
#include "game/car/body/EtcPartsPropety.h"
#include "game/car/body/ExhaustEffects.h"
#include "game/car/body/ExhaustPropety.h"
#include "game/car/body/ExteriorSpaces.h"
#include "game/car/body/GenericBodyPropety.h"
#include "game/car/body/HeadLightPropety.h"
#include "game/car/body/HoodPropety.h"
#include "game/car/body/LensFlareResizer.h"
#include "game/car/body/MaterialAttacher.h"
#include "game/car/body/Neon.h"
#include "game/car/body/SuspensionManager.h"
#include "game/car/body/TailLightPropety.h"
#include "game/car/garage/CarNameBoard.h"
#include "game/car/garage/GarageCarController.h"
#include "game/car/garage/InstancedGarageData.h"
#include "game/car/garage/NaturalCar.h"
#include "game/car/garage/VisualEngine.h"
#include "game/car/garage/WindAudioPlayer.h"
#include "game/car/wheels/FloaterConstDatas.h"
#include "game/car/wheels/TirePropety.h"
#include "game/car/wheels/WheelController.h"
#include "game/car/wheels/WheelManager.h"
#include "game/car/wheels/WheelPropety.h"
#include "game/car/wheels/WheelShaftController.h"

namespace game {

// ObjectSpace has no header of its own: it is declared beside ExteriorSpaces, which holds
// references to several of them, so both classes have to be in the registry for a car that uses
// either.
static void AddBodyParts(Classes& classes) {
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
    classes.Add<MaterialAttacher>();
    classes.Add<NeonFlash>();
    classes.Add<ObjectSpace>();
    classes.Add<SuspensionManager>();
    classes.Add<TailLightPropety>();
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

// Has to run before data that names one of these classes is read.
void AddCarBodyClasses() {
    AddBodyParts(NamedClasses());
    AddWheels(NamedClasses());
    AddGarageAndSounds(NamedClasses());
}

} // namespace game
