#include "game/ui/base/InputBlock.h"
#include "game/ui/base/MenuGUIBehaviour.h"
#include <utility>

namespace game {

InputBlock::InputBlock() { MenuGUIBehaviour::SetRaycastEnabled(false); }

InputBlock::InputBlock(InputBlock&& other) noexcept : m_Blocks(std::exchange(other.m_Blocks, false)) {}

InputBlock& InputBlock::operator=(InputBlock&& other) noexcept {
    Release();
    m_Blocks = std::exchange(other.m_Blocks, false);
    return *this;
}

void InputBlock::Release() {
    if (std::exchange(m_Blocks, false)) MenuGUIBehaviour::SetRaycastEnabled(true);
}

} // namespace game
