#pragma once
#include "game/foundation/Game.h"

namespace game {

/// The work of one request, which the queue does step by step.
class AssetRequiestLoader {
public:
    explicit AssetRequiestLoader(FrameTask load) : m_LoadingRequiest(std::move(load)) {}

    void OnMoveNext() { m_IsCompleted = !m_LoadingRequiest.Step(); }
    /// Ends the work where it stands: it never completes.
    void Dispose();

    bool isCompleted() const { return m_IsCompleted; }
    bool onDisposed() const { return m_OnDisposed; }
    bool isLoadingFinished() const { return m_IsCompleted || m_OnDisposed; }

private:
    FrameTask m_LoadingRequiest;
    bool m_IsCompleted = false;
    bool m_OnDisposed = false;
};

} // namespace game
