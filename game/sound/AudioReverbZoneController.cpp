#include "game/sound/AudioReverbZoneController.h"
#include "engine/sound/Listener.h"
#include "engine/values/Numbers.h"

namespace game {

void AudioReverbZoneController::OnLateUpdate() {
    if (const auto zone = Get<ReverbZone>()) zone->level = float(Round(Lerp(float(_minReverb), float(_maxReverb), _reverbLevel)));
}

void AudioReverbZoneController::fields(Fields& f) {
    Component::fields(f);
    f("_reverbLevel", _reverbLevel)("_minReverb", _minReverb)("_maxReverb", _maxReverb);
}

} // namespace game
