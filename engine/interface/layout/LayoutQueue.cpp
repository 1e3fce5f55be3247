/*
 * Collects areas whose layouts must run and runs them from the topmost one down. Mark and
 * MarkPlaces raise flags on the layouts along the chain of parents and queue the chain's top;
 * RunAll settles the queued areas, and Run places one tree, first along the width, then along the
 * height. A stale flag makes a layout measure again, a misplaced flag makes it arrange again.
 * s_Running, the area being run, blocks nested runs and is not queued again meanwhile.
 */
#include "engine/interface/layout/LayoutQueue.h"
#include "engine/interface/canvas/CanvasService.h"
#include "engine/interface/layout/FitToContent.h"
#include "engine/interface/layout/Layout.h"

namespace engine {

static std::vector<Ref<Area>> s_PendingLayouts;

static bool IgnoresLayout(const SceneObject& object) {
    for (Component* component : object.components()) {
        if (!component->enabled()) continue;
        if (auto* element = dynamic_cast<LayoutElement*>(component); element && element->ignoresLayout()) return true;
    }
    return false;
}

Area* LayoutQueue::LaidOutBy(const Area& area) {
    Area* parent = area.above();
    return parent && parent->m_Layout && !IgnoresLayout(area.object()) ? parent : nullptr;
}

void LayoutQueue::Mark(const Area& area, Change change) {
    if (!area.object().isActive()) return;
    // An area with neither layout nor fitter counts only through a parent that lays it out;
    // without one, nothing is queued.
    Area* top = area.m_Layout || area.m_Fitter ? const_cast<Area*>(&area) : nullptr;
    for (Area* next = const_cast<Area*>(&area); next; next = LaidOutBy(*next)) {
        if (Layout* layout = next->m_Layout) {
            if (change == Wishes) layout->m_Stale[0] = layout->m_Misplaced[0] = true;
            // The upright axis is marked for either change, because heights may depend on the
            // widths.
            layout->m_Stale[1] = layout->m_Misplaced[1] = true;
        }
        if (next != &area) top = next;
    }
    if (top) Add(*top);
}

void LayoutQueue::MarkPlaces(const Area& area, bool width, bool height) {
    if (!area.m_Layout) return;                               // it is just being enabled, and marks itself next
    Area* top = const_cast<Area*>(&area);
    top->m_Layout->m_Misplaced[0] |= width;
    top->m_Layout->m_Misplaced[1] |= height;
    while (Area* next = LaidOutBy(*top)) {
        if (!s_Running) {                                     // else the one above is at it
            next->m_Layout->m_Misplaced[0] |= width;
            next->m_Layout->m_Misplaced[1] |= height;
        }
        top = next;
    }
    Add(*top);
}

void LayoutQueue::Add(Area& top) {
    if (top.m_LayoutPending || &top == s_Running) return;
    top.m_LayoutPending = true;
    Placement::anyPending = true;
    s_PendingLayouts.emplace_back(&top);
}

void LayoutQueue::Run(Area& top) {
    if (s_Running) return;
    top.m_LayoutPending = false;
    s_Running = &top;
    struct End {
        ~End() { s_Running = nullptr; }                       // also when a component throws
    } end;
    Place(top, 0);
    Place(top, 1);
}

void LayoutQueue::Place(Area& area, int axis) {
    // The fitter stays out where a parent's layout places the area, so that one of them has the
    // say.
    if (area.m_Fitter && !LaidOutBy(area)) area.m_Fitter->Apply(axis);
    Layout* layout = area.m_Layout;
    if (!layout || !layout->m_Misplaced[axis]) return;
    // The result is dropped; the call makes a stale layout measure again before it arranges.
    layout->LayoutWishes(axis);
    // Lowered before Arrange, so that a mark made while placing is not wiped out.
    layout->m_Misplaced[axis] = false;
    layout->Arrange(axis);
    if (auto* service = Engine::Try<CanvasService>()) ++service->counts.layouts;
    for (size_t i = 0; i < area.object().childCount(); ++i)
        if (Area* child = Area::Of(*area.object().ChildAt(i)); child && child->m_Layout) Place(*child, axis);
}

bool LayoutQueue::RunAll() {
    if (s_PendingLayouts.empty()) {
        Placement::anyPending = false;
        return false;
    }
    // Those marked meanwhile join the end. From the root down, so that nobody is laid out twice.
    for (size_t i = 0; i < s_PendingLayouts.size(); ++i) {
        // Copied, since an entry added during Settle may move the vector's storage.
        const Ref<Area> area = s_PendingLayouts[i];
        if (area) area->object().Settle();
    }
    s_PendingLayouts.clear();
    Placement::anyPending = false;
    return true;
}

// ------------------------------------------------------------------------------------------------- the simple front

void MarkLayout(const Area& area) { LayoutQueue::Mark(area, LayoutQueue::Wishes); }

LayoutWish WishesOf(const Area& area, int axis) {
    LayoutWish result;
    int priorities[3] = {INT_MIN, INT_MIN, INT_MIN};
    // Judges each of the three numbers by itself: 50 and 30 at priority 0 give 50, and a 20 at
    // priority 1 replaces it. A negative value is skipped before its priority counts, so
    // LayoutSize can set one number and leave the others alone.
    const auto consider = [](float value, int priority, float& best, int& bestPriority) {
        if (value < 0 || priority < bestPriority) return;
        best = priority > bestPriority ? value : std::max(best, value);
        bestPriority = priority;
    };
    for (Component* component : area.object().components()) {
        auto* element = component->enabled() ? dynamic_cast<LayoutElement*>(component) : nullptr;
        if (!element) continue;
        const LayoutWish wish = element->LayoutWishes(axis);
        const int priority = element->layoutPriority();
        consider(wish.least, priority, result.least, priorities[0]);
        consider(wish.preferred, priority, result.preferred, priorities[1]);
        consider(wish.flexible, priority, result.flexible, priorities[2]);
    }
    // The own length steps in only if neither size was named; a flexible share alone does not
    // prevent that. Afterwards no number is negative and preferred is never below least: 80 and 50
    // become 80 and 80.
    if (result.preferred < 0 && result.least < 0) result.least = area.ownLength(axis);
    result.least = std::max(result.least, 0.f);
    result.preferred = std::max(result.preferred, result.least);
    result.flexible = std::max(result.flexible, 0.f);
    return result;
}

} // namespace engine
