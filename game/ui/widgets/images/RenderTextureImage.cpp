#include "game/ui/widgets/images/RenderTextureImage.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/TextureImage.h"
#include "engine/picture/Pictures.h"
#include "engine/values/Numbers.h"

namespace game {

void RenderTextureImage::camera(const Ref<Camera>& camera) {
    if (camera == _camera) return;
    if (_camera && _camera->target == m_Texture) _camera->target = nullptr;
    _camera = camera;
    SetRenderTexture();
}

void RenderTextureImage::textureQuality(float factor) {
    m_TextureQuality = factor;
    SetRenderTexture();
}

void RenderTextureImage::antiAliasing(int samples) {
    samples = std::clamp(samples, -1, 8);
    if (samples == m_AntiAliasing) return;
    m_AntiAliasing = samples;
    if (m_Texture) m_Texture->samples(std::clamp(samples < 0 ? Quality().now().samples : samples, 1, 8));
}

void RenderTextureImage::OnEnabled() { SetRenderTexture(); }

/// Without a graphics card the driver compiles all shaders anew for another format: a second and more, in which everything stands still.
static RenderTexture::Colours BestColours() {
    return ThePictures().isSoftware() ? RenderTexture::Colours::Byte : RenderTexture::Colours::TenBit;
}

void RenderTextureImage::SetRenderTexture() {
    const Area& area = AreaOf(object());
    const auto canvas = area.canvas();
    if (!_camera || !canvas || !isActive()) return;
    const Vector2 pixels = area.size() * canvas->scale() * m_TextureQuality;
    const int width = std::max(1, Round(pixels.x)), height = std::max(1, Round(pixels.y));
    if (!m_Texture) {
        const int samples = m_AntiAliasing < 0 ? Quality().now().samples : m_AntiAliasing;
        m_Texture = NewAsset<RenderTexture>(width, height, RenderTexture::Setup{.colours = BestColours(), .samples = std::max(1, samples)});
    } else if (m_Texture->width() != width || m_Texture->height() != height) {
        m_Texture->Resize(width, height);
    }
    _camera->target = m_Texture;
    if (const auto image = Get<TextureImage>()) image->texture(m_Texture);
}

void RenderTextureImage::Release() {
    if (_camera && _camera->target == m_Texture) _camera->target = nullptr;
    Destroy(m_Texture);
    m_Texture = nullptr;
}

void RenderTextureImage::fields(Fields& f) {
    Component::fields(f);
    f("_camera", _camera)("m_TextureQuality", m_TextureQuality)("m_AntiAliasing", m_AntiAliasing);
}

void RenderTextureImageActiveApply::OnEnabled() {
    if (m_RenderTextureImage) m_RenderTextureImage->camera(m_Camera ? m_Camera : Get<Camera>());
}

void RenderTextureImageActiveApply::fields(Fields& f) {
    Component::fields(f);
    f("m_RenderTextureImage", m_RenderTextureImage)("camera", m_Camera);
}

} // namespace game
