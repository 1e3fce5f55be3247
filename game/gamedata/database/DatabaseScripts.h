#pragma once
#include "engine/interface/text/Label.h"
#include "game/gamedata/database/ImageRows.h"

namespace game {

/// A scene that tries the local database out, with a label for what it has to say.
class DatabaseScript : public Component {
public:
    Ref<Label> DebugText;
    /// On a line of its own.
    void ToConsole(const std::string& msg);
    void ToConsole(const std::vector<Agent>& rows);
    void fields(Fields& f) override;
};

/// Makes an empty database.
class CreateDBScript : public DatabaseScript {
public:
    void OnStart() override;
};

/// Opens the packaged one.
class ExistingDBScript : public DatabaseScript {
public:
    void OnStart() override;
};

} // namespace game
