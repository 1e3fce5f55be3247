#pragma once
#include "engine/files/Database.h"
#include "engine/picture/things/Sprite.h"
#include "game/gamedata/database/ImageRows.h"
#include "game/gamedata/database/StageRows.h"
#include "game/gamedata/master/StageMasters.h"

namespace game {

/// A local database of pictures and of stages in an older layout. What is changed in it stays on the device.
class DataService {
public:
    /// Opens the file of that name. The first time it is copied from the package, if there is one in it; when that fails,
    /// nothing is left behind, so that the next time tries again.
    explicit DataService(const std::string& DatabaseName);

    /// Makes the tables that are missing.
    void CreateDB();

    std::vector<AgentIcon> GetAgentsIcon() { return m_Database.All<AgentIcon>(); }
    std::vector<Agent> GetAgents() { return m_Database.All<Agent>(); }
    std::vector<Stage> GetStages() { return m_Database.All<Stage>(); }

    std::optional<Photos> GetAgent(const std::string& name);
    /// Of a photo that holds pixels. None for an unknown name, as below.
    Ref<Sprite> GetAgentSprite(const std::string& name);
    /// Of a photo that holds a PNG file.
    Ref<Texture> GetAgentTexture(const std::string& name);

    /// Fills the stage from its rows, one difficulty after the other.
    void SetStage(StageMaster& stage);
    /// The first row of that `stage_id`, and the group that it describes. Both throw when there is none.
    Stage GetStageMasterId(const std::string& name);
    Ref<StageParentMaster> GetStageMaster(const std::string& name);

    /// Fills the group from its row, the first one, or the last if `i` is 1; without a row it stays as it is.
    /// `isDelete` also takes the reward out of the stored row.
    void SetStageParentMaster(StageParentMaster& stageMaster, int i, bool isDelete);
    /// The same for a new group of that identifier.
    Ref<StageParentMaster> GetStageParentMaster(const std::string& name, int i, bool isDelete);
    /// The row that was read last.
    std::optional<StageParent> stageParnetData;

    /// The stored row, with the identifier that the database gave it.
    Agent CreateAgent(const std::string& name);
    Stage CreateStage(Stage row);
    StageParent CreateStageParent(StageParent row);

private:
    Database m_Database;
};

} // namespace game
