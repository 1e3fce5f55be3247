#pragma once
#include "game/foundation/Game.h"

namespace game {

/// A gate across the road, before and after each curve: the player's car begins and ends the curve game by driving through.
class DriftTrigger : public Component {
public:
    enum class TriggerType : int { LEFT_IN, RIGHT_IN, OUT };

    TriggerType trgType = TriggerType::LEFT_IN;
    void SetTriggerType(TriggerType type) { trgType = type; }

    void OnStart() override { isEnabled = true; }
    void OnTriggerEntered(BoxShape& other) override;
    void operations(Operations& o) override;
    void fields(Fields& f) override;

private:
    bool isEnabled = false;                                   // an entry counts once
};
constexpr std::array<std::string_view, 3> EnumWords(DriftTrigger::TriggerType) { return {"left-in", "right-in", "out"}; }

} // namespace game
