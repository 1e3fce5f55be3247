/*
 * Checks materials, meshes, shader texts and mesh files, mostly in an engine that has no display.
 * There, cameras, visibility and callbacks work as usual while the count of draws stays 0 and
 * pictures come out black. The tests build assets in memory, change or copy them, and read the
 * result back. Broken shader texts and files must end in a std::runtime_error. The last test does
 * draw, since blend shapes show in the picture and not in the shared mesh.
 */
#include "engine/picture/cameras/ViewOf.h"
#include "engine/picture/drawers/SkinnedDrawer.h"
#include "engine/picture/things/MeshFile.h"
#include "tests/engine/picture/PictureTest.h"

namespace engine {

class WithoutDisplay : public PictureTest {
protected:
    WithoutDisplay() : PictureTest(DisplayMode::None) {}
};

TEST_F(WithoutDisplay, MaterialsKnowWhatTheirShaderHas) {
    auto material = NewAsset<Material>("Car/Paint");
    EXPECT_TRUE(material->Has("_Color2"));
    EXPECT_FALSE(material->Has("_Zenith"));
    // The shader lacks this property, so the value is dropped without an error and reads back as
    // zeros below.
    material->Set("_Zenith", Red);
    material->Set("_Roughness", 0.25f);
    material->Set("_Color", Green);
    auto picture = NewAsset<Texture>(Pixels(4, 2));
    material->Set("_MainTex", picture);
    material->SetScale("_MainTex", {2, 3});
    EXPECT_EQ(material->Get<Colour>("_Zenith"), (Colour{0, 0, 0, 0}));
    EXPECT_EQ(material->queue(), 2000);

    auto copy = Copy(material);
    copy->Set("_Color", Blue);
    // A queue set by hand survives the change of shader in the next line; without one the material
    // reports 2000, as above.
    copy->queue(3100);
    copy->shader(FindShader("Unlit"));                        // keeps what both have
    EXPECT_EQ(copy->Get<Colour>("_Color"), Blue);
    EXPECT_EQ(copy->Get<Ref<Texture>>("_MainTex"), picture);
    EXPECT_EQ(copy->GetScale("_MainTex"), Vector2(2, 3));
    EXPECT_FALSE(copy->Has("_Roughness"));
    EXPECT_EQ(copy->queue(), 3100);
    EXPECT_EQ(material->Get<Colour>("_Color"), Green);
    EXPECT_EQ(material->Get<float>("_Roughness"), 0.25f);

    material->CopyFrom(*copy);
    EXPECT_EQ(material->Get<Colour>("_Color"), Blue);
}

TEST_F(WithoutDisplay, ADrawersOwnMaterialIsItsOwn) {
    auto first = AddSquare({}, 1, Red), second = AddSquare({}, 1, Red);
    const Ref<Material> shared = first->material();
    second->SetMaterial(shared);
    // Asking for its own material parts the drawer from the shared one, so the change does not
    // reach the second drawer.
    first->ownMaterial()->Set("_Color", Green);
    const Ref<Material> own = first->ownMaterial();
    EXPECT_EQ(own, first->material());
    EXPECT_EQ(second->material()->Get<Colour>("_Color"), Red);

    // A plain pointer, so that the material can still be asked after its destruction has begun. It
    // must not be used once the next frame has run.
    const Material* replaced = second->ownMaterial().get();
    second->SetMaterial(shared);
    second->ownMaterial();
    EXPECT_TRUE(replaced->isBeingDestroyed());                // its memory goes at the end of the frame

    auto copy = Instantiate(first);
    Destroy(&first->object());
    Frame();
    EXPECT_EQ(copy->material()->Get<Colour>("_Color"), Green);    // a copy outlives its source
    auto alone = AddSquare({}, 1, Red);
    const Material* freed = alone->ownMaterial().get();
    Destroy(&alone->object());
    EXPECT_TRUE(freed->isBeingDestroyed());
    Frame();
    // Drawers take only their own materials with them; the shared one stays.
    EXPECT_TRUE(shared);
}

class CountsPictures : public Component {
public:
    int count = 0;
    void OnWillDraw(Camera&) override { ++count; }
};

TEST_F(WithoutDisplay, EverythingButThePictureIsThere) {
    auto camera = AddCamera();
    // The camera sees 5 units up and down, so the square at height 20 is outside and its component
    // is not told of any drawing.
    auto inside = AddSquare({0, 0, 5}, 2, Red), outside = AddSquare({0, 20, 5}, 2, Red);
    auto told = inside->object().Add<CountsPictures>(), untold = outside->object().Add<CountsPictures>();
    const Pixels picture = Shot();
    EXPECT_TRUE(inside->isVisible());
    EXPECT_FALSE(outside->isVisible());
    EXPECT_EQ(told->count, 1);
    EXPECT_EQ(untold->count, 0);
    EXPECT_PIXEL(picture, 50, 50, 0, 0, 0);
    EXPECT_EQ(ThePictures().counts.draws, 0u);

    camera->orthographic = false;
    camera->object().position({1, 2, 3});
    camera->object().angles({10, 20, 0});
    const Vector3 point(3, 1, 20), screen = camera->WorldToScreen(point);
    const Camera::Ray ray = camera->ScreenRay(screen);
    // The z of a screen point is the factor that leads along the ray back to the point in the
    // world.
    EXPECT_LT(glm::distance(ray.origin + ray.direction * screen.z, point), 0.001f);
    EXPECT_GT(screen.x, 0);
    EXPECT_LT(screen.x, 100);
}

TEST_F(WithoutDisplay, WhatBlinksKeepsItsPaceForWeeks) {
    const auto camera = AddCamera();
    // Turns made by something that blinks at this rate, taken from the time that shaders get in
    // eye.w.
    const auto turns = [&](int rate) { return ViewOf(*camera, {100, 100}).eye.w * float(rate) / 255; };
    // Drops whole turns, so the time may start over unnoticed if it falls back by a multiple of
    // 255: 255 × rate / 255 is whole for any whole rate.
    const auto beyondWhole = [](float value) { return value - std::round(value); };
    Time().scale(100);
    // 200,000 × 0.1 s × 100 makes 2,000,000 s, about 23 days. A float of that size moves in steps
    // of 0.125 s, coarser than a frame of 1/30 s, so a plain count of seconds would fail below.
    for (int i = 0; i < 200'000; ++i) Time().Advance(0.1);
    Time().scale(1);
    for (const int rate : {1, 100, 255}) {
        // Five minutes of frames, longer than 255 s.
        for (int i = 0; i < 300 * 30; ++i) {
            const float before = turns(rate);
            Time().Advance(1 / 30.0);
            ASSERT_NEAR(beyondWhole(turns(rate) - before), float(rate) / 255 / 30, 0.001);
        }
    }
}

TEST_F(WithoutDisplay, MeshesJoinAndMeasure) {
    auto mesh = NewAsset<Mesh>();
    const auto square = Square(2);
    // The empty mesh is passed over and needs no matrix. The second square is mirrored first and
    // then moved, so it spans x from 3 to 5.
    mesh->Combine({square, square, nullptr}, {Matrix4(1), glm::scale(glm::translate(Matrix4(1), Vector3(4, 0, 0)), Vector3(-1, 1, 1))});
    EXPECT_EQ(mesh->vertices().size(), 8u);
    EXPECT_EQ(mesh->sectionCount(), 1u);
    EXPECT_EQ(mesh->bounds().high(), Vector3(5, 1, 0));
    mesh->RecalculateNormals();
    for (const Vector3& normal : mesh->normals()) EXPECT_EQ(normal, -Forward);   // also of the mirrored one
    // With false each mesh keeps a section of its own.
    mesh->Combine({square, square}, {}, false);
    EXPECT_EQ(mesh->sectionCount(), 2u);
    EXPECT_EQ(mesh->triangleCount(), 4u);
}

TEST_F(WithoutDisplay, CoarseMeshesKeepTheirShape) {
    static constexpr uint32_t side = 100;
    const auto sheet = NewAsset<Mesh>();
    std::vector<Vector3> places;
    std::vector<uint32_t> corners;
    for (uint32_t i = 0; i <= side; ++i)
        for (uint32_t k = 0; k <= side; ++k) {
            places.emplace_back(float(i) / side, 0, float(k) / side);
            // Places are stored in rows of 101: for i = 1 and k = 2, low is 103 and high, its
            // neighbour in the next row, is 204. The last row and column start no square, hence
            // the check below.
            const uint32_t low = i * (side + 1) + k, high = low + side + 1;
            if (i < side && k < side) corners.insert(corners.end(), {low, low + 1, high + 1, low, high + 1, high});
        }
    sheet->vertices(places);
    sheet->triangles(corners);

    Mesh& coarse = sheet->coarse();
    // The sheet has 100 × 100 × 2 = 20,000 triangles, so fewer than 1,000 may remain.
    EXPECT_LT(coarse.triangleCount() * 20, sheet->triangleCount());
    float area = 0;                                           // seen from above: no holes, nothing twice, nothing from behind
    for (size_t i = 0; i < coarse.triangles().size(); i += 3) {
        const auto corner = [&](size_t k) { return coarse.vertices()[coarse.triangles()[i + k]]; };
        // Half the cross product is the triangle's area with a sign: one that faces down
        // subtracts, one that overlaps adds. The whole sheet measures 1 × 1.
        area += glm::cross(corner(1) - corner(0), corner(2) - corner(0)).y / 2;
    }
    EXPECT_NEAR(area, 1, 0.03f);

    // New vertices must also renew the coarse mesh that was already made.
    for (Vector3& place : places) place.y = 3;
    sheet->vertices(places);
    EXPECT_EQ(sheet->coarse().bounds().centre.y, 3);
}

TEST_F(WithoutDisplay, MistakesInShadersAreNamedByLine) {
    const std::pair<const char*, const char*> cases[] = {
        {"queue high\n--- fragment\n", "line 1"},
        {"\nblend some\n--- fragment\n", "line 2: unknown word some"},
        {"colour _Color #12\n--- fragment\n", "line 1: #12 is no colour"},
        {"--- geometry\n", "line 1: there is no part geometry"},
        {"queue 1000\n", "the part fragment is missing"},
    };
    for (const auto& [text, complaint] : cases) {
        try {
            ShaderText::Read(text);
            ADD_FAILURE() << text;
        } catch (const std::runtime_error& error) {
            EXPECT_NE(std::string(error.what()).find(complaint), std::string::npos) << error.what();
        }
    }
}

TEST_F(WithoutDisplay, MeshFilesKeepTheirSectionsApart) {
    MeshFile file;
    file.sections.push_back(
        {{{{-1.5f, 2, 1000.25f}, {1, 2, 3, 4}, {5, 6, 7, 8}, {0.25f, -3}}, {{1, 0, 0}, {}, {}, {}}, {{0, 1, 0}, {}, {}, {}}}, {0, 1, 2}});
    file.sections.push_back({{{{7, 0, 0}, {}, {}, {}}, {{8, 0, 0}, {}, {}, {}}, {{7, 1, 0}, {}, {}, {}}}, {2, 1, 0}});
    const std::string bytes = file.Write();
    const auto mesh = MeshFile::Read(bytes);
    ASSERT_EQ(mesh->sectionCount(), 2u);
    EXPECT_EQ(mesh->vertices()[0], Vector3(-1.5f, 2, 1000.25f));
    EXPECT_EQ(mesh->colours()[0], Colour8(1, 2, 3, 4));
    EXPECT_EQ(mesh->lights()[0], Colour8(5, 6, 7, 8));
    EXPECT_EQ(mesh->uvs()[0], Vector2(0.25f, -3));
    // Each section numbers its corners from 0 in the file. Reading joins them into one list, so
    // the second section's 2, 1, 0 move up by the first one's three corners.
    EXPECT_EQ(mesh->triangles(1), (std::vector<uint32_t>{5, 4, 3}));

    EXPECT_THROW(MeshFile::Read("MSH0"), std::runtime_error);
    // Cuts the file at every seventh length, starting with nothing at all; each piece must be
    // refused and not read past its end.
    for (size_t length = 0; length < bytes.size(); length += 7)
        EXPECT_THROW(MeshFile::Read(bytes.substr(0, length)), std::runtime_error) << length;
    // The section has three corners, 0 to 2, so 3 is the first that does not exist.
    file.sections[1].triangles[0] = 3;
    EXPECT_THROW(MeshFile::Read(file.Write()), std::runtime_error) << "a corner that is not there";
}

TEST_F(WithoutDisplay, ShadersShareWhatTheyUse) {
    const auto open = [](std::string_view name) {
        // An empty text stands for a name that is not found, which makes Read throw for Water
        // below.
        return std::string(name == "Air" ? "vector _Mist\n--- both\nfloat Haze() { return _Mist.x; }\n" : "");
    };
    const ShaderText text = ShaderText::Read("number _Own 1\nuses Air\n--- fragment\nvoid main() {}\n", open);
    ASSERT_EQ(text.properties.size(), 2u);
    EXPECT_EQ(text.properties[1].name, "_Mist");
    // The text's own property takes slot 0 and those of the used text follow.
    EXPECT_EQ(text.properties[1].slot, 1u);
    // A shader function must be declared before it is called, so the used text has to come first.
    EXPECT_LT(text.fragment.find("Haze"), text.fragment.find("main"));
    EXPECT_THROW(ShaderText::Read("uses Water\n--- fragment\nvoid main() {}\n", open), std::runtime_error);
}

class BlendedPictures : public PictureTest {};

TEST_F(BlendedPictures, CornersMoveByWeight) {
    AddCamera();
    auto drawer = NewObject("Square")->Add<SkinnedDrawer>();
    drawer->object().position({0, 0, 5});
    drawer->mesh = Square(2);
    drawer->mesh->AddBlendShape({"right", std::vector<Vector3>(4, Vector3(4, 0, 0)), {}});
    // Wide enough for the square after its move, when it spans x from 1 to 3.
    drawer->fixedBounds = {{}, {9, 9, 9}};
    drawer->SetMaterial(NewAsset<Material>("Unlit"));
    EXPECT_PIXEL(Shot(), 50, 50, 255, 255, 255);
    // Weights are in percent: half of the shape's 4 units moves the square 2 units, to pixel 70.
    drawer->weight(0, 50);
    // There is no shape 7; the call must do no harm.
    drawer->weight(7, 50);
    const Pixels picture = Shot();
    EXPECT_PIXEL(picture, 50, 50, 0, 0, 0);
    EXPECT_PIXEL(picture, 70, 50, 255, 255, 255);
    EXPECT_EQ(drawer->mesh->vertices()[0], Vector3(-1, -1, 0));   // the shared mesh stays
}

} // namespace engine
