/*
 * Turns the objects below a canvas into layers of triangles and finds the graphic under a touch.
 * `Order` flattens the hierarchy into a list, parents before children; `Update` compares the nodes
 * with what it saw last and calls `Write` only if something differs. `Write` walks the list in
 * drawing order, gives each nested canvas a layer between those of its own triangles and gathers
 * clips and masks on the way. `AddTo` hands out the layers as the last `Update` left them, while
 * `GraphicAt` walks the list backwards, so that what is drawn last is hit first.
 */
#include "engine/interface/canvas/CanvasContent.h"
#include "engine/interface/canvas/CanvasGroup.h"
#include "engine/interface/canvas/CanvasService.h"
#include "engine/interface/canvas/ClipArea.h"
#include "engine/interface/canvas/Graphic.h"
#include "engine/interface/canvas/PictureMask.h"
#include <glm/gtc/matrix_transform.hpp>

namespace engine {

template <class T> static bool IsOn(const Ref<T>& component) { return component && component->isActive(); }

// ------------------------------------------------------------------------------------------------- what stands below

void CanvasContent::Order() {
    m_IsOrdered = true;
    m_Nodes.clear();
    AddNode(m_Canvas.object(), 0);
}

void CanvasContent::AddNode(SceneObject& object, size_t above) {
    const size_t index = m_Nodes.size();
    Node& node = m_Nodes.emplace_back();
    node.object = &object;
    node.above = above;
    // The first node is the canvas itself and must not count as nested, or nothing below it would
    // be read. A nested canvas gets a node but no children here: they belong to its own content.
    if (index > 0) node.nested = object.Get<Canvas>();
    if (!node.nested) {
        node.graphic = object.Get<Graphic>();
        node.group = object.Get<CanvasGroup>();
        node.mask = object.Get<PictureMask>();
        node.clips = IsOn(object.Get<ClipArea>());
        for (size_t i = 0; i < object.childCount(); ++i)
            if (const auto child = object.ChildAt(i); child->activeSelf()) AddNode(*child, index);
    }
    // The recursion may have moved the nodes in memory, so `node` may dangle by now; the index
    // holds. A canvas with the children B and D, and C below B, gives the ends 4, 3, 3, 4 for
    // canvas, B, C, D.
    m_Nodes[index].end = m_Nodes.size();
}

// ------------------------------------------------------------------------------------------------------- what changed

void CanvasContent::Update(float alpha, uint8_t maskDepth) {
    // Asked before `Order` sets the flag. The mask depth is written into the draws, so a new depth
    // needs new draws.
    bool changed = !m_IsOrdered || maskDepth != m_MaskDepth;
    m_MaskDepth = maskDepth;
    if (!m_IsOrdered) Order();
    // Goes into the alpha of whole layers, not into vertices. `LookAt` leaves the first node's
    // alpha at 1, so this group is not counted twice.
    if (const auto& group = m_Nodes.front().group; IsOn(group)) alpha *= group->alpha;
    m_Alpha = alpha;
    changed |= LookAround();
    // `|=` does not stop at the first change: each node has to be looked at, to remember its state
    // and to give its children a current matrix.
    for (size_t i = 0; i < m_Nodes.size(); ++i) changed |= LookAt(m_Nodes[i], i == 0);
    if (changed) Write();

    // Runs even when nothing was written, which is what lets a canvas move or fade without new
    // triangles. A canvas at 0.5 with a nested one below a group of 0.5 passes 0.25 on to it.
    for (const Layer& layer : m_Layers) {
        if (layer.geometry) {
            layer.geometry->toWorld = m_Canvas.object().worldMatrix();
            layer.geometry->alpha = alpha;
        } else if (IsOn(layer.nested)) {
            layer.nested->content().Update(alpha * m_Nodes[layer.node].alpha, layer.maskDepth);
        }
    }
}

bool CanvasContent::LookAround() {
    const SceneObject& object = m_Canvas.object();
    const Canvas& root = m_Canvas.root();
    const auto camera = root.camera();
    const Vector2 pixel = WorldToScreen(object.worldPosition(), camera);
    const float pixelsPerUnit = root.scale() * std::abs(object.worldScale().x / root.object().worldScale().x);
    const Quaternion straight = camera ? camera->object().worldRotation() : NoRotation;
    // A quaternion and its negative are the same rotation, hence `abs`. The limit allows a turn of
    // about 0.16 degrees.
    const bool isStraight = std::abs(glm::dot(straight, object.worldRotation())) > 0.999999f;
    bool changed = isStraight != m_IsStraight || std::abs(pixelsPerUnit - m_PixelsPerUnit) > 0.0001f * pixelsPerUnit;
    // Letters lie on whole pixels; a canvas that has come to rest between them moves its letters there.
    const Vector2 shift = pixel - m_WrittenPixel, fraction = glm::abs(shift - glm::round(shift));
    // Only a canvas on the same pixel as in the last `Update` counts as resting. Moved by 3 pixels
    // since it was written, it stays as it is; moved by 3.4, the fraction 0.4 asks for new
    // triangles.
    changed |= pixel == m_Pixel && std::max(fraction.x, fraction.y) > 0.02f;
    m_Pixel = pixel;
    m_IsStraight = isStraight;
    // Kept only with a change, so that slow growth adds up against the value in use instead of
    // slipping below the limit each time.
    if (changed) m_PixelsPerUnit = pixelsPerUnit;

    m_NewClip.clear();
    for (auto above = object.parent(); above; above = above->parent()) {
        if (!IsOn(above->Get<ClipArea>()) || !above->placement) continue;
        std::array<Vector2, 4> corners;
        const auto world = Area::Of(*above)->WorldCorners();
        std::transform(world.begin(), world.end(), corners.begin(), [&](Vector3 corner) { return Vector2(object.ToLocal(corner)); });
        AddClipLines(m_NewClip, corners);
    }
    // Normals are as long as their edges, and distances grow with them. For an edge of 200 the
    // distances may differ by 2, which is 0.01 of a unit.
    const auto isSame = [](const ClipLine& a, const ClipLine& b) {
        const float length = glm::length(a.normal);
        return glm::distance(a.normal, b.normal) < 0.0001f * length && std::abs(a.distance - b.distance) < 0.01f * length;
    };
    if (!std::equal(m_NewClip.begin(), m_NewClip.end(), m_OuterClip.begin(), m_OuterClip.end(), isSame)) {
        m_OuterClip = m_NewClip;
        changed = true;
    }
    return changed;
}

bool CanvasContent::LookAt(Node& node, bool isFirst) {
    if (!node.object) return false;
    const SceneObject& object = *node.object;
    const Node& above = m_Nodes[node.above];
    bool changed = false;
    if (isFirst) {
        node.hasMoved = false;
    } else {
        const Vector3 position = object.position(), scale = object.scale();
        const Quaternion rotation = object.rotation();
        // A fresh node remembers a scale of 0, so an object with a scale of 1 counts as moved at
        // the first look and gets its matrix. The canvas's own node never counts as moved, so its
        // motion does not reach the others.
        node.hasMoved = above.hasMoved || position != node.position || scale != node.scale || rotation != node.rotation;
        if (node.hasMoved) {
            node.position = position;
            node.scale = scale;
            node.rotation = rotation;
            node.toCanvas = above.toCanvas * PoseMatrix(position, rotation, scale);
            changed = true;
        }
        const float alpha = above.alpha * (IsOn(node.group) ? node.group->alpha : 1);
        changed |= alpha != node.alpha && !node.nested;
        node.alpha = alpha;
    }
    if (node.clips) {
        const Vector2 size = Area::Of(object)->size();
        changed |= size != node.size;
        node.size = size;
    }
    // `LookAtGraphic` stands first so that it runs even if a change is known already: it updates
    // the mesh that `Write` reads. A nested canvas that moved changes nothing here, as its layers
    // follow its world matrix.
    return node.graphic ? LookAtGraphic(node) || changed : changed && (node.clips || !node.nested);
}

/// Pixels for a unit of something that is scaled: in steps, so that what grows or shrinks keeps its letters for a while.
static float DensityFor(const Matrix4& toCanvas, float pixelsPerUnit) {
    const float scale = glm::length(Vector3(toCanvas[1]));
    if (scale > 0.6f && scale < 1.2f) return pixelsPerUnit;
    // Above 1 in steps of half a power of two: a scale of 1.5 gives 1.41 times the density, 3
    // gives 2.83. All scales up to 0.6 share one half.
    return pixelsPerUnit * (scale < 1 ? 0.5f : std::exp2(std::round(std::log2(scale) * 2) / 2));
}

bool CanvasContent::LookAtGraphic(Node& node) {
    Graphic& graphic = *node.graphic;
    const float fade = graphic.fade();
    // A graphic faded to nothing still counts while its mask is on, since its mesh gives the mask
    // its shape.
    const bool isSeen = graphic.isActive() && graphic.started() && (node.alpha * fade > 0 || IsOn(node.mask));
    bool changed = isSeen != node.isSeen || (isSeen && (node.hasMoved || fade != node.fade));
    node.isSeen = isSeen;
    node.fade = fade;
    if (!isSeen) return changed;
    changed |= graphic.UpdateMesh(DensityFor(node.toCanvas, m_PixelsPerUnit), m_Alpha * node.alpha * fade);
    const auto material = graphic.materialForDrawing();
    const auto texture = graphic.texture();
    changed |= material != node.material || texture != node.texture;
    node.material = material;
    node.texture = texture;
    return changed;
}

// ---------------------------------------------------------------------------------------------------------- triangles

static CanvasWriter& Writer() {
    // No `Write` runs inside another, as `Update` turns to nested canvases only after its own, and
    // each ends with `FinishLayer`. So triangles of two canvases never mix here.
    static CanvasWriter writer;                               // shared, so that its memory is reused
    return writer;
}

void CanvasContent::FinishLayer(std::vector<std::unique_ptr<CanvasGeometry>>& spare) {
    if (Writer().empty()) return;
    Layer& layer = m_Layers.emplace_back();
    if (!spare.empty()) {
        layer.geometry = std::move(spare.back());
        spare.pop_back();
    } else {
        layer.geometry = std::make_unique<CanvasGeometry>();
    }
    Writer().Finish(*layer.geometry);
}

void CanvasContent::Write() {
    if (auto* service = Engine::Try<CanvasService>()) ++service->counts.canvases;
    m_WrittenPixel = m_Pixel;
    std::vector<std::unique_ptr<CanvasGeometry>> spare;
    for (Layer& layer : m_Layers)
        if (layer.geometry) spare.push_back(std::move(layer.geometry));
    // `FinishLayer` takes from the back, so the first layer gets its former geometry again.
    std::reverse(spare.begin(), spare.end());
    m_Layers.clear();

    std::vector<ClipLines> clips = {m_OuterClip};
    // Holds places in `clips`, where 0 is the outer clip. A node is cut by the entry of its
    // parent, so a clip area cuts what is below it but not its own graphic.
    std::vector<size_t> clipBelow(m_Nodes.size(), 0);         // for what stands below each node
    std::vector<size_t> masks;                                // nodes whose masks are open
    const auto clipOf = [&](size_t node) -> const ClipLines& { return clips[node ? clipBelow[m_Nodes[node].above] : 0]; };
    const auto closeMasks = [&](size_t next) {
        // Innermost first. The depth after `pop_back` is the one its `Begin` had: with masks A and
        // B inside it, A begins at 0, B at 1, what is in B lies at 2, then B ends at 1 and A at 0.
        while (!masks.empty() && m_Nodes[masks.back()].end <= next) {
            const size_t mask = masks.back();
            masks.pop_back();
            WriteNode(m_Nodes[mask], clipOf(mask), uint8_t(m_MaskDepth + masks.size()), CanvasDraw::Mask::End);
        }
    };
    for (size_t i = 0; i < m_Nodes.size(); ++i) {
        closeMasks(i);
        const Node& node = m_Nodes[i];
        clipBelow[i] = i ? clipBelow[node.above] : 0;
        const uint8_t maskDepth = uint8_t(m_MaskDepth + masks.size());
        if (node.nested) {
            // Closes the triangles so far, so that the nested canvas is drawn over them and below
            // what follows.
            FinishLayer(spare);
            m_Layers.push_back({nullptr, node.nested, i, maskDepth});
            continue;
        }
        const bool masksBelow = IsOn(node.mask) && node.graphic;
        if (node.isSeen && (!masksBelow || node.mask->showGraphic())) WriteNode(node, clipOf(i), maskDepth, CanvasDraw::Mask::Shown);
        if (masksBelow) {
            WriteNode(node, clipOf(i), maskDepth, CanvasDraw::Mask::Begin);
            masks.push_back(i);
        }
        if (node.clips) {
            const Rect rect = Area::Of(*node.object)->rect();
            const auto corner = [&](float x, float y) { return Vector2(node.toCanvas * Vector4(x, y, 0, 1)); };
            // A copy, because the lines add up: a clip area inside another carries 4 lines of
            // each, while its siblings keep the 4 of their parent.
            ClipLines lines = clips[clipBelow[i]];
            AddClipLines(lines, {corner(rect.x, rect.y), corner(rect.x, rect.top()), corner(rect.right(), rect.top()),
                                 corner(rect.right(), rect.y)});
            clipBelow[i] = clips.size();
            clips.push_back(std::move(lines));
        }
    }
    closeMasks(m_Nodes.size());
    FinishLayer(spare);
}

void CanvasContent::WriteNode(const Node& node, const ClipLines& clip, uint8_t maskDepth, CanvasDraw::Mask mask) {
    const bool isShape = mask != CanvasDraw::Mask::Shown;
    // Shapes of masks do not fade, else a mask on a faded graphic would change with it. The
    // canvas's own alpha is left out, as the layer carries it.
    const float alpha = isShape ? 1 : node.alpha * node.fade;
    if (node.texture) node.texture->SeenAt(node.graphic->pixelSize() * m_Canvas.scale());         // what grows does so for a moment
    Writer().Add(node.graphic->mesh(), OnWholePixels(node), alpha, {node.texture, node.material, maskDepth, mask}, clip);
}

Matrix4 CanvasContent::OnWholePixels(const Node& node) const {
    const Matrix4& matrix = node.toCanvas;
    const bool isTurned = !m_IsStraight || std::abs(matrix[0][1]) > 1e-5f;
    const bool isScaled = std::abs(matrix[0][0] - 1) > 1e-4f || std::abs(matrix[1][1] - 1) > 1e-4f;
    if (isTurned || isScaled || !node.graphic->snapsToPixels()) return matrix;
    const Vector2 pixel = m_Pixel + Vector2(matrix[3]) * m_PixelsPerUnit;
    // With 2 pixels a unit, pixel 10.3 goes to 10, a shift of -0.15 units. The extra 0.001 sends
    // values a hair below one half up too, so rounding errors do not make letters jump.
    const Vector2 shift = (glm::floor(pixel + 0.501f) - pixel) / m_PixelsPerUnit;
    return glm::translate(Matrix4(1), Vector3(shift, 0)) * matrix;
}

void CanvasContent::AddTo(std::vector<CanvasGeometry*>& drawn) {
    // The layers keep ownership: the next `Write` may reuse or free what is handed out here.
    for (const Layer& layer : m_Layers) {
        if (layer.geometry) drawn.push_back(layer.geometry.get());
        else if (IsOn(layer.nested)) layer.nested->content().AddTo(drawn);
    }
}

// ------------------------------------------------------------------------------------------------------------- touches

static bool IsCutAway(const SceneObject& object, Vector2 pixel, const Ref<Camera>& camera) {
    for (auto above = object.parent(); above; above = above->parent()) {
        const bool cuts = IsOn(above->Get<ClipArea>()) || IsOn(above->Get<PictureMask>());
        if (cuts && above->placement && !Area::Of(*above)->ContainsScreenPoint(pixel, camera)) return true;
    }
    return false;
}

Ref<Graphic> CanvasContent::GraphicAt(Vector2 pixel, const std::function<bool(const Canvas&)>& accepts) {
    if (!m_IsOrdered) Order();
    const auto camera = m_Canvas.camera();
    const bool isAccepted = accepts(m_Canvas);
    for (size_t i = m_Nodes.size(); i-- > 0;) {
        const Node& node = m_Nodes[i];
        // Asked even if this canvas is not accepted, since `accepts` judges each canvas by itself.
        if (IsOn(node.nested)) {
            if (const auto hit = node.nested->content().GraphicAt(pixel, accepts)) return hit;
            continue;
        }
        if (!isAccepted || !IsOn(node.graphic) || !node.graphic->raycastTarget || !node.graphic->started()) continue;
        const auto point = node.graphic->area().ScreenToLocal(pixel, camera);
        if (!point || !node.graphic->Contains(*point)) continue;
        if (!IsCutAway(*node.object, pixel, camera) && CanvasGroup::AllowsTouches(*node.object)) return node.graphic;
    }
    return nullptr;
}

} // namespace engine
