/*
 * Moves particles in steps of time and draws each as a quad. `OnLateUpdate` hands the scaled frame
 * time to `Advance`, which moves and removes the living ones before it gives off new ones;
 * `Gather` builds one mesh from them for the camera that asks. A particle's place and way are in
 * the object's space if `local` is set, else in the world, so giving off, bounds and drawing must
 * all go by that flag.
 */
#include "engine/picture/drawers/ParticleDrawer.h"
#include "engine/core/Clock.h"
#include "engine/core/Fields.h"
#include "engine/core/SceneObject.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/values/Numbers.h"
#include <cmath>

namespace engine {

static constexpr float LongestStep = 1 / 30.f;

void ParticleDrawer::fields(Fields& f) {
    Drawer::fields(f);
    f("rate", rate)("burst", burst)("duration", duration)("shape", shape)("extent", extent)("lifetime", lifetime);
    f("startSpeed", startSpeed)("startSize", startSize)("startTurn", startTurn)("turnSpeed", turnSpeed)("startColour", startColour);
    f("gravity", gravity)("drag", drag)("stretch", stretch)("sizeOverLife", sizeOverLife)("colourOverLife", colourOverLife);
    f("local", local)("onGround", onGround)("playOnStart", playOnStart)("speed", speed)("most", most);
}

// ------------------------------------------------------------------------------------------------------------ playing

template <class F> void ParticleDrawer::ForAllBelow(F call) {
    for (const auto& particles : object().GetAllBelow<ParticleDrawer>()) call(*particles);
}

void ParticleDrawer::OnStart() {
    // If `Play` was called before the start, a second call would give off the burst twice.
    if (playOnStart && !m_Playing) Play();
}

void ParticleDrawer::Play() {
    ForAllBelow([](ParticleDrawer& particles) {
        particles.m_Playing = true;
        // What was owed from an earlier run is dropped, so each run begins with exactly its burst.
        particles.m_Since = particles.m_Owed = 0;
        particles.GiveOff(particles.burst);
    });
}
void ParticleDrawer::Stop() {
    ForAllBelow([](ParticleDrawer& particles) { particles.m_Playing = false; });
}
void ParticleDrawer::Clear() {
    ForAllBelow([](ParticleDrawer& particles) { particles.m_Particles.clear(); });
}

void ParticleDrawer::Simulate(float seconds, bool restart) {
    if (restart) {
        Clear();
        Play();
    }
    ForAllBelow([&](ParticleDrawer& particles) {
        // Long times are cut up, so that movement and giving off stay even: 0.05 s becomes a step
        // of 0.033 and one of 0.017. `speed` does not count here.
        for (float left = seconds; left > 0; left -= LongestStep) particles.Advance(std::min(left, LongestStep));
    });
}

void ParticleDrawer::OnLateUpdate() {
    if (Time().frame() > 0) Advance(Time().frame() * speed);
}

void ParticleDrawer::Advance(float seconds) {
    // With a drag of 2, a step of 0.1 s keeps 0.8 of the speed. Above 1 / drag seconds the factor
    // would be negative and turn particles round, hence the 0.
    const float kept = std::max(0.f, 1 - drag * seconds);
    for (Particle& particle : m_Particles) {
        particle.age += seconds;
        particle.way = particle.way * kept - Up * (gravity * seconds);
        particle.place += particle.way * seconds;
        particle.turn += particle.turnSpeed * seconds;
    }
    // Comes before the test of `m_Playing`, so that particles still age and die after `Stop`.
    std::erase_if(m_Particles, [](const Particle& particle) { return particle.age >= particle.life; });
    if (!m_Playing) return;
    m_Since += seconds;
    m_Owed += rate * seconds;
    // Only whole particles can be given off; the rest is carried over. A rate of 10 over 0.25 s
    // owes 2.5: 2 appear now and 0.5 waits for the next step.
    const int whole = int(m_Owed);
    m_Owed -= float(whole);
    GiveOff(whole);
    if (duration > 0 && m_Since >= duration) m_Playing = false;
}

void ParticleDrawer::GiveOff(int count) {
    // What finds no room under `most` is lost, not owed: `Advance` has already taken it off.
    for (int i = 0; i < count && int(m_Particles.size()) < most; ++i) GiveOffOne();
}

void ParticleDrawer::GiveOffOne() {
    const auto pick = [&](Vector2 range) { return m_Random.Range(range.x, range.y); };
    Vector3 place(0), way = Forward;
    if (shape == Shape::Cone) {
        const Vector2 spot = m_Random.InCircle();
        place = Vector3(spot * extent.x, 0);
        // A spot at distance 1 from the centre leans by the full spread: at 45 degrees it goes 1
        // sideways for 1 forward. The tangent has no bound near 90 degrees, hence the limit of 89.
        way = Normalized(Vector3(spot * std::tan(std::min(extent.y, 89.f) * ToRadians), 1));
    } else if (shape == Shape::Sphere) {
        way = m_Random.OnSphere();
        place = way * extent * m_Random.Value();
    } else if (shape == Shape::Box) {
        place = extent * Vector3(m_Random.Range(-0.5f, 0.5f), m_Random.Range(-0.5f, 0.5f), m_Random.Range(-0.5f, 0.5f));
    }
    way *= pick(startSpeed);
    // Done once, at birth: later movement of the object leaves these particles where they are.
    if (!local) {
        place = object().ToWorld(place);
        way = object().worldRotation() * way;
    }
    // The least life keeps `age / life` in `Gather` from dividing by zero.
    m_Particles.push_back({place, way, 0, std::max(0.01f, pick(lifetime)), pick(startSize), pick(startTurn), pick(turnSpeed)});
}

// ------------------------------------------------------------------------------------------------------------ drawing

Bounds ParticleDrawer::bounds() const {
    if (m_Particles.empty()) return {};
    // Starts at a particle, since a box begun at the origin would always reach back to it.
    Bounds bounds{m_Particles.front().place, Vector3(0)};
    for (const Particle& particle : m_Particles)
        bounds.Include(Bounds{particle.place, Vector3(particle.size + glm::length(particle.way) * stretch)});
    return local ? bounds.Moved(object().worldMatrix()) : bounds;
}

void ParticleDrawer::Gather(DrawList& list) {
    const Quaternion eye = list.camera().object().worldRotation();
    m_Boards.Begin();
    for (const Particle& particle : m_Particles) {
        const float life = particle.age / particle.life;
        const float half = particle.size * (sizeOverLife.keys.empty() ? 1 : sizeOverLife.At(life)) / 2;
        Vector3 place = local ? object().ToWorld(particle.place) : particle.place;
        // With a size of 1, `half` is 0.5 and the centre stays at least 0.4 above the object's
        // height.
        if (onGround) place.y = std::max(place.y, object().worldPosition().y + half * 0.8f);          // its rim is empty
        Vector3 right = eye * Right, up = eye * Up;
        if (stretch > 0) {
            const Vector3 way = local ? object().worldRotation() * particle.way : particle.way;
            // The long side follows the movement and `turn` is ignored. For a size of 0.2, a speed
            // of 4 and a stretch of 0.1, half the length is 0.1 + 0.2 = 0.3.
            up = Normalized(way);
            right = Normalized(glm::cross(up, list.eye() - place)) * half;
            up *= half + glm::length(way) * stretch / 2;
        } else {
            const float angle = particle.turn * ToRadians;
            // Kept aside, because the next line still needs the unturned `right`.
            const Vector3 turned = right * std::cos(angle) + up * std::sin(angle);
            up = (up * std::cos(angle) - right * std::sin(angle)) * half;
            right = turned * half;
        }
        m_Boards.AddQuad(place, right, up, startColour * colourOverLife.At(life));
    }
    // The quads are already in world space, hence the identity matrix.
    if (Mesh* mesh = m_Boards.Finish()) list.Add(*this, *mesh, 0, MaterialOr("Glow"), Matrix4(1));
}

} // namespace engine
