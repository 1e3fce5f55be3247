#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Tells where its rectangle lies and how large it is, whenever that changes.
class RectTransformDimensionsChange : public Component {
public:
    Signal<Vector2, Vector2> onDimensionsChanged;             // anchored position, size

    void OnStart() override;
    void OnAreaChanged() override;
    void OnDisabled() override { currentRunWork.Stop(); }
    void fields(Fields& f) override;

private:
    FrameTask DelayWork();
    void WorkInternal();

    bool m_IsDelayRun = true;                                 // once at the end of the frame, whatever happened until then
    Vector2 anchoredPosition{0}, size{0};                     // as last told
    TaskHandle currentRunWork;
};

} // namespace game
