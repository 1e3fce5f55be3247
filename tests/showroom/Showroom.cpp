#include "tests/showroom/Showroom.h"
#include "engine/assets/Resources.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/text/Label.h"
#include "engine/run/Pilot.h"
#include "game/net/ServerSettings.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/words/Word.h"
#include "tests/world/GameWorld.h"
#include <iostream>

using namespace game;

Showroom::Showroom(Engine& engine) : m_Engine(engine) {
    AddCarExhibits(m_Exhibits);
    AddPartExhibits(m_Exhibits);
    AddCourseExhibits(m_Exhibits);
    AddDialogExhibits(m_Exhibits);
    AddFilmExhibits(m_Exhibits);
    AddSynthesisExhibits(m_Exhibits);
    AddFrameExhibits(m_Exhibits);
    AddWidgetExhibits(m_Exhibits);
    AddRaceExhibits(m_Exhibits);
    AddGarageExhibits(m_Exhibits);
    AddHomeExhibits(m_Exhibits);
    AddStageExhibits(m_Exhibits);
    AddGachaExhibits(m_Exhibits);
    AddMarketExhibits(m_Exhibits);
    AddPowerUpExhibits(m_Exhibits);
    AddCustomizeExhibits(m_Exhibits);
    AddExteriorExhibits(m_Exhibits);
    PackagedResources().AddFolder(std::filesystem::path(SHOWROOM_FOLDER) / "content");
    Label::words() = [](const std::string& key) { return Word(key).text(); };
    BeginWorld(engine);
    engine.Add<GameServers>();
}

void Showroom::Open(const std::string& name) {
    const auto exhibit = std::find_if(m_Exhibits.begin(), m_Exhibits.end(), [&](const Exhibit& other) { return other.name == name; });
    if (exhibit == m_Exhibits.end()) throw std::invalid_argument("there is no exhibit " + name);
    for (const auto& root : Scenes().active().roots()) Destroy(root);
    MenuGUIUtility::SetGUILanguage(SystemLanguage::Japanese);
    Instantiate(PackagedResources().Get<Canvas>("showroom/Wall"))->camera(MenuGUIUtility::FindOrCreateUICamera());
    exhibit->open();
}

void Showroom::WritePictures(const std::filesystem::path& folder, const std::string& only, float every) {
    const auto isWanted = [&](const Exhibit& exhibit) { return exhibit.name.starts_with(only); };
    if (std::ranges::none_of(m_Exhibits, isWanted)) throw std::invalid_argument("there is no exhibit " + only);
    for (const Exhibit& exhibit : m_Exhibits) {
        if (!isWanted(exhibit)) continue;
        Open(exhibit.name);
        if (exhibit.isReady) Pilot(m_Engine).WaitFor(exhibit.isReady, 120, exhibit.name);
        if (exhibit.film > 0) {
            WriteFilm(m_Engine, exhibit, folder, every);
            continue;
        }
        Pilot(m_Engine).Wait(1).Shot(folder / (exhibit.name + ".png"));
        std::cout << (folder / (exhibit.name + ".png")).string() << "\n";
    }
}

void Showroom::WriteFilm(Engine& engine, const Exhibit& exhibit, const std::filesystem::path& folder, float every) {
    for (int i = 0; float(i) * every <= exhibit.film; ++i) {
        Pilot(engine).Wait(i == 0 ? 0.1 : every).Shot(folder / Format("{0}-{1:00}.png", exhibit.name, i));
    }
    std::cout << (folder / exhibit.name).string() << "-*.png\n";
}
