#pragma once
#include <functional>
#include <memory>
#include <vector>

namespace game {

/// How far a long load has come, for whoever waits for it: `co_await Finished(progress)`.
class AsyncProgress {
public:
    float progress() const { return m_Progress; }             // 0..1
    bool keepWaiting() const { return m_Progress < 1; }

private:
    friend class AsyncProgressSender;
    float m_Progress = 0;
};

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
