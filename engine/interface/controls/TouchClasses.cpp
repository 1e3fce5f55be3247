/*
 * Adds the touch service to the engine and enters the component classes for touching among the
 * named classes.
 */
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/DropDown.h"
#include "engine/interface/controls/EventSystem.h"
#include "engine/interface/controls/Gesture.h"
#include "engine/interface/controls/InputField.h"
#include "engine/interface/controls/ScrollView.h"
#include "engine/interface/controls/Toggle.h"
#include "engine/interface/controls/TouchService.h"

namespace engine {

void AddTouchServices(Engine& engine) {
    // The event system and the raycaster call this service when they are disabled, so it must
    // exist while they do.
    engine.Add<TouchService>();
    NamedClasses().Add<EventSystem, GraphicRaycaster, Button, Toggle, ToggleGroup, Slider, ScrollBar, DropDown, InputField, ScrollView>();
    NamedClasses().Add<TapGesture, LongTapGesture, SwipeGesture, TouchArea>();
}

} // namespace engine
