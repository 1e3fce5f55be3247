#pragma once
#include "engine/picture/things/Material.h"
#include "game/foundation/Singleton.h"
#include "game/presentation/effects/Cubemaps.h"

namespace engine {
class ReflectionProbe;
}

namespace game {

/// What a course says of itself.
class StageParameters : public SingletonBehaviour<StageParameters> {
public:
    bool onNight() const { return m_OnNight; }
    void onNight(bool onNight) { m_OnNight = onNight; }
    /// Of a road that is made along the route; none when the course brings its own.
    const Ref<Material>& roadMaterial() const { return m_RoadMaterial; }
    void fields(Fields& f) override;

private:
    bool m_OnNight = false;
    Ref<Material> m_RoadMaterial;
};

/// Takes the pictures of a course that its cars mirror.
class Load_Stage : public SingletonBehaviour<Load_Stage>, public ReflectingStage {
public:
    void SetupStage();
    float groundHeight = 0;                                   // at the start
    bool onLighting = false;                                  // cars drive with their lamps lit

    /// When the quality asks for it, or when it is forced.
    void CubemapReflesh(bool forceUpdate = false);
    CubemapQuality cubemapQuality() const { return m_Quality; }
    void cubemapQuality(CubemapQuality quality) override { m_Quality = quality; }
    void StopRendering() { stopRendering = true; }

    /// Objects that only the race needs.
    std::vector<Ref<SceneObject>> instancedObjects;
    void SetActiveStageObject(bool isActive);

    void OnStart() override { Start(RenderingLogic()); }
    void fields(Fields& f) override;

private:
    FrameTask RenderingLogic();

    Ref<ReflectionProbe> m_ReflectionProbe;
    Ref<RealtimeBakedCubemap> m_CubemapBaker;                 // of the scene; nothing here drives it
    CubemapQuality m_Quality = CubemapQuality::CameraChangedRendering;
    bool oneRendered = false, stopRendering = false;
};

} // namespace game
