#pragma once
#include "game/race/driver/Actions.h"
#include "game/sound/SEProgress.h"

namespace engine {
class Animator;
}

namespace game {

/// The ring of the curve game: it comes and goes, answers each swipe and shines when the curve's points are full.
class DriftActionMain : public Component {
public:
    void InsertIn();
    void InsertOut();
    void SetDirection(RequiredActionType type);
    void StartAction(ActionPerformance actionPerfoemance);
    void SetMaxEffect(bool isOn);

    void fields(Fields& f) override;

private:
    Ref<Animator> m_Animator;
    Ref<SceneObject> _rootRotate;                             // turns to the swipe
    std::array<float, 4> m_ArrowDirection{180, 0, -90, 90};   // left, right, down, up; degrees
    SEProgress playingSEProgress;
};

} // namespace game
