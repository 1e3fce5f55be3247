#include "engine/picture/cameras/SceneRenderer.h"
#include "engine/picture/cameras/ViewOf.h"
#include "engine/picture/device/ShaderProgram.h"
#include "engine/picture/Pictures.h"
#include <epoxy/gl.h>
#include <glm/gtc/type_ptr.hpp>

namespace engine {

static void UploadCanvas(CanvasGeometry& canvas) {
    if (canvas.array && canvas.uploaded == canvas.version) {
        glBindVertexArray(canvas.array.get());
        return;
    }
    ++ThePictures().counts.uploadedCanvases;
    canvas.uploaded = canvas.version;
    const bool isNew = !canvas.array;
    glBindVertexArray(canvas.array.Make());
    glBindBuffer(GL_ARRAY_BUFFER, canvas.buffer.Make());
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(canvas.vertices.size() * sizeof(CanvasVertex)), canvas.vertices.data(), GL_DYNAMIC_DRAW);
    if (!isNew) return;
    const auto field = [](GLuint place, GLint parts, GLenum type, size_t offset) {
        glEnableVertexAttribArray(place);
        glVertexAttribPointer(place, parts, type, type == GL_UNSIGNED_BYTE, sizeof(CanvasVertex), reinterpret_cast<const void*>(offset));
    };
    field(0, 3, GL_FLOAT, offsetof(CanvasVertex, position));
    field(2, 4, GL_UNSIGNED_BYTE, offsetof(CanvasVertex, colour));
    field(4, 2, GL_FLOAT, offsetof(CanvasVertex, uv));
    field(5, 2, GL_FLOAT, offsetof(CanvasVertex, uv2));
}

// A mask is a number in the stencil: as many as lie around a pixel.
static void SetMask(const CanvasDraw& draw) {
    using Mask = CanvasDraw::Mask;
    if (draw.maskDepth == 0 && draw.mask == Mask::Shown) {
        glDisable(GL_STENCIL_TEST);
    } else {
        glEnable(GL_STENCIL_TEST);
        glStencilFunc(GL_EQUAL, draw.maskDepth + (draw.mask == Mask::End ? 1 : 0), 0xff);
        glStencilOp(GL_KEEP, GL_KEEP, draw.mask == Mask::Begin ? GL_INCR : draw.mask == Mask::End ? GL_DECR : GL_KEEP);
    }
    const bool isSeen = draw.mask == Mask::Shown;
    glColorMask(isSeen, isSeen, isSeen, isSeen);
}

/// Software drivers take three times as long for a pixel that may have a picture.
const Material& SceneRenderer::LookOf(const CanvasDraw& draw) {
    if (draw.material) return *draw.material;
    const char* const keyword = draw.mask != CanvasDraw::Mask::Shown ? "MASK" : draw.texture ? "" : "PLAIN";
    Ref<Material>& material = m_Interface[keyword];
    if (!material) {
        material = NewAsset<Material>("Interface");
        if (*keyword) material->keyword(keyword, true);
    }
    return *material;
}

void SceneRenderer::DrawCanvas(CanvasGeometry& canvas) {
    static const NameId mainTex("_MainTex");
    if (canvas.alpha <= 0 || canvas.vertices.empty()) return;
    for (const CanvasDraw& draw : canvas.draws) {
        if (draw.count == 0 || size_t(draw.first) + draw.count > canvas.vertices.size()) continue;
        const Material& material = LookOf(draw);
        const ShaderProgram* program = painter.Use(material);
        if (!program) continue;
        painter.Replace(material, mainTex, draw.texture);
        SetMask(draw);
        glUniform2f(program->canvas, canvas.alpha, draw.mask != CanvasDraw::Mask::Shown);
        glUniformMatrix4fv(program->model, 1, false, glm::value_ptr(canvas.toWorld));
        UploadCanvas(canvas);
        glDrawArrays(GL_TRIANGLES, GLint(draw.first), GLsizei(draw.count));
        ++ThePictures().counts.draws;
        ThePictures().counts.triangles += draw.count / 3;
    }
}

void SceneRenderer::DrawCanvases(std::span<CanvasGeometry* const> canvases, const Camera* camera, RenderTexture& target) {
    if (canvases.empty()) return;
    target.BeginFlat();
    if (camera) {
        const auto [left, bottom, width, height] = PixelsOf(*camera, target);
        glViewport(left, bottom, width, height);
    }
    const auto masks = [](const CanvasDraw& draw) { return draw.mask != CanvasDraw::Mask::Shown; };
    if (std::any_of(canvases.begin(), canvases.end(),
                    [&](const CanvasGeometry* canvas) { return std::any_of(canvas->draws.begin(), canvas->draws.end(), masks); })) {
        glStencilMask(0xff);
        glClear(GL_STENCIL_BUFFER_BIT);
    }
    painter.View(camera ? ViewOf(*camera, target.size()) : ViewOfWindow());
    for (CanvasGeometry* canvas : canvases) DrawCanvas(*canvas);
    glDisable(GL_STENCIL_TEST);
    glColorMask(true, true, true, true);
}

} // namespace engine
