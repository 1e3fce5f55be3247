#include "game/ui/base/InputBlock.h"
#include "engine/core/PerRun.h"
#include "game/ui/base/MenuGUIBehaviour.h"
#include <utility>

namespace game {

static engine::PerRun<int> releases;                          // of all at once

InputBlock::InputBlock() : m_Round(*releases + 1) { MenuGUIBehaviour::SetRaycastEnabled(false); }

InputBlock::InputBlock(InputBlock&& other) noexcept : m_Round(std::exchange(other.m_Round, 0)) {}

InputBlock& InputBlock::operator=(InputBlock&& other) noexcept {
    Release();
    m_Round = std::exchange(other.m_Round, 0);
    return *this;
}

void InputBlock::Release() {
    if (std::exchange(m_Round, 0) == *releases + 1) MenuGUIBehaviour::SetRaycastEnabled(true);
}

void InputBlock::ReleaseAll() {
    ++*releases;
    MenuGUIBehaviour::ResetRaycastCount(0);
}

} // namespace game
