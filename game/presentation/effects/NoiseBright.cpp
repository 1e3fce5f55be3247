/*
 * Makes a material and a light flicker together. The Blink task decides when the lamp fails, a
 * tween brings m_Value back from 0 to 1, and OnUpdate multiplies that value by a slow noise and
 * applies the result to both.
 */
#include "game/presentation/effects/NoiseBright.h"
#include "engine/animation/ValueTween.h"
#include "engine/core/Clock.h"
#include "engine/picture/drawers/MeshDrawer.h"
#include "engine/picture/things/Light.h"
#include "engine/values/Numbers.h"
#include "engine/values/Random.h"

namespace game {

void NoiseBright::OnCreated() {
    using Kind = ShaderKeywordType;
    // The order counts: the first property that the material has is used.
    static constexpr std::pair<NameId, Kind> known[] = {
        {"_Alpha", Kind::Float}, {"_Color", Kind::ColorAlpha}, {"_TintColor", Kind::ColorAlpha}};
    if (const auto drawer = Get<MeshDrawer>()) m_Mat = drawer->ownMaterial();
    for (const auto& [keyword, kind] : known) {
        if (!m_Mat || !m_Mat->Has(keyword)) continue;
        m_ShaderKeyword = keyword;
        m_ShaderKeywordType = kind;
        return;
    }
    // This is also reached without a drawer, and then the light is not driven either.
    Log(LogKind::Warning, "シェーダーに既定のプロパティが見当たりません。 " + object().path());
    m_Mat = nullptr;
    enabled(false);
}

void NoiseBright::OnEnabled() {
    // This intensity counts as full brightness. OnDisabled restores it, or the next enabling would
    // take a dimmed value for the full one.
    if (light) m_LightIntensy = light->intensity;
    m_Blinking = Start(Blink());
}

void NoiseBright::OnDisabled() {
    m_Blinking.Stop();
    if (m_Revival) m_Revival->Kill();
    if (light) light->intensity = m_LightIntensy;
}

FrameTask NoiseBright::Blink() {
    m_Value = 1;
    // Read only between rounds: clearing it lets a running failure finish, and setting it again
    // has no effect until the component is enabled anew.
    while (onFlash) {
        co_await Seconds(Dice().Range(randomTime.x, randomTime.y));
        m_Value = 0;
        if (Dice().Value() > 0.8f) {
            Revive(revivalTime * 2);
            co_await Until([this] { return m_Value >= 1; });
            // Back to 0, so that the second wait cannot be met by the 1 of the first try. With a
            // revival time of 0.5 the tries last 1 and 0.5 seconds.
            m_Value = 0;
        }
        Revive(revivalTime);
        co_await Until([this] { return m_Value >= 1; });
    }
}

void NoiseBright::Revive(float seconds) {
    m_Revival = Tween<float>(this, 0, 1, seconds, [this](float value) { UpdateHandler(value); });
}

void NoiseBright::OnUpdate() { Apply(m_Value * Lerp(randomLevel.x, randomLevel.y, Noise(float(Time().now()) * interval, 0))); }

void NoiseBright::Apply(float level) {
    if (light) light->intensity = Lerp(0, m_LightIntensy, level);
    if (!m_Mat) return;
    if (m_ShaderKeywordType == ShaderKeywordType::Float) return m_Mat->Set(m_ShaderKeyword, level);
    // The colour is read back first, so the channels that are not driven keep their values.
    Colour colour = m_Mat->Get<Colour>(m_ShaderKeyword);
    if (m_ShaderKeywordType == ShaderKeywordType::ColorRGB) colour.r = colour.g = colour.b = level;
    else colour.a = level;
    m_Mat->Set(m_ShaderKeyword, colour);
}

void NoiseBright::fields(Fields& f) {
    Component::fields(f);
    f("randomTime", randomTime)("randomLevel", randomLevel)("revivalTime", revivalTime)("interval", interval)("onFlash", onFlash);
    f("light", light);
}

} // namespace game
