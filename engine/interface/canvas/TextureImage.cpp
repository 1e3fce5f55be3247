/*
 * Shows a part of its texture as one quad. The setter clears m_HadTexture, so setting none gives a
 * plain quad, while a texture lost later leaves the mesh empty.
 */
#include "engine/interface/canvas/TextureImage.h"
#include "engine/core/Fields.h"

namespace engine {

void TextureImage::fields(Fields& f) {
    Graphic::fields(f);
    f("texture", m_Texture)("part", m_Part);
}

void TextureImage::texture(const Ref<Texture>& value) {
    m_Texture = value;
    m_HadTexture = false;
    MarkMesh();
}

void TextureImage::BuildMesh(std::vector<CanvasVertex>& vertices) {
    if (m_HadTexture && !m_Texture) return;
    m_HadTexture = bool(m_Texture);
    AddQuad(vertices, area().rect(), m_Part, colour());
}

} // namespace engine
