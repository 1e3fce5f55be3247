#pragma once

namespace game {

/// What a progress object can do with its dialog.
class IDialogClose {
public:
    virtual void Close() = 0;

protected:
    ~IDialogClose() = default;
};

} // namespace game
