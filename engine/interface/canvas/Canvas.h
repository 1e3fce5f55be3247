#pragma once
#include "engine/interface/canvas/Area.h"
#include "engine/picture/cameras/Camera.h"
#include <memory>

namespace engine {

class CanvasContent;
class Graphic;

/// Shows the graphics below its object. Disabled, its subtree is neither drawn nor hit, while layouts, animators, updates and
/// tasks go on: the cheap way to hide a screen.
///
/// A canvas without one above it is a root. It fills its camera's view at `planeDistance`; without a camera it covers the
/// window, one unit of the world a pixel. It is never smaller than `referenceSize`. A canvas below another is nested: it fills
/// its parent unless its template gives it another rectangle, and is drawn in the order of the hierarchy; camera, order and
/// reference size of its own have no effect. What changes on it leaves the meshes of the canvases above untouched.
class Canvas final : public Component {
public:
    static constexpr int order = -19000;
    Canvas();
    ~Canvas() override;

    bool isRoot() const { return !above(); }
    /// The topmost canvas, itself if there is none above.
    const Canvas& root() const;

    Ref<Camera> camera() const { return root().m_Camera; }
    void camera(const Ref<Camera>& value);
    int sortingOrder() const { return root().m_SortingOrder; }
    void sortingOrder(int value) { m_SortingOrder = value; }
    void planeDistance(float value);
    void referenceSize(Vector2 value);
    /// Pixels a unit.
    float scale() const { return root().m_Scale; }
    /// It and all canvases above are enabled, on active objects, and its camera is on.
    bool isShown() const;

    void fields(Fields& f) override;
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnDestroyed() override;
    void OnParentChanged() override;

    // --- for the engine --------------------------------------------------------------------------------------------
    /// Fits a root to its camera or the window.
    void Fit();
    CanvasContent& content() const { return *m_Content; }

private:
    Canvas* above() const;
    void MarkAbove();
    void Nest();
    void PlaceBefore(Camera& camera, Vector2 size);
    void PlaceOnWindow(Vector2 pixels);

    Ref<Camera> m_Camera;
    int m_SortingOrder = 0;
    float m_PlaneDistance = 100;
    Vector2 m_ReferenceSize{1080, 1920};
    float m_Scale = 1;
    bool m_HasBeenRoot = false;
    std::unique_ptr<CanvasContent> m_Content;
};

/// Raises `OnCanvasChanged` from the object downwards.
void TellCanvasChanged(SceneObject& object);
/// Graphics below the object came, went or changed their order.
void MarkCanvasOrder(const SceneObject& object);

/// Shown root canvases in the order in which they are drawn: by the depth of their cameras, then `sortingOrder`, then
/// hierarchy; those without a camera last.
void FindRootCanvases(std::vector<Canvas*>& found);

/// What a finger on a pixel of the window would touch: the graphic drawn last that takes touches, lies inside all clips and
/// below no group that lets touches through, on a shown canvas that `accepts`. None: nothing there.
Ref<Graphic> GraphicAt(Vector2 pixel, const std::function<bool(const Canvas&)>& accepts);

} // namespace engine
