#pragma once
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/CanvasWriter.h"

namespace engine {

class CanvasGroup;
class PictureMask;

/// All that one canvas shows: the active objects below it, up to the next canvases. Its triangles are put together again only
/// when something on it moved, changed its looks, came or went; moving or fading the canvas itself leaves them as they are.
class CanvasContent {
public:
    explicit CanvasContent(Canvas& canvas) : m_Canvas(canvas) {}

    /// Objects came, went or changed their order.
    void MarkOrder() { m_IsOrdered = false; }
    /// Brings it and the canvases nested in it up to date. `alpha` and `maskDepth` come from the canvas above.
    void Update(float alpha = 1, uint8_t maskDepth = 0);
    /// Adds what is to be drawn, in drawing order.
    void AddTo(std::vector<CanvasGeometry*>& drawn);
    Ref<Graphic> GraphicAt(Vector2 pixel, const std::function<bool(const Canvas&)>& accepts);

private:
    /// An object below the canvas, the canvas's own first, parents before their children.
    struct Node {
        Ref<SceneObject> object;
        size_t above = 0, end = 0;                            // its parent; the first node that is not below it
        Ref<Graphic> graphic;
        Ref<CanvasGroup> group;
        Ref<PictureMask> mask;
        Ref<Canvas> nested;
        bool clips = false;
        // As seen last:
        Vector3 position{0}, scale{0};
        Quaternion rotation = NoRotation;
        Vector2 size{0};
        Matrix4 toCanvas{1};
        float alpha = 1, fade = 1;
        bool hasMoved = false, isSeen = false;
        Ref<Material> material;
        Ref<Texture> texture;
    };
    /// A part of what is drawn: triangles of this canvas, or a canvas nested in it.
    struct Layer {
        std::unique_ptr<CanvasGeometry> geometry;
        Ref<Canvas> nested;
        size_t node = 0;                                      // of the nested canvas
        uint8_t maskDepth = 0;
    };

    void Order();
    void AddNode(SceneObject& object, size_t above);
    // Each returns whether the triangles have to be put together again.
    bool LookAround();
    bool LookAt(Node& node, bool isFirst);
    bool LookAtGraphic(Node& node);

    void Write();
    void WriteNode(const Node& node, const ClipLines& clip, uint8_t maskDepth, CanvasDraw::Mask mask);
    void FinishLayer(std::vector<std::unique_ptr<CanvasGeometry>>& spare);
    Matrix4 OnWholePixels(const Node& node) const;

    Canvas& m_Canvas;
    std::vector<Node> m_Nodes;
    std::vector<Layer> m_Layers;
    ClipLines m_OuterClip, m_NewClip;                         // of areas above the canvas, in its own space
    Vector2 m_Pixel{0}, m_WrittenPixel{0};                    // on which its origin lies: now, and when it was written
    float m_PixelsPerUnit = 0, m_Alpha = 1;
    uint8_t m_MaskDepth = 0;
    bool m_IsStraight = false;                                // not turned against the screen
    bool m_IsOrdered = false;
};

} // namespace engine
