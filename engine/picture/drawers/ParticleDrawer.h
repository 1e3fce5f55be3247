#pragma once
#include "engine/picture/drawers/Drawer.h"
#include "engine/picture/things/BillboardMesh.h"
#include "engine/values/Curve.h"
#include "engine/values/Random.h"

namespace engine {

/// Sparks, smoke, rain, confetti: many small pictures, each with a life of its own.
class ParticleDrawer : public Drawer {
public:
    static constexpr int order = 11000;
    enum class Shape : uint8_t { Point, Cone, Sphere, Box };

    float rate = 10;                                          // a second
    int burst = 0;                                            // at once when it begins
    float duration = 0;                                       // seconds of giving off; 0: until it is stopped
    Shape shape = Shape::Cone;
    Vector3 extent{0.1f};                                     // of the box or sphere; x: radius of the cone, y: its spread in degrees
    Vector2 lifetime{1, 2};                                   // seconds, least and most; so the next four
    Vector2 startSpeed{1, 2};                                 // along the object's z, or outwards
    Vector2 startSize{0.1f, 0.2f};
    Vector2 startTurn{0, 0};                                  // degrees
    Vector2 turnSpeed{0, 0};                                  // degrees a second
    Colour startColour{1, 1, 1, 1};
    float gravity = 0;                                        // units a second²
    float drag = 0;                                           // share of the speed lost a second
    float stretch = 0;                                        // seconds of movement that a picture is drawn out by
    Curve sizeOverLife;                                       // 0..1 of the life; without keys: 1
    Gradient colourOverLife;
    bool local = false;                                       // moves with its object
    bool onGround = false;                                    // stands at its object's height: what grows goes upwards
    bool playOnStart = true;
    float speed = 1;
    int most = 500;

    void Play();                                              // also the particles below its object
    void Stop();                                              // living ones live on
    void Clear();
    bool playing() const { return m_Playing || !m_Particles.empty(); }
    size_t count() const { return m_Particles.size(); }
    /// Steps by hand, those below its object included, whatever the time scale.
    void Simulate(float seconds, bool restart = false);

    Bounds bounds() const override;
    void Gather(DrawList& list) override;
    void OnStart() override;
    void OnLateUpdate() override;
    void OnDisabled() override { m_Particles.clear(); }
    void fields(Fields& f) override;

private:
    struct Particle {
        Vector3 place, way;
        float age, life, size, turn, turnSpeed;
    };
    template <class F> void ForAllBelow(F call);
    void Advance(float seconds);
    void GiveOff(int count);
    void GiveOffOne();

    std::vector<Particle> m_Particles;
    float m_Owed = 0, m_Since = 0;
    bool m_Playing = false;
    Random m_Random{1};
    BillboardMesh m_Boards;
};
constexpr std::array<std::string_view, 4> EnumWords(ParticleDrawer::Shape) { return {"point", "cone", "sphere", "box"}; }

} // namespace engine
