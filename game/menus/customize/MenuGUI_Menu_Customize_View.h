#pragma once
#include "game/menus/customize/MenuGUI_IncludeCar.h"
#include "game/ui/base/MenuGUIAnimatorState.h"
#include "game/ui/widgets/fields/ValueFields.h"

namespace game {

class LRSlideButtonField;
class TextAutoFormat;

/// The car and nothing else: to be looked at from all sides, upright or across, before any of the player's garages, and to be
/// photographed.
class MenuGUI_Menu_Customize_View : public MenuGUI_IncludeCar {
public:
    static constexpr float CaptureFileCheckIntervalSeconds = 0.25f;

    /// What the camera does in one orientation of the screen.
    struct CarViewCameraParameters {
        float m_MinFieldOfView = 55, m_MaxFieldOfView = 60;   // degrees
        float m_MinNearClipPlne = 0, m_MaxNearClipPlne = 0;
        float m_MaxZoomAmount = 0, m_HeightDifference = 0, m_DistanceDifference = 0;

        void GetParameters(const Camera360& camera, float distanceDifference);
        /// Gives the difference of the distance.
        float SetParameters(Camera360& camera) const;
        void fields(Fields& f);
    };

    // For whoever opens it to show somebody else's car, this once.
    std::optional<std::string> optionalUserName;              // whose it is; none: the player's
    void SetOptionalCar(const std::string& carId, Look state);

    void OnPreInitialize(bool isStart, bool isTriggerBackButton) override;
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    FrameTask OnHide(bool isDestroy) override;
    /// Not while the screen lies across: no other screen could be read.
    void OnClickBackButton() override;
    void fields(Fields& f) override;

protected:
    bool RegisterInitializeLoadCar(bool isStart, bool isTriggerBackButton) override;
    float carViewCameraDistanceDifference() const override { return currentDistanceDifference; }
    void UpdateAfter() override;

private:
    struct Photo;

    void NameControls();
    void CheckLandscape();
    void TurnScreen(bool isLandscape);
    int ChangeGarage(int direction);
    FrameTask LoadGarageLogic();
    void OnCaptureScreenShot(bool isShare);
    FrameTask CaptureLogic(bool isShare);
    FrameTask ShareOrSave(bool isShare);

    Ref<Label> backChangeText, m_WaitSharingMessage;
    Ref<TextAutoFormat> captureScreenShotMessage;
    TitleInButtonField m_Capture, m_Share;
    Ref<LRSlideButtonField> m_GarageChange;
    std::vector<Ref<SceneObject>> m_CaptureDeactiveObjects;   // not in the picture
    CarViewCameraParameters defaultCarViewCameraParameter, m_LandscapeCarViewCameraParameter;

    MenuGUIAnimatorState waitGarageLoadAnimation;
    TaskHandle m_Work;                                        // a photo or a change of the garage
    int GarageIndex = 0;                                      // among the player's
    float currentDistanceDifference = 0.65f;
    bool onActiveInput = false;
    bool onForceReloadCar = false;
    bool currentLandscape = false;
    bool m_IsWideWindow = false;                              // it was so before: all screens are seen that way
};

} // namespace game
