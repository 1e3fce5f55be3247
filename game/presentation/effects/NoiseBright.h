#pragma once
#include "engine/values/NameId.h"
#include "game/presentation/Forward.h"

namespace engine {
class Light;
class Material;
class ValueTween;
}

namespace game {

/// An old lamp: it glows unevenly, goes out now and then and comes back, sometimes at the second try.
class NoiseBright : public Component {
public:
    Vector2 randomTime{0.5f, 3};                              // seconds between two failures
    Vector2 randomLevel{0.5f, 1};                             // of the glow
    float revivalTime = 0.5f;                                 // seconds; twice as long at the first of two tries
    float interval = 0.5f;                                    // how fast it wavers
    bool onFlash = true;                                      // it fails
    Ref<Light> light;                                         // follows it

    /// Which property of a material the level goes to.
    enum class ShaderKeywordType { Float, ColorRGB, ColorAlpha };

    void UpdateHandler(float value) { m_Value = value; }

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnUpdate() override;
    void fields(Fields& f) override;

private:
    FrameTask Blink();
    void Revive(float seconds);
    void Apply(float level);

    Ref<Material> m_Mat;
    NameId m_ShaderKeyword;
    ShaderKeywordType m_ShaderKeywordType = ShaderKeywordType::Float;
    std::shared_ptr<ValueTween> m_Revival;
    TaskHandle m_Blinking;
    float m_Value = 1, m_LightIntensy = 0;
};

} // namespace game
