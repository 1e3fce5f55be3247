#pragma once
#include "game/car/Forward.h"
#include "game/car/parts/BasicPartProperty.h"

namespace game {

/// One exhaust with its flames and its smoke. It trembles while the engine runs.
class ExhaustPropety : public BasicPartProperty {
public:
    float boundsRatio() const { return m_BoundsRatio; }
    const Ref<SceneObject>& CenterPosition() const { return centerPosition; }
    const Ref<SceneObject>& basedTransform() const { return m_BasedTransform; }
    void basedTransform(const Ref<SceneObject>& body) { m_BasedTransform = body; }

    void SetExhaustColor(Colour exhaustColor);
    /// Moves it to the height of a single pipe in the middle.
    void SetPosition(bool isCenter);

    // Build the effects anew.
    void SetExhaustFires();
    void SetExhaustOptimizedEffects();
    void OnPlayExhaustFire(bool onPlay);
    void OnPlayOneShotExhaustFire();
    void SetExhaustSmokeSpeed(bool isPlay, float speed);
    /// Once a frame; `setDefault`: the engine is off.
    void UpdateAnimatedExhaust(bool setDefault);

    void OnDestroyed() override;
    void fields(Fields& f) override;

protected:
    void InitializeInternal() override;

private:
    std::vector<MeshOnMaterial> useExhaustColorMesh;
    Ref<SceneObject> centerPosition;
    std::vector<Ref<SceneObject>> exhaustHoles, exhaustHolesOptimized;    // where flames and where smoke come out
    float m_BoundsRatio = 1;
    std::vector<Ref<ExhaustFire>> exhaustFires;
    std::vector<Ref<ExhaustSmoke>> exhaustSmokes;
    Vector3 basedLocalPosition{0};
    std::optional<bool> preOnPlayExhaustFire;
    std::optional<std::pair<bool, float>> m_SmokeShown;
    Ref<SceneObject> m_BasedTransform;
};

} // namespace game
