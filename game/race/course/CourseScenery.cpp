#include "game/race/course/CourseScenery.h"
#include "engine/core/Clock.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/cameras/Sight.h"
#include "engine/picture/Pictures.h"

namespace game {

static constexpr float Shutter = 0.02f;                       // seconds

void CourseScenery::Layer::fields(Fields& f) {
    f("mesh", mesh)("material", material)("nearest", nearest)("farthest", farthest)("margin", margin)("surrounds", surrounds);
    f("areLamps", areLamps);
}

void CourseScenery::fields(Fields& f) {
    Drawer::fields(f);
    f("layers", m_Layers)("tailMesh", m_TailMesh)("tailMaterial", m_TailMaterial);
}

void CourseScenery::OnCreated() {
    for (Layer& layer : m_Layers) {
        if (const auto noise = layer.material ? layer.material->Get<Ref<Texture>>("_Noise") : nullptr) noise->repeats = true;
        if (!layer.mesh) continue;
        for (size_t section = 0; section < layer.mesh->sectionCount(); ++section) {
            const auto& corners = layer.mesh->triangles(section);
            if (corners.empty()) continue;
            Bounds bounds{layer.mesh->vertices()[corners[0]]};
            for (const uint32_t corner : corners) bounds.Include(layer.mesh->vertices()[corner]);
            if (!layer.surrounds) m_Stretches.try_emplace(section, bounds).first->second.Include(bounds);
            bounds.extents += Vector3(layer.margin);
            layer.pieces.emplace_back(section, bounds);
        }
    }
}

void CourseScenery::Follow(int car, const Ref<SceneObject>& body, float head, float tail) { m_Cars.at(size_t(car)) = {body, head, tail}; }

template <class T> void CourseScenery::Set(NameId name, const T& value) const {
    for (const Layer& layer : m_Layers)
        if (layer.material) layer.material->Set(name, value);
}

void CourseScenery::ColourLamps(int car, Colour colour) { Set(car ? "_Lamps2" : "_Lamps", colour); }

/// A camera that sees no cars sees no light of theirs either: what paint mirrors all along the course is photographed on the start line,
/// where both cars stand with their lamps on.
bool CourseScenery::Shines(const Car& car, const Camera& camera) {
    return car.body && car.body->isActive() && camera.layers.Has(car.body->layer());
}

void CourseScenery::LightUp(const Camera& camera) const {
    static const NameId places[] = {"_Car", "_Car2"}, ways[] = {"_Ahead", "_Ahead2"};
    for (size_t i = 0; i < m_Cars.size(); ++i) {
        const Ref<SceneObject>& body = m_Cars[i].body;
        const bool shines = Shines(m_Cars[i], camera);
        Set(places[i], Vector4(shines ? body->worldPosition() : Vector3(0, -1e4f, 0), 0));
        Set(ways[i], shines ? Vector4(body->forward(), m_Cars[i].head) : Vector4(0, 0, 1, 0));
    }
}

void CourseScenery::ChooseDetail(Vector3 eye) const {
    constexpr float low = 0.6f, around = 15;                  // units above the road, from the car
    const Ref<SceneObject>& car = m_Cars[0].body;
    const Vector3 way = car ? eye - car->worldPosition() : Vector3(0);
    const bool isNear = car && way.y < low && glm::length(way) < around;
    for (const Layer& layer : m_Layers)
        if (layer.material && layer.material->keyword("NEAR") != isNear) layer.material->keyword("NEAR", isNear);
}

void CourseScenery::GatherCars(DrawList& list) {
    if (!m_TailMesh || !m_TailMaterial) return;
    for (const Car& car : m_Cars) {
        if (!Shines(car, list.camera()) || car.tail <= 0 || glm::distance(car.body->worldPosition(), list.eye()) > 40) continue;
        list.Add(*this, *m_TailMesh, 0, m_TailMaterial, car.body->worldMatrix());
    }
}

Matrix4 CourseScenery::ShutterOpened(const Camera& camera) {
    const Matrix4 now = camera.projectionMatrix() * camera.viewMatrix();
    const Vector3 eye = camera.object().worldPosition(), ahead = camera.object().forward();
    const uint64_t picture = ThePictures().number();
    auto view = std::find_if(m_Views.begin(), m_Views.end(), [&](const View& v) { return v.camera == &camera; });
    const bool isKnown = view != m_Views.end();
    if (!isKnown)
        view = std::min_element(m_Views.begin(), m_Views.end(), [](const View& a, const View& b) { return a.picture < b.picture; });
    const float passed = Time().realFrame(), part = passed > 0 ? std::min(Shutter / passed, 1.5f) : 0;
    const bool hasJumped = glm::distance(view->eye, eye) > 3 || glm::dot(view->ahead, ahead) < 0.97f;
    const bool isCut = !isKnown || view->picture + 1 < picture || hasJumped;
    const Matrix4 opened = isCut ? now : now + (view->toClip - now) * part;
    *view = {&camera, now, eye, ahead, picture};
    return opened;
}

void CourseScenery::Gather(DrawList& list) {
    LightUp(list.camera());
    ChooseDetail(list.eye());
    GatherCars(list);
    Set("_Before", ShutterOpened(list.camera()));
    const Sight sight(list.camera());
    static std::vector<std::pair<float, size_t>> visible;     // distance and section; kept, so that a picture allocates nothing
    static std::vector<float> distances;                      // of all sections
    distances.assign(m_Stretches.empty() ? 0 : m_Stretches.rbegin()->first + 1, 0);
    for (const auto& [section, all] : m_Stretches) distances[section] = all.DistanceTo(list.eye());
    for (const Layer& layer : m_Layers) {
        if (!layer.mesh || !layer.material) continue;
        visible.clear();
        for (auto [section, piece] : layer.pieces) {
            if (layer.surrounds) piece.centre += list.eye();
            const float far = layer.surrounds ? 0 : distances[section];
            if (layer.areLamps && piece.DistanceTo(list.eye()) > lampReach) continue;
            if (far >= layer.nearest && far < layer.farthest && sight.Sees(piece, object().layer())) visible.emplace_back(far, section);
        }
        std::sort(visible.begin(), visible.end());            // what is near hides what is far
        for (const auto& [far, section] : visible) list.Add(*this, *layer.mesh, section, layer.material, Matrix4(1));
    }
}

} // namespace game
