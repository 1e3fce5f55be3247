/*
 * Reads the command line into one set of wishes and then takes one of two ways. Without a sky file
 * each car's description is turned into model files in the output folder. With one, the cars are
 * built in memory, fitted with the wished parts and photographed from each named view, while a
 * shared part gets a single portrait. Errors on either way are thrown and end up in main, which
 * prints them and sets the exit code.
 */
#include "engine/files/Files.h"
#include "tools/models/CarBuilder.h"
#include "tools/models/CarModels.h"
#include "tools/models/PartBuilder.h"
#include "tools/models/Portrait.h"
#include "tools/models/Studio.h"
#include <cstdio>
#include <exception>
#include <map>
#include <sstream>

using engine::Files;

static constexpr const char* usage = R"(Builds cars and takes pictures of them.
    models OUT-FOLDER CAR.json...
    models OUT-FOLDER --sky FILE.sky [--views 3f,s,3r] [--size PIXELS] [--turn DEGREES] [--vinyl FILE.png] [--race]
        [--cut-out] [--part PART.json]... CAR.json...      or parts alone: .../parts/PART.json...
--turn turns the surroundings. --race shows the model with fewer triangles. --cut-out leaves only the car and its shadow.
)";

// The first number goes round the car, from 0 at the front through 90 at the side to 180 at the
// rear; the second rises to 89 for the top. The close-ups add a point in the car's own axes, such
// as z 1.7 for the nose and -1.8 for the tail. The keys also become part of the pictures' file
// names.
static const std::map<std::string, models::Shot> views{
    {"3f", {38, 8, 4.35f}},                                   // from ahead and beside: the view that counts
    {"s", {90, 2, 4.7f}},                                     // side
    {"3r", {145, 10, 4.35f}},                                 // from behind and beside
    {"f", {0, 4, 2.6f}},                                      // front
    {"r", {180, 4, 2.6f}},                                    // rear
    {"t", {90, 89, 5}},                                       // top
    {"h", {30, 25, 4.6f}},                                    // from above
    {"n", {25, 12, 2.4f, {0.2f, 0.5f, 1.7f}}},                // nose
    {"b", {155, 12, 2.4f, {0.2f, 0.6f, -1.8f}}},              // tail
    {"w", {75, 4, 1.3f, {0.8f, 0.4f, 1.3f}}},                 // front wheel
    {"d", {90, 5, 1.3f, {0.85f, 0.7f, -1.1f}}},               // rear fender
};

// An empty sky is what chooses writing models over taking pictures; then only the folder and the
// cars are used.
struct Wishes {
    std::filesystem::path folder;
    std::filesystem::path sky;
    std::filesystem::path vinyl;
    std::vector<std::filesystem::path> parts;
    std::string views = "3f,s,3r";
    float turn = 0;
    int size = 1080;
    bool cutOut = false;
    models::Quality quality = models::Quality::Show;
    std::vector<std::filesystem::path> cars;
};

static Wishes ReadWishes(const std::vector<std::string>& arguments) {
    Wishes wishes;
    for (size_t i = 0; i < arguments.size(); ++i) {
        const std::string& argument = arguments[i];
        // Steps the loop's own index forward, so the value is not read again as an argument. The
        // reference `argument` still points at the option, which is why the message names it and
        // not the value.
        const auto next = [&] {
            if (++i == arguments.size()) throw std::runtime_error(argument + " needs a value");
            return arguments[i];
        };
        if (argument == "--sky") wishes.sky = next();
        else if (argument == "--views") wishes.views = next();
        else if (argument == "--turn") wishes.turn = std::stof(next());
        else if (argument == "--vinyl") wishes.vinyl = next();
        else if (argument == "--part") wishes.parts.push_back(next());
        else if (argument == "--size") wishes.size = std::stoi(next());
        else if (argument == "--race") wishes.quality = models::Quality::Race;
        else if (argument == "--cut-out") wishes.cutOut = true;
        else if (wishes.folder.empty()) wishes.folder = argument;
        else wishes.cars.push_back(argument);
    }
    return wishes;
}

static void TakePictures(const Wishes& wishes) {
    const std::string light = Files::Read(wishes.sky);
    const engine::SkyFile sky = engine::SkyFile::Read(std::as_bytes(std::span(light)));
    models::Studio studio(sky);
    if (!wishes.vinyl.empty()) studio.LoadVinyl(engine::Pixels::FromPng(Files::Read(wishes.vinyl)));
    for (const std::filesystem::path& path : wishes.cars) {
        // Only the name of the folder that holds the file tells a part from a car:
        // .../parts/wing.json gives wing.png. Views, turn, vinyl and --part have no bearing on a
        // portrait.
        if (path.parent_path().filename() == "parts") {
            Files::Write(wishes.folder / path.stem().concat(".png"), models::TakePortrait(sky, path, glm::ivec2(wishes.size)));
            continue;
        }
        models::Model model = models::BuildCar(models::ReadCar(path), wishes.quality);
        // Parts go on before the count and before Load, so both deal with the finished car. Later
        // parts act on what earlier ones left.
        for (const std::filesystem::path& part : wishes.parts) models::FitPart(model, part, wishes.quality);
        std::printf("%s: %zu triangles\n", model.name.c_str(), model.Triangles());
        studio.Load(model);
        std::stringstream names(wishes.views);
        for (std::string name; std::getline(names, name, ',');) {
            const auto view = views.find(name);
            // Names are checked one by one as their turn comes, so pictures taken before an
            // unknown name stay on disk.
            if (view == views.end()) throw std::runtime_error("There is no view " + name + ".");
            // A copy, because the table is shared by all cars and must keep its own values.
            models::Shot shot = view->second;
            shot.skyTurn = wishes.turn;
            shot.cutOut = wishes.cutOut;
            shot.size = glm::ivec2(wishes.size);
            Files::Write(wishes.folder / (model.name + "-" + name + ".png"), studio.Shoot(shot));
        }
    }
}

// Returns 0 on success, 1 after an error and 2 when no car was named, which includes a call with
// only a folder.
int main(int count, char** arguments) {
    try {
        Wishes wishes = ReadWishes({arguments + 1, arguments + count});
        if (wishes.cars.empty()) {
            std::fputs(usage, stderr);
            return 2;
        }
        std::filesystem::create_directories(wishes.folder);
        if (wishes.sky.empty())
            for (const std::filesystem::path& car : wishes.cars) models::WriteCarModels(car, wishes.folder);
        else TakePictures(wishes);
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
    return 0;
}
