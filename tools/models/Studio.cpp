#include "tools/models/Studio.h"
#include "tools/models/StudioShaders.h"
#include <algorithm>
#include <cmath>
#include <glm/gtc/constants.hpp>
#include <glm/gtc/matrix_transform.hpp>
#include <glm/gtc/packing.hpp>
#include <stdexcept>

namespace models {

static constexpr int lightCount = 160;
static constexpr size_t floatsPerVertex = 9;
static constexpr glm::vec4 upright(1, 1, 1, 0);
static constexpr glm::vec4 upsideDown(1, -1, 1, 0);

struct Studio::Camera {
    glm::vec3 eye;
    glm::mat4 view;
    glm::vec4 turn;                                           // cosine and sine of the surroundings' turn

    explicit Camera(const Shot& shot) {
        constexpr float lowest = 0.15f;
        float aspect = float(shot.size.x) / float(shot.size.y);
        float distance = shot.width / 2 / std::tan(glm::radians(Shot::lens / 2));
        float around = glm::radians(shot.turn);
        float up = glm::radians(shot.lift);
        eye = shot.target + distance * glm::vec3(std::sin(around) * std::cos(up), std::sin(up), std::cos(around) * std::cos(up));
        eye.y = std::max(eye.y, lowest);
        float height = 2 * std::atan(std::tan(glm::radians(Shot::lens / 2)) / aspect);
        view = glm::perspectiveRH(height, aspect, 1.f, 60.f) * glm::lookAtRH(eye, shot.target, glm::vec3(0, 1, 0));
        const float sky = (std::cos(around) > -0.01f ? glm::pi<float>() : 0) + glm::radians(shot.skyTurn);   // warm light from the left
        turn = {std::cos(sky), std::sin(sky), 0, 0};
    }
};

Studio::Studio(const engine::SkyFile& sky)
    : m_Surface(shaders::surfaceVertex, std::string(shaders::sky) + shaders::surfaceFragment),
      m_Depth(shaders::surfaceVertex, shaders::depthFragment),
      m_Open(shaders::surfaceVertex, shaders::openFragment),
      m_Background(shaders::screenVertex, std::string(shaders::sky) + shaders::backgroundFragment),
      m_FloorProgram(shaders::surfaceVertex, std::string(shaders::sky) + shaders::floorFragment),
      m_Finish(shaders::screenVertex, shaders::finishFragment) {
    glGenVertexArrays(1, &m_Vertices);
    glGenBuffers(1, &m_Buffer);
    glBindVertexArray(m_Vertices);
    PrepareSky(sky);
    FindLights(sky);
    glGenTextures(1, &m_Vinyl);
}

void Studio::PrepareSky(const engine::SkyFile& sky) {
    GLuint texture = 0;
    glGenTextures(1, &texture);
    BindTexture(TextureUnit::Sky, GL_TEXTURE_2D, texture);
    for (int level = 0; level < engine::SkyFile::levelCount; ++level) {
        const void* pixels = sky.levels[size_t(level)].data();
        glTexImage2D(GL_TEXTURE_2D, level, GL_RGBA16F, sky.Width(level), sky.Height(level), 0, GL_RGBA, GL_HALF_FLOAT, pixels);
    }
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, engine::SkyFile::levelCount - 1);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
}

/// Light for the shadows comes from where the upper half of the sky is bright.
void Studio::FindLights(const engine::SkyFile& sky) {
    constexpr float brightest = 20;
    std::vector<float> sums;
    float sum = 0;
    for (int y = 0; y < sky.height / 2; ++y) {
        float area = std::sin((float(y) + 0.5f) / float(sky.height) * glm::pi<float>());
        for (int x = 0; x < sky.width; ++x) {
            const uint16_t* pixel = &sky.levels[0][(size_t(y) * sky.width + x) * 4];
            float light = (glm::unpackHalf1x16(pixel[0]) + glm::unpackHalf1x16(pixel[1]) + glm::unpackHalf1x16(pixel[2])) / 3;
            sum += (std::min(light, brightest) + 0.1f) * area;
            sums.push_back(sum);
        }
    }
    for (int i = 0; i < lightCount; ++i) {
        float share = (float(i) + 0.5f) / lightCount * sum;
        auto at = int(std::lower_bound(sums.begin(), sums.end(), share) - sums.begin());
        float around = (float(at % sky.width) / float(sky.width) - 0.5f) * glm::two_pi<float>();
        float up = (0.5f - (float(at / sky.width) + 0.5f) / float(sky.height)) * glm::pi<float>();
        m_Lights.emplace_back(-std::cos(up) * std::sin(around), std::max(std::sin(up), 0.05f), std::cos(up) * std::cos(around));
    }
}

