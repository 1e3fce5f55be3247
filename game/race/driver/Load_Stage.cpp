/*
 * Keeps the reflections of a course up to date. Setup forces a first picture, notes ground height
 * and lighting, and lets the road ask for further pictures. A task of its own waits for both cars,
 * takes one unforced picture, and in realtime quality goes on whenever a car has moved.
 */
#include "game/race/driver/Load_Stage.h"
#include "engine/picture/cameras/ReflectionProbe.h"
#include "game/car/body/CarManager.h"
#include "game/gamedata/MainManagements.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/cars/RivalCarManager.h"
#include "game/race/course/RoadScript.h"

namespace game {

void StageParameters::fields(Fields& f) {
    SingletonBehaviour::fields(f);
    f("m_OnNight", m_OnNight)("m_RoadMaterial", m_RoadMaterial);
}

void Load_Stage::SetupStage() {
    if (!MainManagements::isFindMainManagements()) return;
    CubemapReflesh(true);
    if (const auto road = RoadScript::instance()) {
        groundHeight = road->object().worldPosition().y;
        // The road may call this later, so the reference is tested first and a stage that is gone
        // is left alone.
        road->loadStageCubemapReflesh = [stage = Ref<Load_Stage>(this)] {
            if (stage) stage->CubemapReflesh(true);
        };
    }
    if (const auto parameters = StageParameters::instance()) onLighting = parameters->onNight();
}

/// From above the road where the player's car is: it mirrors what it drives past.
void Load_Stage::CubemapReflesh(bool forceUpdate) {
    // With OneRendering the first unforced call finds false, sets the flag and goes on; the second
    // finds true and returns. Forced calls neither read nor set the flag.
    if (!forceUpdate && m_Quality == CubemapQuality::OneRendering && std::exchange(oneRendered, true)) return;
    if (!m_ReflectionProbe) return;
    constexpr float height = 0.6f;
    if (const auto player = PlayerCarManager::instance())
        m_ReflectionProbe->object().worldPosition(player->object().worldPosition() + height * Up);
    m_ReflectionProbe->Refresh();
}

void Load_Stage::SetActiveStageObject(bool isActive) {
    for (const auto& object : instancedObjects)
        if (object) object->SetActive(isActive);
}

FrameTask Load_Stage::RenderingLogic() {
    const auto carOf = [](const auto& manager) { return manager ? manager->carSetting() : nullptr; };
    co_await Until([&] { return carOf(PlayerCarManager::instance()) && carOf(RivalCarManager::instance()); });
    CubemapReflesh();
    while (m_Quality == CubemapQuality::Realtime) {
        co_await EndOfFrame();
        bool hasMoved = false;
        // Both cars are looked at even if the first has moved: a mark left on the second would
        // cause another picture a frame later.
        for (const auto& car : {carOf(PlayerCarManager::instance()), carOf(RivalCarManager::instance())}) {
            if (!car || !car->object().hasMoved()) continue;
            hasMoved = true;
            car->object().hasMoved(false);
        }
        if (!hasMoved) continue;
        CubemapReflesh();
        // Looked at only after a picture, so a request to stop takes effect after the next
        // movement.
        if (stopRendering) co_return;
    }
}

void Load_Stage::fields(Fields& f) {
    SingletonBehaviour::fields(f);
    f("m_ReflectionProbe", m_ReflectionProbe)("m_CubemapBaker", m_CubemapBaker);
}

} // namespace game
