#include "game/gamedata/database/DataService.h"
#include "engine/assets/Resources.h"
#include "engine/files/Files.h"
#include "engine/files/Folders.h"
#include "engine/values/Text.h"

namespace game {

static std::filesystem::path FileOnDevice(const std::string& name) {
    const std::filesystem::path file = PersistentFolder() / name;
    const std::string packaged = "databases/" + name;
    // An empty file is one that was opened but never written to.
    const bool isThere = Files::Exists(file) && std::filesystem::file_size(file) > 0;
    if (!isThere && PackagedResources().HasFile(packaged)) Files::Write(file, PackagedResources().Bytes(packaged));
    return file;
}

DataService::DataService(const std::string& DatabaseName) : m_Database(FileOnDevice(DatabaseName)) {}

void DataService::CreateDB() {
    m_Database.CreateTable<AgentIcon>();
    m_Database.CreateTable<Agent>();
    m_Database.CreateTable<Photos>();
    m_Database.CreateTable<Stage>();
    m_Database.CreateTable<StageParent>();
}

template <class T> static T Created(Database& database, T row) {
    database.Insert(row);
    return row;
}

Agent DataService::CreateAgent(const std::string& name) {
    Agent row;
    row.Name = name;
    return Created(m_Database, std::move(row));
}

Stage DataService::CreateStage(Stage row) { return Created(m_Database, std::move(row)); }
StageParent DataService::CreateStageParent(StageParent row) { return Created(m_Database, std::move(row)); }

// ---------------------------------------------------------------------------------------------------------- pictures

std::optional<Photos> DataService::GetAgent(const std::string& name) {
    const auto rows = m_Database.Query<Photos>("Name", name);
    return rows.empty() ? std::nullopt : std::optional(rows.front());
}

Ref<Sprite> DataService::GetAgentSprite(const std::string& name) {
    const auto photo = GetAgent(name);
    if (!photo) return nullptr;
    const auto texture = NewAsset<Texture>(photo->Width, photo->Height, Texture::Format(photo->Format));
    texture->mips = photo->Mipmap;
    texture->Update(0, 0, photo->Width, photo->Height, photo->Photo);
    return NewAsset<Sprite>(texture);
}

Ref<Texture> DataService::GetAgentTexture(const std::string& name) {
    const auto photo = GetAgent(name);
    if (!photo) return nullptr;
    return NewAsset<Texture>(Pixels::FromPng({reinterpret_cast<const char*>(photo->Photo.data()), photo->Photo.size()}));
}

// ------------------------------------------------------------------------------------------------------------ stages

static RaceLevel LevelFrom(const Stage& row, RaceLevel level) {
    int gas = 0;
    if (!ParseNumber(row.use_gas, gas))
        throw std::invalid_argument("the stage " + row.master_id + " uses no gas of \"" + row.use_gas + "\"");
    level.useGas(gas);
    level.rewardExp(row.reward_exp);
    level.rewardMoney(row.reward_money);
    level.goldGoalTime(float(row.gold_goal_time));
    level.silverGoalTime(float(row.silver_goal_time));
    level.bronzeGoalTime(float(row.bronze_goal_time));
    return level;
}

void DataService::SetStage(StageMaster& stage) {
    int difficulty = 0;
    for (const Stage& row : m_Database.Query<Stage>("master_id", stage.id())) {
        stage.name(row.stage_name);
        stage.location(row.stage_background_name + "(" + row.stage_background_time + ")");
        stage.rivalCarId(row.rival_car_id);
        stage.nonHeatedBoostTime(row.nonHeatedBoostTime);
        stage.nonHeatedBoostTimePlus(row.nonHeatedBoostTimePlus);
        stage.nonHeatedBoostTimeDouble(row.nonHeatedBoostTimeDouble);
        stage.nonHeatedBoostTimeTriple(row.nonHeatedBoostTimeTriple);
        stage.boostCoefficient(row.boostCoefficient);
        stage.boostCoefficientPlus(row.boostCoefficientPlus);
        stage.boostCoefficientDouble(row.boostCoefficientDouble);
        stage.boostCoefficientTriple(row.boostCoefficientTriple);
        stage.SetLevelFromDifficulty(Difficulty(difficulty), LevelFrom(row, stage.GetLevelFromDifficulty(Difficulty(difficulty))));
        difficulty = (difficulty + 1) % 4;
    }
}

Stage DataService::GetStageMasterId(const std::string& name) {
    const auto rows = m_Database.Query<Stage>("stage_id", name);
    if (rows.empty()) throw std::out_of_range("the database has no stage " + name);
    return rows.front();
}

Ref<StageParentMaster> DataService::GetStageMaster(const std::string& name) {
    const Stage row = GetStageMasterId(name);
    const auto group = NewAsset<StageParentMaster>();
    group->id(row.master_id);
    group->name(row.stage_name);
    group->subName(row.sub_name);
    return group;
}

static AttributeType AttributeOf(std::string_view colour) {
    static constexpr std::pair<std::string_view, AttributeType> colours[] = {
        {"青", AttributeType::Blue}, {"赤", AttributeType::Red}, {"緑", AttributeType::Green}, {"黄色", AttributeType::Yellow}};
    for (const auto& [name, attribute] : colours)
        if (name == colour) return attribute;
    return AttributeType::White;
}

void DataService::SetStageParentMaster(StageParentMaster& stageMaster, int i, bool isDelete) {
    stageParnetData.reset();
    const auto rows = m_Database.Query<StageParent>("stage_id", stageMaster.id());
    if (rows.empty()) return;
    stageParnetData = i == 1 ? rows.back() : rows.front();
    stageMaster.name(stageParnetData->stage_name);
    stageMaster.subName(stageParnetData->sub_name);
    stageMaster.attribute(AttributeOf(stageParnetData->def_attribute_name));
    if (!isDelete) return;
    stageParnetData->clear_item.clear();
    m_Database.Update(*stageParnetData);
}

Ref<StageParentMaster> DataService::GetStageParentMaster(const std::string& name, int i, bool isDelete) {
    const auto group = NewAsset<StageParentMaster>();
    group->id(name);
    SetStageParentMaster(*group, i, isDelete);
    return group;
}

} // namespace game
