/*
 * Draws the picture of one camera. Announce finds the drawers it sees and calls the hooks of their
 * objects. Draw then settles sun, lamps and shadow, gathers and sorts the visible items, makes the
 * mirror picture, draws the items into the target and runs the image effects. The facts, the lamps
 * and the mirror textures are members that the drawing of items reads, so they must be ready
 * before it.
 */
#include "engine/picture/cameras/SceneRenderer.h"
#include "engine/picture/cameras/ImageEffect.h"
#include "engine/picture/cameras/Sight.h"
#include "engine/picture/cameras/ViewOf.h"
#include "engine/picture/device/ShaderProgram.h"
#include "engine/picture/drawers/Drawer.h"
#include "engine/picture/drawers/EachActive.h"
#include "engine/picture/Pictures.h"
#include <epoxy/gl.h>

namespace engine {

SceneRenderer::SceneRenderer() = default;
SceneRenderer::~SceneRenderer() = default;

void SceneRenderer::Announce(Camera& camera) {
    static std::vector<Drawer*> spare;                        // its memory is kept; a call may draw another camera meanwhile
    std::vector<Drawer*> listeners = std::exchange(spare, {});
    listeners.clear();
    const Sight sight(camera);
    const uint64_t number = ThePictures().number();
    EachActive<Drawer>([&](Drawer& drawer) {
        if (!sight.Sees(drawer.bounds(), drawer.object().layer())) return;
        // Marked before the hooks are looked at, so drawers without listeners count as seen too.
        drawer.m_SeenIn = number;
        const auto& all = drawer.object().components();
        if (std::none_of(all.begin(), all.end(), [](Component* c) { return c->classInfo().hooks & HookWillDraw; })) return;
        const auto isSame = [&](const Drawer* other) { return &other->object() == &drawer.object(); };
        // One entry for an object is enough, since the loop below goes through its components. An
        // object with two drawers would otherwise be called twice.
        if (std::none_of(listeners.begin(), listeners.end(), isSame)) listeners.push_back(&drawer);
    });
    for (Drawer* drawer : listeners) {
        // Hooks run after the search is done, and one of them may have switched off a drawer
        // further on.
        if (!drawer->isActive()) continue;
        for (const Ref<Component>& component : drawer->Component::object().GetAll<Component>())
            if (component && component->isActive() && component->classInfo().hooks & HookWillDraw)
                Guard([&] { component->OnWillDraw(camera); }, component->classInfo().name);
    }
    spare = std::move(listeners);
}

std::array<int, 4> SceneRenderer::PixelsOf(const Camera& camera, const RenderTexture& target) {
    // Both edges are rounded, not the width, so neighbouring views meet without a gap. Split at a
    // third, a target 100 wide gives 33 and 67 pixels.
    const Vector2 whole = target.size(), low = glm::round(camera.viewport.position() * whole);
    const Vector2 high = glm::round((camera.viewport.position() + camera.viewport.size()) * whole);
    return {int(low.x), int(low.y), int(high.x - low.x), int(high.y - low.y)};
}

void SceneRenderer::Clear(const Camera& camera, RenderTexture& target) {
    const bool isWhole = camera.viewport == Rect{0, 0, 1, 1};
    const bool clearsColour = camera.clear == Camera::Clear::All || camera.clear == Camera::Clear::Sky;
    target.BeginDrawing(!clearsColour || !isWhole);
    const auto [left, bottom, width, height] = PixelsOf(camera, target);
    glViewport(left, bottom, width, height);
    if (camera.clear == Camera::Clear::Nothing) return;
    if (!isWhole) {
        // glClear ignores the viewport but heeds the scissor, without which the other cameras'
        // parts would be wiped.
        glEnable(GL_SCISSOR_TEST);
        glScissor(left, bottom, width, height);
    }
    const Colour back = camera.background;
    // Multiplied by alpha, as the blending in Painter expects: white at half alpha becomes 0.5 in
    // all four channels.
    glClearColor(back.r * back.a, back.g * back.a, back.b * back.a, back.a);
    // The last material may have switched depth writing off, and then glClear would leave the old
    // depths.
    glDepthMask(true);
    constexpr GLbitfield distances = GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT;   // they share their memory: quicker together
    glClear(distances | (clearsColour ? GL_COLOR_BUFFER_BIT : 0));
    glDisable(GL_SCISSOR_TEST);
}

void SceneRenderer::Draw(Camera& camera, RenderTexture& target) {
    glDisable(GL_STENCIL_TEST);
    ViewValues values = ViewOf(camera, target.size());
    const Light* sun = AddSun(camera, values);
    FindLamps(camera, sun, m_Lamps);
    // DrawItem passes these facts to the painter, so they must stand before the mirror is drawn.
    // The shadow adds its own below, if there is one.
    m_Facts = (values.fogRange.z > 0 ? FactFog : 0) | (sun ? FactSun : 0) | (m_Lamps.empty() ? 0 : FactLamps);
    if (sun && m_Shadow.Draw(painter, camera, *sun, values)) m_Facts |= FactShadow;
    else m_Shadow.Rest();
    painter.Bind(ShaderProgram::UnitReflections, TheLook().reflection ? TheLook().reflection->Upload() : 0);
    painter.Bind(ShaderProgram::UnitShadow, m_Shadow.texture());

    const Sight sight(values.toClip, camera.layers);
    DrawList list(camera);
    EachActive<Drawer>([&](Drawer& drawer) {
        if (sight.Sees(drawer.bounds(), drawer.object().layer())) drawer.Gather(list);
    });
    list.Sort();
    // The mirror has its own targets and view, so it comes before Clear and View set up the
    // camera's. It draws from this same list: what the camera itself does not see is missing in
    // the mirror.
    DrawMirror(list, values, target);
    Clear(camera, target);
    painter.View(values);
    DrawObjects(list);
    const QualityLevel& quality = ThePictures().quality.now();
    if (quality.smoothEdges && ThePictures().smoothEdges && target.setup().samples == 1 && !list.items().empty()) SmoothEdges(target);
    if (!quality.effects) return;
    // Effects may read the depths of the scene, so they are bound once before the first of them.
    painter.Bind(ShaderProgram::UnitDistances, target.depthTexture());
    for (Component* component : camera.object().components()) {
        auto* effect = dynamic_cast<ImageEffect*>(component);
        if (!effect || !effect->isActive() || !effect->started() || !effect->isSupported()) continue;
        EffectPass pass(&target);
        Guard([&] { effect->Apply(pass); }, effect->classInfo().name);
    }
}

/// Software drivers work out all of a shader for each pixel. So even places, most of a picture, are only copied and marked in the
/// stencil; then the rest is smoothed.
void SceneRenderer::SmoothEdges(RenderTexture& target) {
    if (!m_Edges) m_Edges = NewAsset<Material>("Effects/Edges");
    EffectPass pass(&target);
    const auto smoothed = pass.Buffer(target.width(), target.height(), -1);
    smoothed->ShareDepth(&target);
    glStencilMask(0xff);
    glClear(GL_STENCIL_BUFFER_BIT);
    glEnable(GL_STENCIL_TEST);
    for (const bool isEven : {true, false}) {
        m_Edges->keyword("EVEN", isEven);
        // The first round writes 1 wherever the shader keeps a pixel. The second draws only where
        // the stencil is still 0.
        glStencilFunc(isEven ? GL_ALWAYS : GL_NOTEQUAL, 1, 0xff);
        glStencilOp(GL_KEEP, GL_KEEP, isEven ? GL_REPLACE : GL_KEEP);
        pass.Draw(&target, smoothed, m_Edges);
    }
    glDisable(GL_STENCIL_TEST);
    // The buffer is lent out by size and number, so it must not keep the target's depth for its
    // next user.
    smoothed->ShareDepth(nullptr);
    target.Replace(*smoothed);
}

static const NameId s_MirrorName("_Mirror"), s_GroundName("_Ground");

void SceneRenderer::DrawObjects(const DrawList& list) {
    // This relies on the sorted list: the sky comes just before the first transparent item, or
    // after the loop if there is none. Solid things have then filled the depths, and covered sky
    // costs little.
    bool owesSky = list.camera().clear == Camera::Clear::Sky && TheLook().sky;
    for (const DrawList::Item& item : list.items()) {
        if (owesSky && item.queue >= DrawList::firstTransparentQueue) {   // behind all solid things, where they leave room
            painter.Fill(*TheLook().sky);
            owesSky = false;
        }
        // With a ground picture at hand, the mirroring mesh only lays that picture down. Otherwise
        // its own material is drawn.
        if (!m_Ground || !item.material->Has(s_MirrorName)) {
            DrawItem(item);
        } else if (painter.Use(*m_LaidGround)) {
            painter.Replace(*m_LaidGround, s_GroundName, m_Ground);
            painter.Draw(*item.mesh, item.section, item.toWorld, {});
        }
    }
    if (owesSky) painter.Fill(*TheLook().sky);
}

void SceneRenderer::DrawItem(const DrawList::Item& item, bool isMirrored) {
    const Drawer& drawer = *item.drawer;
    if (!painter.Use(*item.material, m_Facts | (drawer.usesProbes ? FactMirrors : 0))) return;
    if (item.material->Has(s_MirrorName)) painter.Replace(*item.material, s_MirrorName, m_Mirror);
    std::array<Lamp, Lamp::most> near;
    // The copy does not check for room, so m_Lamps must hold at most Lamp::most.
    const auto end = std::ranges::copy_if(m_Lamps, near.begin(), [&](const Lamp& lamp) { return lamp.Reaches(item.bounds); }).out;
    painter.Shine({near.begin(), end});
    // Mirrored things are drawn coarsely and without received shadow. The section number must fit
    // the coarse mesh as well.
    Mesh& mesh = isMirrored ? item.mesh->coarse() : *item.mesh;
    painter.Draw(mesh, item.section, item.toWorld, {!isMirrored && drawer.receivesShadow, drawer.usesProbes});
}

void SceneRenderer::DrawMirror(const DrawList& list, const ViewValues& values, const RenderTexture& target) {
    const auto& items = list.items();
    const auto ground =
        std::find_if(items.begin(), items.end(), [](const DrawList::Item& item) { return item.material->Has(s_MirrorName); });
    const uint64_t number = ThePictures().number();
    if (ground == items.end() || !ThePictures().quality.now().mirrors) {
        // If the mirror was last used in picture 7, it stays through picture 8 and is freed in 9.
        if (m_MirroredIn + 1 < number) {                      // else another camera of this picture needs them
            Destroy(m_Mirror);
            Destroy(m_Ground);
        }
        return;
    }
    m_MirroredIn = number;
    if (!m_Mirror) m_Mirror = NewAsset<RenderTexture>(1, 1, RenderTexture::Setup{.mips = true});
    m_Mirror->Resize(target.width() / 4, target.height() / 4);    // the ground shows it softly
    m_Mirror->BeginDrawing(false);
    glClearColor(0, 0, 0, 0);
    glDepthMask(true);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);

