#pragma once
#include "engine/assets/Bundle.h"

namespace engine {
class WebRequest;
}

namespace game {

using namespace engine;

/// A bundle that was opened for some work. Unless it is released, all that came out of it goes with it.
class OpenedBundle {
public:
    OpenedBundle() = default;
    /// Stays empty when the download failed or brought no bundle.
    explicit OpenedBundle(const WebRequest& download);
    OpenedBundle(OpenedBundle&& other) noexcept = default;
    OpenedBundle& operator=(OpenedBundle&& other) noexcept;
    ~OpenedBundle();

    /// Closes the bundle; what was loaded stays for whoever refers to it.
    void Release();

    explicit operator bool() const { return m_Bundle != nullptr; }
    Bundle* operator->() const { return m_Bundle.get(); }

private:
    std::shared_ptr<Bundle> m_Bundle;
};

} // namespace game
