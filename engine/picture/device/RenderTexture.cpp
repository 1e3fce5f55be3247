/*
 * Keeps a picture on the graphics card as a flat texture and, with several samples, also as a
 * sampled copy that is drawn into first. Both are made on first use, and again after a new context
 * or size. One flag tells that the sampled copy is ahead of the flat one, another that the smaller
 * copies are out of date; what draws sets them, and what reads the picture settles them first.
 * Most methods leave their own framebuffer bound.
 */
#include "engine/picture/device/RenderTexture.h"
#include <epoxy/gl.h>

namespace engine {

static int s_MostSamples = 0;                                 // of the device; 0 not asked yet

RenderTexture::RenderTexture(int width, int height, Setup setup) : m_Setup(setup) {
    mips = setup.mips;
    m_Setup.samples = std::clamp(setup.samples, 1, 8);
    SetShape(std::max(width, 1), std::max(height, 1));
}
RenderTexture::~RenderTexture() = default;

void RenderTexture::Resize(int width, int height) {
    width = std::max(width, 1);
    height = std::max(height, 1);
    if (width == this->width() && height == this->height()) return;
    SetShape(width, height);
    // Freeing the framebuffers is enough: Make then gives the textures and buffers, which keep
    // their names, room of the new size.
    m_Flat.Free();
    m_Sampled.Free();
}

void RenderTexture::samples(int samples) {
    samples = std::clamp(samples, 1, 8);
    if (samples == m_Setup.samples) return;
    // The newest picture may exist only in the samples that are freed below. Without a flat
    // framebuffer there is nothing to join, even if the flag is still set from an ended context.
    if (m_Flat) Join();
    m_Setup.samples = samples;
    for (GpuName* name : {&m_Sampled, &m_SampledColour, &m_SampledDepth}) name->Free();
}

static GLenum GlFormat(RenderTexture::Colours colours) {
    return colours == RenderTexture::Colours::Half ? GL_RGBA16F : colours == RenderTexture::Colours::TenBit ? GL_RGB10_A2 : GL_RGBA8;
}

// Attaches to whichever framebuffer is bound, so the caller binds its own first. The new room has
// no defined contents until it is cleared.
static void AttachTexture(GpuName& texture, GLenum place, GLint format, GLenum outside, GLenum type, int width, int height,
                          bool mips = false) {
    glBindTexture(GL_TEXTURE_2D, texture.Make());
    // By the filter drivers know at once how much room the smaller copies need; if it comes later, what was drawn meanwhile is lost.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, mips ? GL_LINEAR_MIPMAP_NEAREST : GL_LINEAR);
    glTexImage2D(GL_TEXTURE_2D, 0, format, width, height, 0, outside, type, nullptr);
    for (const GLenum wrap : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T}) glTexParameteri(GL_TEXTURE_2D, wrap, GL_CLAMP_TO_EDGE);
    glFramebufferTexture2D(GL_FRAMEBUFFER, place, GL_TEXTURE_2D, texture.get(), 0);
}

// Scissors and masks also limit clearing, so what the last drawing left set would spare parts of
// the picture. These settings stay changed afterwards.
static void ClearNewPicture() {
    glDisable(GL_SCISSOR_TEST);
    glColorMask(true, true, true, true);
    glDepthMask(true);
    glStencilMask(0xff);
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

// The two halves are checked apart, because a change of samples frees only the sampled one. What
// is bound changes only if something had to be made.
void RenderTexture::Make() {
    if (!m_Flat) {
        glBindFramebuffer(GL_FRAMEBUFFER, m_Flat.Make());
        AttachTexture(m_Gpu, GL_COLOR_ATTACHMENT0, GLint(GlFormat(m_Setup.colours)), GL_RGBA, GL_UNSIGNED_BYTE, width(), height(), mips);
        if (m_Setup.depth)
            AttachTexture(m_Depth, GL_DEPTH_STENCIL_ATTACHMENT, GL_DEPTH24_STENCIL8, GL_DEPTH_STENCIL, GL_UNSIGNED_INT_24_8, width(),
                          height());
        ClearNewPicture();
        m_MipsAreOld = mips;
        // A new flat picture means a new size or context, so older samples no longer count.
        m_SampledIsNewer = false;
    }
    if (m_Setup.samples > 1 && !m_Sampled) {
        if (!s_MostSamples) glGetIntegerv(GL_MAX_SAMPLES, &s_MostSamples);
        // If 8 samples are wanted and the device has 4, it gets 4; the setup keeps the wish.
        const int samples = std::min(m_Setup.samples, s_MostSamples);
        glBindFramebuffer(GL_FRAMEBUFFER, m_Sampled.Make());
        const auto attach = [&](GpuName& buffer, GLenum place, GLenum format) {
            glBindRenderbuffer(GL_RENDERBUFFER, buffer.Make());
            glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, format, width(), height());
            glFramebufferRenderbuffer(GL_FRAMEBUFFER, place, GL_RENDERBUFFER, buffer.get());
        };
        attach(m_SampledColour, GL_COLOR_ATTACHMENT0, GlFormat(m_Setup.colours));
        if (m_Setup.depth) attach(m_SampledDepth, GL_DEPTH_STENCIL_ATTACHMENT, GL_DEPTH24_STENCIL8);
        ClearNewPicture();
    }
}

// From samples to flat this joins them; the other way each sample gets the pixel's colour. Joining
// needs equal sizes on both sides, and scissors would cut the copy. Both framebuffers stay bound,
// one for reading and one for drawing.
void RenderTexture::CopyBetween(const GpuName& from, const GpuName& to, uint32_t what) {
    glDisable(GL_SCISSOR_TEST);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, from.get());
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, to.get());
    glBlitFramebuffer(0, 0, width(), height(), 0, 0, width(), height(), what, GL_NEAREST);
}

