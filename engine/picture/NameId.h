#pragma once
#include "engine/values/NameId.h"
#include "engine/values/Text.h"
