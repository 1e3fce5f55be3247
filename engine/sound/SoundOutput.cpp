/*
 * Opens an OpenAL device, or a loopback device that renders into memory, and hands out voices for
 * it. Long flat clips and generators need steady refilling: for a real device a thread does it
 * every few milliseconds, while a recording is refilled and rendered only as Advance is told that
 * time passes. The list of refilled voices is shared between threads and guarded by the mutex.
 */
#include "engine/sound/SoundOutput.h"
#include "engine/sound/Effects.h"
#include "engine/sound/SoundClip.h"
#include <AL/alext.h>
#include <dlfcn.h>

namespace engine {

static ALCdevice* OpenRecorder() {
    const auto open = reinterpret_cast<LPALCLOOPBACKOPENDEVICESOFT>(alcGetProcAddress(nullptr, "alcLoopbackOpenDeviceSOFT"));
    // None where the library lacks the loopback extension.
    return open ? open(nullptr) : nullptr;
}

static void KeepQuiet(const char*, int, const char*, int, const char*, ...) {}

/// Where there is no sound device, the libraries write ten lines about it that look like a fault.
static void SilenceLibraries() {
    // Must come before the library is first used. A level already set in the environment stays.
    setenv("ALSOFT_LOGLEVEL", "0", false);
    // Looked up among the libraries already loaded, so the program need not link to ALSA; without
    // it nothing happens.
    const auto set = reinterpret_cast<int (*)(decltype(&KeepQuiet))>(dlsym(RTLD_DEFAULT, "snd_lib_error_set_handler"));
    if (set) set(&KeepQuiet);
}

std::unique_ptr<SoundOutput> SoundOutput::Open(SoundMode mode) {
    if (mode == SoundMode::None) return nullptr;
    SilenceLibraries();
    const bool records = mode == SoundMode::Recorded;
    ALCdevice* device = records ? OpenRecorder() : alcOpenDevice(nullptr);
    if (!device) return nullptr;
    const ALCint format[] = {ALC_FORMAT_CHANNELS_SOFT, ALC_STEREO_SOFT, ALC_FORMAT_TYPE_SOFT, ALC_FLOAT_SOFT, ALC_FREQUENCY, Rate};
    std::vector<ALCint> wishes{ALC_OUTPUT_LIMITER_SOFT, ALC_TRUE};      // many loud sounds at once are held back, not clipped
    if (records) wishes.insert(wishes.end(), std::begin(format), std::end(format));
    // The list consists of pairs and ends with a zero.
    wishes.push_back(0);
    ALCcontext* context = alcCreateContext(device, wishes.data());
    if (!context || !alcMakeContextCurrent(context)) {
        if (context) alcDestroyContext(context);
        alcCloseDevice(device);
        return nullptr;
    }
    return std::unique_ptr<SoundOutput>(new SoundOutput(device, context, records));
}

SoundOutput::SoundOutput(ALCdevice* device, ALCcontext* context, bool records) : m_Device(device), m_Context(context), m_Records(records) {
    alDistanceModel(AL_LINEAR_DISTANCE_CLAMPED);
    // Needs the context that Open has just made current.
    SoundEffects::Begin();
    if (records) return;
    m_Thread = std::jthread([this](std::stop_token stop) {
        while (!stop.stop_requested()) {
            if (isConnected()) RefillAll();                   // else all would count as heard at once
            std::this_thread::sleep_for(std::chrono::milliseconds(4));
        }
    });
}

SoundOutput::~SoundOutput() {
    // Assigning an empty thread asks the old one to stop and waits for it, so nobody refills while
    // the context goes away.
    m_Thread = {};
    SoundEffects::End();
    // A context must not be current when it is destroyed.
    alcMakeContextCurrent(nullptr);
    alcDestroyContext(m_Context);
    alcCloseDevice(m_Device);
}

std::shared_ptr<Voice> SoundOutput::Play(SoundClip& clip, bool is3D) {
    // Only flat clips in mono or stereo that came from a file can be streamed. Others, and short
    // ones, play from a whole buffer that is made at the first play and then shared by all voices
    // of the clip.
    const bool isSteady = !is3D && clip.channels() <= 2 && !clip.packed().empty();
    if (isSteady && clip.length() > longestWhole) return Keep(std::make_shared<StreamedVoice>(clip));
    if (!clip.buffer) clip.buffer = std::make_shared<SoundBuffer>(clip.samples(), clip.rate(), clip.channels());
    return std::make_shared<ClipVoice>(clip.buffer);
}

std::shared_ptr<Voice> SoundOutput::Generate(std::shared_ptr<SoundGenerator> generator) {
    return Keep(std::make_shared<GeneratedVoice>(std::move(generator), Rate));
}

std::shared_ptr<Voice> SoundOutput::Keep(std::shared_ptr<RefilledVoice> voice) {
    const std::lock_guard lock(m_Mutex);
    // The list does not own the voices: one that nobody else holds is dropped at the next round.
    m_Refilled.push_back(voice);
    return voice;
}

void SoundOutput::RefillAll() {
    std::vector<std::shared_ptr<RefilledVoice>> voices;
    {
        const std::lock_guard lock(m_Mutex);
        std::erase_if(m_Refilled, [](const auto& voice) { return voice.expired(); });
        for (const auto& voice : m_Refilled)
            if (auto held = voice.lock()) voices.push_back(std::move(held));
    }
    // Runs outside the lock, so that a Play meanwhile need not wait for decoding. The references
    // taken above keep the voices alive until then.
    for (const auto& voice : voices) voice->Refill();
}

void SoundOutput::Listen(Vector3 position, const Quaternion& rotation) {
    const Vector3 forward = rotation * Forward, up = rotation * Up;
    // OpenAL's z axis points the other way, so z is negated here and in the position.
    const float axes[] = {forward.x, forward.y, -forward.z, up.x, up.y, -up.z};
    alListener3f(AL_POSITION, position.x, position.y, -position.z);
    alListenerfv(AL_ORIENTATION, axes);
}

void SoundOutput::Echo(float strength, float seconds) { SoundEffects::Echo(strength, seconds); }

void SoundOutput::Mute(bool muted) { alListenerf(AL_GAIN, muted ? 0.f : 1.f); }

bool SoundOutput::isConnected() const {
    // Stays true if the device does not know the question.
    ALCint answer = ALC_TRUE;
    alcGetIntegerv(m_Device, ALC_CONNECTED, 1, &answer);
    return answer != ALC_FALSE;
}

void SoundOutput::Advance(double seconds) {
    if (!m_Records) return;
    static const auto render = reinterpret_cast<LPALCRENDERSAMPLESSOFT>(alcGetProcAddress(nullptr, "alcRenderSamplesSOFT"));
    // Parts of a frame are carried over: 700.5 owed frames are rendered as 512 and 188, and 0.5
    // waits for the next call.
    m_Owed += seconds * Rate;
    while (m_Owed >= 1) {
        // Before each piece, as a generated voice has only 2048 frames queued and would run dry in
        // a long step.
        RefillAll();
        const size_t frames = std::min<size_t>(size_t(m_Owed), 512);
        const size_t before = m_Recording.size();
        // Two floats a frame, as the recording is in stereo.
        m_Recording.resize(before + frames * 2);
        render(m_Device, m_Recording.data() + before, ALCsizei(frames));
        m_Owed -= double(frames);
    }
}

} // namespace engine
