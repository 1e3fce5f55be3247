#pragma once
#include "engine/space/BoxShape.h"
#include "game/car/Forward.h"
#include "game/foundation/Game.h"

namespace game {

/// Marks where a part of a car is and how large.
class ObjectSpace : public Component {
public:
    Bounds GetBounds() const;                                 // in the world
    void OnCreated() override { FindBox(); }
    void fields(Fields& f) override;

private:
    void FindBox() const;
    mutable Ref<BoxShape> m_Collider;                         // off, so that nothing hits it
};

/// Tells cameras where the parts of a car are, whatever the player has fitted. Each `Set…` gives a target the place and the
/// rotation of a part.
class ExteriorSpaces : public Component {
public:
    void SetBodyKitPosition(const Ref<SceneObject>& target) const { SetSpace(_bodyKitSpace, target); }
    void SetHoodPosition(const Ref<SceneObject>& target) const { SetSpace(_hoodSpace, target); }
    void SetHeadLightPosition(const Ref<SceneObject>& target) const { SetSpace(_headLightSpace, target); }
    void SetTailLightPosition(const Ref<SceneObject>& target) const { SetSpace(_tailLightSpace, target); }
    void SetFWindowPosition(const Ref<SceneObject>& target) const { SetSpace(_fWindowSpace, target); }
    void SetRWindowPosition(const Ref<SceneObject>& target) const { SetSpace(_rWindowSpace, target); }
    void SetAllWindowPosition(const Ref<SceneObject>& target) const { SetSpace(_allWindowSpace, target); }
    void SetRearHatchPosition(const Ref<SceneObject>& target) const { SetSpace(_rearHatchSpace, target); }
    void SetSideMirrorPosition(const Ref<SceneObject>& target) const { SetSpace(_sideMirrorSpace, target); }
    void SetRoofscoopPosition(const Ref<SceneObject>& target) const;
    void SetRearSpoilerPosition(const Ref<SceneObject>& target) const;
    void SetWheelPosition(const Ref<SceneObject>& target, bool isRear, bool isRight) const;
    void SetWheelPosition(const Ref<SceneObject>& target, bool isRight) const;          // between the two of that side
    void SetNumberPlatePosition(const Ref<SceneObject>& target, bool isRear) const;
    /// Stays where it is on a car without such an emblem.
    void SetEmblemPosition(const Ref<SceneObject>& target, bool isReplaceOnly, bool withoutReplaceOnly) const;
    /// `targetChild` goes to the middle of the pipe; `cameraChild` is moved away by its size, from where it is.
    void SetExhaustPosition(const Ref<SceneObject>& target, const Ref<SceneObject>& targetChild, const Ref<SceneObject>& cameraChild) const;

    Vector3 GetUnderHeightLocal() const;
    Vector3 GetCenterCarPosition() const;
    float GetMaxBodyDistance() const;                         // from the middle of the car to its farthest end
    /// Moved sideways, so that the car fills as much of the picture on the left as on the right.
    Vector3 GetCorrectedCenterCarPosition(const Camera& camera) const;

    void fields(Fields& f) override;

private:
    void SetSpace(const Ref<ObjectSpace>& space, const Ref<SceneObject>& target) const;

    Ref<BodyManager> _bodyManager;
    Ref<WheelManager> _wheelManager;
    Ref<ObjectSpace> _bodyKitSpace, _hoodSpace, _headLightSpace, _tailLightSpace, _fWindowSpace, _rWindowSpace, _allWindowSpace,
        _rearHatchSpace, _sideMirrorSpace;
};

} // namespace game