    // The first mirroring item sets the height for all, so one level plane is mirrored.
    const float height = ground->toWorld[3].y;
    // Height y becomes 2 * height - y: with the ground at 1, a point at 3 goes to -1.
    const Matrix4 mirrored = glm::scale(glm::translate(Matrix4(1), Vector3(0, 2 * height, 0)), Vector3(1, -1, 1));
    ViewValues view = values;
    // The world is flipped first and then seen by the usual camera. The inverse and the eye must
    // follow, or shaders would work out places and directions for the unflipped view.
    view.toClip = values.toClip * mirrored;
    view.fromClip = glm::inverse(view.toClip);
    view.eye = Vector4(Vector3(mirrored * Vector4(Vector3(values.eye), 1)), values.eye.w);
    painter.View(view);
    // The flip turns the triangles round, so fronts would be culled. It is taken back before the
    // ground, which is drawn in the plain view.
    painter.TurnRound(true);
    for (const DrawList::Item& item : items)
        if (!item.material->Has(s_MirrorName)) DrawItem(item, true);
    painter.TurnRound(false);
    DrawGround(list, values);
}

// Draws the mirroring items with their full materials at the mirror's small size. DrawObjects
// later lays the outcome over the same meshes, so the costly shader runs for fewer pixels.
void SceneRenderer::DrawGround(const DrawList& list, const ViewValues& values) {
    if (!m_Ground) m_Ground = NewAsset<RenderTexture>(1, 1, RenderTexture::Setup{.colours = RenderTexture::Colours::Half, .depth = false});
    if (!m_LaidGround) m_LaidGround = NewAsset<Material>("GroundLaid");
    m_Ground->Resize(m_Mirror->width(), m_Mirror->height());
    m_Ground->BeginDrawing(false);
    glClear(GL_COLOR_BUFFER_BIT);
    ViewValues view = values;
    // The third value grows as the height shrinks, so their product stays: from 1080 rows to 270
    // it is four times as large.
    view.screen = {m_Ground->size(), values.screen.z * values.screen.y / m_Ground->size().y, values.screen.w};
    view.lens = {values.lens.x, values.lens.y, 0, 0};
    painter.View(view);
    for (const DrawList::Item& item : list.items())
        if (item.material->Has(s_MirrorName)) DrawItem(item);
}

} // namespace engine
