#pragma once
#include <type_traits>

namespace game {

// What a choice is for. They can be added up: `BodyPosition::Front | BodyPosition::Rear`.

enum class BodyPosition : int { Front = 1, Rear = 2, All = 3 };
enum class VinylsCategory : int { B = 1, G = 2, R = 4 };      // the first, second and third colour
enum class BodyPaintCategory : int { Body = 1, Hood = 2, RearSpoiler = 4, RearHatch = 8, All = 15 };

template <class T>
concept AddableChoice = std::is_same_v<T, BodyPosition> || std::is_same_v<T, VinylsCategory> || std::is_same_v<T, BodyPaintCategory>;

template <AddableChoice T> constexpr T operator|(T a, T b) { return T(int(a) | int(b)); }
template <AddableChoice T> constexpr bool Has(T choices, T choice) { return (int(choices) & int(choice)) != 0; }

} // namespace game
