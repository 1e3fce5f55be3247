#pragma once
#include "engine/run/Pilot.h"

/// A finger goes on moving the knob of a slider while `leave` takes its screen away. Whether it hums even then.
bool HumsWithoutItsScreen(engine::Pilot& player, std::string_view knob, const std::function<void()>& leave);
