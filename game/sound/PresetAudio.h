#pragma once
#include "game/gamedata/ConfigIds.h"

namespace game {

/// The sounds that all screens share.
class PresetAudio {
public:
    // Rows of the music table.
    static constexpr const char* TitleBgmId = ConfigDatas::ID::titleBgmId;
    static constexpr const char* RaceWinnedBgmId = ConfigDatas::ID::raceWonBgmId;
    static constexpr const char* RaceLosedBgmId = ConfigDatas::ID::raceLostBgmId;

    static void PlayButtonSE();
    static void PlayPositiveSE();
    static void PlayNegativeSE();
    static void PlaySelectButtonSE();                         // an item of a list
    static void PlaySlideLButtonSE();
    static void PlaySlideRButtonSE();
    static void PlaySliderSE(bool isLoop);
    /// It plays out.
    static void StopSliderSE();
    static void PlayLockSE(bool isOpen);
    static void PlayMiniSelectButtonSE();
    static void PlayChangeTabButtonSE();
    static void PlayEngineKeySE();
    static void PlayGasRecoverySE();
    static void PlayCashSE();
    /// One of three sounds of somebody talking; silent for any other index.
    static void PlayTalkingVoice(int voiceIndex);
};

} // namespace game
