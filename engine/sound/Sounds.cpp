#include "engine/sound/Sounds.h"
#include "engine/assets/Resources.h"
#include "engine/sound/Listener.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundOutput.h"
#include "engine/sound/Voice.h"
#include "engine/values/Numbers.h"

namespace engine {

Sounds::Sounds(SoundMode mode) : m_Output(SoundOutput::Open(mode)) {
    if (!m_Output && mode != SoundMode::None) Log(LogKind::Message, "There is no sound device; the game plays without.");
}
Sounds::~Sounds() = default;

void Sounds::Join(SoundSource& source) {
    const Ref<SoundSource> reference(&source);
    if (std::find(m_Sources.begin(), m_Sources.end(), reference) == m_Sources.end()) m_Sources.push_back(reference);
}

void Sounds::Hear(Listener& listener) {
    std::erase_if(m_Listeners, [&](const auto& other) { return !other || other.get() == &listener; });
    m_Listeners.emplace_back(&listener);
}

Ref<Listener> Sounds::listener() const {
    const auto last = std::find_if(m_Listeners.rbegin(), m_Listeners.rend(), [](const auto& one) { return one && one->isActive(); });
    return last == m_Listeners.rend() ? nullptr : *last;
}

void Sounds::GiveVoice(SoundSource& source) {
    if (!m_Output) return;
    source.m_Voice = source.generator ? m_Output->Generate(source.generator) : m_Output->Play(*source.clip, source.is3D);
    if (!source.m_Voice) return;
    Place(source);
    source.m_Voice->Resume();
}

void Sounds::TakeVoice(std::shared_ptr<Voice> voice) {
    static constexpr double fade = 0.1;                       // seconds; any device has played its next block by then
    voice->Fade();
    m_Fading.emplace_back(std::move(voice), Time().sinceStart() + fade);
}

void Sounds::Place(SoundSource& source) {
    VoiceSettings settings;
    settings.volume = source.loudness();
    settings.pitch = source.pitch;
    settings.loop = source.loop;
    settings.is3D = source.is3D;
    settings.nearDistance = source.nearDistance;
    settings.farDistance = source.farDistance;
    settings.position = source.is3D ? source.object().worldPosition() : Vector3(source.pan, 0, 0);
    const auto lowPass = source.Get<LowPass>();
    settings.cutOff = lowPass && lowPass->enabled() ? lowPass->cutOff : 0;
    source.m_Voice->Apply(settings);
}

void Sounds::PlaceEcho(const Ref<Listener>& ears) {
    float strength = 0, seconds = 1;
    for (const auto& zone : FindAll<ReverbZone>()) {
        if (!zone->isActive() || !ears) continue;
        const float distance = glm::distance(zone->object().worldPosition(), ears->object().worldPosition());
        const float level = std::clamp(zone->level, -10000.f, 2000.f);
        const float here = std::pow(10.f, level / 2000) * (1 - InverseLerp(zone->nearDistance, zone->farDistance, distance));
        if (here <= strength) continue;
        strength = here;
        seconds = zone->seconds;
    }
    m_Output->Echo(strength, seconds);
}

/// Unplugged, or its server was started anew. What plays has no voice until there is a device again.
void Sounds::LoseOutput() {
    Log(LogKind::Message, "The sound device is gone; the game plays without until there is one.");
    for (const auto& source : m_Sources)
        if (source) source->m_Voice = nullptr;
    for (Asset* asset : LivingAssets())
        if (auto* clip = dynamic_cast<SoundClip*>(asset)) clip->buffer = nullptr;
    m_Fading.clear();
    m_Output = nullptr;
    m_IsLost = true;
}

void Sounds::FindOutput() {
    static constexpr double pause = 3;                        // seconds between two looks
    if (Time().sinceStart() < m_LookAgainAt) return;
    m_LookAgainAt = Time().sinceStart() + pause;
    m_Output = SoundOutput::Open(SoundMode::Device);
    if (!m_Output) return;
    m_IsLost = false;
    m_Output->Mute(Engine::Running().isPaused());
    for (const auto& source : m_Sources) {
        if (!source || !source->m_Playing) continue;
        GiveVoice(*source);
        if (source->m_Position > 0) source->m_Voice->position(source->m_Position);
        if (source->m_Paused) source->m_Voice->Pause();
    }
}

void Sounds::OnPhase(Phase phase) {
    if (phase == Phase::Clocks) {
        if (m_Output && !m_Output->isConnected()) LoseOutput();
        const double seconds = Time().sinceStart() - std::exchange(m_Last, Time().sinceStart());
        for (const auto& source : m_Sources)
            if (source && source->m_Playing && !source->Advance(seconds)) source->Stop();
        if (m_Output) m_Output->Advance(seconds);
        std::erase_if(m_Fading, [](const auto& voice) { return voice.second <= Time().sinceStart(); });
        if (m_IsLost) FindOutput();
    }
    if (phase != Phase::Late) return;
    std::erase_if(m_Sources, [](const auto& source) { return !source || !source->isActive(); });
    if (!m_Output) return;
    const auto ears = listener();
    if (ears) m_Output->Listen(ears->object().worldPosition(), ears->object().worldRotation());
    for (const auto& source : m_Sources)
        if (source->m_Voice) Place(*source);
    PlaceEcho(ears);
}

void Sounds::OnPause(bool paused) {
    if (m_Output) m_Output->Mute(paused);
}

void Sounds::OnRestart() {
    m_Sources.clear();
    m_Fading.clear();
    m_Last = m_LookAgainAt = 0;
}

std::vector<float> Sounds::TakeRecording() { return m_Output ? m_Output->TakeRecording() : std::vector<float>(); }

void AddSoundServices(Engine& engine) {
    engine.Add<Sounds>(engine.setup.sound);
    NamedClasses().Add<SoundSource>();
    NamedClasses().Add<Listener>();
    NamedClasses().Add<LowPass>();
    NamedClasses().Add<ReverbZone>();
    NamedClasses().Add<Mixer>();
    PackagedResources().AddLoader({"sounds", ".ogg", &ClassOf<SoundClip>(), SoundClip::Decode});
}

} // namespace engine
