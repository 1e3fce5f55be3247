#include "tests/engine/files/TemporaryFolder.h"
#include "tools/models/CarDescription.h"
#include <fstream>
#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

namespace models {

static const std::filesystem::path cars = "content/models/cars";

TEST(CarDescriptionTest, AllCarsCanBeRead) {
    int count = 0;
    for (const auto& entry : std::filesystem::directory_iterator(cars)) {
        CarDescription car = ReadCar(entry.path());
        EXPECT_EQ(car.name, entry.path().stem());
        EXPECT_GT(car.front.z, car.rear.z) << car.name;
        ++count;
    }
    EXPECT_GE(count, 8);
}

TEST(CarDescriptionTest, MistakesAreToldWithTheirPlace) {
    struct Case {
        const char* change;                                   // a JSON merge patch
        const char* expected;
    };
    const Case cases[] = {
        {R"({"colur": [1, 0, 0]})", "unknown field colur"},
        {R"({"width": null})", "missing field width"},
        {R"({"rim": {"spokes": "five"}})", "rim: spokes"},
        {R"({"cuts": [{"outline": [[0, 0], [1, 0], [1, 1]], "piece": "Wingg"}]})", "cuts 1: unknown piece \"Wingg\""},
        {R"({"strips": [{"line": [[0, 0], [1]]}]})", "strips 1: line"},
        {R"({"deck": [[1, 0.8], [0, 0.9]]})", "deck: the points are not in ascending order"},
        {R"({"lenses": [{"at": [0, 0], "view": "below"}]})", "lenses 1: unknown view \"below\""},
    };
    nlohmann::json kei = nlohmann::json::parse(std::ifstream(cars / "kei.json"));
    const TemporaryFolder folder;
    const std::filesystem::path path = folder.path / "car.json";
    for (const Case& wrong : cases) {
        nlohmann::json changed = kei;
        changed.merge_patch(nlohmann::json::parse(wrong.change));
        std::ofstream(path) << changed;
        try {
            ReadCar(path);
            ADD_FAILURE() << wrong.change << " was accepted";
        } catch (const std::runtime_error& error) {
            std::string text = error.what();
            EXPECT_TRUE(text.starts_with(path.string() + ": ")) << text;
            EXPECT_NE(text.find(wrong.expected), std::string::npos) << text;
        }
    }
}

} // namespace models
