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
#include <future>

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
    mesh.Remove([](const Face& face) { return face.material == Material::LampGlass; });
    for (Face& face : mesh.faces)
        if (face.material == Material::Gap || face.material == Material::Grille) face.material = Material::BlackMatte;
}

static constexpr size_t halfBodyTriangles = 9500;
static constexpr size_t halfRaceBodyTriangles = 2200;

CarBuilder::CarBuilder(const CarDescription& car) : m_Car(car), m_HalfBody(BodyBuilder(car).Build()) {
    Simplify(m_HalfBody, Triangles(Quality::Show, halfBodyTriangles));
}

Mesh CarBuilder::Body(Quality quality) const {
    Mesh half = m_HalfBody;
    if (quality != Quality::Show) Simplify(half, halfRaceBodyTriangles);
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

Model CarBuilder::Build(Quality quality) const {
    auto body = std::async(std::launch::async, [&] { return Body(quality); });
    auto fittings = std::async(std::launch::async, [&] { return FittingBuilder(m_Car, quality).Build(); });
    auto interior = std::async(std::launch::async, [&] { return InteriorBuilder(m_Car, quality).Build(); });
    auto aero = std::async(std::launch::async, [&] { return AeroBuilder(m_Car, quality).Build(); });
    auto frontWheels = std::async(std::launch::async, [&] { return Wheels(m_Car.front, 'F', quality); });
    auto rearWheels = std::async(std::launch::async, [&] { return Wheels(m_Car.rear, 'R', quality); });

    Mesh mesh = body.get();
    mesh.Append(fittings.get());
    mesh.Append(interior.get());
    mesh.Append(aero.get());
    if (quality == Quality::Race) ReduceMaterials(mesh);
    Model model{m_Car.name, m_Car.colour};
    for (int piece = 0; piece < int(Piece::Count); ++piece) {
        std::vector<Surface> surfaces = SurfacesOf(mesh, Piece(piece), VinylPartOf);
        if (!surfaces.empty()) {
            model.nodes.push_back({Name(Piece(piece))});
            model.nodes.back().surfaces = std::move(surfaces);
        }
    }
    for (const std::vector<Node>& nodes : {frontWheels.get(), rearWheels.get(), AnchorsOf(m_Car, mesh)})
        model.nodes.insert(model.nodes.end(), nodes.begin(), nodes.end());
    MeasureOpenness(model);
    return model;
}

Model BuildCar(const CarDescription& car, Quality quality) { return CarBuilder(car).Build(quality); }

} // namespace models
