#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/DropDown.h"
#include "engine/interface/controls/EventSystem.h"
#include "engine/interface/controls/Gesture.h"
#include "engine/interface/controls/InputField.h"
#include "engine/interface/controls/ScrollView.h"
#include "engine/interface/controls/Toggle.h"
#include "engine/interface/controls/TouchService.h"

namespace engine {

template <class... T> static void AddAll() { (NamedClasses().Add<T>(), ...); }

void AddTouchServices(Engine& engine) {
    engine.Add<TouchService>();
    AddAll<EventSystem, GraphicRaycaster, Button, Toggle, ToggleGroup, Slider, ScrollBar, DropDown, InputField, ScrollView>();
    AddAll<TapGesture, LongTapGesture, SwipeGesture, TouchArea>();
}

} // namespace engine
