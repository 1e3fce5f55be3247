#include "tools/models/CarBuilder.h"
#include "tools/models/AeroBuilder.h"
#include "tools/models/Anchors.h"
#include "tools/models/BodyBuilder.h"
#include "tools/models/FittingBuilder.h"
#include "tools/models/InteriorBuilder.h"
#include "tools/models/Openness.h"
#include "tools/models/PartBuilder.h"
#include "tools/models/Simplify.h"
#include "tools/models/Surfaces.h"
#include "tools/models/WheelBuilder.h"

namespace models {

/// Gives the bent faces corners of their own, with normals from their shape.
static Mesh Finished(const Mesh& mesh) {
    Mesh exact = mesh;
    Mesh formed = mesh;
    exact.Remove([](const Face& face) { return face.formed; });
    formed.Remove([](const Face& face) { return !face.formed; });
    formed.Smooth(35);
    exact.Append(formed);
    return exact;
}

/// Leaves out what nobody sees from the road, so that a car is drawn in fewer steps.
static void ReduceMaterials(Mesh& mesh) {
    mesh.Remove([](const Face& face) {
        return face.material == Material::LampGlass || (face.material == Material::Gap && face.piece == Piece::Body);
    });
    for (Face& face : mesh.faces)
        if (face.material == Material::Grille) face.material = Material::BlackMatte;
}

// Of a whole half; a part has its share.
static constexpr size_t halfBodyTriangles = 10000, halfRaceBodyTriangles = 2300, halfBodyFaces = 210000;

CarBuilder::CarBuilder(const CarDescription& car) : m_Car(car) {
    BodyBuilder builder(car);
    m_HalfBody = builder.Build(car.changed);
    m_HalfBody.Remove([&](const Face& face) { return !car.Makes(face.piece); });
    m_Share = std::min(float(m_HalfBody.faces.size()) / float(halfBodyFaces), 1.f);
    Simplify(m_HalfBody, size_t(m_Share * halfBodyTriangles));
    builder.MeasureLines(m_HalfBody);
}

Mesh CarBuilder::Body(Quality quality) const {
    Mesh half = m_HalfBody;
    if (quality != Quality::Show) {
        BodyBuilder(m_Car).MeasureLines(half, 0.2f);          // of handles and fuel lids only blots would be left
        Simplify(half, size_t(m_Share * halfRaceBodyTriangles));
    }
    Mesh whole = half;
    whole.Append(half.Mirrored());
    return Finished(whole);
}

std::vector<Node> CarBuilder::Wheels(const AxleDescription& axle, char axleName, Quality quality) const {
    const VinylRule onWheel = [](const Mesh&, const Face&) { return VinylPart::Wheel; };
    float flank = m_Car.width(axle.z) - m_Car.section(0.4f) + axle.flare;
    glm::vec3 place(flank - axle.inset - axle.tyreWidth / 2, axle.tyreRadius, axle.z);
    Mesh mesh = BuildWheel(axle, m_Car.rim, quality);
    std::vector<Node> nodes;
    for (char side : {'L', 'R'}) {
        Node wheel{std::string("Wheel") + axleName + side, place};
        for (Piece piece : {Piece::Tyre, Piece::Rim, Piece::Disc}) {
            wheel.children.push_back({Name(piece)});
            wheel.children.back().surfaces = SurfacesOf(mesh, piece, onWheel);
        }
        glm::quat outwards = side == 'L' ? glm::quat(1, 0, 0, 0) : glm::quat(0, 0, 1, 0);
        wheel.children.push_back({"RimMount", glm::vec3(0), outwards, RimScale(axle)});
        Node caliper{std::string("Caliper") + axleName + side, place};
        caliper.surfaces = SurfacesOf(mesh, Piece::Caliper, onWheel);
        nodes.push_back(std::move(wheel));
        nodes.push_back(std::move(caliper));
        mesh = mesh.Mirrored();
        place.x = -place.x;
    }
    return nodes;
}

/// A picture fills the whole window as it is seen from outside. Stickers lie along its upper edge; under a roof spoiler, where nobody
/// would see them, along the lower one.
static void CoverWindow(Surface& window, bool hasSpoiler) {
    glm::vec3 low = window.positions.front(), high = low;
    for (glm::vec3 position : window.positions) {
        low = glm::min(low, position);
        high = glm::max(high, position);
    }
    const bool isRear = window.material == Material::GlassRear;
    for (size_t i = 0; i < window.positions.size(); ++i) {
        const glm::vec3 place = (window.positions[i] - low) / (high - low);
        window.coordinates[i] = {isRear ? 1 - place.x : place.x, 1 - place.y - (isRear && hasSpoiler ? 0.72f : 0)};
    }
}

Model CarBuilder::Build(Quality quality) const {
    Mesh mesh = Body(quality);
    mesh.Append(FittingBuilder(m_Car, quality).Build());
    mesh.Append(AeroBuilder(m_Car, quality).Build());
    if (m_Car.Makes(Piece::Interior)) mesh.Append(InteriorBuilder(m_Car, quality).Build());
    if (quality == Quality::Race) ReduceMaterials(mesh);
    Model model{m_Car.name, m_Car.colour};
    for (int piece = 0; piece < int(Piece::Count); ++piece) {
        std::vector<Surface> surfaces = SurfacesOf(mesh, Piece(piece), VinylPartOf);
        if (!surfaces.empty()) {
            model.nodes.push_back({Name(Piece(piece))});
            for (Surface& surface : surfaces)
                if (surface.material == Material::GlassFront || surface.material == Material::GlassRear)
                    CoverWindow(surface, m_Car.roofSpoiler.length > 0);
            model.nodes.back().surfaces = std::move(surfaces);
        }
    }
    std::vector<std::vector<Node>> others{AnchorsOf(m_Car, mesh)};
    if (m_Car.Makes(Piece::Tyre)) {
        others.push_back(Wheels(m_Car.front, 'F', quality));
        others.push_back(Wheels(m_Car.rear, 'R', quality));
    }
    for (const std::vector<Node>& nodes : others) model.nodes.insert(model.nodes.end(), nodes.begin(), nodes.end());
    MeasureOpenness(model);
    return model;
}

Model BuildCar(const CarDescription& car, Quality quality) { return CarBuilder(car).Build(quality); }

} // namespace models
