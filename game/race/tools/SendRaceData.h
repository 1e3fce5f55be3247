#pragma once
#include <string>
#include <utility>
#include <vector>

namespace game {

/// Puts together what a server would be told of a race. Nothing is sent.
class SendRaceData {
public:
    using Form = std::vector<std::pair<std::string, std::string>>;
    Form SendRaceResult() const;
    void SendMissionResult() const {}
    std::string CreateMissionResultData() const { return {}; }
    std::string CreateTimeAttackResultData() const { return {}; }
};

} // namespace game
