#include "game/net/boot/AwakeInitialize.h"
#include "game/foundation/ScreenTransition.h"
#include "game/foundation/sound/SoundManager.h"
#include "game/gamedata/status/OptionState.h"

namespace game {

void AwakeInitialize::OnCreated() {
    SoundManager::initializeVolumes([](float& bgmVolume, float& seVolume) {
        bgmVolume = OptionState::bgmVolume();
        seVolume = OptionState::seVolume();
    });
    GameUIBehaviour::OnCreated();
    ScreenTransition::LoadScene("Splash");
}

} // namespace game
