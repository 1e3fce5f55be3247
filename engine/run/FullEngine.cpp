/*
 * Puts together the complete engine by adding each group of services to the base engine in its
 * constructor, so moving a call changes when those services get their turn.
 */
#include "engine/run/FullEngine.h"
#include "engine/animation/AnimationService.h"
#include "engine/assets/AssetServices.h"
#include "engine/device/Device.h"
#include "engine/files/FileServices.h"
#include "engine/input/Input.h"
#include "engine/interface/InterfaceServices.h"
#include "engine/picture/PictureServices.h"
#include "engine/run/Tools.h"
#include "engine/sound/Sounds.h"
#include "engine/space/Space.h"

namespace engine {

// Within a phase, services work in this order.
FullEngine::FullEngine(EngineSetup given) : Engine(std::move(given)) {
    AddFileServices(*this);
    AddAssetServices(*this);
    AddInputServices(*this);
    AddPictureServices(*this);
    AddSoundServices(*this);
    AddSpaceServices(*this);
    AddAnimationServices(*this);
    AddInterfaceServices(*this);
    AddDeviceServices(*this);
    // `given` has been moved away by now, so the settings are read from the engine's own `setup`.
    Add<ToolsOverlay>(setup.tools);
}

} // namespace engine
