#pragma once

namespace game {

/// How far a long load is, as those see it who wait for it: `co_await Finished(progress)`.
class AsyncProgress {
public:
    float progress() const { return m_Progress; }             // 0..1
    bool keepWaiting() const { return m_Progress < 1; }

private:
    friend class AsyncProgressSender;
    float m_Progress = 0;
};

} // namespace game
