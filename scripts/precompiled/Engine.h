// The engine's ground floor, which all that stands on it includes, compiled once.
#pragma once
#include "engine/core/Engine.h"
#include "scripts/precompiled/Standard.h"
