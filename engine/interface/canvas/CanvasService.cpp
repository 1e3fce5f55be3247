/*
 * Drives the canvases through a frame. Counters restart with the clocks, fades advance late, and
 * the layout phase fits the roots, settles layouts and brings the triangles up to date. The
 * picture then fetches them camera by camera through the function set in the constructor.
 */
#include "engine/interface/canvas/CanvasService.h"
#include "engine/interface/canvas/CanvasContent.h"
#include "engine/interface/canvas/Graphic.h"
#include "engine/interface/layout/LayoutQueue.h"
#include "engine/interface/text/Fonts.h"
#include "engine/picture/Pictures.h"

namespace engine {

CanvasService::CanvasService() {
    if (auto* pictures = Engine::Try<Pictures>()) pictures->canvases = [this](Camera* camera) { return CanvasesOf(camera); };
}

CanvasService::~CanvasService() {
    // The function holds `this` and must not outlive the service.
    if (auto* pictures = Engine::Try<Pictures>()) pictures->canvases = nullptr;
}

void CanvasService::OnPhase(Phase phase) {
    if (phase == Phase::Clocks) counts = {};
    if (phase == Phase::Late) std::erase_if(m_Fading, [](const Ref<Graphic>& graphic) { return !graphic || !graphic->AdvanceFade(); });
    if (phase == Phase::Layout) RunLayouts();
}

void CanvasService::RunLayouts() {
    FindRootCanvases(m_Roots);
    for (Canvas* canvas : m_Roots) canvas->Fit();
    // Those who hear of a change may cause the next one; what goes in circles rests until the next frame.
    for (int round = 0; round < 4; ++round) {
        const bool ranLayouts = LayoutQueue::RunAll();
        if (!Area::TellChanges() && !ranLayouts) break;
    }
    // Searched again, because layouts and those who heard of changes may have shown, hidden or
    // removed canvases.
    FindRootCanvases(m_Roots);
    const auto update = [&] {
        for (Canvas* canvas : m_Roots) canvas->content().Update();
    };
    const uint32_t age = TheFonts().glyphs().age();
    update();
    if (age != TheFonts().glyphs().age()) update();           // letters drawn before their page was emptied
}

std::span<CanvasGeometry* const> CanvasService::CanvasesOf(Camera* camera) {
    m_Drawn.clear();
    FindRootCanvases(m_Roots);
    for (Canvas* canvas : m_Roots)
        if (canvas->camera().get() == camera) canvas->content().AddTo(m_Drawn);
    // A view into `m_Drawn`, overwritten by the next call.
    return m_Drawn;
}

void CanvasService::AddFading(Graphic& graphic) {
    if (std::find(m_Fading.begin(), m_Fading.end(), Ref<Graphic>(&graphic)) == m_Fading.end()) m_Fading.emplace_back(&graphic);
}

} // namespace engine
