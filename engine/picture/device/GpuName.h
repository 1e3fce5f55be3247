#pragma once
#include <cstdint>

namespace engine {

/// A thing that the graphics driver keeps for us. It is freed with its holder; when the driver's context ends first, it
/// reads as none and is made anew in the next one.
class GpuName {
public:
    enum class Kind : uint8_t { Texture, Buffer, VertexArray, Framebuffer, Renderbuffer, Program };

    explicit GpuName(Kind kind) : m_Kind(kind) {}
    ~GpuName() { Free(); }
    GpuName(GpuName&& other) noexcept;
    GpuName& operator=(GpuName&& other) noexcept;

    /// 0 while there is none.
    uint32_t get() const;
    explicit operator bool() const { return get() != 0; }
    /// Makes one if there is none.
    uint32_t Make();
    void Free();

    /// Told by the graphics context when it begins and ends.
    static void ContextBegins();
    static void ContextEnds();

private:
    Kind m_Kind;
    uint32_t m_Name = 0;
    uint32_t m_Context = 0;                                   // the one it was made in
};

} // namespace engine
