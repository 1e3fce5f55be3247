#include "engine/values/Format.h"
#include "game/car/Classes.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "tests/showroom/CarSheet.h"
#include "tests/showroom/Showroom.h"
#include <fstream>

using namespace game;

// Best at --size 1800x1920.
void AddCarExhibits(std::vector<Showroom::Exhibit>& exhibits) {
    AddCarClasses();
    static Ref<CarSheet> sheet;
    const auto add = [&](const std::string& name, std::function<void()> open) {
        exhibits.push_back({name, std::move(open), 0, [] { return !sheet || sheet->done(); }});
    };
    std::ifstream rows(std::filesystem::path(SHOWROOM_FOLDER) / "../../content/exterior/cars.xml");
    for (std::string word; rows >> word;) {
        if (!word.starts_with("id=\"CAR_")) continue;
        const std::string id = word.substr(4, 12);
        const int car = std::stoi(id.substr(4));
        add(Format("car-{0}", car), [=] { sheet = CarSheet::Show(CarSheet::Looks(id, 6), 3); });
        add(Format("near-car-{0}", car), [=] { sheet = CarSheet::Show(CarSheet::Looks(id, 2), 2, 0.55f); });
        add(Format("own-car-{0}", car), [=] { sheet = CarSheet::Show(CarSheet::Looks(id, 1), 1); });
    }
}
