#pragma once
#include "game/car/body/CarManager.h"
#include "game/foundation/Game.h"

/// A course with two cars at its start, as the race would have them, for cutscenes and cameras.
class FilmSet {
public:
    /// The scene is replaced by the course.
    explicit FilmSet(const std::string& course);

    game::Ref<game::CarManager> player, rival;
    static void Place(const game::CarManager& car, game::Vector3 place, game::Vector3 direction, float lane);
    /// The race's camera behind a car that stands there.
    game::Ref<game::Camera> Chase(const game::CarManager& car, game::Vector3 place, game::Vector3 direction) const;

private:
    /// Turned the way it drives, as the race does it.
    static game::Ref<game::CarManager> NewCar(const std::string& id, game::Vector3 place);
};
