#include "engine/sound/Voice.h"
#include "engine/sound/Effects.h"
#include <AL/alext.h>
#include <algorithm>
#include <cmath>

namespace engine {

Voice::Voice() { alGenSources(1, &m_Source); }

Voice::~Voice() {
    alSourceStop(m_Source);
    alDeleteSources(1, &m_Source);
    if (m_Filter) SoundEffects::DeleteFilter(m_Filter);
}

void Voice::Apply(const VoiceSettings& settings) {
    const VoiceSettings before = std::exchange(m_Settings, settings);
    alSourcef(m_Source, AL_GAIN, std::max(0.f, settings.volume));
    alSourcef(m_Source, AL_PITCH, std::max(0.001f, settings.pitch));
    alSourcei(m_Source, AL_LOOPING, settings.loop);
    // The device gives a place to sounds with two channels only on request.
    alSourcei(m_Source, AL_SOURCE_SPATIALIZE_SOFT, settings.is3D || settings.position.x != 0 ? AL_TRUE : AL_AUTO_SOFT);
    if (!m_Applied || before.is3D != settings.is3D) {
        alSourcei(m_Source, AL_SOURCE_RELATIVE, !settings.is3D);
        alSourcef(m_Source, AL_ROLLOFF_FACTOR, settings.is3D ? 1.f : 0.f);
    }
    alSourcef(m_Source, AL_REFERENCE_DISTANCE, settings.nearDistance);
    alSourcef(m_Source, AL_MAX_DISTANCE, std::max(settings.farDistance, settings.nearDistance + 0.01f));
    const Vector3 place = settings.is3D
                              ? settings.position
                              : Vector3(settings.position.x, 0, std::sqrt(std::max(0.f, 1 - settings.position.x * settings.position.x)));
    alSource3f(m_Source, AL_POSITION, place.x, place.y, -place.z);      // the device's z points backwards
    if (settings.cutOff != before.cutOff || (!m_Applied && settings.cutOff > 0)) SoundEffects::LowPass(m_Source, m_Filter, settings.cutOff);
    SoundEffects::SendToEcho(m_Source, settings.is3D);
    m_Applied = true;
}

void Voice::Stop() { alSourceStop(m_Source); }
void Voice::Fade() { alSourcef(m_Source, AL_GAIN, 0); }        // the device never jumps to another gain
void Voice::Pause() { alSourcePause(m_Source); }
void Voice::Resume() { alSourcePlay(m_Source); }
void Voice::position(double seconds) { alSourcef(m_Source, AL_SEC_OFFSET, float(seconds)); }

// ------------------------------------------------------------------------------------------------------------- clips

static ALuint Upload(const std::vector<short>& samples, int rate, ALenum format) {
    ALuint buffer = 0;
    alGenBuffers(1, &buffer);
    alBufferData(buffer, format, samples.data(), ALsizei(samples.size() * sizeof(short)), rate);
    return buffer;
}

short ToShort(float sample) { return short(std::lround(std::clamp(sample, -1.f, 1.f) * 32767)); }

SoundBuffer::SoundBuffer(const std::vector<float>& samples, int rate, int channels) {
    std::vector<short> mixed, both;
    for (size_t i = 0; i + size_t(channels) <= samples.size(); i += size_t(channels)) {
        float sum = 0;
        for (int channel = 0; channel < channels; ++channel) sum += samples[i + size_t(channel)];
        mixed.push_back(ToShort(sum / float(channels)));
        if (channels == 1) continue;
        both.push_back(ToShort(samples[i]));
        both.push_back(ToShort(samples[i + 1]));
    }
    single = Upload(mixed, rate, AL_FORMAT_MONO16);
    flat = channels == 1 ? single : Upload(both, rate, AL_FORMAT_STEREO16);
}

SoundBuffer::~SoundBuffer() {
    alDeleteBuffers(1, &single);
    if (flat != single) alDeleteBuffers(1, &flat);
}

ClipVoice::ClipVoice(std::shared_ptr<SoundBuffer> buffer) : m_Buffer(std::move(buffer)) {}

ClipVoice::~ClipVoice() {
    alSourceStop(m_Source);
    alSourcei(m_Source, AL_BUFFER, 0);                        // the device keeps what a source still holds
}

void ClipVoice::Resume() {
    ALint state = 0;
    alGetSourcei(m_Source, AL_SOURCE_STATE, &state);
    if (state == AL_INITIAL) alSourcei(m_Source, AL_BUFFER, ALint(m_Settings.is3D ? m_Buffer->single : m_Buffer->flat));
    Voice::Resume();
}

} // namespace engine
