#pragma once
#include "game/gamedata/GameBehaviour.h"

namespace game {

/// Tells the player what the rest of the game does not handle: a lost network, once for each time it is lost, a save that the
/// disk has no room for, likewise, and an exception that nobody caught, after which the game goes on from the title. One message
/// is shown at a time, and during a race only the last kind.
class ExternalInterrupt : public GameUIBehaviour {
public:
    void OnEnabled() override;
    void OnDisabled() override;
    void OnUpdate() override;

private:
    void CatchedException(const LogEntry& entry);
    void GoTitle();
    void WatchNetwork();
    void WatchDisk();
    void Recover();
    FrameTask TellFailure();

    ListenerToken m_Listener;
    TaskHandle m_Dialog;                                      // the message being shown
    bool m_IsNetworkLossTold = false;
    bool m_IsFullDiskTold = false;
    bool m_HasFailed = false;                                 // and nothing has been done about it yet
    bool m_IsGoingTitle = false;                              // by the scene change under way
};

} // namespace game
