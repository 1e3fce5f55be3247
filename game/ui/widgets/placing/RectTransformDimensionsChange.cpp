/*
 * Compares the rectangle with the copy last told and raises the signal only on a difference, at
 * once or from a task at the end of the frame.
 */
#include "game/ui/widgets/placing/RectTransformDimensionsChange.h"
#include "engine/interface/canvas/Area.h"

namespace game {

void RectTransformDimensionsChange::OnStart() {
    anchoredPosition = AreaOf(object()).anchoredPosition();
    size = AreaOf(object()).size();
}

void RectTransformDimensionsChange::OnAreaChanged() {
    if (!started() || !isActive()) return;
    if (!m_IsDelayRun) WorkInternal();
    else if (!currentRunWork.running()) currentRunWork = Start(DelayWork());
}

FrameTask RectTransformDimensionsChange::DelayWork() {
    co_await EndOfFrame();
    WorkInternal();
}

void RectTransformDimensionsChange::WorkInternal() {
    const Area& area = AreaOf(object());
    if (area.anchoredPosition() == anchoredPosition && area.size() == size) return;
    // Takes the new copy before listeners run, so a change they cause is compared with it.
    OnStart();
    onDimensionsChanged.Raise(anchoredPosition, size);
}

void RectTransformDimensionsChange::fields(Fields& f) {
    Component::fields(f);
    f("m_IsDelayRun", m_IsDelayRun);
}

} // namespace game
