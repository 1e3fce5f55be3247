/*
 * Sends looping sounds past the ear along z, round and round. OnStart builds them silent and
 * spreads their waits; after that each frame moves them by the speed and then sets their volume
 * from the place they have reached. At speed 0 they stand still and keep the last strength, while
 * changes of _volume still get through.
 */
#include "game/car/garage/WindAudioPlayer.h"
#include "engine/core/Clock.h"
#include "engine/values/Random.h"
#include "game/gamedata/AssetListManager.h"
#include "game/sound/AutoAttachAudioMixer.h"
#include <cmath>

namespace game {

void WindAudioPlayer::OnStart() {
    const auto clip = _windLoopClip ? _windLoopClip : AssetListManager::seClipData->GetData("Race_Car_Wind_Loop");
    for (int i = 0; i < cachedAudioCount; ++i) AddGust(i, clip);
}

void WindAudioPlayer::AddGust(int index, const Ref<SoundClip>& clip) {
    Gust& gust = m_Gusts.emplace_back();
    gust.source = NewObject("WindAudio - " + std::to_string(index), &object())->Add<SoundSource>();
    gust.source->object().Add<AutoAttachAudioMixer>();
    gust.source->clip = clip;
    gust.source->loop = gust.source->is3D = true;
    gust.source->volume = 0;
    gust.source->nearDistance = minDistance;
    gust.source->farDistance = distance;
    // Spreads the gusts evenly over the way of 2 * distance: with 10 gusts and a distance of 5
    // they start 1 unit apart, give or take the interval.
    gust.wait = float(index) * distance / float(cachedAudioCount) * 2 + GetWaitCount();
}

Vector3 WindAudioPlayer::GetPosition() const {
    return Right * Dice().Range(minPanLevel, maxPanLevel) * (Dice().Value() < 0.5f ? -1.f : 1.f);
}

float WindAudioPlayer::GetWaitCount() const { return Dice().Range(-interval, interval); }

void WindAudioPlayer::OnUpdate() {
    if (_speed != 0) m_Strength = InverseLerp(0, volumeMaxSpeed, std::abs(_speed));
    for (Gust& gust : m_Gusts) {
        if (!gust.source) continue;
        if (_speed != 0) MoveGust(gust);
        SoundSource& source = *gust.source;
        // 1 beside the ear, 0 at `distance`. With _distanceVolumeDownLevel at 0 it has no effect
        // and the volume is the same all along.
        const float nearness = InverseLerp(distance, 0, std::abs(source.object().position().z));
        source.volume = m_Strength * Lerp(1, nearness, _distanceVolumeDownLevel) * _volume;
    }
}

/// A fast gust comes, passes and is gone within a frame. It goes on from where it would be by then: so all keep their distances, and some
/// are always near.
void WindAudioPlayer::MoveGust(Gust& gust) {
    SoundSource& source = *gust.source;
    Vector3 place = source.object().position();
    gust.wait -= std::abs(Time().frame() * _speed);
    if (gust.wait <= 0) {
        // fmod keeps the overshoot below one round. With a distance of 5, a wait of -23 leaves -3
        // and becomes 7, before the random part.
        gust.wait = 2 * distance + std::fmod(gust.wait, 2 * distance) + GetWaitCount();
        source.pitch = basedPitch + Dice().Range(-minMaxPitch, minMaxPitch);
        if (!source.playing()) source.Play();
        place = GetPosition();
    }
    // With a distance of 5, a wait of 10 is 5 ahead, 5 is level with the ear and 0 is 5 behind; a
    // negative speed turns the way round.
    place.z = (gust.wait - distance) * Sign(_speed);
    source.object().position(place);
}

void WindAudioPlayer::fields(Fields& f) {
    Component::fields(f);
    f("_windLoopClip", _windLoopClip)("_speed", _speed)("_volume", _volume)("cachedAudioCount", cachedAudioCount)("distance", distance);
    f("minDistance", minDistance)("interval", interval)("volumeMaxSpeed", volumeMaxSpeed)("basedPitch", basedPitch);
    f("minMaxPitch", minMaxPitch);
    f("maxPanLevel", maxPanLevel)("minPanLevel", minPanLevel)("_distanceVolumeDownLevel", _distanceVolumeDownLevel);
}

} // namespace game
