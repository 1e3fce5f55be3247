/*
 * Declares a follower that copies in the callback its mode names, and besides that whenever its
 * parent changes or an animation was applied.
 */
#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Takes over the pose of another object, or parts of it.
class UpdateTransformFollowing : public Component {
public:
    enum class UpdateMode { Update, LateUpdate, FixedStep };

    void Reposition();

    void OnUpdate() override;
    void OnLateUpdate() override;
    void OnFixedStep() override;
    // Under a new parent the same own values can mean another pose in the world.
    void OnParentChanged() override { Reposition(); }
    void OnAnimationApplied() override { Reposition(); }
    void fields(Fields& f) override;

private:
    UpdateMode updateMode = UpdateMode::Update;
    bool positionFollowing = false, rotationFollowing = false, scaleFollowing = false;
    Ref<SceneObject> target;
};
// Words stand in the order of the enumerators.
constexpr std::array<std::string_view, 3> EnumWords(UpdateTransformFollowing::UpdateMode) {
    return {"update", "late-update", "fixed-step"};
}

} // namespace game
