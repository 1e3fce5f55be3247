/*
 * Wraps the effects extension of OpenAL: a low-pass filter for each source that wants one, and a
 * single reverb slot that sources share. Begin needs a current context; it looks up the functions
 * and makes the reverb, and End takes it down while that context is still current. The available
 * flag guards every call in between, since without the extension the function pointers must not be
 * used.
 */
#include "engine/sound/Effects.h"
#include <AL/alc.h>
#include <AL/efx.h>
#include <algorithm>
#include <cmath>

namespace engine {

namespace {

template <class F> F Function(const char* name) { return reinterpret_cast<F>(alGetProcAddress(name)); }

/// The functions of the effects extension; none of them is there without it.
struct EffectFunctions {
    LPALGENFILTERS genFilters = Function<LPALGENFILTERS>("alGenFilters");
    LPALDELETEFILTERS deleteFilters = Function<LPALDELETEFILTERS>("alDeleteFilters");
    LPALFILTERI filteri = Function<LPALFILTERI>("alFilteri");
    LPALFILTERF filterf = Function<LPALFILTERF>("alFilterf");
    LPALGENEFFECTS genEffects = Function<LPALGENEFFECTS>("alGenEffects");
    LPALDELETEEFFECTS deleteEffects = Function<LPALDELETEEFFECTS>("alDeleteEffects");
    LPALEFFECTI effecti = Function<LPALEFFECTI>("alEffecti");
    LPALEFFECTF effectf = Function<LPALEFFECTF>("alEffectf");
    LPALGENAUXILIARYEFFECTSLOTS genSlots = Function<LPALGENAUXILIARYEFFECTSLOTS>("alGenAuxiliaryEffectSlots");
    LPALDELETEAUXILIARYEFFECTSLOTS deleteSlots = Function<LPALDELETEAUXILIARYEFFECTSLOTS>("alDeleteAuxiliaryEffectSlots");
    LPALAUXILIARYEFFECTSLOTI sloti = Function<LPALAUXILIARYEFFECTSLOTI>("alAuxiliaryEffectSloti");
    LPALAUXILIARYEFFECTSLOTF slotf = Function<LPALAUXILIARYEFFECTSLOTF>("alAuxiliaryEffectSlotf");
};

// Filled when the program starts, when there may be no context yet; Begin therefore looks
// everything up again.
EffectFunctions functions;
ALuint echo = 0, echoSlot = 0;
// What was last set. -1 stands for nothing yet.
float echoStrength = -1, echoSeconds = -1;
bool available = false;

} // namespace

void SoundEffects::Begin() {
    available = alcIsExtensionPresent(alcGetContextsDevice(alcGetCurrentContext()), "ALC_EXT_EFX");
    if (!available) return;
    functions = {};
    functions.genEffects(1, &echo);
    functions.effecti(echo, AL_EFFECT_TYPE, AL_EFFECT_REVERB);
    functions.genSlots(1, &echoSlot);
    // The new slot knows nothing of earlier settings, so the next Echo must not be skipped as
    // unchanged.
    echoStrength = echoSeconds = -1;
}

void SoundEffects::End() {
    // A second call, or one without the extension, ends here.
    if (!std::exchange(available, false)) return;
    functions.deleteSlots(1, &echoSlot);
    functions.deleteEffects(1, &echo);
}

void SoundEffects::LowPass(ALuint source, ALuint& filter, float cutOff) {
    if (!available) return;
    if (cutOff <= 0) {
        // Only detached: the filter is kept for the next cut-off above 0.
        alSourcei(source, AL_DIRECT_FILTER, AL_FILTER_NULL);
        return;
    }
    if (!filter) {
        functions.genFilters(1, &filter);
        functions.filteri(filter, AL_FILTER_TYPE, AL_FILTER_LOWPASS);
    }
    // The device knows no frequency, only how much is left at 5 kHz: 12 dB less for each octave above the cut-off.
    const float octaves = std::max(0.f, std::log2(5000 / cutOff));
    // A cut-off of 1250 Hz lies two octaves below 5 kHz: -24 dB is 0.063, times 0.7 gives 0.044.
    // From 5 kHz upwards it stays at 0.7.
    functions.filterf(filter, AL_LOWPASS_GAINHF, std::clamp(std::pow(10.f, -12 * octaves / 20) * 0.7f, 0.f, 1.f));
    // A source copies the filter's values when it is attached, so this is needed after each
    // change, not just the first time.
    alSourcei(source, AL_DIRECT_FILTER, ALint(filter));
}

void SoundEffects::DeleteFilter(ALuint filter) {
    if (available) functions.deleteFilters(1, &filter);
}

void SoundEffects::Echo(float strength, float seconds) {
    if (!available || (strength == echoStrength && seconds == echoSeconds)) return;
    echoStrength = strength;
    echoSeconds = seconds;
    functions.effectf(echo, AL_REVERB_DECAY_TIME, std::clamp(seconds, 0.1f, 20.f));
    // The slot too holds a copy of the effect; without loading it again the new decay time would
    // not be heard.
    functions.sloti(echoSlot, AL_EFFECTSLOT_EFFECT, ALint(echo));
    functions.slotf(echoSlot, AL_EFFECTSLOT_GAIN, std::clamp(strength, 0.f, 1.f));
}

void SoundEffects::SendToEcho(ALuint source, bool on) {
    // Uses the source's send number 0. The null slot takes the source out of the echo.
    if (available) alSource3i(source, AL_AUXILIARY_SEND_FILTER, on ? ALint(echoSlot) : AL_EFFECTSLOT_NULL, 0, AL_FILTER_NULL);
}

} // namespace engine