void Studio::AddNode(const Node& node, const glm::mat4& parent, glm::vec3 paint, std::vector<float>& vertices) {
    glm::mat4 place = parent * glm::translate(glm::mat4(1), node.position) * glm::mat4_cast(node.rotation);
    place = glm::scale(place, node.scale);
    glm::mat3 normals = glm::transpose(glm::inverse(glm::mat3(place)));
    for (const Surface& surface : node.surfaces) {
        auto first = GLint(vertices.size() / floatsPerVertex);
        for (uint32_t index : surface.indices) {
            glm::vec3 p(place * glm::vec4(surface.positions[index], 1));
            glm::vec3 n = glm::normalize(normals * surface.normals[index]);
            glm::vec2 t = surface.coordinates[index];
            const float line = surface.lines.empty() ? 1 : surface.lines[index];
            vertices.insert(vertices.end(), {p.x, p.y, p.z, n.x, n.y, n.z, t.x, t.y, line});
        }
        bool painted = surface.material == Material::Paint;
        m_Batches.push_back({LookOf(surface.material, paint), painted, first, GLsizei(surface.indices.size())});
    }
    for (const Node& child : node.children) AddNode(child, place, paint, vertices);
}

void Studio::Load(const Model& model) {
    constexpr float reach = 15;                               // of the floor
    std::vector<float> vertices;
    m_Batches.clear();
    for (const Node& node : model.nodes) AddNode(node, glm::mat4(1), model.paint, vertices);
    m_Floor = GLint(vertices.size() / floatsPerVertex);
    for (glm::vec2 corner : {glm::vec2(-1, -1), {-1, 1}, {1, -1}, {1, 1}})
        vertices.insert(vertices.end(), {corner.x * reach, 0, corner.y * reach, 0, 1, 0, 0, 0, 1});
    glBindBuffer(GL_ARRAY_BUFFER, m_Buffer);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(vertices.size() * sizeof(float)), vertices.data(), GL_STATIC_DRAW);
    const std::pair<GLint, uintptr_t> attributes[] = {{3, 0}, {3, 3}, {2, 6}, {1, 8}};   // count and first of the floats
    GLuint index = 0;
    for (auto [count, first] : attributes) {
        auto* offset = reinterpret_cast<void*>(first * sizeof(float));
        glEnableVertexAttribArray(index);
        glVertexAttribPointer(index++, count, GL_FLOAT, GL_FALSE, floatsPerVertex * sizeof(float), offset);
    }
}

void Studio::LoadVinyl(engine::Pixels picture) {
    for (int y = 0; y < picture.height / 2; ++y)              // coordinates are counted from the top
        std::swap_ranges(&picture.At(0, y), &picture.At(0, y) + picture.width, &picture.At(0, picture.height - 1 - y));
    BindTexture(TextureUnit::Vinyl, GL_TEXTURE_2D, m_Vinyl);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_SRGB8_ALPHA8, picture.width, picture.height, 0, GL_RGBA, GL_UNSIGNED_BYTE, picture.colours.data());
    glGenerateMipmap(GL_TEXTURE_2D);
    m_HasVinyl = true;
}

void Studio::DrawBatches(const ShaderProgram& program, bool clear) const {
    for (const Batch& batch : m_Batches) {
        const Look& look = batch.look;
        if ((look.opacity < 1) == clear) {
            program.Set("_Colour", glm::vec4(look.colour, m_HasVinyl && batch.painted ? 1 : 0));
            program.Set("_Look", {look.metal, look.roughness, look.coat, look.opacity});
            program.Set("_Glow", glm::vec4(look.glow, 0));
            glDrawArrays(GL_TRIANGLES, batch.first, batch.count);
        }
    }
}

void Studio::DrawFloor() const { glDrawArrays(GL_TRIANGLE_STRIP, m_Floor, 4); }

void Studio::MeasureShadows(const Camera& camera, const DrawTarget& open) const {
    constexpr float reach = 2.8f;                             // metres round the car that throw shadows
    constexpr int shadowSize = 1024;
    const DrawTarget shadow({shadowSize, shadowSize}, DrawTarget::Kind::Shadow);
    BindTexture(TextureUnit::Shadow, GL_TEXTURE_2D, shadow.depth());

    open.Begin();
    m_Depth.Use();
    m_Depth.Set("_View", camera.view);
    m_Depth.Set("_Mirror", upright);
    glDisable(GL_BLEND);
    glColorMask(GL_FALSE, GL_FALSE, GL_FALSE, GL_FALSE);
    DrawBatches(m_Depth, false);
    DrawFloor();
    glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
    const size_t step = open.size().x < 600 ? 3 : 1;          // in a small picture nobody sees the steps of a shadow
    for (size_t i = 0; i < m_Lights.size(); i += step) {
        const glm::vec3 light = m_Lights[i];
        glm::vec3 d(light.x * camera.turn.x + light.z * camera.turn.y, light.y, light.z * camera.turn.x - light.x * camera.turn.y);
        glm::vec3 middle(0, 0.5f, 0);
        glm::mat4 from = glm::orthoRH(-reach, reach, -reach, reach, 1.f, 12.f);
        from = from * glm::lookAtRH(d * 6.f + middle, middle, glm::vec3(0.01f, 1, 0));
        shadow.Begin();
        glDisable(GL_BLEND);
        m_Depth.Use();
        m_Depth.Set("_View", from);
        DrawBatches(m_Depth, false);
        DrawBatches(m_Depth, true);

        open.Continue();
        glDepthMask(GL_FALSE);
        glEnable(GL_BLEND);
        glBlendFunc(GL_ONE, GL_ONE);
        m_Open.Use();
        m_Open.Set("_View", camera.view);
        m_Open.Set("_Mirror", upright);
        m_Open.Set("_Light", from);
        m_Open.Set("_Direction", glm::vec4(d, float(step) / lightCount));
        DrawBatches(m_Open, false);
        DrawFloor();
    }
    BindTexture(TextureUnit::Open, GL_TEXTURE_2D, open.colour());
}

