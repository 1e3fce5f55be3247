#include "engine/picture/drawers/MeshDrawer.h"
#include "engine/picture/drawers/SpriteDrawer.h"
#include "game/car/effects/BillboardProjection.h"
#include "game/car/effects/Neon.h"
#include "game/car/surfaces/Emblems.h"
#include "game/car/surfaces/MaterialConstValue.h"
#include "game/car/surfaces/MeshOnMaterial.h"
#include "game/car/surfaces/ResourceCaches.h"
#include "game/car/surfaces/SetPartsResources.h"
#include "game/car/surfaces/SpinMaterial.h"
#include "game/gamedata/exterior/ExteriorUtility.h"
#include "tests/world/GameWorld.h"
#include <gtest/gtest.h>

namespace {

/// What templates write into a record.
template <class R, class T> void SetField(R& record, std::string_view name, const T& value) {
    for (const NamedField& field : FieldsOf(FieldValue::Of(record)))
        if (field.name == name) field.value.as<T>() = value;
}

TEST(ExteriorValueTest, SayWhatTheCarKeeps) {
    using namespace ExteriorUtility;
    for (const auto& [id, isDefault, isNone] :
         {std::tuple("", true, true), {"_Default", true, false}, {"_None", false, true}, {"_default", false, false}}) {
        EXPECT_EQ(IsDefault(std::string_view(id)), isDefault) << id;
        EXPECT_EQ(IsNone(id), isNone) << id;
    }
    EXPECT_TRUE(IsDefault(Colour{1, 1, 1, 0.999f}));
    EXPECT_FALSE(IsDefault(Colour{0, 0, 0, 1}));
    for (const auto& [share, stored] : {std::pair(0.f, 0), {0.5f, 5000}, {1.f, 10000}, {1.0001f, -1}, {-0.1f, -1}, {std::nanf(""), -1}})
        EXPECT_EQ(Convert5Digit(share), stored) << share;
}

class SlotTest : public testing::Test {
protected:
    SlotTest() {
        drawer = NewObject("Part")->Add<MeshDrawer>();
        drawer->materials({paint, chrome});
    }
    GameWorld world;
    Ref<Material> paint = Copy(PackagedResources().Get<Material>("materials/Paint")),
                  chrome = Copy(PackagedResources().Get<Material>("materials/Chrome"));
    Ref<MeshDrawer> drawer;
};

TEST_F(SlotTest, WriteOnlyIntoTheirOwnCopy) {
    MeshOnMaterial slot(drawer, 1);
    const Colour before = chrome->Get<Colour>("_Color");
    slot.SetMaterialColor(MaterialConstValue::Color, Colour{0, 1, 0, 1});
    const auto own = drawer->material(1);
    EXPECT_NE(own, chrome);
    EXPECT_EQ(own->Get<Colour>("_Color"), (Colour{0, 1, 0, 1}));
    EXPECT_EQ(chrome->Get<Colour>("_Color"), before);
    EXPECT_EQ(drawer->material(0), paint);

    slot.SetMaterial(paint, false);                           // the shared one itself
    EXPECT_EQ(drawer->material(1), paint);
    slot.SetMaterialFloat("_Roughness", 0.9f);                // the same copy, begun anew from it
    EXPECT_EQ(drawer->material(1), own);
    EXPECT_EQ(own->shader(), paint->shader());
    EXPECT_NE(paint->Get<float>("_Roughness"), 0.9f);

    slot.DestroyInstancedMaterial();
    slot.SetMaterial(chrome, true);
    EXPECT_TRUE(drawer->material(1));
    EXPECT_NE(drawer->material(1), chrome);
}

TEST_F(SlotTest, DoNothingWhereThereIsNone) {
    for (MeshOnMaterial slot : {MeshOnMaterial(drawer, 2), MeshOnMaterial(drawer, -1), MeshOnMaterial()}) {
        EXPECT_TRUE(slot.isNullOrIndexOutOfRange());
        slot.SetMaterial(paint, true);
        slot.SetMaterialBool(MaterialConstValue::UseColorDecal, true);
        slot.DestroyInstancedMaterial();
        EXPECT_FALSE(slot.IfNonInstancedCloneMaterial());
    }
    EXPECT_EQ(drawer->slotCount(), 2);
}

TEST_F(SlotTest, KeepTheirPicturesUnderAnotherPaint) {
    const auto picture = NewAsset<Texture>(Pixels(1, 1));
    paint->Set(MaterialConstValue::MainTex, Ref<Texture>(picture));
    paint->SetScale(MaterialConstValue::MainTex, {3, 2});
    const SpinMaterial spin(paint);
    spin.material()->CopyFrom(*chrome);
    spin.ApplyTextures();
    EXPECT_EQ(spin.material()->Get<Ref<Texture>>(MaterialConstValue::MainTex), picture);
    EXPECT_EQ(spin.material()->GetScale(MaterialConstValue::MainTex), Vector2(3, 2));
}

TEST_F(SlotTest, EmblemsFollowTheCarOrThePlayer) {
    const auto own = NewAsset<Sprite>(), chosen = NewAsset<Sprite>();
    std::vector<EmblemMesh> emblems(2);                       // the first is the car's own, the second the player's
    SetField(emblems[0], "_emblemIndex", 0);
    SetField(emblems[1], "_isPossibleReplace", true);
    for (EmblemMesh& emblem : emblems) SetField(emblem, "_renderer", NewObject("Emblem")->Add<SpriteDrawer>());
    EmblemTextureSet ownSet, chosenSet;
    ownSet.m_Sprite = own;
    chosenSet.m_Sprite = chosen;
    const std::vector ownSets = {ownSet};
    EmblemMesh::SetDefaultEmblems(emblems, &ownSets);
    EmblemMesh::SetReplaceEmblems(emblems, chosenSet);
    EXPECT_EQ(emblems[0].renderer()->sprite, own);
    EXPECT_EQ(emblems[1].renderer()->sprite, chosen);
    EmblemMesh::SetReplaceEmblems(emblems, EmblemTextureSet::Default);
    EXPECT_TRUE(emblems[1].renderer()->enabled());
    EmblemMesh::SetReplaceEmblems(emblems, EmblemTextureSet::Nothing);
    EXPECT_TRUE(emblems[0].renderer()->enabled());
    EXPECT_FALSE(emblems[1].renderer()->enabled());
    EXPECT_EQ(EmblemMesh::IsContainEmblems(emblems, true), &emblems[1]);
    EXPECT_EQ(EmblemMesh::IsContainEmblemsWithoutReplaceOnly(emblems), &emblems[0]);
    EmblemMesh::SetDefaultEmblems(emblems, nullptr);
    EXPECT_FALSE(emblems[0].renderer()->enabled());
}

TEST_F(SlotTest, CachesFindMeshesInModelsAndTellWrongNumbers) {
    ArrayMeshResources meshes(2);
    MuteLog(true);
    EXPECT_FALSE(meshes.Get(2));
    EXPECT_FALSE(meshes.Get(-1));
    const auto log = TakeLog();
    MuteLog(false);
    ASSERT_EQ(log.size(), 2);
    EXPECT_EQ(log[0].text, "インデックス番号が正しくありません. (2)");
    MeshResources plate;
    SetField(plate, "_meshPath", std::string("wheels/Plate/Plate"));
    EXPECT_TRUE(plate.Get());
    EXPECT_EQ(plate.Get(), plate.Get());

    SetPartsResources& shared = *SetPartsResources::instance();
    EXPECT_TRUE(shared.primitiveWheels.rim.Get(1) && shared.primitiveWheels.spork.Get(3));
    EXPECT_TRUE(shared.defaultParts.plate.Get(1) && shared.sharedMaterials.mesh.Get(3));
}

TEST_F(SlotTest, NeonStepsThroughItsColoursAndBearsNone) {
    struct Glow : UnderNeonBillboard {
        Colour shown() { return *FindField(*this, "_color").If<Colour>(); }
    };
    const auto flash = NewObject("Neon")->Add<NeonFlash>();
    const auto glow = NewObject("Glow")->Add<Glow>();
    flash->SetUnderNeonBillboard(Ref<UnderNeonBillboard>(glow));
    NeonPropety design;
    design.NeonColor = {{1, 0, 0, 1}, {0, 1, 0, 1}, {0, 0, 1, 1}};
    design.Flash = true;
    flash->SetNeonPropeties(design);
    flash->NeonSwitch(true);
    world.engine.Frame(0);
    for (int i = 0; i < 5; ++i) world.engine.Frame(0.1);
    EXPECT_TRUE(glow->onLight);
    EXPECT_NEAR(glow->shown().r, 0.5f, 0.02f);                // half-way from the last colour to the first
    EXPECT_NEAR(glow->shown().b, 0.5f, 0.02f);
    EXPECT_NEAR(glow->flashingAlphaLevel(), 0, 0.02f);

    for (const std::vector<Colour>& none : {std::vector<Colour>(), {Colour::Black, Colour::White}}) {
        design.NeonColor = none;
        flash->SetNeonPropeties(design);
        world.engine.Frame(0.1);
        EXPECT_FALSE(glow->onLight);
    }
}

TEST_F(SlotTest, OnlyNeonThatShinesIsDrawn) {
    const auto car = Instantiate(PackagedResources().Get<SceneObject>("cars/projections/UnderNeonBillboardProjection"));
    const auto glow = car->Get<UnderNeonBillboard>();
    for (const bool isOn : {true, false, true}) {
        glow->onLight = isOn;
        world.engine.Frame(0.1);
        for (const auto& drawer : car->GetAllBelow<Drawer>()) EXPECT_EQ(drawer->enabled(), isOn) << drawer->Component::object().name;
    }
}

} // namespace
