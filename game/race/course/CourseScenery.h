#pragma once
#include "engine/picture/drawers/Drawer.h"
#include "game/foundation/Singleton.h"
#include <map>

namespace game {

/// All that is seen of a course, in pieces along the road that are drawn or left out as a whole. Its light is stored in the corners
/// of the meshes; what changes with each picture are the lamps of the cars and how far lights are drawn out by speed.
class CourseScenery : public Drawer {
public:
    static Ref<CourseScenery> instance() { return SingletonOf<CourseScenery>(); }

    /// The car lights the road from now on. 0: the player's, 1: the rival's. `body` looks where the car drives. 1 is the usual
    /// strength of lamps. No body: it stops.
    void Follow(int car, const Ref<SceneObject>& body, float head = 1, float tail = 1);
    /// What its head lamps shine in.
    void ColourLamps(int car, Colour colour);
    Ref<SceneObject> followed(int car) const { return m_Cars.at(size_t(car)).body; }
    /// Units from the eye up to which street lamps burn.
    float lampReach = std::numeric_limits<float>::infinity();

    Bounds bounds() const override { return {{}, Vector3(1e6f)}; }
    void Gather(DrawList& list) override;

    void OnCreated() override;
    void fields(Fields& f) override;

private:
    /// The same kind of things along the whole course; one section of the mesh for each piece of road.
    struct Layer {
        Ref<Mesh> mesh;
        Ref<Material> material;
        float nearest = 0, farthest = 10000;                  // units from the eye at which a piece is shown
        float margin = 0;                                     // units by which things are larger than their corners tell
        bool surrounds = false;                               // lies around the eye, wherever that is
        bool areLamps = false;
        std::vector<std::pair<size_t, Bounds>> pieces;        // with the numbers of their sections; without the empty ones
        void fields(Fields& f);
    };
    struct Car {
        Ref<SceneObject> body;
        float head = 0, tail = 0;
    };
    /// What a camera saw last, to tell how it moves.
    struct View {
        const Camera* camera = nullptr;
        Matrix4 toClip{1};
        Vector3 eye{0}, ahead{0};
        uint64_t picture = 0;
    };
    static bool Shines(const Car& car, const Camera& camera);
    void LightUp(const Camera& camera) const;
    /// Cameras close to the ground see the road in all its detail.
    void ChooseDetail(Vector3 eye) const;
    void GatherCars(DrawList& list);
    /// The camera's matrix as the shutter opened.
    Matrix4 ShutterOpened(const Camera& camera);
    template <class T> void Set(NameId name, const T& value) const;

    std::vector<Layer> m_Layers;
    /// All that stands along each piece of road, by the number of its section. What is far is far from all of it.
    std::map<size_t, Bounds> m_Stretches;
    Ref<Mesh> m_TailMesh;                                     // what the wet road shows of a car
    Ref<Material> m_TailMaterial;
    std::array<Car, 2> m_Cars;
    std::array<View, 4> m_Views;
};

} // namespace game
