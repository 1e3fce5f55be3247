#pragma once
#include "engine/core/SceneObject.h"
#include "engine/values/Rect.h"
#include <optional>

namespace engine {

class Canvas;
class Layout;
class FitToContent;

/// What keeps a rectangle's proportions: one side follows the other, or it lies as large as possible inside its parent, or as
/// small as possible around it.
enum class AspectRule { None, HeightFromWidth, WidthFromHeight, Inside, Cover };
constexpr std::array<std::string_view, 5> EnumWords(AspectRule) {
    return {"none", "height-from-width", "width-from-height", "inside", "cover"};
}

/// The rectangle of an interface object. It hangs on two anchors, given as fractions of the parent's rectangle, and turns
/// and grows about its pivot, which is the object's position. Every read is right at once: a layout that is pending above is
/// worked off first; inside a layout's own calls it gives what is there.
///
/// Y runs upwards. Templates write it as `rect="top-left 40 -40 64 64"`.
class Area final : public Component, public Placement {
public:
    static constexpr int order = -20000;

    Vector2 anchorMin() const { return m_AnchorMin; }
    void anchorMin(Vector2 value);
    Vector2 anchorMax() const { return m_AnchorMax; }
    void anchorMax(Vector2 value);
    Vector2 pivot() const { return m_Pivot; }                 // 0..1 of the own rectangle
    void pivot(Vector2 value);
    /// The pivot's place, seen from the anchors.
    Vector2 anchoredPosition() const;
    void anchoredPosition(Vector2 value);
    /// What the rectangle is larger than the space between its anchors.
    Vector2 sizeDelta() const;
    void sizeDelta(Vector2 value);
    /// The lower left corner seen from the lower anchor.
    Vector2 offsetMin() const;

    /// Around the pivot, in own units.
    Rect rect() const;
    Vector2 size() const;
    float width() const { return size().x; }
    float height() const { return size().y; }
    /// Keeps the anchors.
    void size(Vector2 value);
    void width(float value) { size({value, height()}); }
    void height(float value) { size({width(), value}); }
    /// Lies exactly on its parent's rectangle: no position, rotation or offsets, scale 1.
    void Fill();

    /// Bottom left, top left, top right, bottom right.
    std::array<Vector3, 4> WorldCorners() const;
    /// The point below a pixel of the screen in own units, or none when the camera looks along the rectangle or away from it.
    /// Without a camera one unit of the world is a pixel.
    std::optional<Vector2> ScreenToLocal(Vector2 pixel, const Ref<Camera>& camera) const;
    bool ContainsScreenPoint(Vector2 pixel, const Ref<Camera>& camera) const;

    /// The next canvas from here upwards, the own one included; none outside of canvases.
    Ref<Canvas> canvas() const;
    Ref<Area> parentArea() const { return above(); }

    void fields(Fields& f) override;
    void OnCreated() override;
    void OnEnabled() override;
    void OnAnimationApplied() override { Refresh(); }
    void OnParentChanged() override;
    void OnChildrenChanged() override;

    // --- for layouts and canvases ----------------------------------------------------------------------------------
    /// None for objects that are no interface objects.
    static Area* Of(const SceneObject& object) { return static_cast<Area*>(object.placement); }
    /// Places one axis (0 or 1) on behalf of a layout: distance from the parent's left or upper edge, and length.
    void Give(int axis, float start, float length);
    /// The same for the length alone.
    void GiveLength(int axis, float length);
    /// The length it has without its layout; 0 when it is stretched between anchors.
    float ownLength(int axis) const;
    /// The size of a canvas above all others, which places its object itself; none: an area like any other.
    void GiveRoot(std::optional<Vector2> size);
    void aspect(AspectRule rule, float ratio);
    /// Works the rectangle out again, and those below it if it grew or shrank.
    void Refresh();
    /// Raises `OnAreaChanged` for all that changed since the last call; false when nothing did.
    static bool TellChanges();

    void Settle() override;
    void Moved(Vector3 position) override;
    void AddTo(SceneObject& child) override;

protected:
    void Dissolve() override;

private:
    friend class Layout;
    friend class FitToContent;
    friend class LayoutQueue;
    Area* above() const;
    void Known() const;                                       // worked out at least once
    void Changed();
    void ApplyAspect(Vector2& size, Vector2 room);
    Vector2 AnchorPoint() const;
    void NoteChange();

    Vector2 m_AnchorMin{0.5f}, m_AnchorMax{0.5f}, m_Pivot{0.5f}, m_AnchoredPosition{0}, m_SizeDelta{100};
    Vector2 m_Size{0}, m_Place{0};                            // worked out from the above
    std::optional<float> m_OwnLength[2];                      // before a layout gave another one
    std::optional<Vector2> m_RootSize;
    AspectRule m_AspectRule = AspectRule::None;
    float m_Ratio = 1;
    bool m_Fresh = true;                                      // nothing worked out yet, or the pivot is another
    bool m_ChangeNoted = false;
    bool m_LayoutPending = false;
    Layout* m_Layout = nullptr;                               // while they are enabled
    FitToContent* m_Fitter = nullptr;
    Ref<Canvas> m_LastCanvas;
};

/// The pixel on which a point of the world is seen; without a camera the world is measured in pixels.
Vector2 WorldToScreen(Vector3 point, const Ref<Camera>& camera);

/// The object's area. If it has none, one is added, in the middle of the parent unless the object has a position already.
Area& AreaOf(SceneObject& object);

/// A component that is told at once when its rectangle has another size; `OnAreaChanged` comes once a frame.
class SizeWatcher {
public:
    virtual void OnResized(bool width, bool height) = 0;

protected:
    ~SizeWatcher() = default;
};

} // namespace engine
