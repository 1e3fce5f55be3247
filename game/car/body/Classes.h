#pragma once

namespace game {

/// Bodies, wheels, garages and their sounds, made known to data that names them.
void AddCarBodyClasses();

} // namespace game
