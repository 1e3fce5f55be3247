#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Camera;
class RenderTexture;
}

namespace game {

/// Shows what a camera sees in the `TextureImage` on its object, as sharp as the screen.
class RenderTextureImage : public Component {
public:
    Ref<Camera> camera() const { return _camera; }
    void camera(const Ref<Camera>& camera);
    /// 1: a pixel of the screen for each of the picture.
    float textureQuality() const { return m_TextureQuality; }
    void textureQuality(float factor);
    /// Samples a pixel, 1..8; -1: as the quality settings say.
    int antiAliasing() const { return m_AntiAliasing; }
    void antiAliasing(int samples);
    const Ref<RenderTexture>& texture() const { return m_Texture; }

    void OnEnabled() override;
    void OnDisabled() override { Release(); }
    void OnAreaChanged() override { SetRenderTexture(); }
    void fields(Fields& f) override;

private:
    void SetRenderTexture();
    void Release();

    Ref<Camera> _camera;
    float m_TextureQuality = 1;
    int m_AntiAliasing = -1;
    Ref<RenderTexture> m_Texture;
};

/// Stands beside a camera that comes with another scene or template, and hands it to such a picture.
class RenderTextureImageActiveApply : public Component {
public:
    void OnEnabled() override;
    void fields(Fields& f) override;

private:
    Ref<RenderTextureImage> m_RenderTextureImage;
    Ref<Camera> m_Camera;                                     // none: the one on its object
};

} // namespace game
