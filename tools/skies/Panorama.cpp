#include "tools/skies/Panorama.h"

#include <ImfIO.h>
#include <ImfRgbaFile.h>
#include <openssl/evp.h>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <fstream>
#include <glm/gtc/constants.hpp>
#include <iterator>
#include <stdexcept>

namespace skies {

namespace {

/// Lets the OpenEXR library read from memory.
class MemoryStream : public Imf::IStream {
public:
    MemoryStream(const std::string& name, const std::string& bytes) : IStream(name.c_str()), m_Bytes(bytes) {}

    bool read(char target[], int count) override {
        if (size_t(count) > m_Bytes.size() - m_Position) {
            throw std::runtime_error(std::string(fileName()) + ": the picture is cut short");
        }
        std::memcpy(target, m_Bytes.data() + m_Position, size_t(count));
        m_Position += size_t(count);
        return m_Position < m_Bytes.size();
    }
    uint64_t tellg() override { return m_Position; }
    void seekg(uint64_t position) override { m_Position = std::min<size_t>(position, m_Bytes.size()); }

private:
    const std::string& m_Bytes;
    size_t m_Position = 0;
};

}

static std::string ReadBytes(const std::filesystem::path& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) {
        throw std::runtime_error("cannot read " + path.string());
    }
    return {std::istreambuf_iterator<char>(file), {}};
}

static std::string PictureInModule(const std::string& module, const std::string& name) {
    constexpr std::string_view mark = "base64,";
    size_t from = module.find(mark);
    size_t to = module.find_first_of("'\"`", from);
    if (from == std::string::npos || to == std::string::npos) {
        throw std::runtime_error(name + ": no picture in this module");
    }
    from += mark.size();
    std::string bytes((to - from) / 4 * 3 + 3, '\0');
    const auto* source = reinterpret_cast<const unsigned char*>(module.data() + from);
    int length = EVP_DecodeBlock(reinterpret_cast<unsigned char*>(bytes.data()), source, int(to - from));
    if (length < 0) {
        throw std::runtime_error(name + ": the picture's text is damaged");
    }
    bytes.resize(size_t(length));
    return bytes;
}

Panorama::Panorama(int width, int height) : m_Width(width), m_Height(height), m_Pixels(size_t(width) * height) {}

Panorama Panorama::Load(const std::filesystem::path& path) {
    constexpr float brightest = 60;   // a bare sun would leave sparks in every blurred level
    std::string bytes = ReadBytes(path);
    if (path.extension() != ".exr") {
        bytes = PictureInModule(bytes, path.string());
    }
    MemoryStream stream(path.string(), bytes);
    Imf::RgbaInputFile file(stream);
    auto window = file.dataWindow();
    Panorama picture(window.max.x - window.min.x + 1, window.max.y - window.min.y + 1);
    std::vector<Imf::Rgba> pixels(picture.m_Pixels.size());
    ptrdiff_t origin = window.min.x + ptrdiff_t(window.min.y) * picture.m_Width;
    file.setFrameBuffer(pixels.data() - origin, 1, size_t(picture.m_Width));
    file.readPixels(window.min.y, window.max.y);
    for (size_t i = 0; i < pixels.size(); ++i) {
        glm::vec3 colour(pixels[i].r, pixels[i].g, pixels[i].b);
        picture.m_Pixels[i] = glm::clamp(colour, 0.f, brightest);
    }
    return picture;
}

glm::vec3 Panorama::DirectionOf(int x, int y) const {
    float turn = ((float(x) + 0.5f) / float(m_Width) - 0.5f) * glm::two_pi<float>();
    float down = (float(y) + 0.5f) / float(m_Height) * glm::pi<float>();
    return {std::sin(down) * std::sin(turn), std::cos(down), std::sin(down) * std::cos(turn)};
}

float Panorama::Share(int y) const {
    float above = std::cos(float(y) / float(m_Height) * glm::pi<float>());
    float below = std::cos(float(y + 1) / float(m_Height) * glm::pi<float>());
    return (above - below) / 2 / float(m_Width);
}

Panorama Panorama::Halved() const {
    Panorama half(m_Width / 2, m_Height / 2);
    for (int y = 0; y < half.m_Height; ++y) {
        for (int x = 0; x < half.m_Width; ++x) {
            glm::vec3 upper = At(2 * x, 2 * y) + At(2 * x + 1, 2 * y);
            glm::vec3 lower = At(2 * x, 2 * y + 1) + At(2 * x + 1, 2 * y + 1);
            half.At(x, y) = (upper + lower) / 4.f;
        }
    }
    return half;
}

}
