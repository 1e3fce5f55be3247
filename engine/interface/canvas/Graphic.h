#pragma once
#include "engine/interface/canvas/Area.h"
#include "engine/interface/canvas/FieldWatch.h"
#include "engine/interface/layout/LayoutElement.h"
#include "engine/picture/CanvasGeometry.h"

namespace engine {

/// Something a canvas shows in the rectangle of its object, one on each object. What changes is marked and worked off once, when
/// the canvas is drawn next.
class Graphic : public Component, public SizeWatcher {
public:
    bool raycastTarget = true;                                // takes touches

    Colour colour() const { return m_Colour; }
    void colour(Colour value);
    /// None: the shared default.
    Ref<Material> material() const { return m_Material; }
    void material(const Ref<Material>& value) { m_Material = value; }
    virtual Ref<Material> materialForDrawing() const { return m_Material; }
    /// None: plain colour.
    virtual Ref<Texture> texture() const { return nullptr; }

    /// Multiplies the colour's alpha for drawing only; 0 seconds = now. The clock is real time unless said otherwise.
    void FadeTo(float alpha, float seconds, bool onGameTime = false);
    float fade() const { return m_Fade.alpha; }

    /// Adds quads of six vertices in the object's own units, coloured.
    virtual void BuildMesh(std::vector<CanvasVertex>& vertices);
    /// A point in own units that is to take touches.
    virtual bool Contains(Vector2 point) const { return area().rect().Contains(point); }

    const Area& area() const { return AreaOf(object()); }
    Ref<Canvas> canvas() const { return area().canvas(); }

    void MarkMesh() { m_MeshStale = true; }
    void MarkLayout() const { engine::MarkLayout(area()); }

    void fields(Fields& f) override;
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnAnimationApplied() override;
    void OnResized(bool width, bool height) override;

    // --- for canvases ----------------------------------------------------------------------------------------------
    /// The mesh with all modifiers applied; true when it was built again. `pixels` is how many a unit covers on the screen, `alpha` what
    /// all of it will be multiplied by.
    bool UpdateMesh(float pixels, float alpha);
    /// For modifiers: whoever asks is called again when it changes.
    float outerAlpha() {
        m_AsksForAlpha = true;
        return m_OuterAlpha;
    }
    const std::vector<CanvasVertex>& mesh() const { return m_Mesh; }
    /// How large a pixel of its texture is seen, in units.
    virtual float pixelSize() const { return 1000; }
    /// Its mesh is laid onto whole pixels, so that it stays sharp.
    virtual bool snapsToPixels() const { return false; }
    /// False once the fade is over.
    bool AdvanceFade();

protected:
    /// Another number of pixels a unit makes another mesh.
    virtual bool NeedsMeshFor(float) const { return false; }
    float pixelsPerUnit() const { return m_PixelsPerUnit; }
    FieldWatch& watch() { return m_Watch; }
    static void AddQuad(std::vector<CanvasVertex>& vertices, const Rect& place, const Rect& uv, Colour8 colour);

private:
    struct Fade {
        float alpha = 1, from = 1, to = 1, seconds = 0, passed = 0;
        bool onGameTime = false;
    };
    Colour m_Colour{1, 1, 1, 1};
    Ref<Material> m_Material;
    Fade m_Fade;
    std::vector<CanvasVertex> m_Mesh;
    float m_PixelsPerUnit = 1, m_OuterAlpha = 1;
    bool m_MeshStale = true, m_AsksForAlpha = false;
    FieldWatch m_Watch;
};

} // namespace engine
