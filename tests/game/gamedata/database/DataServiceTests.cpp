#include "engine/files/Files.h"
#include "engine/files/Folders.h"
#include "engine/run/FullEngine.h"
#include "game/gamedata/database/DatabaseScripts.h"
#include "game/gamedata/database/DataService.h"
#include "tests/engine/files/TemporaryFolder.h"
#include <gtest/gtest.h>

using namespace game;

namespace {

class DataServiceTest : public testing::Test {
protected:
    static std::filesystem::path AddPackagedFile(const std::filesystem::path& folder) {
        Agent agent;
        agent.Name = "Rei";
        Database database(folder / "databases/existing.db");
        database.CreateTable<Agent>();
        database.CreateTable<AgentIcon>();
        database.Insert(agent);
        return folder;
    }

    static Stage StageRow(const std::string& gas, int exp) {
        Stage row;
        row.stage_id = "1-1";
        row.master_id = "STG_B_00000001_01";
        row.stage_name = "峠";
        row.stage_background_name = "県道";
        row.stage_background_time = "夜";
        row.boostCoefficientPlus = 0.8f;
        row.use_gas = gas;
        row.reward_exp = exp;
        row.gold_goal_time = 37;
        return row;
    }

    const TemporaryFolder m_Package;
    FullEngine m_Engine{{.data = AddPackagedFile(m_Package.path)}};
};

TEST_F(DataServiceTest, ThePackagedFileIsCopiedOnce) {
    EXPECT_EQ(DataService("existing.db").CreateAgent("Sena").Id, 2);
    const auto agents = DataService("existing.db").GetAgents();
    ASSERT_EQ(agents.size(), 2u);
    EXPECT_EQ(agents[0].Name, "Rei");
    EXPECT_EQ(agents[1].Name, "Sena");
}

TEST_F(DataServiceTest, AFailedCopyIsTriedAgain) {
    const auto packaged = m_Package.path / "databases/existing.db", aside = m_Package.path / "aside";
    std::filesystem::rename(packaged, aside);
    std::filesystem::create_directory(packaged);              // cannot be read as a file
    EXPECT_THROW(DataService("existing.db"), std::filesystem::filesystem_error);
    EXPECT_FALSE(Files::Exists(PersistentFolder() / "existing.db"));

    std::filesystem::remove(packaged);
    EXPECT_THROW(DataService("existing.db").GetAgents(), SqlError) << "neither packaged nor made here";
    std::filesystem::rename(aside, packaged);
    EXPECT_EQ(DataService("existing.db").GetAgents().size(), 1u);
}

TEST_F(DataServiceTest, AStageTakesItsDifficultiesFromItsRows) {
    DataService service("own.db");
    service.CreateDB();
    for (int i = 0; i < 5; ++i) service.CreateStage(StageRow(std::to_string(3 + i), 100 + i));
    const auto stage = NewAsset<StageMaster>();
    stage->id("STG_B_00000001_01");
    service.SetStage(*stage);
    EXPECT_EQ(stage->name(), "峠");
    EXPECT_EQ(stage->location(), "県道(夜)");
    EXPECT_EQ(stage->boostCoefficientPlus(), 0.8f);
    const int gas[] = {7, 4, 5, 6};                           // the fifth row begins anew
    for (int i = 0; i < 4; ++i) {
        EXPECT_EQ(stage->GetLevelFromDifficulty(Difficulty(i)).useGas(), gas[i]);
        EXPECT_EQ(stage->GetLevelFromDifficulty(Difficulty(i)).rewardExp(), 97 + gas[i]);
        EXPECT_EQ(stage->GetLevelFromDifficulty(Difficulty(i)).goldGoalTime(), 37);
    }
    service.CreateStage(StageRow("much", 0));
    EXPECT_THROW(service.SetStage(*stage), std::invalid_argument);
    EXPECT_EQ(service.GetStageMaster("1-1")->id(), "STG_B_00000001_01");
    EXPECT_THROW(service.GetStageMaster("1-2"), std::out_of_range);
}

TEST_F(DataServiceTest, AGroupTakesOneRowAndLeavesTheRestOfIt) {
    DataService service("own.db");
    service.CreateDB();
    StageParent row;
    row.stage_id = "STG_B_00000001";
    row.master_id = "M1";
    row.clear_item = "ticket";
    row.chutorial = true;
    const std::pair<const char*, AttributeType> colours[] = {
        {"青", AttributeType::Blue}, {"黄", AttributeType::White}, {"黄色", AttributeType::Yellow}};
    for (const auto& [colour, attribute] : colours) {
        row.def_attribute_name = row.stage_name = colour;
        service.CreateStageParent(row);
        EXPECT_EQ(service.GetStageParentMaster("STG_B_00000001", 1, false)->attribute(), attribute);
    }
    EXPECT_EQ(service.GetStageParentMaster("STG_B_00000001", 0, false)->name(), "青");

    service.GetStageParentMaster("STG_B_00000001", 1, true);
    service.GetStageParentMaster("STG_B_00000001", 1, false);
    ASSERT_TRUE(service.stageParnetData);
    EXPECT_EQ(service.stageParnetData->clear_item, "");
    EXPECT_EQ(service.stageParnetData->stage_id, "STG_B_00000001");
    EXPECT_EQ(service.stageParnetData->master_id, "M1");
    EXPECT_TRUE(service.stageParnetData->chutorial);

    const auto unknown = NewAsset<StageParentMaster>();
    unknown->id("STG_B_00000009");
    unknown->name("kept");
    service.SetStageParentMaster(*unknown, 0, true);
    EXPECT_EQ(unknown->name(), "kept");
    EXPECT_FALSE(service.stageParnetData);
}

TEST_F(DataServiceTest, PhotosArePixelsOrFiles) {
    DataService service("own.db");
    service.CreateDB();
    const std::string png = Pixels(3, 5, {255, 0, 0, 255}).ToPng();
    Photos file{.Name = "file", .Photo = {png.begin(), png.end()}};
    Photos pixels{.Name = "pixels", .Photo = {1, 2, 3, 255, 4, 5, 6, 255}, .Width = 1, .Height = 2};
    Database database(PersistentFolder() / "own.db");
    database.Insert(file);
    database.Insert(pixels);
    EXPECT_THROW(database.Insert(pixels), SqlError) << "the name is taken";

    EXPECT_EQ(service.GetAgentTexture("file")->size(), Vector2(3, 5));
    const auto sprite = service.GetAgentSprite("pixels");
    EXPECT_EQ(sprite->size(), Vector2(1, 2));
    EXPECT_EQ(sprite->texture->ReadPixels().At(0, 1).b, 6);
    EXPECT_FALSE(service.GetAgentSprite("other"));
    EXPECT_FALSE(service.GetAgentTexture("other"));
    EXPECT_FALSE(service.GetAgent("other"));
}

TEST_F(DataServiceTest, TheScenesMakeAndOpenTheirFiles) {
    const auto object = NewObject("Database");
    object->Add<ExistingDBScript>();
    const auto script = object->Add<CreateDBScript>();
    m_Engine.Frame(0.1);
    EXPECT_EQ(DataService("tempDatabase.db").GetStages().size(), 0u);
    EXPECT_EQ(DataService("existing.db").GetAgents().size(), 1u);

    script->DebugText = object->Add<Label>();
    script->ToConsole(DataService("existing.db").GetAgents());
    script->ToConsole("done");
    EXPECT_EQ(script->DebugText->text(), "\n1 Rei\ndone");
}

} // namespace
