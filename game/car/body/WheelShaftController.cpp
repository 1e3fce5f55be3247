/*
 * Draws four lines under a car each frame: an axle between the brakes of each pair of wheels, and
 * a shaft from the middle of each axle to the body. The object itself is moved to the underside of
 * the body, so that point is the zero of all the lines.
 */
#include "game/car/body/WheelShaftController.h"
#include "game/car/body/BodyManager.h"
#include "game/car/parts/BodyKitPropety.h"
#include "game/car/surfaces/SetPartsResources.h"
#include "game/car/wheels/WheelController.h"
#include "game/car/wheels/WheelManager.h"
#include "game/car/wheels/WheelPropety.h"

namespace game {

static constexpr float shaftWidth = 0.02f;

void WheelShaftController::OnStart() {
    const auto black = SetPartsResources::instance()->sharedMaterials.blackUnlit.Get();
    for (const auto& line : lines()) {
        if (!line) continue;
        line->SetMaterial(black);
        // The places given in OnUpdate are local to this object.
        line->inWorld = false;
    }
}

static Vector3 BrakeOf(const Ref<WheelController>& wheel) {
    return wheel && wheel->wheelPropety() ? wheel->wheelPropety()->GetBrakePosition() : Vector3(0);
}

Vector3 WheelShaftController::DrawAxle(const Ref<LineDrawer>& line, const Ref<WheelController>& left, const Ref<WheelController>& right) {
    if (!line) return Vector3(0);
    // Pulls both ends in towards the middle: brakes at x -0.75 and 0.75 give a line from -0.74 to
    // 0.74.
    const Vector3 inside(0.01f, 0, 0);
    line->places = {object().ToLocal(BrakeOf(left)) + inside, object().ToLocal(BrakeOf(right)) - inside};
    return Lerp(line->places[0], line->places[1], 0.5f);
}

void WheelShaftController::OnUpdate() {
    if (m_WheelManager) {
        // Has to happen before DrawAxle, whose ToLocal depends on where this object stands.
        if (m_BodyManager && m_BodyManager->bodyKitPropety())
            object().worldPosition(m_BodyManager->bodyKitPropety()->GetUnderHeightPosition(true));
        const Vector3 front = DrawAxle(m_FrontWheelShaft, m_WheelManager->FL, m_WheelManager->FR);
        const Vector3 rear = DrawAxle(m_RearWheelShaft, m_WheelManager->RL, m_WheelManager->RR);
        if (m_FrontToBodyShaft) m_FrontToBodyShaft->places = {Vector3(0), front};
        if (m_RearToBodyShaft) m_RearToBodyShaft->places = {Vector3(0), rear};
    }
    // Line widths do not follow the scale by themselves here: at a scale of 0.5 the width is set
    // to 0.01.
    for (const auto& line : lines())
        if (line) line->width = object().worldScale().y * shaftWidth;
}

void WheelShaftController::fields(Fields& f) {
    Component::fields(f);
    f("m_BodyManager", m_BodyManager)("m_WheelManager", m_WheelManager)("m_FrontWheelShaft", m_FrontWheelShaft);
    f("m_RearWheelShaft", m_RearWheelShaft)("m_FrontToBodyShaft", m_FrontToBodyShaft)("m_RearToBodyShaft", m_RearToBodyShaft);
}

} // namespace game
