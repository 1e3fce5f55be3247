#pragma once
#include "game/foundation/Game.h"

namespace game {

class AssetRequiestLoader;

/// Something that is loaded through the queue: `co_await Finished(requiest)`. A load that fails ends too, with nothing.
/// Whoever disposes a request before its end leaves those waiting who wait for it.
class QueuedRequiest {
public:
    virtual ~QueuedRequiest();
    QueuedRequiest(const QueuedRequiest&) = delete;

    const std::string& id() const { return m_Id; }
    virtual bool keepWaiting() const;
    /// Stops the load, or frees what it has loaded.
    virtual void Dispose();

protected:
    explicit QueuedRequiest(std::string id) : m_Id(std::move(id)) {}
    /// Each request queues its work once, from its constructor.
    void Queue(FrameTask load);

private:
    std::string m_Id;
    std::shared_ptr<AssetRequiestLoader> m_AssetRequiestLoader;
};

} // namespace game
