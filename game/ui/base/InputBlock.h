#pragma once

namespace game {

/// Keeps all touches off the interface as long as it lives: the one way in which tasks block input, so that touches come back
/// however a task ends. Screens ignore the device's back key meanwhile.
class InputBlock {
public:
    InputBlock();
    ~InputBlock() { Release(); }
    InputBlock(InputBlock&& other) noexcept;
    InputBlock& operator=(InputBlock&& other) noexcept;

    /// Earlier than its end; a second call does nothing.
    void Release();
    /// All that are in force, for when their tasks may never end. They release nothing later.
    static void ReleaseAll();

private:
    int m_Round;                                              // 0: released
};

} // namespace game
