#include "game/gamedata/database/DatabaseScripts.h"
#include "game/gamedata/database/DataService.h"

namespace game {

void DatabaseScript::fields(Fields& f) {
    Component::fields(f);
    f("DebugText", DebugText);
}

void DatabaseScript::ToConsole(const std::string& msg) { DebugText->text(DebugText->text() + "\n" + msg); }
void DatabaseScript::ToConsole(const std::vector<Agent>& rows) {
    for (const Agent& row : rows) ToConsole(std::to_string(row.Id) + " " + row.Name);
}

void CreateDBScript::OnStart() { DataService("tempDatabase.db").CreateDB(); }
void ExistingDBScript::OnStart() { DataService("existing.db"); }

} // namespace game
