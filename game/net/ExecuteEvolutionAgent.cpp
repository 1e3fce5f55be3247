#include "game/net/ExecuteEvolutionAgent.h"
#include "engine/data/JsonNode.h"
#include "engine/files/WebRequest.h"
#include "engine/values/Format.h"
#include "engine/values/Text.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/net/ServerSettings.h"
#include "game/ui/dialogs/DialogPreset.h"

namespace game {

void ExecuteEvolutionAgent::RunStart(const FormTexts& FormData, const FormTexts& jsonData) {
    const std::string& server = DevelopmentSettings::Need(Servers().development().evolutionServer, "evolutionServer");
    c1 = std::make_unique<WWWClient>(mGameUIBehaviour, server + "/api/Exec_evolution_unit/");
    for (const FormTexts* texts : {&FormData, &jsonData})
        for (const auto& [name, value] : *texts) c1->AddData(name, value);
    c1->OnDone = [this](const std::shared_ptr<WebRequest>& request) { Evolve(request->text()); };
    c1->Request();
}

static int ReadNumber(const JsonNode& node) {
    int number = 0;
    if (!ParseNumber(node.asText(), number) || number < 0) throw std::runtime_error("no number");
    return number;
}

void ExecuteEvolutionAgent::Evolve(const std::string& answer) const {
    int exp = 0, level = 0;
    try {
        const JsonNode data = JsonNode::ParseObject(answer)["data"];
        exp = ReadNumber(data["Exp"]);
        level = ReadNumber(data["level"]);
    } catch (const std::exception&) {
        return Log(LogKind::Warning, "The evolution server's answer makes no sense.");
    }
    const auto agent = status()->savedata->agentState[currentData()->currentSelectingSynthesizeTarget];
    const auto master = agent ? agent->GetMaster() : nullptr;
    if (!master) return;
    agent->exp(int(std::min(int64_t(agent->exp()) + exp, int64_t(INT_MAX))));
    agent->level(std::clamp(level, 1, std::max(1, master->maxLevel())));
}

FrameTask ExecuteEvolutionAgent::showResult(int sExp, int exp, int sLevel, int level) {
    return DialogPreset::ShowOKCancelDialog(
        Format("元の経験値:{0}サーバー返却経験値:{1}元のレベル:{2}サーバー返却レベル:{3}", exp, sExp, level, sLevel));
}

} // namespace game
