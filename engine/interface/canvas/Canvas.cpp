/*
 * Fits canvases to the window or a camera and decides which of them lies on top. A canvas without
 * another above it is a root: Fit derives its scale and size from the pixels available and gives
 * them to its area, then places the object before the camera or on the window. One below another
 * canvas is nested and gets its rectangle like any other area. FindRootCanvases sorts the visible
 * roots from back to front, and GraphicAt searches them the other way round.
 */
#include "engine/interface/canvas/Canvas.h"
#include "engine/core/Fields.h"
#include "engine/interface/canvas/CanvasContent.h"
#include "engine/interface/controls/TouchService.h"
#include "engine/picture/Pictures.h"
#include "engine/values/Numbers.h"

namespace engine {

Canvas::Canvas() : m_Content(std::make_unique<CanvasContent>(*this)) {}
Canvas::~Canvas() = default;

void Canvas::fields(Fields& f) {
    Component::fields(f);
    f("camera", m_Camera)("sortingOrder", m_SortingOrder)("planeDistance", m_PlaneDistance)("referenceSize", m_ReferenceSize);
}

Canvas* Canvas::above() const {
    const auto parent = object().parent();
    // The search starts at the parent because GetAbove would also find this canvas itself.
    return parent ? parent->GetAbove<Canvas>(Inactive::Too).get() : nullptr;
}

const Canvas& Canvas::root() const {
    const Canvas* top = this;
    while (const Canvas* next = top->above()) top = next;
    return *top;
}

bool Canvas::isShown() const {
    if (!isActive()) return false;
    const Canvas* next = above();
    // Every canvas on the way up must be active, but only the camera of the topmost one counts.
    return next ? next->isShown() : !m_Camera || m_Camera->isActive();
}

void Canvas::camera(const Ref<Camera>& value) {
    m_Camera = value;
    Fit();
}
void Canvas::planeDistance(float value) {
    m_PlaneDistance = value;
    Fit();
}
void Canvas::referenceSize(Vector2 value) {
    m_ReferenceSize = value;
    Fit();
}

// ----------------------------------------------------------------------------------------------------------- placing

void Canvas::OnCreated() {
    OnParentChanged();
    MarkAbove();
}

void Canvas::OnDestroyed() { MarkAbove(); }

/// What stands below belongs to another canvas now.
void Canvas::MarkAbove() {
    // The canvas above must sort anew both when this one appears and when it goes, since the
    // graphics below change hands.
    if (const Canvas* next = above()) next->content().MarkOrder();
}

void Canvas::OnParentChanged() {
    if (above()) Nest();
    else Fit();
}

/// A canvas that was a root, or whose template says nothing of its rectangle, fills its parent.
void Canvas::Nest() {
    Area& area = AreaOf(object());
    area.GiveRoot({});
    const bool isCentred = area.anchorMin() == Vector2(0.5f) && area.anchorMax() == Vector2(0.5f) && area.anchoredPosition() == Vector2(0);
    // These are the values a new Area starts with, so a template that sets exactly them is taken
    // as having said nothing.
    const bool isUntouched = isCentred && area.sizeDelta() == Vector2(100);
    // The exchange stands first so that the flag is cleared in either case; a canvas nested later
    // then keeps the rectangle it was given.
    if (std::exchange(m_HasBeenRoot, false) || isUntouched) area.Fill();
}

void Canvas::Fit() {
    if (!object().scene() || above()) return;
    m_HasBeenRoot = true;
    const auto* pictures = Engine::Try<Pictures>();
    const EngineSetup& setup = Engine::Running().setup;
    const Vector2 window = pictures ? pictures->size() : Vector2(setup.width, setup.height);
    const Vector2 pixels = m_Camera ? m_Camera->pixelSize() : window;
    // The smaller ratio keeps the whole reference size visible. With 2000 x 1000 pixels and a
    // reference of 1000 x 800 the scale is min(2, 1.25) = 1.25, and the canvas becomes 1600 x 800
    // units.
    const float scale = std::min(pixels.x / m_ReferenceSize.x, pixels.y / m_ReferenceSize.y);
    // Written as a negation so that NaN is caught too. With a window of no size the last good
    // scale and placing stay.
    if (!(scale > 0) || !std::isfinite(scale)) return;
    m_Scale = scale;
    const Vector2 size = pixels / scale;
    AreaOf(object()).GiveRoot(size);
    if (m_Camera) PlaceBefore(*m_Camera, size);
    else PlaceOnWindow(pixels);
}

static void SetWorldScale(SceneObject& object, float scale) {
    const auto parent = object.parent();
    // The local scale is what remains after the parent's: for a world scale of 1 below a parent
    // scaled by 2 it is 0.5.
    object.scale(Vector3(scale) / (parent ? parent->worldScale() : Vector3(1)));
}

void Canvas::PlaceBefore(Camera& camera, Vector2 size) {
    const float halfHeight = camera.orthographic ? camera.orthographicSize : m_PlaneDistance * std::tan(camera.fieldOfView * ToRadians / 2);
    // Makes the canvas exactly as high as the camera's view at that distance: a half height of 5
    // and 500 units give 10 / 500 = 0.02.
    const float scale = 2 * halfHeight / size.y;
    SceneObject& eye = camera.object();
    const Vector3 place = eye.worldPosition();
    const Quaternion turn = eye.worldRotation();
    // The object's position is its pivot, so a pivot off the middle shifts it by the same part of
    // the view and the rectangle stays centred before the camera.
    const Vector2 pivot = (AreaOf(object()).pivot() - Vector2(0.5f)) * size * scale;
    object().worldRotation(turn);
    SetWorldScale(object(), scale);
    object().worldPosition(place + turn * Vector3(pivot, m_PlaneDistance));
    if (!eye.IsBelow(object())) return;
    eye.worldPosition(place);                                 // or both would run away
    eye.worldRotation(turn);
}

void Canvas::PlaceOnWindow(Vector2 pixels) {
    object().worldRotation(NoRotation);
    SetWorldScale(object(), m_Scale);
    // Puts the lower left corner on the world's origin, where one unit is one pixel: in a window
    // of 800 x 600 a pivot in the middle lies at 400, 300.
    object().worldPosition(Vector3(AreaOf(object()).pivot() * pixels, 0));
}

// --------------------------------------------------------------------------------------------------------- switching

void TellCanvasChanged(SceneObject& object) {
    for (const auto& component : object.GetAllBelow<Component>()) {
        const bool listens = component && component->classInfo().hooks & HookCanvasChanged;
        if (listens) Guard([&] { component->OnCanvasChanged(); }, component->classInfo().name);
    }
}

void Canvas::OnEnabled() { TellCanvasChanged(object()); }
void Canvas::OnDisabled() {
    // Ends lost touches before the components hear of the change. The service may be absent, hence
    // Try.
    if (auto* touches = Engine::Try<TouchService>()) touches->EndLost();
    TellCanvasChanged(object());
}

void MarkCanvasOrder(const SceneObject& object) {
    if (const auto canvas = object.GetAbove<Canvas>(Inactive::Too)) canvas->content().MarkOrder();
}

// ------------------------------------------------------------------------------------------------------------- order

static int DepthOf(const SceneObject& object) {
    const auto parent = object.parent();
    return parent ? 1 + DepthOf(*parent) : 0;
}

/// Roots of scenes count in the order in which their canvases were created.
static bool ComesFirst(const Canvas& a, const Canvas& b) {
    Ref<SceneObject> first(&a.object()), second(&b.object());
    int firstDepth = DepthOf(*first), secondDepth = DepthOf(*second);
    for (; firstDepth > secondDepth; --firstDepth) first = first->parent();
    for (; secondDepth > firstDepth; --secondDepth) second = second->parent();
    // Both stand at the same depth now and climb together until they are siblings or roots, whose
    // parents are both null.
    while (first->parent() != second->parent()) {
        first = first->parent();
        second = second->parent();
    }
    const bool sameScene = first->scene() == second->scene();
    // If one canvas stands above the other, both climbs end at the same object and sibling order
    // says nothing; the creation decides, as it does between scenes.
    return first != second && sameScene ? first->siblingIndex() < second->siblingIndex() : a.creation() < b.creation();
}

void FindRootCanvases(std::vector<Canvas*>& found) {
    found.clear();
    for (Component* component : ClassOf<Canvas>().live) {
        if (!component->isActive()) continue;
        auto* canvas = static_cast<Canvas*>(component);
        if (canvas->isRoot() && canvas->isShown()) found.push_back(canvas);
    }
    std::sort(found.begin(), found.end(), [](const Canvas* a, const Canvas* b) {
        const auto cameraOfA = a->camera(), cameraOfB = b->camera();
        // Canvases without a camera come last in the list, which makes them the first that
        // GraphicAt asks.
        if (bool(cameraOfA) != bool(cameraOfB)) return bool(cameraOfA);
        if (cameraOfA && cameraOfA->depth != cameraOfB->depth) return cameraOfA->depth < cameraOfB->depth;
        if (a->sortingOrder() != b->sortingOrder()) return a->sortingOrder() < b->sortingOrder();
        return ComesFirst(*a, *b);
    });
}

Ref<Graphic> GraphicAt(Vector2 pixel, const std::function<bool(const Canvas&)>& accepts) {
    std::vector<Canvas*> roots;
    FindRootCanvases(roots);
    // From the last to the first, so the topmost canvas with a hit wins and those behind it are
    // not asked.
    for (auto root = roots.rbegin(); root != roots.rend(); ++root) {
        const auto camera = (*root)->camera();
        if (camera && camera->target) continue;               // seen in a picture, not on the window
        if (const auto hit = (*root)->content().GraphicAt(pixel, accepts)) return hit;
    }
    return nullptr;
}

} // namespace engine
