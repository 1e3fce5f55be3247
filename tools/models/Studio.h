#pragma once
#include "engine/picture/device/Pixels.h"
#include "engine/picture/device/SkyFile.h"
#include "tools/models/Looks.h"
#include "tools/models/Model.h"
#include "tools/models/StudioGl.h"
#include <filesystem>
#include <string>
#include <vector>

namespace models {

struct Shot {
    static constexpr float lens = 22;                         // degrees; a long one, as for advertisements
    float turn = 38;                                          // degrees round the car; 0 looks at its nose
    float lift = 8;                                           // degrees above the level of `target`
    float width = 4.35f;                                      // metres of the picture at `target`
    glm::vec3 target{0, 0.55f, 0};
    glm::ivec2 size{1080, 1080};
    float skyTurn = 0;                                        // degrees; at 0 the lights run from nose to tail
    float exposure = 1;
    bool cutOut = false;                                      // only the car and its shadow, on nothing
    bool shadow = true;                                       // on what a cut-out stands
};

/// Takes pictures of cars between the lights of a studio, without a display. Only on the thread that made it.
class Studio {
public:
    explicit Studio(const engine::SkyFile& sky);

    void Load(const Model& model);
    /// A square picture laid over the paint as VinylLayout.h says.
    void LoadVinyl(engine::Pixels picture);
    /// The picture as a PNG file.
    std::string Shoot(const Shot& shot) const;

private:
    struct Batch {
        Look look;
        bool painted;
        GLint first;
        GLsizei count;
    };
    struct Camera;

    void PrepareSky(const engine::SkyFile& sky);
    void FindLights(const engine::SkyFile& sky);
    void AddNode(const Node& node, const glm::mat4& parent, glm::vec3 paint, std::vector<float>& vertices);
    void DrawBatches(const ShaderProgram& program, bool clear) const;
    void DrawFloor() const;
    void MeasureShadows(const Camera& camera, const DrawTarget& open) const;
    void DrawCar(const Camera& camera, glm::vec4 mirror, glm::ivec2 size) const;
    void DrawSurroundings(const Camera& camera, const Shot& shot, glm::ivec2 size) const;

    SurfacelessGl m_Gl;
    GLuint m_Vertices = 0;
    GLuint m_Buffer = 0;
    std::vector<Batch> m_Batches;
    GLint m_Floor = 0;
    GLuint m_Vinyl = 0;
    bool m_HasVinyl = false;
    std::vector<glm::vec3> m_Lights;                          // directions
    ShaderProgram m_Surface;
    ShaderProgram m_Depth;
    ShaderProgram m_Open;
    ShaderProgram m_Background;
    ShaderProgram m_FloorProgram;
    ShaderProgram m_Finish;
};

} // namespace models
