#pragma once
#include "game/car/body/CarManager.h"
#include "game/foundation/Game.h"

/// A course with two cars at its start, as the race would have them, for cutscenes and cameras.
class FilmSet {
public:
    /// The scene is replaced by the course.
    explicit FilmSet(const std::string& course);

    game::Ref<game::CarManager> player, rival;
    /// Turned the way it drives, as the race does it.
    static game::Ref<game::CarManager> NewCar(const std::string& model, game::Colour paint, game::Vector3 place);
};
