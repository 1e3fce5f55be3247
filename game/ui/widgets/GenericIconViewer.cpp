#include "game/ui/widgets/GenericIconViewer.h"
#include "game/ui/widgets/RGBSwapImage.h"

namespace game {

void GenericIconViewer::SetFrame(SwapSourceType frameType) {
    if (m_Frame) m_Frame->swapSourceType(frameType);
}

void GenericIconViewer::fields(Fields& f) {
    AsyncIconViewerBase::fields(f);
    f("m_Frame", m_Frame);
}

} // namespace game
