#include "engine/assets/Bundle.h"
#include "engine/picture/Sprite.h"
#include "engine/run/FullEngine.h"
#include "game/foundation/assets/AssetListDependencies.h"
#include "game/gamedata/master/TipsMaster.h"
#include "tests/tools/content/ContentFolder.h"

using Names = std::vector<std::string>;

class Bundles : public ContentFolder {
protected:
    void SetUp() override {
        ContentFolder::SetUp();
        Write("master/TipsMaster.json", R"({"rows":[{"id":"TIPS_1","_description":"Brake early."}, {"id":"TIPS_2"}]})");
        Write("pictures/agents/thumb/Rei.svg", Block(20, 10, "#0000ff"));
    }
    template <class T> engine::Ref<T> Load(const std::string& bundle, const std::string& asset) {
        const auto opened = engine::Bundle::OpenFile(m_Folder / "made.downloads/Android" / bundle);
        const auto load = opened->Load<T>(asset);
        for (int i = 0; i < 10 && !load->done(); ++i) {
            engine.Frame(0.1);
        }
        return load->asset();
    }

    engine::FullEngine engine{{}};
};

TEST_F(Bundles, HoldWhatTheGameLooksFor) {
    ASSERT_EQ(Build().mistakes, std::vector<content::Mistake>());
    EXPECT_EQ(Load<game::TipsMaster>("masterdatas/tips_1", "tips_1")->id(), "TIPS_1");
    EXPECT_EQ(Load<engine::Sprite>("agentthumbs/rei", "Rei")->size(), engine::Vector2(20, 10));
}

TEST_F(Bundles, TheirListFollowsTheSources) {
    const auto bundles = [&] { return game::AssetListDependencies::ToDictionary(Files("made.downloads").at("Android/AssetDependencies.txt")); };
    Build();
    const game::BundleList first = bundles();
    EXPECT_EQ(first.size(), 3u);
    EXPECT_EQ(Build().built, Names());

    Write("master/TipsMaster.json", R"({"rows":[{"id":"TIPS_1","_description":"Brake late."}, {"id":"TIPS_3"}]})");
    EXPECT_EQ(Build().built, (Names{"bundle list", "bundle masterdatas"}));
    EXPECT_NE(bundles().Find("masterdatas/tips_1")->crc, first.Find("masterdatas/tips_1")->crc);
    EXPECT_EQ(bundles().Find("agentthumbs/rei")->crc, first.Find("agentthumbs/rei")->crc);
    EXPECT_FALSE(bundles().Find("masterdatas/tips_2"));
    EXPECT_FALSE(Files("made.downloads").contains("Android/masterdatas/tips_2"));
    EXPECT_TRUE(Files("made.downloads").contains("Android/masterdatas/tips_3"));
}

TEST_F(Bundles, MistakesInTablesHaveTheirLine) {
    Write("master/TipsMaster.json", "{\"rows\":[\n{\"id\":\"TIPS_1\",\n\"_colour\":3}]}");
    const auto mistakes = Build().mistakes;
    ASSERT_EQ(mistakes.size(), 1u);
    EXPECT_EQ(mistakes[0].text(), (m_Folder / "content/master/TipsMaster.json").string() + ":3: TIPS_1: there is no field _colour");
}
