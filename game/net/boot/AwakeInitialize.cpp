#include "game/net/boot/AwakeInitialize.h"
#include "game/flow/ScreenTransition.h"
#include "game/gamedata/status/OptionState.h"
#include "game/sound/SoundManager.h"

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
