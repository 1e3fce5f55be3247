#pragma once
#include "engine/values/Colour.h"
#include "game/foundation/Game.h"

namespace game {

/// The car on the title picture: a packaged model in a colour of its own. Objects below it that are called like an anchor of the
/// model, such as `LampFL`, take its place.
class TitleCar : public Component {
public:
    void OnCreated() override;
    void fields(Fields& f) override;

private:
    Ref<SceneObject> m_Model;
    Colour m_Paint{1, 1, 1, 1};
};

} // namespace game