void RenderTexture::Join() {
    if (m_SampledIsNewer) CopyBetween(m_Sampled, m_Flat, GL_COLOR_BUFFER_BIT);
    m_SampledIsNewer = false;
}

void RenderTexture::BeginDrawing(bool overOldPicture) {
    Make();
    m_MipsAreOld = mips;
    if (m_Setup.samples > 1) {
        // If the samples are newer they already hold the old picture. If an effect has drawn into
        // the flat one since, it is copied back into them first.
        if (overOldPicture && !m_SampledIsNewer) CopyBetween(m_Flat, m_Sampled, GL_COLOR_BUFFER_BIT);
        m_SampledIsNewer = true;
    }
    glBindFramebuffer(GL_FRAMEBUFFER, m_Setup.samples > 1 ? m_Sampled.get() : m_Flat.get());
    glViewport(0, 0, width(), height());
}

void RenderTexture::BeginFlat() {
    Make();
    // Joining comes before drawing; done later, it would overwrite what is drawn here.
    Join();
    m_MipsAreOld = mips;
    glBindFramebuffer(GL_FRAMEBUFFER, m_Flat.get());
    glViewport(0, 0, width(), height());
}

void RenderTexture::Replace(RenderTexture& other) {
    // This brings both flat pictures up to date and clears their flags, so that no later Join puts
    // old samples over the exchanged picture.
    other.BeginFlat();
    BeginFlat();
    if (m_Setup.colours != other.m_Setup.colours || mips || other.mips) return CopyBetween(other.m_Flat, m_Flat, GL_COLOR_BUFFER_BIT);
    std::swap(m_Gpu, other.m_Gpu);                            // quicker than copying it
    // The framebuffers still point to the textures they had before the swap, so each is given its
    // new one.
    for (const RenderTexture* picture : {&other, this}) {
        glBindFramebuffer(GL_FRAMEBUFFER, picture->m_Flat.get());
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, picture->m_Gpu.get(), 0);
    }
}

void RenderTexture::Stretch(RenderTexture& other) {
    // Samples cannot be stretched while copying, so the other picture is joined first.
    other.BeginFlat();
    Make();
    m_SampledIsNewer = false;                                 // nothing of it is left
    m_MipsAreOld = mips;
    glDisable(GL_SCISSOR_TEST);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, other.m_Flat.get());
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, m_Flat.get());
    glBlitFramebuffer(0, 0, other.width(), other.height(), 0, 0, width(), height(), GL_COLOR_BUFFER_BIT, GL_LINEAR);
}

void RenderTexture::ShareDepth(const RenderTexture* owner) {
    BeginFlat();
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_TEXTURE_2D, owner ? owner->m_Depth.get() : 0, 0);
}

void RenderTexture::Blacken() {
    // The old picture need not be fetched, as all of it is covered.
    BeginDrawing(false);
    glDisable(GL_SCISSOR_TEST);
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
}

void RenderTexture::ShowInWindow(int width, int height) {
    BeginFlat();
    // BeginFlat has bound the picture for reading and drawing; now only drawing moves to the
    // window.
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
    glBlitFramebuffer(0, 0, this->width(), this->height(), 0, 0, width, height, GL_COLOR_BUFFER_BIT, GL_LINEAR);
}

uint32_t RenderTexture::Upload() {
    if (!m_Flat || m_SampledIsNewer) {                        // perhaps while another picture is being drawn
        GLint present = 0;
        glGetIntegerv(GL_DRAW_FRAMEBUFFER_BINDING, &present);
        // BeginFlat would also change the viewport of the picture being drawn; these two leave it
        // alone, so only the framebuffer has to be put back.
        Make();
        Join();
        glBindFramebuffer(GL_FRAMEBUFFER, GLuint(present));
    }
    // The smaller copies are made once after a change, not at each use.
    if (m_MipsAreOld) {
        glBindTexture(GL_TEXTURE_2D, m_Gpu.get());
        glGenerateMipmap(GL_TEXTURE_2D);
        m_MipsAreOld = false;
    }
    return m_Gpu.get();
}

uint32_t RenderTexture::depthTexture() {
    Make();
    // Depth is copied anew on each call, since no flag tells whether it has changed. The
    // framebuffer bound before is not put back.
    if (m_Setup.samples > 1 && m_Setup.depth) CopyBetween(m_Sampled, m_Flat, GL_DEPTH_BUFFER_BIT);
    return m_Setup.depth ? m_Depth.get() : 0;
}

Pixels RenderTexture::ReadPixels() const {
    Pixels pixels(width(), height(), {0, 0, 0, 0});
    if (!m_Flat) return pixels;                               // nothing has been drawn yet
    // Reading may first have to join the samples, which changes the flags but not what the picture
    // shows.
    const_cast<RenderTexture*>(this)->BeginFlat();
    glPixelStorei(GL_PACK_ALIGNMENT, 1);
    glReadPixels(0, 0, width(), height(), GL_RGBA, GL_UNSIGNED_BYTE, pixels.colours.data());
    for (Colour8& colour : pixels.colours) {
        if (colour.a == 0 || colour.a == 255) continue;
        // Undoes the multiplying by alpha: 64 at alpha 128 becomes 127. A channel above its alpha,
        // such as 200 at 100, would give 510 and is held at 255.
        for (uint8_t* channel : {&colour.r, &colour.g, &colour.b}) *channel = uint8_t(std::min(*channel * 255 / colour.a, 255));
    }
    return pixels;
}

} // namespace engine