void Studio::DrawCar(const Camera& camera, glm::vec4 mirror, glm::ivec2 size) const {
    m_Surface.Use();
    m_Surface.Set("_View", camera.view);
    m_Surface.Set("_Mirror", mirror);
    m_Surface.Set("_Eye", glm::vec4(camera.eye, 1));
    m_Surface.Set("_Size", glm::vec4(size, 0, 0));
    m_Surface.Set("_Turn", camera.turn);
    glDepthMask(GL_TRUE);
    glDisable(GL_BLEND);
    DrawBatches(m_Surface, false);
    glDepthMask(GL_FALSE);
    glEnable(GL_BLEND);
    glBlendFuncSeparate(GL_SRC_ALPHA, GL_ONE_MINUS_SRC_ALPHA, GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    DrawBatches(m_Surface, true);
    glDepthMask(GL_TRUE);
}

void Studio::DrawSurroundings(const Camera& camera, const Shot& shot, glm::ivec2 size) const {
    glDepthMask(GL_FALSE);
    if (!shot.cutOut) {
        glDisable(GL_BLEND);
        m_Background.Use();
        m_Background.Set("_Back", glm::inverse(camera.view));
        m_Background.Set("_Eye", glm::vec4(camera.eye, 1));
        m_Background.Set("_Turn", camera.turn);
        glDrawArrays(GL_TRIANGLES, 0, 3);
    } else if (!shot.shadow) {
        return;
    }
    glDepthMask(GL_TRUE);
    glEnable(GL_BLEND);
    glBlendFuncSeparate(GL_SRC_ALPHA, GL_ONE_MINUS_SRC_ALPHA, GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    m_FloorProgram.Use();
    m_FloorProgram.Set("_View", camera.view);
    m_FloorProgram.Set("_Mirror", upright);
    m_FloorProgram.Set("_Eye", glm::vec4(camera.eye, 1));
    m_FloorProgram.Set("_Size", glm::vec4(size, shot.cutOut ? 1 : 0, 0));
    m_FloorProgram.Set("_Turn", camera.turn);
    DrawFloor();
}

static std::string ReadPicture(glm::ivec2 size, bool transparent) {
    engine::Pixels picture(size.x, size.y);
    glPixelStorei(GL_PACK_ALIGNMENT, 1);
    glReadPixels(0, 0, size.x, size.y, GL_RGBA, GL_UNSIGNED_BYTE, picture.colours.data());
    if (!transparent)
        for (engine::Colour8& colour : picture.colours) colour.a = 255;
    return picture.ToPng();
}

std::string Studio::Shoot(const Shot& shot) const {
    const Camera camera(shot);
    const glm::ivec2 fine = shot.size * 2;
    const DrawTarget open(shot.size, DrawTarget::Kind::Light);
    const DrawTarget mirror(shot.size, DrawTarget::Kind::Light);
    const DrawTarget scene(fine, DrawTarget::Kind::Light);
    const DrawTarget picture(shot.size, DrawTarget::Kind::Display);
    auto bindWithMips = [](TextureUnit unit, GLuint texture) {
        BindTexture(unit, GL_TEXTURE_2D, texture);
        glGenerateMipmap(GL_TEXTURE_2D);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_LINEAR);
    };
    glEnable(GL_DEPTH_TEST);
    glDepthFunc(GL_LEQUAL);
    MeasureShadows(camera, open);
    mirror.Begin();
    DrawCar(camera, upsideDown, shot.size);
    bindWithMips(TextureUnit::Mirrored, mirror.colour());
    scene.Begin();
    DrawSurroundings(camera, shot, fine);
    DrawCar(camera, upright, fine);
    bindWithMips(TextureUnit::Picture, scene.colour());
    picture.Begin();
    glDisable(GL_BLEND);
    glDisable(GL_DEPTH_TEST);
    m_Finish.Use();
    m_Finish.Set("_Size", glm::vec4(shot.size, shot.exposure, 0));
    glDrawArrays(GL_TRIANGLES, 0, 3);
    return ReadPicture(shot.size, shot.cutOut);
}

} // namespace models
