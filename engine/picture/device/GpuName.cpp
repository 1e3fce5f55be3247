/*
 * Ties each number that the driver hands out to the context it was made in. Contexts are counted
 * from 1, and a name reads as 0 once its count differs from the current one, so its holder needs
 * no notice when a context ends. Making and freeing both rest on that check.
 */
#include "engine/picture/device/GpuName.h"
#include <epoxy/gl.h>
#include <utility>

namespace engine {

static uint32_t s_Context = 0;                                // 0 while there is none
static uint32_t s_ContextsSoFar = 0;

void GpuName::ContextBegins() { s_Context = ++s_ContextsSoFar; }
void GpuName::ContextEnds() { s_Context = 0; }

GpuName::GpuName(GpuName&& other) noexcept : m_Kind(other.m_Kind), m_Name(std::exchange(other.m_Name, 0)), m_Context(other.m_Context) {}

// The former thing of this one goes to `other` and is freed along with it.
GpuName& GpuName::operator=(GpuName&& other) noexcept {
    std::swap(m_Kind, other.m_Kind);
    std::swap(m_Name, other.m_Name);
    std::swap(m_Context, other.m_Context);
    return *this;
}

uint32_t GpuName::get() const { return m_Context == s_Context ? m_Name : 0; }

uint32_t GpuName::Make() {
    if (get() || !s_Context) return get();
    m_Context = s_Context;
    switch (m_Kind) {
    case Kind::Texture: glGenTextures(1, &m_Name); break;
    case Kind::Buffer: glGenBuffers(1, &m_Name); break;
    case Kind::VertexArray: glGenVertexArrays(1, &m_Name); break;
    case Kind::Framebuffer: glGenFramebuffers(1, &m_Name); break;
    case Kind::Renderbuffer: glGenRenderbuffers(1, &m_Name); break;
    case Kind::Program: m_Name = glCreateProgram(); break;
    }
    return m_Name;
}

// A name from an ended context is only forgotten, since the same number may by now belong to
// something else in the new one.
void GpuName::Free() {
    if (get()) {
        switch (m_Kind) {
        case Kind::Texture: glDeleteTextures(1, &m_Name); break;
        case Kind::Buffer: glDeleteBuffers(1, &m_Name); break;
        case Kind::VertexArray: glDeleteVertexArrays(1, &m_Name); break;
        case Kind::Framebuffer: glDeleteFramebuffers(1, &m_Name); break;
        case Kind::Renderbuffer: glDeleteRenderbuffers(1, &m_Name); break;
        case Kind::Program: glDeleteProgram(m_Name); break;
        }
    }
    m_Name = 0;
}

} // namespace engine
