/*
 * Adds the touch service to an engine and registers the classes of controls and gestures with
 * NamedClasses(). Both lists pass through one template, whose comma fold adds the classes in the
 * order written.
 */
#include "engine/interface/Button.h"
#include "engine/interface/DropDown.h"
#include "engine/interface/EventSystem.h"
#include "engine/interface/Gesture.h"
#include "engine/interface/InputField.h"
#include "engine/interface/ScrollView.h"
#include "engine/interface/Toggle.h"
#include "engine/interface/TouchService.h"

namespace engine {

template <class... T> static void AddAll() { (NamedClasses().Add<T>(), ...); }

void AddTouchServices(Engine& engine) {
    engine.Add<TouchService>();
    AddAll<EventSystem, GraphicRaycaster, Button, Toggle, ToggleGroup, Slider, ScrollBar, DropDown, InputField, ScrollView>();
    AddAll<TapGesture, LongTapGesture, SwipeGesture, TouchArea>();
}

} // namespace engine
