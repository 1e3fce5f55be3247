#include "game/gamedata/status/StatusDataBase.h"
#include "engine/core/Log.h"
#include "engine/data/JsonText.h"
#include "engine/files/PreferenceStore.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/StageMasters.h"
#include "game/gamedata/status/DamagedText.h"

namespace game {

std::shared_ptr<ServerSaveData> StatusDataBase::current() {
    const Ref<StatusDataBase> holder = MainManagements::GetStatusDataBase();
    return holder ? holder->savedata : nullptr;
}

/// Opens what a new game opens, and the road as far as the player has come: what was raced, and what lies behind a won course. Races do
/// the same, but since then the content may have got other goal times, or more courses.
static void OpenCourses(ServerSaveData& save, const ServerSaveData& begun) {
    const auto open = [&save](const std::string& id) {
        const auto stage = save.stageState.AddOrIgnore(std::make_shared<StagesState>(id));
        if (!stage->isClearOrNewStage()) stage->SetAllNew(true);
    };
    for (const auto& stage : begun.stageState)
        if (stage->isNew()) open(stage->id());
    for (const Ref<StageMaster>& row : MasterDataManager::stages()) {
        const auto stage = row->raceType() == RaceType::Normal ? save.stageState[row->id()] : nullptr;
        if (!stage || !stage->isPlayed()) continue;
        const Ref<StageMaster> next = stage->isCleared() ? MasterDataUseful::TryGetNextStage(row->id()) : nullptr;
        open(next ? next->id() : row->id());
    }
}

/// Nobody can play without cars, parts and an open stage, and no player ever loses the last of them: a text without them is older
/// than they are, or damaged. Where a damaged text ends, so does the list of that place; what a new game has in it comes back.
static void FillUp(ServerSaveData& save, bool isDamaged) {
    ServerSaveData begun;
    begun.SetNewGame();
    const auto fill = [&](auto ServerSaveData::* part) {
        if (!isDamaged && (save.*part).Length() > 0) return;
        for (const auto& state : begun.*part) (save.*part).AddOrIgnore(state);
    };
    fill(&ServerSaveData::carState);
    fill(&ServerSaveData::performanceState);
    fill(&ServerSaveData::stageState);
    fill(&ServerSaveData::bgmState);
    fill(&ServerSaveData::garageState);
    OpenCourses(save, begun);
    if (!isDamaged) return;                                   // else what was sold would come back
    fill(&ServerSaveData::agentState);
    fill(&ServerSaveData::pictureBookState);
    fill(&ServerSaveData::performanceHistory);
    fill(&ServerSaveData::exteriorState);
    const int looks = save.carState.GetExteriorPatternCount();
    for (const auto& car : save.carState) car->AddExteriorCustomState(looks - int(car->customizeState.size()));
}

void StatusDataBase::LoadSavedatas() {
    if (isLoaded) return;
    const std::string text = Preferences().GetText(saveDataKey);
    const bool isDamaged = !text.empty() && !Read(text);
    if (text.empty()) savedata->SetNewGame();
    savedata->DeSerializedReflesh();
    FillUp(*savedata, isDamaged);
    savedata->UpdateLastAppRun();
    isLoaded = true;
}

/// Earlier versions kept the password in the save data.
static std::string WithoutPassword(std::string text) {
    for (const std::string_view key : {"\"m_LoginPassword\":\"", "\"loginPassword\":\""}) {
        const size_t found = text.find(key);
        if (found == text.npos) continue;
        const size_t start = found + key.size();
        size_t end = start;
        while (end < text.size() && text[end] != '"') end += text[end] == '\\' ? 2 : 1;
        text.erase(start, end - start);
    }
    return text;
}

namespace {

/// Nobody earns a billion of anything, but texts can be edited: larger numbers would overflow when the game counts on.
class NumberLimit final : public Fields {
    static constexpr int64_t most = 1'000'000'000;

    void Visit(std::string_view, FieldValue value, FormerNames) override { Limit(value); }
    void Limit(const FieldValue& value) {
        const FieldValue::Type& type = *value.type;
        if (type.kind == FieldKind::Int) value.SetWhole(std::clamp(value.whole(), -most, most));
        if (type.kind == FieldKind::Record && (!type.present || type.present(value.address))) type.record(value.address, *this);
        if (type.kind == FieldKind::List)
            for (size_t i = 0; i < type.count(value.address); ++i) Limit(type.element(value.address, i));
    }
};

} // namespace

bool StatusDataBase::Read(const std::string& text) {
    bool isWhole = true;
    try {
        FromJson(text, *savedata);
    } catch (const TextError& error) {
        Log(LogKind::Error, "The save data is damaged, its intact part is kept: " + std::string(error.what()));
        savedata->SetNewGame();
        FromJson(IntactPart(text), *savedata);
        isWhole = false;
    }
    NumberLimit limit;
    savedata->fields(limit);
    if (ToJson(*savedata) != text) m_FormerText = WithoutPassword(text);
    return isWhole;
}

void StatusDataBase::ForceSave() {
    if (!isLoaded || isNoSave || isSandbox() || savedata->playerState.isTutorial()) return;
    PreferenceStore& store = Preferences();
    const std::string text = ToJson(*savedata);
    if (text != store.GetText(saveDataKey)) {
        if (!m_FormerText.empty()) store.SetText(formerDataKey, std::exchange(m_FormerText, {}));
        store.SetText(saveDataKey, text);
    }
    store.FlushSoon();                                        // also what a full disk has refused before
}

void StatusDataBase::beginSandbox(std::shared_ptr<ServerSaveData> borrowed) {
    if (!isSandbox()) m_OwnSavedata = savedata;
    savedata = std::move(borrowed);
}

void StatusDataBase::endSandbox() {
    if (!isSandbox()) return;
    savedata = std::exchange(m_OwnSavedata, nullptr);
    onSandboxEnded.Raise();
}

void StatusDataBase::ClearSavedatas() {
    if (!Preferences().Has(saveDataKey)) return;
    for (const char* key : {saveDataKey, formerDataKey}) Preferences().Remove(key);
    isNoSave = true;
}

void StatusDataBase::OnPause(bool paused) {
    if (paused) ForceSave();
}

} // namespace game
