#pragma once

namespace game {

/// The guided first hours of the game.
class TutorialManager {
public:
    /// False while there is no save data.
    static bool isTutorial();
    /// Never: for highlights that stay until the screen takes them away.
    static bool HighLightCloseThrow() { return false; }
};

} // namespace game
