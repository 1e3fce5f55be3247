#pragma once
#include "engine/core/Fields.h"
#include "engine/core/FrameTask.h"
#include "engine/core/PerRun.h"
#include "engine/core/SceneObject.h"
#include "engine/core/Signal.h"

/// The game itself. It stands on the engine's names without repeating where they come from.
namespace game {

using namespace engine;

class CurrentDatas;
class MainManagements;
class SetParts;
class StatusDataBase;

} // namespace game
