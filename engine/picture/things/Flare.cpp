#include "engine/picture/things/Flare.h"
#include "engine/core/Clock.h"
#include "engine/core/Fields.h"
#include "engine/core/SceneObject.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/cameras/SceneLook.h"
#include "engine/values/Numbers.h"
#include <cmath>

namespace engine {

void Flare::fields(Fields& f) {
    Drawer::fields(f);
    f("size", size)("colour", colour)("fadeSpeed", fadeSpeed)("brightness", brightness)("oneWay", oneWay);
}

Bounds Flare::bounds() const { return {object().worldPosition(), Vector3(0.05f)}; }

void Flare::OnLateUpdate() { m_Shown = MoveTowards(m_Shown, brightness, fadeSpeed * Time().realFrame()); }

void Flare::Gather(DrawList& list) {
    float strength = m_Shown * TheLook().flareStrength;
    if (strength <= 0) return;
    const Camera& camera = list.camera();
    const Vector3 way = object().worldPosition() - list.eye();
    const float far = glm::length(way);
    float half = size * far * std::tan(camera.fieldOfView * ToRadians / 2);
    if (oneWay) strength *= Clamp01(-3 * glm::dot(object().forward(), way) / far);
    // A little in front of its lamp, so that the lamp itself does not cut into it. One that fills the picture and one as large as that of
    // high beams come before all else, or the ground would cut them.
    float distance = std::max(far - half * (oneWay ? 2.5f : 1), far * 0.5f);
    if (half > far * 0.5f || (oneWay && size > 0.25f)) {
        const float nearer = far * 0.1f;
        half *= nearer / std::exchange(distance, nearer);
    }
    const Quaternion turn = camera.object().worldRotation();
    if (const Colour8 shown = (colour * strength).WithAlpha(1); !m_Mesh || m_MeshColour != shown) {
        m_Board.Begin();
        m_Board.AddQuad(Vector3(0), Right, Up, shown);
        m_Mesh = m_Board.Finish();
        m_MeshColour = shown;
    }
    const Ref<Material> used = MaterialOr("Glow");
    if (!material()) used->Set("_Halo", TheLook().haloStrength * 2);
    const Matrix4 toWorld = PoseMatrix(list.eye() + Normalized(way) * distance, turn, Vector3(half));
    list.Add(*this, *m_Mesh, 0, used, toWorld);
}

} // namespace engine
