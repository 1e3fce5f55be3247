#pragma once
#include "game/presentation/Forward.h"

namespace game {

/// A pose and a lens that the following cameras take over. Of several active ones, the one started first counts.
class CameraFollowingTarget : public Component {
public:
    float fieldOfView() const { return _fieldOfView; }        // degrees
    void fieldOfView(float degrees) { _fieldOfView = degrees; }
    bool isActive() const { return _isActiveTarget; }

    static Ref<CameraFollowingTarget> GetActiveTarget();
    void SetActive(bool isActive) { _isActiveTarget = isActive; }
    static void SetAllActive(bool isActive);
    /// This one and no other.
    void SetActiveThis();
    /// The first whose tag is that, or contains it.
    static Ref<CameraFollowingTarget> GetTagMatchedTarget(const std::string& tag, bool isFullMatchTag);

    Vector3 GetWorldPosition() const;
    Quaternion GetWorldRotation() const;

    void OnStart() override;
    void fields(Fields& f) override;

private:
    float _fieldOfView = 60;
    bool _isActiveTarget = false;
};

} // namespace game
