#include "game/foundation/assets/OpenedBundle.h"
#include "engine/files/WebRequest.h"

namespace game {

OpenedBundle::OpenedBundle(const WebRequest& download) : m_Bundle(download.bundle()) {}

OpenedBundle& OpenedBundle::operator=(OpenedBundle&& other) noexcept {
    std::swap(m_Bundle, other.m_Bundle);
    return *this;
}

OpenedBundle::~OpenedBundle() {
    if (m_Bundle) m_Bundle->Close(Bundle::Keep::Nothing);
}

void OpenedBundle::Release() { std::exchange(m_Bundle, nullptr)->Close(Bundle::Keep::Loaded); }

} // namespace game
