/*
 * Keeps the mesh of a canvas element and builds it again only when needed. A new colour, a new
 * size or animated fields merely mark it stale; UpdateMesh then has BuildMesh fill it and the
 * active modifiers change it. Fades run beside this: CanvasService is given the graphic, and
 * AdvanceFade moves the alpha on without touching the mesh.
 */
#include "engine/interface/canvas/Graphic.h"
#include "engine/core/Fields.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/CanvasService.h"
#include "engine/interface/canvas/MeshModifier.h"
#include "engine/values/Numbers.h"

namespace engine {

void Graphic::fields(Fields& f) {
    Component::fields(f);
    f("colour", m_Colour)("material", m_Material)("raycastTarget", raycastTarget);
}

void Graphic::colour(Colour value) {
    if (value == m_Colour) return;
    m_Colour = value;
    MarkMesh();
}

void Graphic::OnCreated() { AreaOf(object()); }
void Graphic::OnEnabled() {
    MarkCanvasOrder(object());
    MarkLayout();
}
void Graphic::OnDisabled() { MarkLayout(); }
void Graphic::OnResized(bool, bool) { MarkMesh(); }
void Graphic::OnAnimationApplied() {
    // Animation writes the fields past colour(), so only the watch can tell that one changed.
    if (m_Watch.HasChanged(*this)) MarkMesh();
}

// ------------------------------------------------------------------------------------------------------------- fading

void Graphic::FadeTo(float alpha, float seconds, bool onGameTime) {
    // Starts from the alpha reached so far, so that a fade which cuts off another does not jump.
    m_Fade = {m_Fade.alpha, m_Fade.alpha, alpha, seconds, 0, onGameTime};
    if (seconds > 0) Engine::Get<CanvasService>().AddFading(*this);
    else m_Fade.alpha = alpha;
}

bool Graphic::AdvanceFade() {
    m_Fade.passed += m_Fade.onGameTime ? Time().frame() : Time().realFrame();
    // With 0.1 of 0.4 seconds passed, a fade from 1 to 0 stands at 0.75.
    m_Fade.alpha = Lerp(m_Fade.from, m_Fade.to, m_Fade.seconds > 0 ? m_Fade.passed / m_Fade.seconds : 1);
    return m_Fade.passed < m_Fade.seconds;
}

// --------------------------------------------------------------------------------------------------------------- mesh

bool Graphic::UpdateMesh(float pixels, float alpha) {
    if (!m_MeshStale && !NeedsMeshFor(pixels) && (!m_AsksForAlpha || alpha == m_OuterAlpha)) return false;
    // Cleared before the build, as a modifier that calls outerAlpha() sets the flag again for the
    // next comparison.
    m_MeshStale = m_AsksForAlpha = false;
    m_PixelsPerUnit = pixels;
    m_OuterAlpha = alpha;
    m_Mesh.clear();
    Guard([&] {
        BuildMesh(m_Mesh);
        for (Component* component : object().components())
            if (auto* modifier = component->isActive() ? dynamic_cast<MeshModifier*>(component) : nullptr) modifier->ModifyMesh(m_Mesh);
    }, classInfo().name);
    if (auto* service = Engine::Try<CanvasService>()) ++service->counts.meshes;
    return true;
}

void Graphic::BuildMesh(std::vector<CanvasVertex>& vertices) { AddQuad(vertices, area().rect(), {0, 0, 1, 1}, m_Colour); }

void Graphic::AddQuad(std::vector<CanvasVertex>& vertices, const Rect& place, const Rect& uv, Colour8 colour) {
    const auto corner = [&](bool right, bool top) {
        const Vector2 at(right ? place.right() : place.x, top ? place.top() : place.y);
        return CanvasVertex{Vector3(at, 0), colour, {right ? uv.right() : uv.x, top ? uv.top() : uv.y}, {float(right), float(top)}};
    };
    const CanvasVertex bottomLeft = corner(false, false), topRight = corner(true, true);
    // Vertex 0 is the lower left corner and vertex 3 the upper right, which Image::CutQuads relies
    // on.
    vertices.insert(vertices.end(), {bottomLeft, corner(false, true), topRight, topRight, corner(true, false), bottomLeft});
}

} // namespace engine
