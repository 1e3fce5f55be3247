#pragma once
#include "game/presentation/Forward.h"

namespace game {

/// Takes over pose and lens of the active `CameraFollowingTarget`, late in each frame; without one, it stays as it is.
class CameraFollowingBase : public Component {
public:
    static constexpr int order = 300;                         // after rigs, cinematics and added fields of view

    virtual Ref<Camera> camera() const { return _camera; }
    virtual void camera(const Ref<Camera>& camera) { _camera = camera; }
    void OnLateUpdate() override;

protected:
    Ref<Camera> _camera;
    Ref<CameraFollowingTarget> currentTarget;
};

/// Beside the camera that follows.
class CameraFollowing : public CameraFollowingBase {
public:
    void OnStart() override;
};

/// Above the camera that follows, so that something between them may move it further.
class CameraFollowingManualy : public CameraFollowingBase {
public:
    Ref<Camera> manualyCamera() const { return _manualyCamera; }
    void OnStart() override { camera(_manualyCamera); }
    void fields(Fields& f) override;

private:
    Ref<Camera> _manualyCamera;
};

/// Widens the active target's view for one picture at a time.
class CameraFieldOfViewController : public Component {
public:
    static constexpr int order = 200;

    float additionalFieldOfView = 0;                          // degrees

    void OnEnabled() override;
    void OnDisabled() override { GiveBack(); }
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    FrameTask GiveBackAfterEachPicture();
    void GiveBack();
    float m_CachedFOV = 0;
    Ref<CameraFollowingTarget> m_CameraFollowing;             // whose value is another one at the moment
};

} // namespace game
