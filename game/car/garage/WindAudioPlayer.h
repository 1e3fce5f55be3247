#pragma once
#include "engine/sound/SoundSource.h"
#include "engine/values/Numbers.h"
#include "game/foundation/Game.h"

namespace game {

/// The wind at speed: short sounds that rush past the ear, one after the other.
class WindAudioPlayer : public Component {
public:
    float speed() const { return _speed; }
    void speed(float speed) { _speed = speed; }
    float volume() const { return _volume; }
    void volume(float volume) { _volume = Clamp01(volume); }

    void OnStart() override;
    void OnUpdate() override;
    void fields(Fields& f) override;

private:
    struct Gust {
        Ref<SoundSource> source;
        float wait = 0;                                       // units until it comes from ahead again
    };
    void AddGust(int index, const Ref<SoundClip>& clip);
    void MoveGust(Gust& gust);
    Vector3 GetPosition() const;
    float GetWaitCount() const;

    Ref<SoundClip> _windLoopClip;                             // none: "Race_Car_Wind_Loop"
    float _speed = 0, _volume = 0;
    int cachedAudioCount = 10;
    float distance = 5;                                       // half the length of its way, and how far it is heard
    float minDistance = 0.7f;
    float interval = 0.01f;
    float volumeMaxSpeed = 30;
    float basedPitch = 1, minMaxPitch = 0.15f;
    float maxPanLevel = 1, minPanLevel = 0.5f;                // how far beside the ear
    float _distanceVolumeDownLevel = 0;
    float m_Strength = 0;                                     // 0..1; a car that is stopped at once leaves its wind to whoever fades it
    std::vector<Gust> m_Gusts;
};

} // namespace game
