#pragma once
#include "game/car/body/CarManager.h"
#include "game/foundation/Game.h"

/// A course with two cars at its start, as the race would have them, for cutscenes and cameras.
class FilmSet {
public:
    /// The scene is replaced by the course.
    explicit FilmSet(const std::string& course);

    game::Ref<game::CarManager> player, rival;
    game::Vector3 goal, goalDirection;

    /// Both cars go to the goal, the rival past it. Gives the race's camera behind the player.
    game::Ref<game::Camera> Chase() const;

private:
    /// Turned the way it drives, as the race does it.
    static game::Ref<game::CarManager> NewCar(const std::string& id, game::Vector3 place);
    /// `z` along the road from the goal.
    void Place(const game::CarManager& car, game::Vector3 place) const;
};
