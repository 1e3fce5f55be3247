/*
 * Holds the sky as a grid of directions and fills it from a lamp list or an OpenEXR picture. x
 * runs round the horizon and y from straight up to straight down, with equal angles per pixel;
 * rows near the poles thus cover less of the sphere, which `Share` accounts for. Whoever sums
 * light over pixels has to weigh it by that share.
 */
#include "tools/skies/Panorama.h"
#include "engine/data/TemplateReader.h"
#include "engine/files/Files.h"
#include "tools/skies/LightBoxes.h"
#include <algorithm>
#include <cmath>
#include <glm/gtc/constants.hpp>
#include <ImfRgbaFile.h>

namespace skies {

Panorama::Panorama(int width, int height) : m_Width(width), m_Height(height), m_Pixels(size_t(width) * height) {}

static Panorama FromBoxes(const std::filesystem::path& path) {
    LightBoxes lights;
    engine::ReadRecord({engine::Files::Read(path), path.string()}, engine::FieldValue::Of(lights));
    return Draw(lights, 512, 256);
}

Panorama Panorama::Load(const std::filesystem::path& path) {
    if (path.extension() == ".xml") return FromBoxes(path);
    constexpr float brightest = 60;                           // a bare sun would leave sparks in every blurred level
    Imf::RgbaInputFile file(path.c_str());
    auto window = file.dataWindow();
    Panorama picture(window.max.x - window.min.x + 1, window.max.y - window.min.y + 1);
    std::vector<Imf::Rgba> pixels(picture.m_Pixels.size());
    // OpenEXR takes the address where pixel (0, 0) would be, not that of the window's corner. A
    // window 100 wide that starts at (10, 20) needs a shift of 2010.
    ptrdiff_t origin = window.min.x + ptrdiff_t(window.min.y) * picture.m_Width;
    file.setFrameBuffer(pixels.data() - origin, 1, size_t(picture.m_Width));
    file.readPixels(window.min.y, window.max.y);
    for (size_t i = 0; i < pixels.size(); ++i) {
        const glm::vec3 colour(pixels[i].r, pixels[i].g, pixels[i].b);
        picture.m_Pixels[i] = glm::clamp(colour, 0.f, brightest);
    }
    return picture;
}

glm::vec3 Panorama::DirectionOf(int x, int y) const {
    // The middle of the width looks to +z, a quarter of the width further to +x.
    const float turn = ((float(x) + 0.5f) / float(m_Width) - 0.5f) * glm::two_pi<float>();
    const float down = (float(y) + 0.5f) / float(m_Height) * glm::pi<float>();
    return {std::sin(down) * std::sin(turn), std::cos(down), std::sin(down) * std::cos(turn)};
}

float Panorama::Share(int y) const {
    // A band of the sphere has an area in proportion to the difference of its edges' cosines: of
    // two rows, each gets (1 - 0) / 2, shared among its pixels.
    const float above = std::cos(float(y) / float(m_Height) * glm::pi<float>());
    const float below = std::cos(float(y + 1) / float(m_Height) * glm::pi<float>());
    return (above - below) / 2 / float(m_Width);
}

Panorama Panorama::Halved() const {
    Panorama half(m_Width / 2, m_Height / 2);
    for (int y = 0; y < half.m_Height; ++y)
        for (int x = 0; x < half.m_Width; ++x) {
            const glm::vec3 upper = At(2 * x, 2 * y) + At(2 * x + 1, 2 * y);
            const glm::vec3 lower = At(2 * x, 2 * y + 1) + At(2 * x + 1, 2 * y + 1);
            half.At(x, y) = (upper + lower) / 4.f;
        }
    return half;
}

} // namespace skies
