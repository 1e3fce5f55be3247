#pragma once
#include "game/presentation/Forward.h"

namespace engine {
class SkyTexture;
}

namespace game {

/// How often what cars mirror is taken anew.
enum class CubemapQuality { OneRendering, CameraChangedRendering, Realtime };
constexpr std::array<std::string_view, 3> EnumWords(CubemapQuality) { return {"once", "camera-changed", "realtime"}; }

/// A course whose reflections follow the player's options.
class ReflectingStage {
public:
    virtual void cubemapQuality(CubemapQuality quality) = 0;

protected:
    ~ReflectingStage() = default;
};

/// Takes what surrounds the camera on its object. That camera draws nothing else.
class RealtimeBakedCubemap : public Component {
public:
    /// Taken anew with each call; none without a display.
    Ref<SkyTexture> GetCubemap();
    void RenderingCubemap();

    void OnStart() override { TakeCamera(); }
    void OnDestroyed() override;

private:
    void TakeCamera();
    Ref<Camera> m_Camera;
    Ref<SkyTexture> m_CubemapRenderTexture;
};

/// A place whose surroundings were taken beforehand. Its object has the tag "Cubemap".
class CubePoint : public Component {
public:
    std::string cubePointName = "Name";
    Ref<SkyTexture> cubemaps;
    void fields(Fields& f) override;
};

/// Gives its drawer's material the surroundings of the nearest such place.
class CubeSwapper : public Component {
public:
    void OnCreated() override;
    void OnFixedStep() override;

private:
    std::vector<Ref<CubePoint>> m_CubePoints;
    Ref<CubePoint> m_Closest;                                 // whose surroundings are shown
};

} // namespace game
