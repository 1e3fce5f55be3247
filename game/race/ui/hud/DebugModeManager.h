#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Whether records for whoever works on the game may be written.
struct DebugState {
    static bool isRecordable();
    static void isRecordable(bool on);
};

/// A menu for tuning a race while it runs: ends it, changes heating, cooling and the loss of speed, and shows what they work out to.
/// It is only there in a program with tools.
class DebugModeManager : public Component {
public:
    int page = 0;                                             // 0: closed

    void OnStart() override;
    void OnUpdate() override;

private:
    void Close();
    void Next(int nextPage, float timeScale);
    void ShowRacePage();
    void ShowTuningPage();
    void ShowValuesPage();

    std::vector<std::string> agentParamaters;                 // a text for each agent who rides along
};

} // namespace game
