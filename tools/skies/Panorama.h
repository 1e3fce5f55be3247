#pragma once
#include <filesystem>
#include <glm/glm.hpp>
#include <vector>

namespace skies {

/// A picture of all directions in linear light; directions as in engine::SkyFile.
class Panorama {
public:
    Panorama(int width, int height);

    /// Reads a photograph (.exr) or draws a list of lamps (.xml, see LightBoxes); throws if it cannot.
    static Panorama Load(const std::filesystem::path& path);

    int width() const { return m_Width; }
    int height() const { return m_Height; }
    glm::vec3& At(int x, int y) { return m_Pixels[size_t(y) * m_Width + x]; }
    const glm::vec3& At(int x, int y) const { return m_Pixels[size_t(y) * m_Width + x]; }

    /// Direction of a pixel's middle.
    glm::vec3 DirectionOf(int x, int y) const;
    /// Part of all directions that a pixel of this row covers; all pixels together make 1.
    float Share(int y) const;
    /// Half as wide and high.
    Panorama Halved() const;

private:
    int m_Width, m_Height;
    std::vector<glm::vec3> m_Pixels;
};

} // namespace skies
