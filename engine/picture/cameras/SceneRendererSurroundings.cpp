#include "engine/picture/cameras/SceneRenderer.h"
#include "engine/picture/drawers/EachActive.h"
#include "engine/picture/Pictures.h"
#include "engine/values/Numbers.h"
#include <epoxy/gl.h>

namespace engine {

static constexpr const char* sideNames[] = {"_Right", "_Left", "_Top", "_Bottom", "_Front", "_Back"};
static const Vector3 sideAngles[] = {{0, 90, 0}, {0, -90, 0}, {-90, 0, 0}, {90, 0, 0}, {0, 0, 0}, {0, 180, 0}};

static std::vector<uint16_t> ReadHalfFloats(RenderTexture& texture) {
    std::vector<uint16_t> pixels(size_t(texture.width()) * size_t(texture.height()) * 4);
    texture.BeginFlat();
    glReadPixels(0, 0, texture.width(), texture.height(), GL_RGBA, GL_HALF_FLOAT, pixels.data());
    return pixels;
}

// The light that a matt surface gets from all sides.
static void MeasureDiffuse(RenderTexture& blurred, SkyFile& sky) {
    const int width = blurred.width(), height = blurred.height();
    std::vector<Vector4> pixels(size_t(width) * size_t(height));
    blurred.BeginFlat();
    glReadPixels(0, 0, width, height, GL_RGBA, GL_FLOAT, pixels.data());
    static constexpr float shares[] = {0.25f, 0.5f, 0.5f, 0.5f, 0.9375f, 0.9375f, 0.078125f, 0.9375f, 0.234375f};
    float weights = 0;
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            const float turn = ((float(x) + 0.5f) / float(width) - 0.5f) * 2 * Pi, tilt = (float(y) + 0.5f) / float(height) * Pi;
            const Vector3 way(std::sin(tilt) * std::sin(turn), std::cos(tilt), std::sin(tilt) * std::cos(turn));
            const auto [x1, y1, z1] = std::array{way.x, way.y, way.z};
            const float shapes[] = {1, y1, z1, x1, x1 * y1, y1 * z1, 3 * z1 * z1 - 1, x1 * z1, x1 * x1 - y1 * y1};
            const float weight = std::sin(tilt);
            weights += weight;
            for (size_t i = 0; i < 9; ++i)
                for (int channel = 0; channel < 3; ++channel)
                    sky.diffuse[i][size_t(channel)] += pixels[size_t(y * width + x)][channel] * shapes[i] * shares[i] * 4 * weight;
        }
    for (auto& part : sky.diffuse)
        for (float& channel : part) channel /= weights;
}

Ref<SkyTexture> SceneRenderer::TakeSurroundings(Vector3 place, LayerMask layers, float near, float far, int resolution) {
    const int size = std::clamp(resolution, 16, 1024);
    auto unfold = NewAsset<Material>("Surroundings/Unfold"), blur = NewAsset<Material>("Surroundings/Blur");
    std::vector<Ref<RenderTexture>> sides, blurred;
    const Ref<SceneObject> rig = new SceneObject;             // in no scene
    const auto camera = rig->Add<Camera>();
    camera->layers = layers;
    camera->fieldOfView = 90;
    camera->near = near;
    camera->far = far;
    camera->clear = Camera::Clear::Sky;
    rig->position(place);
    for (size_t i = 0; i < 6; ++i) {
        sides.push_back(NewAsset<RenderTexture>(size, size));
        camera->target = sides.back();
        rig->angles(sideAngles[i]);
        Draw(*camera, *sides.back());
        unfold->Set(sideNames[i], Ref<Texture>(sides.back()));
    }

    SkyFile sky;
    sky.width = size * 2;
    sky.height = size;
    for (int level = 0; level < SkyFile::levelCount; ++level) {
        const RenderTexture::Setup setup{RenderTexture::Colours::Half, false, 1, level == 0};
        blurred.push_back(NewAsset<RenderTexture>(sky.Width(level), sky.Height(level), setup));
        const Ref<Material>& material = level == 0 ? unfold : blur;
        for (const auto& side : sides) side->Upload();
        material->Set("_Roughness", float(level) / (SkyFile::levelCount - 1));
        material->Set("_MainTex", Ref<Texture>(blurred[0]));
        if (level > 0) blurred[0]->Upload();
        blurred.back()->BeginFlat();
        painter.Fill(*material);
        sky.levels[size_t(level)] = ReadHalfFloats(*blurred.back());
    }
    MeasureDiffuse(*blurred[2], sky);
    for (auto* list : {&sides, &blurred})
        for (const auto& texture : *list) Destroy(texture);
    Destroy(unfold);
    Destroy(blur);
    Destroy(rig);
    painter.Forget();
    return NewAsset<SkyTexture>(std::move(sky));
}

} // namespace engine
