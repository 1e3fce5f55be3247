#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Tells standing messages by their number. An unknown number shows nothing.
class MenuGUIErrorCatchDialog {
public:
    static FrameTask SupportError(int ErrorNumber);
    static FrameTask MailAuthentication(int SessionNumber, std::string InputFixMailAddress);
    static FrameTask GeneralPurposeMessage(int CallNumber);
};

} // namespace game
