#pragma once
#include "game/foundation/assets/AsyncProgress.h"
#include <functional>
#include <memory>
#include <vector>

namespace game {

/// The side of a long load that tells how far it is.
class AsyncProgressSender {
public:
    const std::shared_ptr<AsyncProgress>& progressView() const { return m_View; }
    float progress() const { return m_View->progress(); }
    void progress(float progress);

    /// For loads that count their steps.
    void SetMax(int steps) { m_Max = steps; }
    void SetProgressFromMax(int stepsDone);
    int max() const { return m_Max; }
    int progressInt() const { return m_Done; }

    /// Called at each change.
    std::vector<std::function<void(const AsyncProgressSender&)>> onProgressUpdate;

private:
    std::shared_ptr<AsyncProgress> m_View = std::make_shared<AsyncProgress>();
    int m_Max = 0;
    int m_Done = 0;
};

} // namespace game
