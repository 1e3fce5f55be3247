#pragma once
#include "tools/models/BodyShape.h"
#include "tools/models/Cutting.h"

namespace models {

/// Makes the body's sheet metal, windows and openings.
class BodyBuilder {
public:
    explicit BodyBuilder(const CarDescription& car);

    /// The left half. Simplify, mirror and smooth it before use.
    Mesh Build();

private:
    using Distance = std::function<float(glm::vec3 position, glm::vec3 normal)>;

    Field Measure(const Distance& distance) const;
    void MakeSkin();
    /// Parts the skin along clean lines, so that a vinyl's regions meet in them.
    void CutVinylRegions();
    void CutUnderBody();
    void CutWindows();
    void CutWindow(const Distance& distance);
    /// The black bar behind a door's window.
    void CutPillar(float z);

    /// Distance to a cut's outline, seen from its side; front and rear end at their axles.
    float Flat(const CutDescription& cut, glm::vec3 p) const;
    /// Whether a face looks towards the cut's view.
    bool Seen(const Face& face, const CutDescription& cut) const;
    void CutPanel(const CutDescription& cut);
    /// A narrow dark groove along the line where the field is 0.
    void Groove(Field& field, const CutDescription& cut);

    void CutOpening(const CutDescription& cut);
    void CutArch(const AxleDescription& axle);
    /// The dark half round behind a wheel; `inner` is its depth towards the middle.
    void AddHousing(const AxleDescription& axle, float inner);

    const CarDescription& m_Car;
    BodyShape m_Shape;
    Solid m_Solid;
    Mesh m_Mesh;
    Mesh m_Covers;   // glass over the openings, housings behind the wheels
};

} // namespace models
