#pragma once
#include "tools/models/BodyShape.h"
#include "tools/models/Cutting.h"

namespace models {

/// Makes the body's sheet metal, windows and openings.
class BodyBuilder {
public:
    explicit BodyBuilder(const CarDescription& car);

    /// The left half of a piece, or of all (`Count`). Simplify, measure the lines, mirror and smooth it before use.
    Mesh Build(Piece wanted = Piece::Count);
    /// Fills in `Mesh::lines`; panels narrower than `narrowest` have none.
    void MeasureLines(Mesh& mesh, float narrowest = 0) const;

private:
    using Distance = std::function<float(glm::vec3 position, glm::vec3 normal)>;

    Field Measure(const Distance& distance) const;
    void MakeSkin(Piece wanted);
    /// Parts the skin along clean lines, so that a vinyl's regions meet in them.
    void CutVinylRegions();
    void CutUnderBody();
    void CutWindows();
    void CutWindow(Material glass, const Distance& distance);
    /// The black bar behind a door's window.
    void CutPillar(float z);

    /// Whether a face looks towards the cut's view.
    bool Seen(const Face& face, const CutDescription& cut) const;
    float PanelDistance(const CutDescription& cut, glm::vec3 p, glm::vec3 normal) const;
    void CutPanel(const CutDescription& cut);
    /// Marks the faces along the line where the field is 0.
    void MarkLine(Field& field, const CutDescription& cut);
    /// A dark sheet below the joint of a piece that players exchange: no part fits to the last hair.
    void AddLedge(const CutDescription& cut);

    void CutOpening(const CutDescription& cut);
    void CutArch(const AxleDescription& axle);
    /// The dark half round behind a wheel; `inner` is its depth towards the middle.
    void AddHousing(const AxleDescription& axle, float inner);

    const CarDescription& m_Car;
    BodyShape m_Shape;
    Solid m_Solid;
    Mesh m_Mesh;
    Mesh m_Covers;                                            // glass over the openings, housings behind the wheels
};

} // namespace models
