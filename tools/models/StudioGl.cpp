#include "tools/models/StudioGl.h"
#include <epoxy/egl.h>
#include <glm/gtc/type_ptr.hpp>
#include <stdexcept>

namespace models {

SurfacelessGl::SurfacelessGl() {
    const EGLint version[] = {EGL_CONTEXT_MAJOR_VERSION, 3, EGL_CONTEXT_MINOR_VERSION, 3, EGL_NONE};
    m_Display = eglGetPlatformDisplayEXT(EGL_PLATFORM_SURFACELESS_MESA, EGL_DEFAULT_DISPLAY, nullptr);
    eglInitialize(m_Display, nullptr, nullptr);
    eglBindAPI(EGL_OPENGL_API);
    m_Context = eglCreateContext(m_Display, EGL_NO_CONFIG_KHR, EGL_NO_CONTEXT, version);
    if (!eglMakeCurrent(m_Display, EGL_NO_SURFACE, EGL_NO_SURFACE, m_Context)) throw std::runtime_error("no OpenGL 3.3");
}

SurfacelessGl::~SurfacelessGl() {
    eglMakeCurrent(m_Display, EGL_NO_SURFACE, EGL_NO_SURFACE, EGL_NO_CONTEXT);
    eglDestroyContext(m_Display, m_Context);
}

void BindTexture(TextureUnit unit, GLenum target, GLuint texture) {
    glActiveTexture(GLenum(GL_TEXTURE0 + int(unit)));
    glBindTexture(target, texture);
}

ShaderProgram::ShaderProgram(const char* vertex, const std::string& fragment) : m_Program(glCreateProgram()) {
    const std::pair<GLenum, const char*> shaders[] = {{GL_VERTEX_SHADER, vertex}, {GL_FRAGMENT_SHADER, fragment.c_str()}};
    for (auto [type, source] : shaders) {
        GLuint shader = glCreateShader(type);
        glShaderSource(shader, 1, &source, nullptr);
        glCompileShader(shader);
        GLint compiled = 0;
        glGetShaderiv(shader, GL_COMPILE_STATUS, &compiled);
        if (!compiled) {
            char log[2000] = "";
            glGetShaderInfoLog(shader, sizeof log, nullptr, log);
            throw std::runtime_error(log);
        }
        glAttachShader(m_Program, shader);
        glDeleteShader(shader);
    }
    glLinkProgram(m_Program);
    glUseProgram(m_Program);
    int unit = 0;
    for (const char* name : {"_Picture", "_Sky", "_Open", "_Shadow", "_Mirrored", "_Vinyl"})    // as TextureUnit
        glUniform1i(glGetUniformLocation(m_Program, name), unit++);
}

void ShaderProgram::Use() const { glUseProgram(m_Program); }

void ShaderProgram::Set(const char* name, const glm::mat4& value) const {
    glUniformMatrix4fv(glGetUniformLocation(m_Program, name), 1, GL_FALSE, glm::value_ptr(value));
}

void ShaderProgram::Set(const char* name, glm::vec4 value) const {
    glUniform4fv(glGetUniformLocation(m_Program, name), 1, glm::value_ptr(value));
}

DrawTarget::DrawTarget(glm::ivec2 size, Kind kind) : m_Size(size) {
    glGenFramebuffers(1, &m_Frame);
    glBindFramebuffer(GL_FRAMEBUFFER, m_Frame);
    if (kind != Kind::Shadow) {
        GLint format = kind == Kind::Light ? GL_RGBA16F : GL_RGBA8;
        m_Colour = Attach(format, GL_RGBA, GL_HALF_FLOAT, GL_COLOR_ATTACHMENT0);
    }
    m_Depth = Attach(GL_DEPTH_COMPONENT24, GL_DEPTH_COMPONENT, GL_UNSIGNED_INT, GL_DEPTH_ATTACHMENT);
    if (kind == Kind::Shadow) {
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
        glDrawBuffer(GL_NONE);
        glReadBuffer(GL_NONE);
    }
}

DrawTarget::~DrawTarget() {
    glDeleteFramebuffers(1, &m_Frame);
    glDeleteTextures(1, &m_Colour);
    glDeleteTextures(1, &m_Depth);
}

GLuint DrawTarget::Attach(GLint format, GLenum channels, GLenum type, GLenum place) const {
    GLuint texture = 0;
    glGenTextures(1, &texture);
    BindTexture(TextureUnit::Picture, GL_TEXTURE_2D, texture);
    glTexImage2D(GL_TEXTURE_2D, 0, format, m_Size.x, m_Size.y, 0, channels, type, nullptr);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    glFramebufferTexture2D(GL_FRAMEBUFFER, place, GL_TEXTURE_2D, texture, 0);
    return texture;
}

void DrawTarget::Begin() const {
    Continue();
    glDepthMask(GL_TRUE);
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
}

void DrawTarget::Continue() const {
    glBindFramebuffer(GL_FRAMEBUFFER, m_Frame);
    glViewport(0, 0, m_Size.x, m_Size.y);
}

} // namespace models
