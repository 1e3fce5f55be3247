#pragma once
#include "game/car/Forward.h"
#include "game/foundation/Game.h"
#include <map>

namespace engine {
class Camera;
class VirtualCamera;
}

namespace game {

/// Turns the view to the part of the car that is being changed. Each target is a rig, a root with a point to aim at and a camera, that
/// stands at a part of the car, wherever the player has fitted it.
class LookCameraTransitionManager : public Component {
public:
    struct LookCameraTarget {
        std::string m_Key;
        Ref<SceneObject> m_RootSceneObject;                   // active only while the view is here
        Ref<SceneObject> m_TargetTransform;
        Ref<VirtualCamera> m_TargetCamera;
        std::string m_Tags;                                   // the part: "WL;RONLY;R" is the right rear wheel
        std::optional<Vector3> defaultCameraPosition;         // as the template has it, once an exhaust was looked at
        float defaultFieldOfView = 0;

        bool FindTag(std::string_view tag) const;
        void fields(Fields& f);
    };

    /// Once; all others that need it do it too.
    void Initialize();
    void SetTargetCar(const CarManager& carManager);
    /// Looks there. An unknown key changes nothing.
    void SetActiveTarget(std::string_view key);
    void AllDeactiveTarget();
    /// None, and logged, for an unknown key.
    LookCameraTarget* GetTarget(std::string_view key);

    /// The car has changed: all rigs glide to their parts.
    void UpdatePositions();
    void UpdatePosition(LookCameraTarget& c) const;

    /// The eye keeps its aim while both glide, and the part in view on phones of any shape.
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    void PlaceAtBody(LookCameraTarget& c) const;
    void PlaceAtExhaust(LookCameraTarget& c) const;

    std::vector<LookCameraTarget> m_LookTargets;
    Ref<Camera> m_Camera;                                     // looks through the eyes; none: they stay as they are
    float m_Aspect = 1.73f;                                   // of the picture that the eyes are meant for
    Ref<ExteriorSpaces> exteriorSpace;
    std::map<std::string, LookCameraTarget*, std::less<>> lookTargets;
    LookCameraTarget* currentActiveTarget = nullptr;
    bool isInitialized = false;
};

} // namespace game
