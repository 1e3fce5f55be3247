#pragma once
#include "game/foundation/assets/OpenedBundle.h"
#include "game/foundation/assets/QueuedRequiest.h"

namespace game {

/// Opens a bundle by its name and keeps it open until it is disposed.
class AssetPreloadRequiest final : public QueuedRequiest {
public:
    explicit AssetPreloadRequiest(const std::string& bundle);
    void Dispose() override;

private:
    FrameTask Load();
    OpenedBundle m_Bundle;
};

} // namespace game
