/*
 * Turns the text of one shader variant into a linked GL program. The constructor puts each part
 * together from version, header, common code and the shader's own code, compiles and links them,
 * then looks up the uniforms and fixes the texture units. It needs a current GL context, and a
 * failure at any step leaves it as an exception.
 */
#include "engine/picture/device/ShaderProgram.h"
#include <epoxy/gl.h>
#include <stdexcept>

namespace engine {

// The part is attached and marked for deletion even when it is bad, so that nothing is left to
// release when the error is thrown.
static void CompilePart(GLuint program, GLenum kind, const std::string& code) {
    const GLuint part = glCreateShader(kind);
    const char* text = code.c_str();
    glShaderSource(part, 1, &text, nullptr);
    glCompileShader(part);
    GLint isGood = 0;
    glGetShaderiv(part, GL_COMPILE_STATUS, &isGood);
    std::string complaint(isGood ? 0 : 2000, '\0');
    if (!isGood) glGetShaderInfoLog(part, GLsizei(complaint.size()), nullptr, complaint.data());
    glAttachShader(program, part);
    glDeleteShader(part);                                     // as soon as the program lets go of it
    // Going through c_str() cuts the message at its first zero, without the unused rest of the
    // 2000 bytes.
    if (!isGood) throw std::runtime_error(complaint.c_str());
}

ShaderProgram::ShaderProgram(const ShaderText& text, uint32_t variant, const std::string& common) {
    const GLuint program = m_Program.Make();
    const std::string header = text.Header(variant);
    const std::string vertex = text.vertex.empty() ? "void main() { PlaceVertex(); }\n" : text.vertex;
    // GLSL wants #version before everything but blanks and comments, so it cannot move into the
    // header.
    CompilePart(program, GL_VERTEX_SHADER, "#version 330 core\n#define VERTEX\n" + header + common + vertex);
    CompilePart(program, GL_FRAGMENT_SHADER, "#version 330 core\n#define FRAGMENT\n" + header + common + text.fragment);
    glLinkProgram(program);
    GLint isGood = 0;
    glGetProgramiv(program, GL_LINK_STATUS, &isGood);
    if (!isGood) {
        std::string complaint(2000, '\0');
        glGetProgramInfoLog(program, GLsizei(complaint.size()), nullptr, complaint.data());
        throw std::runtime_error(complaint.c_str());
    }
    std::array<GLuint, 2> parts{};                            // drivers keep a megabyte for each that stays
    GLsizei count = 0;
    glGetAttachedShaders(program, GLsizei(parts.size()), &count, parts.data());
    for (GLsizei i = 0; i < count; ++i) glDetachShader(program, parts[size_t(i)]);

    // glUniform1i works on the program in use, so this must come before the units are set. The
    // program stays in use afterwards.
    glUseProgram(program);
    const auto place = [&](const char* name) { return glGetUniformLocation(program, name); };
    numbers = place("_Numbers");
    matrices = place("_Matrices");
    places = place("_Places");
    model = place("_Model");
    object = place("_Object");
    lamps = place("_LampRows");
    lampCount = place("_LampCount");
    canvas = place("_Canvas");
    // The slot of a texture is also its texture unit. A name that the linked code does not use has
    // place -1, which GL ignores without an error.
    for (const ShaderProperty& property : text.properties)
        if (property.kind == ShaderProperty::Kind::Texture) glUniform1i(place(property.name.c_str()), GLint(property.slot));
    glUniform1i(place("_Reflections"), UnitReflections);
    glUniform1i(place("_ShadowMap"), UnitShadow);
    glUniform1i(place("_Distances"), UnitDistances);
    const GLuint view = glGetUniformBlockIndex(program, "View");
    // The block View is read from binding point 0; a shader that does not use it has no such
    // block.
    if (view != GL_INVALID_INDEX) glUniformBlockBinding(program, view, 0);
}

void ShaderProgram::Use() const { glUseProgram(m_Program.get()); }

void ShaderProgram::LetCompilerRest() { glReleaseShaderCompiler(); }

} // namespace engine
