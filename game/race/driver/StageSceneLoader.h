#pragma once
#include "game/gamedata/GameBehaviour.h"

namespace game {

/// Stands alone in the scene through which every race is entered: loads the course of the chosen stage, the race on top of it, and
/// goes when the race is ready to be seen.
class StageSceneLoader : public SingletonGameUIBehaviour<StageSceneLoader> {
public:
    bool isLoadCompleted() const override { return GameUIBehaviour::isLoadCompleted() && m_IsLoaded; }
    void OnCreated() override;
    void OnStart() override;
    void OnLateUpdate() override;

private:
    FrameTask Load(std::string course);
    bool m_IsLoaded = false;
};

} // namespace game
