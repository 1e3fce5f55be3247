#pragma once
#include "game/gamedata/master/MasterTables.h"
#include <nlohmann/json_fwd.hpp>

namespace game {

/// Checks what rows say of each other: identifiers, references, rewards, stages and their groups; and their words and dates.
class TableReferences {
public:
    explicit TableReferences(MasterTables& tables);
    void Check();

private:
    using Row = MasterTables::Row;

    void CheckIdentifier(const Row& row);
    void CheckFields(const Row& row);
    void CheckReference(const Row& row, std::string_view field, std::string_view table, const std::string& id);
    void CheckWords(const Row& row, const std::string& field, const nlohmann::ordered_json& texts);
    /// Identifiers and rewards anywhere in the record.
    void CheckRecord(const Row& row, const std::string& field, const nlohmann::ordered_json& value);
    void CheckReward(const Row& row, const nlohmann::ordered_json& record);
    void CheckStage(const Row& row);
    void CheckDates(const Row& row);
    void CheckRowsOfTheGame();

    MasterTables& m_Tables;
    std::map<std::string, const Row*, std::less<>> m_ById;
};

} // namespace game
