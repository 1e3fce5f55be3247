#pragma once

namespace game::MathEx {

/// Wraps into min..max, `max` excluded. An empty range gives `min`.
int Loop(int value, int min, int max);

// Shares as the save data keeps them: in 1/10000.
int To5DigitInt(float value);
float To01DigitFloat(int value);

float RoundToFloatDigit(float value, int digit);

} // namespace game::MathEx
