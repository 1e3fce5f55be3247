#include "engine/assets/Bundle.h"
#include "engine/picture/things/Sprite.h"
#include "engine/run/FullEngine.h"
#include "engine/values/Text.h"
#include "game/assets/AssetListDependencies.h"
#include "game/gamedata/master/CarMasters.h"
#include "tests/tools/content/ContentFolder.h"
#include "tools/content/Disk.h"

using Names = std::vector<std::string>;

class Bundles : public ContentFolder {
protected:
    void SetUp() override {
        ContentFolder::SetUp();
        std::filesystem::copy("content/master", m_Folder / "content/master");
        Write("pictures/agents/thumb/Rei.svg", Block(20, 10, "#0000ff"));
    }
    void ChangeTable(const std::string& table, const std::string& what, const std::string& with) {
        const std::string path = "master/" + table + ".json";
        Write(path, engine::Replace(content::ReadFile(m_Folder / "content" / path).value(), what, with));
    }
    game::BundleList BuiltList() const {
        return game::AssetListDependencies::ToDictionary(Files("made.downloads").at("Android/AssetDependencies.txt"));
    }
    template <class T> engine::Ref<T> Load(const std::string& bundle, const std::string& asset) {
        const auto opened = engine::Bundle::OpenFile(m_Folder / "made.downloads/Android" / bundle);
        const auto load = opened->Load<T>(asset);
        for (int i = 0; i < 10 && !load->done(); ++i) engine.Frame(0.1);
        return load->asset();
    }

    engine::FullEngine engine{{}};
};

TEST_F(Bundles, HoldWhatTheGameLooksFor) {
    Write("pictures/parts/turbo.svg", Block(20, 10, "#0000ff"));
    ASSERT_TRUE(Build().mistakes.empty());
    const auto car = Load<game::CarMaster>("masterdatas/car_00000001", "car_00000001");
    EXPECT_EQ(car->id(), "CAR_00000001");
    EXPECT_GT(car->gripScale(), 0);
    EXPECT_EQ(Load<engine::Sprite>("agentthumbs/rei", "Rei")->size(), engine::Vector2(20, 10));
    EXPECT_EQ(Load<engine::Sprite>("partsimages/turbo", "turbo")->size(), engine::Vector2(40, 20));
}

TEST_F(Bundles, NoPictureIsThereTwice) {
    Write("pictures/parts/turbo.png", engine::Pixels(20, 10).ToPng());
    ASSERT_TRUE(Build().mistakes.empty());
    const auto files = Files("made.downloads");
    EXPECT_TRUE(files.contains("Android/performancethumbs/turbo"));
    EXPECT_FALSE(files.contains("Android/partsimages/turbo")) << "it would go from lists when a film ends";
}

TEST_F(Bundles, NoTwoPicturesBecomeOne) {
    for (const char* kind : {"parts", "exterior"}) Write("pictures/" + std::string(kind) + "/Turbo.svg", Block(20, 10, "#0000ff"));
    const auto mistakes = Build().mistakes;
    ASSERT_EQ(mistakes.size(), 1u) << "each build would take the other one for films";
    EXPECT_NE(mistakes[0].text().find("has the name of"), std::string::npos);
}

TEST_F(Bundles, TheirListFollowsTheSources) {
    Build();
    const game::BundleList first = BuiltList();
    EXPECT_EQ(Build().built, Names());

    ChangeTable("TipsMaster", "TIPS_00000002", "TIPS_00000992");
    ChangeTable("CarMaster", "韋駄", "韋駄天");
    EXPECT_EQ(Build().built, Names{"bundles of master rows"});
    const game::BundleList now = BuiltList();
    EXPECT_EQ(now.size(), first.size());
    EXPECT_NE(now.Find("masterdatas/car_00000001")->crc, first.Find("masterdatas/car_00000001")->crc);
    EXPECT_EQ(now.Find("agentthumbs/rei")->crc, first.Find("agentthumbs/rei")->crc);
    EXPECT_FALSE(now.Find("masterdatas/tips_00000002"));
    EXPECT_FALSE(Files("made.downloads").contains("Android/masterdatas/tips_00000002"));
    EXPECT_TRUE(Files("made.downloads").contains("Android/masterdatas/tips_00000992"));
}

/// First comes the row, then what it names.
TEST_F(Bundles, WhatComesLaterIsInThem) {
    Write("exterior/parts.xml", R"(<rows> <VinylsData id="PRT_COMMON_VY_00000099"> <vinylsTexture rgb="flash"/> </VinylsData> </rows>)");
    const std::string wheel = "models/parts/PRT_COMMON_WH_00000001.json";
    Write(wheel, content::ReadFile("content/" + wheel).value());
    Build();
    for (const char* picture : {"flash", "plate-own"}) Write("exterior/" + std::string(picture) + ".svg", Block(20, 10, "#ff0000"));
    EXPECT_EQ(Build().built, (Names{"bundle of PRT_COMMON_VY_00000099", "what all cars share"}));
}

TEST_F(Bundles, MistakesInTablesHaveTheirLine) {
    ChangeTable("FlickGameMaster", "\"_perfectTime\"", "\n\"_perfectTimes\"");
    const std::string file = (m_Folder / "content/master/FlickGameMaster.json").string();
    const auto mistakes = Build().mistakes;
    ASSERT_EQ(mistakes.size(), 1u);
    EXPECT_TRUE(mistakes[0].text().starts_with(file + ":")) << mistakes[0].text();
    EXPECT_GT(mistakes[0].line, 1);
}
