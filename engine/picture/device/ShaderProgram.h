#pragma once
#include "engine/picture/device/GpuName.h"
#include "engine/picture/device/ShaderText.h"

namespace engine {

/// One compiled variant of a shader.
class ShaderProgram {
public:
    /// Texture units beyond those of a shader's own textures.
    enum Unit : int { UnitReflections = 13, UnitShadow = 14, UnitDistances = 15 };

    /// Throws `std::runtime_error` with the driver's complaint.
    ShaderProgram(const ShaderText& text, uint32_t variant, const std::string& common);

    bool isAlive() const { return bool(m_Program); }
    void Use() const;
    /// The driver's compiler gives its memory back until the next variant needs it.
    static void LetCompilerRest();

    uint64_t drawnIn = 0;                                     // number of the last picture

    // Places of what a draw sets; -1 where the code does not use it.
    int numbers = -1, matrices = -1, places = -1, model = -1, object = -1, lamps = -1, lampCount = -1, canvas = -1;

private:
    GpuName m_Program{GpuName::Kind::Program};
};

} // namespace engine
