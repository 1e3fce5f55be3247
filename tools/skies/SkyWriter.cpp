/*
 * Turns a panorama into a sky file's lighting data. `MakeSky` derives diffuse coefficients, one
 * key light and a chain of levels, the first sharp and the later ones blurred for growing
 * roughness. The blur treats each source pixel as a ray with light and share, and averages the
 * rays near each output direction with the weights of `Lobe`. `WriteSky` wraps this between
 * loading and writing, and passes exceptions on to its caller.
 */
#include "tools/skies/SkyWriter.h"
#include "engine/files/Files.h"
#include <algorithm>
#include <cmath>
#include <glm/gtc/constants.hpp>
#include <glm/gtc/packing.hpp>

namespace skies {

using engine::SkyFile;

static std::vector<uint16_t> HalfFloats(const Panorama& picture) {
    std::vector<uint16_t> values;
    values.reserve(size_t(picture.width()) * picture.height() * 4);
    for (int y = 0; y < picture.height(); ++y)
        for (int x = 0; x < picture.width(); ++x) {
            const glm::vec3 colour = picture.At(x, y);
            for (float channel : {colour.r, colour.g, colour.b, 1.f}) values.push_back(glm::packHalf1x16(channel));
        }
    return values;
}

namespace {

/// What a surface reflects straight back from the direction it faces, by the GGX distribution.
class Lobe {
public:
    explicit Lobe(float roughness) : m_Alpha2(std::pow(roughness, 4.f)) {}

