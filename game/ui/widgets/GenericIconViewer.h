#pragma once
#include "game/ui/widgets/AsyncIconViewerBase.h"
#include "game/ui/widgets/SwapSourceType.h"

namespace game {

class RGBSwapImage;

/// The icon of anything: rewards, presents, items. Whoever shows one gives picture and frame; see `GUIDataRelayUtility`.
class GenericIconViewer : public AsyncIconViewerBase {
public:
    void SetFrame(SwapSourceType frameType);
    void fields(Fields& f) override;

private:
    Ref<RGBSwapImage> m_Frame;
};

} // namespace game
