#include "tools/sounds/Chart.h"
#include "engine/files/Files.h"
#include "engine/picture/device/Pixels.h"
#include <algorithm>
#include <cmath>
#include <complex>
#include <numbers>

namespace sounds {

namespace {

constexpr int width = 900, levelHeight = 120, toneHeight = 360;
constexpr size_t window = 4096;
using Complex = std::complex<float>;

/// Fast Fourier transform in place; the length is a power of two.
void Transform(std::vector<Complex>& values) {
    const size_t count = values.size();
    for (size_t i = 1, j = 0; i < count; ++i) {
        size_t bit = count >> 1;
        for (; j & bit; bit >>= 1) j ^= bit;
        j ^= bit;
        if (i < j) std::swap(values[i], values[j]);
    }
    for (size_t length = 2; length <= count; length <<= 1) {
        const Complex turn = std::polar(1.f, -2 * std::numbers::pi_v<float> / float(length));
        for (size_t start = 0; start < count; start += length) {
            Complex factor = 1;
            for (size_t i = 0; i < length / 2; ++i, factor *= turn) {
                const Complex even = values[start + i], odd = values[start + i + length / 2] * factor;
                values[start + i] = even + odd;
                values[start + i + length / 2] = even - odd;
            }
        }
    }
}

/// `y` is counted from the top.
void Paint(engine::Pixels& pixels, int x, int y, float light) {
    light = std::clamp(light, 0.f, 1.f);
    pixels.At(x, pixels.height - 1 - y) = engine::Colour{std::min(1.f, light * 1.6f), light * light, 0.15f + 0.4f * std::sin(light * 3.1f)};
}

} // namespace

void WriteChart(const Wave& wave, const std::filesystem::path& file) {
    engine::Pixels pixels(width, levelHeight + toneHeight);
    for (int x = 0; x < width; ++x) {
        const size_t from = wave.frames() * size_t(x) / width, to = wave.frames() * size_t(x + 1) / width;
        float peak = 0;
        for (size_t i = from; i < to; ++i) peak = std::max({peak, std::abs(wave.left[i]), std::abs(wave.right[i])});
        for (int y = 0; y < levelHeight; ++y) {
            const bool isBelow = float(levelHeight - y) / levelHeight <= peak;
            Paint(pixels, x, y, isBelow ? 0.8f : y % 30 == 0 ? 0.15f : 0);
        }

        std::vector<Complex> values(window);
        const size_t middle = (from + to) / 2;
        for (size_t i = 0; i < window; ++i) {
            const size_t frame = middle + i - window / 2;     // before the beginning it wraps to a number beyond the end
            if (frame >= wave.frames()) continue;
            const float fade = 0.5f - 0.5f * std::cos(2 * std::numbers::pi_v<float> * float(i) / window);
            values[i] = (wave.left[frame] + wave.right[frame]) * fade;
        }
        Transform(values);
        for (int y = 0; y < toneHeight; ++y) {
            const float hz = 40 * std::pow(400.f, float(toneHeight - 1 - y) / toneHeight);
            const float strength = std::abs(values[size_t(hz * window / Wave::rate)]) / (window / 4.f);
            Paint(pixels, x, levelHeight + y, 1 + ToDecibels(strength) / 80);
        }
    }
    engine::Files::Write(file, pixels.ToPng());
}

} // namespace sounds