    /// `facing` is the cosine between the surface's normal and the light.
    float Weight(float facing) const {
        // (1 + facing) / 2 is the squared cosine of half the angle, which is where the facet that
        // mirrors the light looks. Constant factors of GGX are left out, since `Blurred` divides
        // by the sum of weights.
        const float facet = (1 + facing) / 2 * (m_Alpha2 - 1) + 1;
        return facing / (facet * facet);
    }
    /// Radians beyond which next to nothing is reflected.
    float Reach() const {
        constexpr float faint = 30;
        // Where the squared sine of the half angle is 30 times `m_Alpha2`, `facet` is about 31
        // times its smallest value, so the weight is near a thousandth of its peak. From a
        // roughness of about 0.36 the limit of 90 degrees takes over, as light from behind the
        // surface does not count.
        return std::min(2 * std::asin(std::sqrt(std::min(faint * m_Alpha2, 1.f))), glm::half_pi<float>());
    }

private:
    float m_Alpha2;
};

struct Ray {
    glm::vec3 direction, light;
    float share;
};

} // namespace

static std::vector<Ray> RaysOf(const Panorama& picture) {
    std::vector<Ray> rays;
    for (int y = 0; y < picture.height(); ++y)
        for (int x = 0; x < picture.width(); ++x)
            rays.push_back({picture.DirectionOf(x, y), picture.At(x, y) * picture.Share(y), picture.Share(y)});
    return rays;
}

static Panorama Blurred(const Panorama& source, int width, int height, float roughness) {
    const Lobe lobe(roughness);
    const float least = std::cos(lobe.Reach());
    // Two directions are at least as far apart as their angles from the vertical differ, so rows
    // outside this band cannot pass the test below. For 64 rows and a reach of 90 degrees it is 33
    // rows either way.
    const int rows = int(lobe.Reach() / glm::pi<float>() * float(source.height())) + 1;
    const std::vector<Ray> rays = RaysOf(source);
    Panorama result(width, height);
    for (int y = 0; y < height; ++y) {
        const int middle = y * source.height() / height;
        const size_t first = size_t(std::max(middle - rows, 0)) * source.width();
        const size_t last = size_t(std::min(middle + rows + 2, source.height())) * source.width();
        for (int x = 0; x < width; ++x) {
            const glm::vec3 normal = result.DirectionOf(x, y);
            glm::vec3 sum(0);
            float all = 0;
            for (size_t i = first; i < last; ++i) {
                const float facing = glm::dot(rays[i].direction, normal);
                if (facing > least) {
                    const float weight = lobe.Weight(facing);
                    sum += rays[i].light * weight;
                    all += rays[i].share * weight;
                }
            }
            result.At(x, y) = sum / all;
        }
    }
    return result;
}

/// Spherical harmonics up to the second order, folded with the cosine of a matt surface.
static std::array<SkyFile::Colour, 9> DiffuseOf(const Panorama& picture) {
    // what each shape of SkyFile::diffuse weighs: its norm squared times the cosine's share of its order
    constexpr float weights[] = {1, 2, 2, 2, 3.75f, 3.75f, 0.3125f, 3.75f, 0.9375f};
    // An even sky of 1 gives 1 in the first coefficient and about 0 in the others, because the
    // shares add up to 1 and the other shapes average out.
    std::array<SkyFile::Colour, 9> diffuse{};
    for (int y = 0; y < picture.height(); ++y) {
        const float share = picture.Share(y);
        for (int x = 0; x < picture.width(); ++x) {
            const glm::vec3 d = picture.DirectionOf(x, y), light = picture.At(x, y) * share;
            const float shapes[] = {1, d.y, d.z, d.x, d.x * d.y, d.y * d.z, 3 * d.z * d.z - 1, d.x * d.z, d.x * d.x - d.y * d.y};
            for (size_t i = 0; i < diffuse.size(); ++i)
                for (int channel = 0; channel < 3; ++channel) diffuse[i][size_t(channel)] += light[channel] * shapes[i] * weights[i];
        }
    }
    return diffuse;
}

/// Looks only above the horizon: a light from below would throw shadows upwards.
static void FindKeyLight(const Panorama& picture, SkyFile& sky) {
    // What lies within about 20 degrees of the brightest place counts as one light.
    constexpr float reach = 0.93f;                            // cosine
    glm::vec3 brightest(0, 1, 0);
    float most = -1;
    // Each coarse pixel averages 8 by 8 fine ones, so a lone bright pixel sways the choice less. A
    // picture of 512 by 256 becomes 64 by 32, of which the upper 16 rows are searched.
    Panorama coarse = picture.Halved().Halved().Halved();
    for (int y = 0; y < coarse.height() / 2; ++y)
        for (int x = 0; x < coarse.width(); ++x) {
            const glm::vec3 colour = coarse.At(x, y);
            const float light = colour.r + colour.g + colour.b;
            if (light > most) {
                most = light;
                brightest = coarse.DirectionOf(x, y);
            }
        }
    glm::vec3 direction(0), sum(0);
    for (int y = 0; y < picture.height() / 2; ++y)
        for (int x = 0; x < picture.width(); ++x) {
            const glm::vec3 d = picture.DirectionOf(x, y);
            const float facing = glm::dot(d, brightest);
            if (facing > reach) {
                const glm::vec3 light = picture.At(x, y) * picture.Share(y);
                direction += d * (light.r + light.g + light.b);
                sum += light * facing * 4.f;                  // a white surface sends out 1 / pi of what falls on it from all 4 pi
            }
        }
    // In a black sky the sum has no length and could not be normalised.
    direction = glm::length(direction) > 0 ? glm::normalize(direction) : brightest;
    sky.keyDirection = {direction.x, direction.y, direction.z};
    sky.keyColour = {sum.r, sum.g, sum.b};
}

SkyFile MakeSky(const Panorama& picture) {
    SkyFile sky;
    sky.width = picture.width();
    sky.height = picture.height();
    sky.diffuse = DiffuseOf(picture);
    FindKeyLight(picture, sky);
    sky.levels[0] = HalfFloats(picture);
    Panorama coarser = picture;
    for (int level = 1; level < SkyFile::levelCount; ++level) {
        // Halving stops once the width is at most 128: 512 becomes 256 at level 1, 128 at level 2
        // and stays so. Rougher levels need less detail, and the cost of `Blurred` grows with the
        // number of rays.
        if (coarser.width() > 128) coarser = coarser.Halved();
        const float roughness = float(level) / float(SkyFile::levelCount - 1);
        sky.levels[size_t(level)] = HalfFloats(Blurred(coarser, sky.Width(level), sky.Height(level), roughness));
    }
    return sky;
}

void WriteSky(const std::filesystem::path& picture, const std::filesystem::path& out) {
    const std::vector<std::byte> bytes = MakeSky(Panorama::Load(picture)).Write();
    engine::Files::Write(out, {reinterpret_cast<const char*>(bytes.data()), bytes.size()});
}

} // namespace skies
