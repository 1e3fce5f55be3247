#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Keeps an object on a canvas as large as it would be without one: models in front of a menu.
class CanvasToWorldScaler : public Component {
public:
    enum class UpdateMode { OnStart, OnEnable, OnUpdate };

    void ApplyScale();

    void OnStart() override { ApplyScale(); }
    void OnEnabled() override;
    void OnUpdate() override;
    void fields(Fields& f) override;

private:
    Vector3 _outCanvasLocalScale{1};
    UpdateMode _updateMode = UpdateMode::OnStart;
};
constexpr std::array<std::string_view, 3> EnumWords(CanvasToWorldScaler::UpdateMode) { return {"start", "enable", "update"}; }

} // namespace game
