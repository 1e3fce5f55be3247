#pragma once
#include "game/gamedata/GameBehaviour.h"

namespace game {

/// Gives the sound source of its object an effect as its clip.
class SELoader : public GameUIBehaviour {
public:
    static constexpr int order = 10001;                       // after the sources, whose start puts them at their beginning

    void OnCreated() override;
    void OnStart() override;
    void fields(Fields& f) override;

private:
    std::string m_SeClipId;
    bool m_IsRandomSampling = false;                          // begin anywhere in the clip
};

} // namespace game
