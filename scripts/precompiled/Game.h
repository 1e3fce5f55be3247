// What nearly every file of the game includes, compiled once.
#pragma once
#include "engine/assets/Resources.h"
#include "engine/values/Format.h"
#include "game/foundation/Game.h"
#include "scripts/precompiled/Standard.h"
