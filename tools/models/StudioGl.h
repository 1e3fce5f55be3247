#pragma once
#include <epoxy/gl.h>
#include <glm/glm.hpp>
#include <string>

namespace models {

/// OpenGL 3.3 on this thread, without a display. Throws if there is none.
class SurfacelessGl {
public:
    SurfacelessGl();
    ~SurfacelessGl();
    SurfacelessGl(const SurfacelessGl&) = delete;
    SurfacelessGl& operator=(const SurfacelessGl&) = delete;

private:
    void* m_Display;
    void* m_Context;
};

/// Units of the textures that shaders read by name.
enum class TextureUnit { Picture, Sky, Open, Shadow, Mirrored, Vinyl };

void BindTexture(TextureUnit unit, GLenum target, GLuint texture);

class ShaderProgram {
public:
    /// Throws with the compiler's words if a shader is wrong.
    ShaderProgram(const char* vertex, const std::string& fragment);

    void Use() const;
    void Set(const char* name, const glm::mat4& value) const;
    void Set(const char* name, glm::vec4 value) const;

private:
    GLuint m_Program;
};

/// A picture to draw into, with a depth buffer of its own.
class DrawTarget {
public:
    enum class Kind { Light, Display, Shadow };

    DrawTarget(glm::ivec2 size, Kind kind);
    ~DrawTarget();
    DrawTarget(const DrawTarget&) = delete;
    DrawTarget& operator=(const DrawTarget&) = delete;

    /// Draws into it from now on and empties it.
    void Begin() const;
    void Continue() const;
    GLuint colour() const { return m_Colour; }
    GLuint depth() const { return m_Depth; }
    glm::ivec2 size() const { return m_Size; }

private:
    GLuint Attach(GLint format, GLenum channels, GLenum type, GLenum place) const;

    glm::ivec2 m_Size;
    GLuint m_Frame = 0;
    GLuint m_Colour = 0;
    GLuint m_Depth = 0;
};

} // namespace models
