#pragma once
#include "engine/core/Engine.h"
#include "engine/values/Easing.h"

namespace engine {

enum class TweenClock : uint8_t { Game, Real };

struct TweenOptions {
    Easing easing = Easing::OutQuad;
    float delay = 0;
    int loops = 1;                                            // -1 for ever
    bool backAndForth = false;                                // every second pass runs backwards
    TweenClock clock = TweenClock::Game;
    std::function<void()> onFinished;
};

/// A value on its way. It ends silently with its owner.
class ValueTween {
public:
    float timeScale = 1;
    bool playing() const { return m_Playing; }
    /// Ends it without its last value and without `onFinished`.
    void Kill() { m_Playing = false; }

private:
    friend class TweenService;
    Ref<Object> m_Owner;
    TweenOptions m_Options;
    float m_Seconds = 0, m_Time = 0;
    std::function<void(float)> m_Report;                      // with 0..1 along the way
    uint64_t m_FirstFrame = 0;                                // has had its share when it began
    bool m_Playing = true;
};

class TweenService : public Service {
public:
    std::shared_ptr<ValueTween> Start(Ref<Object> owner, float seconds, std::function<void(float)> report, TweenOptions options);
    void Kill(const Object& owner);
    void OnPhase(Phase phase) override;
    void OnRestart() override { m_Tweens.clear(); }

private:
    static void Advance(ValueTween& tween, float seconds);
    std::vector<std::shared_ptr<ValueTween>> m_Tweens;
};

/// Reports values from one end to the other. The first one comes within this call, one frame's share ahead, so that "is it
/// playing, is it visible" holds on the next line.
template <class T> std::shared_ptr<ValueTween> Tween(const Ref<Object>& owner, T from, T to, float seconds, std::function<void(T)> report,
                                                     TweenOptions options = {}) {
    return Engine::Get<TweenService>().Start(owner, seconds, [=](float t) { report(from + (to + from * -1.f) * t); }, std::move(options));
}
void KillTweens(const Object& owner);

} // namespace engine
