#pragma once
#include "game/car/assembler/SetParts.h"

/// Light for cars that stand far apart, each on a floor of its own.
void LightStudio(const game::Ref<game::SceneObject>& parent);
game::Ref<game::SceneObject> AddStand(const game::Ref<game::SceneObject>& parent, int index);

/// Builds cars side by side and shows each from the front and from behind.
class CarSheet : public game::Component {
public:
    struct Order {
        std::string carId;
        game::ExteriorCustomState look;
    };
    /// How close the eye comes: 1 shows the whole car.
    static game::Ref<CarSheet> Show(std::vector<Order> orders, int columns, float distance = 1);
    /// One car with its own parts, then others with any parts and paints, the same with each run.
    static std::vector<Order> Looks(const std::string& carId, int count);

    bool done() const { return m_Done; }

private:
    game::FrameTask Build(std::vector<Order> orders, int columns, float distance);
    void AddEye(game::Vector3 place, float turn, float distance, game::Rect part) const;
    bool m_Done = false;
};
