/*
 * Steps the volume of the sound source on the object and keeps the source enabled only above 0.01;
 * without a source it logs an error and disables itself.
 */
#include "game/ui/widgets/TweenVolume.h"
#include "engine/sound/SoundSource.h"
#include "engine/values/Numbers.h"

namespace game {

float TweenVolume::value() const { return Get<SoundSource>() ? Get<SoundSource>()->volume : 0; }

void TweenVolume::value(const float& volume) {
    if (const auto source = Get<SoundSource>()) source->volume = volume;
}

void TweenVolume::OnTween(float factor, bool) {
    const auto source = Get<SoundSource>();
    if (!source) {
        Log(LogKind::Error, "TweenVolume needs an AudioSource to work with");
        enabled(false);
        return;
    }
    value(LerpFree(from, to, factor));
    // Done only here: setting value() by itself neither wakes the source nor puts it to sleep.
    source->enabled(source->volume > 0.01f);
}

} // namespace game
