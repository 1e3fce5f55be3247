/*
 * Plays sound that is computed or decoded in small blocks while it is heard. Refill takes back the
 * buffers already played, has the derived class Fill new ones and queues them again. The mutex
 * keeps Refill apart from the calls that stop, pause or move the voice, and the running flag tells
 * it whether to touch the source at all.
 */
#include "engine/sound/SoundClip.h"
#include "engine/sound/Voice.h"
#include <algorithm>

namespace engine {

RefilledVoice::RefilledVoice(int rate, int channels, Blocks blocks)
    : m_Rate(rate), m_Channels(channels), m_Buffers(blocks.count), m_Block(blocks.frames * size_t(channels)) {
    alGenBuffers(ALsizei(m_Buffers.size()), m_Buffers.data());
    // All buffers begin as free, so the first Refill fills the whole queue.
    m_Free = m_Buffers;
}

RefilledVoice::~RefilledVoice() {
    alSourceStop(m_Source);
    // OpenAL refuses to delete buffers that are still attached to a source.
    alSourcei(m_Source, AL_BUFFER, 0);
    alDeleteBuffers(ALsizei(m_Buffers.size()), m_Buffers.data());
}

void RefilledVoice::Apply(const VoiceSettings& settings) {
    VoiceSettings once = settings;
    once.loop = false;                                        // or the same few blocks would go round
    Voice::Apply(once);
}

void RefilledVoice::Stop() {
    // Waits for a Refill under way; once Stop has returned, Fill is not called again unless the
    // voice is resumed.
    const std::lock_guard lock(m_Mutex);
    m_Running = false;
    Voice::Stop();
}

void RefilledVoice::Fade() {
    const std::lock_guard lock(m_Mutex);
    m_Running = false;                                        // what is filled already lasts longer than the fade
    Voice::Fade();
}

void RefilledVoice::Pause() {
    const std::lock_guard lock(m_Mutex);
    m_Running = false;
    Voice::Pause();
}

void RefilledVoice::Resume() {
    const std::lock_guard lock(m_Mutex);
    // Playing starts with the next Refill, which first fills the queue.
    m_Running = true;
}

void RefilledVoice::TakeBack(ALint count) {
    for (; count > 0; --count) {
        ALuint buffer = 0;
        alSourceUnqueueBuffers(m_Source, 1, &buffer);
        m_Free.push_back(buffer);
    }
}

void RefilledVoice::DropBlocks() {
    // Stopping marks all queued buffers as played; others could not be taken back.
    alSourceStop(m_Source);
    ALint queued = 0;
    alGetSourcei(m_Source, AL_BUFFERS_QUEUED, &queued);
    TakeBack(queued);
}

void RefilledVoice::Refill() {
    const std::lock_guard lock(m_Mutex);
    if (!m_Running) return;
    ALint heard = 0;
    alGetSourcei(m_Source, AL_BUFFERS_PROCESSED, &heard);
    TakeBack(heard);
    while (!m_Free.empty()) {
        Fill(m_Block.data(), m_Block.size() / size_t(m_Channels));
        std::vector<short> block(m_Block.size());
        std::transform(m_Block.begin(), m_Block.end(), block.begin(), ToShort);
        const ALenum format = m_Channels == 1 ? AL_FORMAT_MONO16 : AL_FORMAT_STEREO16;
        alBufferData(m_Free.back(), format, block.data(), ALsizei(block.size() * sizeof(short)), m_Rate);
        alSourceQueueBuffers(m_Source, 1, &m_Free.back());
        m_Free.pop_back();
    }
    ALint state = 0;
    alGetSourcei(m_Source, AL_SOURCE_STATE, &state);
    // Starts the source the first time and after a pause, and also when it ran dry and stopped by
    // itself.
    if (state != AL_PLAYING) alSourcePlay(m_Source);
}

GeneratedVoice::GeneratedVoice(std::shared_ptr<SoundGenerator> generator, int rate)
    : RefilledVoice(rate, 1, {4, 512}), m_Generator(std::move(generator)) {
    m_Generator->Prepare(rate, 1);
}

StreamedVoice::StreamedVoice(SoundClip& clip)
    : RefilledVoice(clip.rate(), clip.channels(), {4, 8192}), m_Packed(clip.packed()), m_Stream(m_Packed) {}

void StreamedVoice::Apply(const VoiceSettings& settings) {
    // The base switches looping off at the source, so the wish is kept here and Fill goes round by
    // itself.
    m_Loop = settings.loop;
    RefilledVoice::Apply(settings);
}

void StreamedVoice::position(double seconds) {
    const std::lock_guard lock(m_Mutex);
    // Otherwise up to four blocks from the old place would be heard first.
    DropBlocks();
    m_Stream.Seek(size_t(seconds * m_Rate));
    m_IsBeginning = true;
}

void StreamedVoice::Fill(float* samples, size_t frames) {
    size_t done = m_Stream.Read(samples, frames);
    // A clip shorter than the block goes round several times within it.
    while (done < frames && m_Loop) {
        m_Stream.Seek(0);
        const size_t more = m_Stream.Read(samples + done * size_t(m_Channels), frames - done);
        // A stream that yields nothing even from its start would keep this loop going forever.
        if (more == 0) break;
        done += more;
    }
    std::fill(samples + done * size_t(m_Channels), samples + frames * size_t(m_Channels), 0.f);
    if (std::exchange(m_IsBeginning, false)) Swell(samples, frames);
}

/// What goes round begins in the middle of its waves, as does what is heard from anywhere in it: at once, that clicks.
void StreamedVoice::Swell(float* samples, size_t frames) const {
    // 5 ms, which is 220 frames at 44,100.
    const size_t swell = std::min(frames, size_t(m_Rate / 200));
    // The division gives the frame, so all channels of a frame get the same factor.
    for (size_t i = 0; i < swell * size_t(m_Channels); ++i) samples[i] *= float(i / size_t(m_Channels)) / float(swell);
}

} // namespace engine
