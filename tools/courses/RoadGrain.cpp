/*
 * Draws a square picture of random values and returns it as PNG. One grid of dice gives the grain
 * pixel by pixel, and the puddles are five layers of smoothed noise from the same grid, the coarse
 * ones weighted more. Every layer wraps at its number of cells, so the picture repeats without a
 * seam.
 */
#include "tools/courses/RoadGrain.h"
#include "engine/picture/device/Pixels.h"
#include "tools/courses/Scenery.h"

namespace courses {

std::string MakeRoadGrain() {
    constexpr int size = 256;
    Dice dice(1);
    std::vector<float> grid(size * size);
    for (float& g : grid) g = dice();
    const auto smooth = [&](float x, float y, int cells) {    // repeats after `cells`
        const int i = int(x), j = int(y);
        float u = x - float(i), v = y - float(j);
        u = u * u * (3 - 2 * u), v = v * v * (3 - 2 * v);
        const auto at = [&](int a, int b) { return grid[size_t(a % cells + (b % cells) * size + cells * 37) % grid.size()]; };
        return glm::mix(glm::mix(at(i, j), at(i + 1, j), u), glm::mix(at(i, j + 1), at(i + 1, j + 1), u), v);
    };
    engine::Pixels pixels(size, size);
    for (int y = 0; y < size; ++y)
        for (int x = 0; x < size; ++x) {
            float soft = 0, weight = 0;
            for (int cells = 4; cells <= 64; cells *= 2) {
                const float w = 1 / std::sqrt(float(cells));
                soft += w * smooth(float(x) * float(cells) / size, float(y) * float(cells) / size, cells), weight += w;
            }
            // Spreads the values around 0.5, which stays where it is: 0.7 becomes 0.94.
            const float puddle = std::clamp((soft / weight - 0.5f) * 2.2f + 0.5f, 0.f, 1.f);
            pixels.At(x, y) = engine::Colour8(uint8_t(255 * grid[size_t(x + y * size)]), uint8_t(255 * puddle), 0, 255);
        }
    return pixels.ToPng();
}

} // namespace courses
