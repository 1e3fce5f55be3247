#include "engine/run/Pilot.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/customize/exterior/MenuGUI_Menu_Customize_Exterior.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "tests/showroom/Showroom.h"

using namespace game;

/// The editor with that car, after these taps. The player owns every part there is.
static void OpenEditor(const std::string& carId, const std::vector<std::string>& taps) {
    MakeRich();
    ServerSaveData& save = *StatusDataBase::current();
    if (!save.carState.ContainsId(carId)) save.carState.Add(std::make_shared<CarState>(carId));
    for (const auto& part : MasterDataManager::exteriors())
        save.exteriorState.AddOrIgnore(std::make_shared<ExteriorPartsState>(part->id()));
    const int index = save.carState.IdOfIndex(carId);
    OpenScreen("Menu_MenuList");
    MenuGUIRoot::current()->LoadScreenContent<MenuGUI_Menu_Customize_Exterior>(
        "Menu_Customize_Exterior", [index](MenuGUI_Menu_Customize_Exterior& editor, bool) { editor.currentEditCarIndex = index; });
    Pilot player(Engine::Running(), 0.1);
    player.WaitFor<MenuGUI_Menu_Customize_Exterior>()
        .WaitFor([] { return MenuGUIContentBase::current()->isScreenControlPossible(); }, 30, "the editor")
        .Wait(1);
    for (const std::string& tap : taps) player.Tap(tap).Wait(1);
}

void AddExteriorExhibits(std::vector<Showroom::Exhibit>& exhibits) {
    const std::string car = "CAR_00000004", next = "Pages/Right";
    const auto way = [](int place) { return "Ways/Rows/" + std::to_string(place / 2) + "/" + std::to_string(place % 2 + 1); };
    const auto add = [&](const char* name, const std::string& carId, std::vector<std::string> taps) {
        exhibits.push_back({std::string("exterior-") + name, [=] { OpenEditor(carId, taps); }});
    };
    add("tree", car, {});
    add("parts", car, {way(4), "Parts/Rows/1/2"});
    add("material", "CAR_00000001", {way(1), "Install", "Materials/Rows/1"});
    add("visual", car, {next});
    add("colour", "CAR_00000006", {next, way(0), way(1)});
    add("palette", "CAR_00000006", {next, way(0), way(1), "Palette", "Given2/3", "OfMaterial", "Colour1"});
    add("two-colours", "CAR_00000003", {next, way(1), way(1), way(1), "Colour2"});
    add("stance", "CAR_00000008", {next, next, way(2), way(0), "Value/Slider"});
    add("reset", car, {"Reset"});
}
