#pragma once
#include "engine/picture/device/Texture.h"

namespace engine {

/// A picture that cameras draw into. What it shows stays until it is drawn over.
class RenderTexture : public Texture {
public:
    enum class Colours : uint8_t { Byte, TenBit, Half };
    struct Setup {
        Colours colours = Colours::Byte;
        bool depth = true;
        int samples = 1;                                      // 1..8, as many as the device can
        bool mips = false;
    };

    RenderTexture(int width, int height) : RenderTexture(width, height, Setup()) {}
    RenderTexture(int width, int height, Setup setup);
    ~RenderTexture() override;

    const Setup& setup() const { return m_Setup; }
    /// Its contents are lost if the size changes.
    void Resize(int width, int height);
    void samples(int samples);
    Pixels ReadPixels() const override;

    // For the engine.
    uint32_t Upload() override;
    /// Drawing goes here from now on. With several samples they are joined before anyone reads the picture. What is there
    /// already may be missing unless it is asked for.
    void BeginDrawing(bool overOldPicture);
    /// The same without samples, for effects and canvases.
    void BeginFlat();
    /// Takes over the picture of another one of the same size, whose contents are lost.
    void Replace(RenderTexture& other);
    /// Shows the picture of another one of any size.
    void Stretch(RenderTexture& other);
    /// Depth and stencil of another one of the same size serve this one too; null gives them back. Drawing goes here from now on.
    void ShareDepth(const RenderTexture* owner);
    void Blacken();
    void ShowInWindow(int width, int height);
    /// Distances as a texture; 0 without depth.
    uint32_t depthTexture();

private:
    void Make();
    void Join();                                              // the samples into one picture
    void CopyBetween(const GpuName& from, const GpuName& to, uint32_t what);

    Setup m_Setup;
    GpuName m_Depth{GpuName::Kind::Texture};
    GpuName m_Flat{GpuName::Kind::Framebuffer}, m_Sampled{GpuName::Kind::Framebuffer};
    GpuName m_SampledColour{GpuName::Kind::Renderbuffer}, m_SampledDepth{GpuName::Kind::Renderbuffer};
    bool m_SampledIsNewer = false;
    bool m_MipsAreOld = false;
};

} // namespace engine
