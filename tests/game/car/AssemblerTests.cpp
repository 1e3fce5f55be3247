#include "engine/picture/drawers/MeshDrawer.h"
#include "engine/values/Random.h"
#include "engine/values/Text.h"
#include "game/assets/AssetListDependencies.h"
#include "game/car/body/BodyManager.h"
#include "game/car/body/CarManager.h"
#include "game/car/effects/BillboardProjection.h"
#include "game/car/parts/BodyKitPropety.h"
#include "game/car/parts/EtcPartsPropety.h"
#include "game/car/parts/ExhaustPropety.h"
#include "game/car/parts/RearSpoilerPropety.h"
#include "game/car/surfaces/MaterialConstValue.h"
#include "game/car/wheels/StancePresetProperty.h"
#include "game/car/wheels/WheelController.h"
#include "game/car/wheels/WheelManager.h"
#include "game/car/wheels/WheelPropety.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "tests/game/car/AssemblerTest.h"

static const std::string carId = "CAR_00000001";

static ExteriorCustomState Look(const std::function<void(ExteriorCustomState&)>& choose) {
    ExteriorCustomState look;
    choose(look);
    return look;
}

/// The colours in which paint is shown anywhere below.
static std::vector<Colour> PaintsOf(const SceneObject& part) {
    std::vector<Colour> paints;
    for (const auto& drawer : part.GetAllBelow<MeshDrawer>())
        for (const auto& material : drawer->materials())
            if (material && material->shader()->name == "Car/Paint") paints.push_back(material->Get<Colour>(MaterialConstValue::Color));
    return paints;
}

TEST_F(AssemblerTest, AnyLookFitsAnyCar) {
    constexpr int looks = 1000;
    const auto& cars = MasterDataManager::cars();
    for (int i = 0; i < looks && !HasFailure(); ++i) {
        SCOPED_TRACE(i);
        Dice().Seed(uint64_t(i));
        const std::string id = cars[i % cars.Length()]->id();
        ExteriorCustomState look;
        look.SetRandomExterior(id);
        ASSERT_TRUE(Build(id, look));
        ASSERT_TRUE(parts->IsInstancedData(id, look));
        ASSERT_TRUE(body().bodyKitPropety() && body().headLightPropety() && body().tailLightPropety() && body().rearSpoilerPropety());
        ASSERT_EQ(body().exhaustPropety().size(), 2u);
        for (const auto& wheel : {parts->GenObj.wheelManager->FL, parts->GenObj.wheelManager->RR})
            ASSERT_TRUE(wheel->wheelPropety() && wheel->tirePropety() && wheel->Brake());
        ASSERT_EQ(log, "") << id;
    }
}

TEST_F(AssemblerTest, CarStandsWhereItsTargetIs) {
    const auto car = Build(carId);
    EXPECT_EQ(car->parent(), stand);
    EXPECT_EQ(car->position(), Vector3(0));

    parts->Target(nullptr);
    const auto apart = Build(carId);
    EXPECT_FALSE(apart->parent());
    EXPECT_EQ(apart->position(), Vector3(0));                 // a garage asks for it where it was built
    Destroy(apart);
    ASSERT_TRUE(world.Finish(parts->CarSetup(false)));
    EXPECT_EQ(parts->Result()->worldPosition(), Vector3(100));
}

TEST_F(AssemblerTest, WorksStepByStep) {
    ASSERT_TRUE(world.Finish(parts->ApplyCustomizeData(carId, ExteriorCustomState())));
    const TaskHandle building = parts->Start(parts->CarSetup(true));
    int frames = 0;
    for (; building.running(); ++frames) {
        if (frames < 15) EXPECT_FALSE(parts->Result());
        if (frames > 4) EXPECT_TRUE(parts->GeneratingCar());
        world.engine.Frame(1 / 60.0);
    }
    EXPECT_GE(frames, 20);
    EXPECT_TRUE(parts->Result());
}

// A car that the content lacks is none; it also takes nothing over from the one before.
TEST_F(AssemblerTest, UnknownCarIsNone) {
    ASSERT_TRUE(Build(carId));
    EXPECT_FALSE(Build("CAR_00000099"));
    EXPECT_FALSE(parts->GeneratingCar());
    EXPECT_FALSE(parts->GetCarDataAsync());
    EXPECT_FALSE(parts->GetPartsResourcesAsync());
    EXPECT_TRUE(Build(carId));
}

TEST_F(AssemblerTest, UnknownPartsAreReplacedByWhatAllCarsShare) {
    const std::string unknown = "PRT_COMMON_WH_00000099";
    const auto look = Look([&](ExteriorCustomState& state) {
        for (std::string* id : {&state.bodyKit,
                                &state.hood,
                                &state.headLight,
                                &state.tailLight,
                                &state.rearHatch,
                                &state.rearSpoiler,
                                &state.roofscoup,
                                &state.exhaust,
                                &state.wheel_F,
                                &state.wheel_R,
                                &state.vinyls,
                                &state.neon,
                                &state.lightColor,
                                &state.emblem,
                                &state.numberPlate,
                                &state.stance,
                                &state.tirePattern_F,
                                &state.windowDecal_R,
                                &state.body_Paint_Material,
                                &state.wheel_F_Rim_Paint_Material,
                                &state.wheel_R_Rim_Decal})
            *id = unknown;
    });
    ASSERT_TRUE(Build(carId, look));
    EXPECT_TRUE(parts->Res.FTire.Wheel);
    EXPECT_EQ(parts->Res.customizeState->wheel_F, unknown);   // it stays the player's choice
    EXPECT_EQ(parts->Res.stanceProperty, StancePresetProperty::Default());
    EXPECT_FALSE(parts->Res.bodySurface.material);
}

TEST_F(AssemblerTest, NoneAndDefaultDifferOnlyWhereAPartCanBeLeftOff) {
    ASSERT_TRUE(Build("CAR_00000002"));                       // has a wing of its own
    const Status::PartsResources& own = *parts->GetPartsResourcesAsync();
    const auto finish = [&](FrameTask task) { ASSERT_TRUE(world.Finish(std::move(task))); };
    finish(parts->RearSpoilerApplyData("_Default"));
    EXPECT_EQ(parts->Res.RearSpoiler, own.RearSpoiler);
    finish(parts->RearSpoilerApplyData("_None"));
    EXPECT_NE(parts->Res.RearSpoiler, own.RearSpoiler);
    finish(parts->BodyKitApplyData("_None"));
    EXPECT_EQ(parts->Res.BodyKit, own.BodyKit);
    finish(parts->HeadLightApplyData("_None"));
    EXPECT_EQ(parts->Res.HeadLight, own.HeadLight);
    finish(parts->WheelApplyData("_None", BodyPosition::All));
    EXPECT_EQ(parts->Res.RTire.Wheel, own.Wheel);
    finish(parts->EmblemApplyData("_None"));
    EXPECT_FALSE(parts->Res.Emblem.useDefault);
    finish(parts->EmblemApplyData("_Default"));
    EXPECT_TRUE(parts->Res.Emblem.useDefault);
}

TEST_F(AssemblerTest, ColoursThatAreNotOpaqueLeaveTheChoiceToTheCar) {
    ASSERT_TRUE(Build(carId));
    parts->BodyPaintColorApplyData({0.2f, 0.4f, 0.6f, 0.5f});
    EXPECT_EQ(parts->Res.customizeState->body_Paint_Color, Colour8(51, 102, 153, 127));
    EXPECT_EQ(parts->Res.bodySurface.color, parts->GetPartsResourcesAsync()->BodyColor);
    parts->BodyPaintColorApplyData({0.2f, 0.4f, 0.6f, 1});
    EXPECT_EQ(parts->Res.bodySurface.color, (Colour{0.2f, 0.4f, 0.6f, 1}));

    parts->VinylsPaintColorApplyData({0, 1, 0, 1}, VinylsCategory::B | VinylsCategory::R);
    EXPECT_EQ(parts->Res.Vinyls01Color, parts->Res.Vinyls03Color);
    EXPECT_NE(parts->Res.Vinyls02Color, parts->Res.Vinyls01Color);
    parts->TireSmokeColorApplyData(Colour::Black);
    EXPECT_EQ(parts->Res.TireSmokeColor, (Colour{0.5f, 0.5f, 0.5f, 1}));
}

TEST_F(AssemblerTest, EachPieceShowsItsOwnPaint) {
    const Colour red{1, 0, 0, 1}, blue{0, 0, 1, 1};
    ASSERT_TRUE(Build(carId, Look([&](ExteriorCustomState& state) {
        state.body_Paint_Color = red;
        state.hood_Paint_Color = blue;
        state.hood_Material = state.bodyKit_Material = "_Gloss";
    })));
    const auto only = [&](const SceneObject& part, Colour colour) {
        const auto paints = PaintsOf(part);
        return !paints.empty() && std::count(paints.begin(), paints.end(), colour) == long(paints.size());
    };
    EXPECT_TRUE(only(*body().HoodParent(), blue));
    EXPECT_TRUE(only(*body().BodyKitParent(), red));

    // Metal has the colour of the trim, and follows it.
    parts->HoodMaterialApplyData("_Metal");
    parts->HoodMaterialtSetup();
    parts->TrimPaintColorApplyData({0, 1, 0, 1});
    parts->TrimColorSetup();
    EXPECT_TRUE(parts->IsUseTrimColor());
    EXPECT_TRUE(only(*body().HoodParent(), {0, 1, 0, 1}));
    EXPECT_TRUE(only(*body().BodyKitParent(), red));
}

TEST_F(AssemblerTest, AMaterialOfTheShopTakesThePlaceOfPaint) {
    const std::string forged = "PRT_COMMON_BM_00000002";
    ASSERT_TRUE(Build(carId, Look([&](ExteriorCustomState& state) { state.hood_Material = forged; })));
    const auto bought = AssetListManager::bodyMaterialData->GetDataFromCache(forged);
    ASSERT_TRUE(bought);
    const Colour shown = bought->simpleMaterial()->Get<Colour>(MaterialConstValue::Color);
    EXPECT_EQ(PaintsOf(*body().HoodParent()).front(), shown);
    EXPECT_NE(PaintsOf(*body().BodyKitParent()).front(), shown);
}

TEST_F(AssemblerTest, WingsAndScoopsOfTheShopTakePaint) {
    const Colour red{1, 0, 0, 1};
    for (const std::string id : {"PRT_COMMON_RS_00000001", "PRT_COMMON_RS_00000002", "PRT_COMMON_RS_00000003", "PRT_COMMON_RS_00000004"}) {
        ASSERT_TRUE(Build(carId, Look([&](ExteriorCustomState& state) {
            state.rearSpoiler = id;
            state.roofscoup = "PRT_COMMON_RO_00000001";
            state.rearSpoiler_Material = state.roofscoup_Material = "_Gloss";
            state.rearSpoiler_Paint_Color = state.body_Paint_Color = red;
        })));
        EXPECT_EQ(PaintsOf(body().rearSpoilerPropety()->object()), std::vector{red}) << id;
        EXPECT_EQ(PaintsOf(*body().RoofscoupParent()), std::vector{red});
    }
}

// A tyre grows inwards, where the bonnet of such a car is lower than the tyre.
TEST_F(AssemblerTest, TyresStayBelowALowBonnet) {
    const auto widthAt = [&](int share, int camber = 0) {
        Build("CAR_00000003", Look([&](ExteriorCustomState& state) {
            state.wheel_Width_F = share;
            state.wheel_CamberAngle_F = camber;
        }));
        return parts->GenObj.wheelManager->GetWheelWidth(false);
    };
    EXPECT_GT(widthAt(5000), widthAt(0));
    const float widest = widthAt(10000);
    EXPECT_LT(widest, widthAt(5000) * 1.3f);
    EXPECT_LT(widthAt(10000, 10000), widest * 0.9f);          // a leaning one comes farther in at its top
}

TEST_F(AssemblerTest, ADifferenceLeavesAllElseAlone) {
    const auto first = Look([](ExteriorCustomState& state) { state.wheel_F = "PRT_COMMON_WH_00000002"; });
    ASSERT_TRUE(Build(carId, first));
    const auto shown = parts->Res.customizeState;
    const auto bodyKit = body().bodyKitPropety();
    const auto frontWheel = parts->GenObj.wheelManager->FL->wheelPropety(), rearWheel = parts->GenObj.wheelManager->RL->wheelPropety();

    auto second = first;
    second.vinyls = "_Default";                               // as much as nothing
    ASSERT_TRUE(world.Finish(parts->DifferenceApplyCar(second)));
    EXPECT_EQ(parts->Res.customizeState, shown);

    second.wheel_F = "PRT_COMMON_WH_00000003";
    second.body_Paint_Color = Colour{0, 1, 0, 1};
    ASSERT_TRUE(world.Finish(parts->DifferenceApplyCar(second)));
    EXPECT_FALSE(frontWheel);
    EXPECT_TRUE(bodyKit && rearWheel);
    EXPECT_EQ(PaintsOf(bodyKit->object()).front(), (Colour{0, 1, 0, 1}));
    EXPECT_EQ(shown->wheel_F, second.wheel_F);                // whoever holds it sees the new look
    EXPECT_TRUE(parts->IsInstancedData(carId, second));
}

// What was left off or painted over is not what the car came with, though the save takes one for the other.
TEST_F(AssemblerTest, WhatIsGivenBackToTheCarIsSeenAgain) {
    const std::string saloon = "CAR_00000002", coupe = carId;
    const ExteriorCustomState asItCame;
    ASSERT_TRUE(Build(saloon, Look([](ExteriorCustomState& state) { state.rearSpoiler = "_None"; })));
    EXPECT_FALSE(parts->IsInstancedData(saloon, asItCame));
    ASSERT_TRUE(world.Finish(parts->DifferenceApplyCar(asItCame)));
    EXPECT_TRUE(body().rearSpoilerPropety()->GetBelow<MeshDrawer>());

    ASSERT_TRUE(Build(coupe, Look([](ExteriorCustomState& state) { state.body_Paint_Material = "_Gloss"; })));
    const auto gloss = parts->Res.bodySurface.material;
    ASSERT_TRUE(world.Finish(parts->DifferenceApplyCar(asItCame)));
    EXPECT_NE(parts->Res.bodySurface.material, gloss);
}

TEST_F(AssemblerTest, OneShadowLiesUnderEachCar) {
    ASSERT_TRUE(Build(carId));
    EXPECT_EQ(parts->Result()->GetAllBelow<ShadowBillboard>().size(), 1u);
    parts->GenObj.carManager->worldYPosition(stand->position().y);
    parts->BodyKitSetup();
    world.player.Frames(1);
    const auto shadows = parts->Result()->GetAllBelow<ShadowBillboard>();
    ASSERT_EQ(shadows.size(), 1u);
    const auto picture = shadows[0]->GetBelow<MeshDrawer>();
    EXPECT_NEAR(picture->object().worldPosition().y, stand->position().y + 0.001f, 1e-4f);

    stand->forward({0, 0.1f, 1});                             // a road that climbs one in ten,
    stand->rotation(stand->rotation() * FromEuler({0, 36, 0}));       // and a drift
    world.player.Frames(1);
    const auto slope = picture->material()->Get<Vector4>("_Slope");
    EXPECT_NEAR(slope.x, 0, 1e-4f) << "on both sides of the car";
    EXPECT_NEAR(slope.y, 0.1f, 1e-4f);
}

TEST_F(AssemblerTest, CarsDriveTheWheelsTheyWereMadeFor) {
    std::set<DriveSystemType> types;                          // each has a burnout of its own
    for (const auto& row : MasterDataManager::cars()) {
        CarManager& car = *Build(row->id())->Get<CarManager>();
        WheelManager& wheels = *car.WheelManager;
        types.insert(wheels.driveType);
        car.StaringEngine = true;
        car.AccelToMove = 0;
        car.Accell = 30;
        world.player.Frames(2);
        const auto spins = [](const Ref<WheelController>& wheel) { return Angle(wheel->WheelModule->rotation(), NoRotation) > 1; };
        EXPECT_EQ(spins(wheels.FL), wheels.driveType != DriveSystemType::RWD) << row->id();
        EXPECT_EQ(spins(wheels.RR), wheels.driveType != DriveSystemType::FWD) << row->id();
    }
    EXPECT_EQ(types.size(), 3u);
}

TEST_F(AssemblerTest, RaceCarsAreSimpler) {
    const auto triangles = [&](const std::string& id) {
        size_t count = 0;
        for (const auto& drawer : Build(id)->GetAllBelow<MeshDrawer>())
            if (drawer->mesh) count += drawer->mesh->triangleCount();
        return count;
    };
    const size_t show = triangles(carId);
    parts->isRace = true;
    const size_t race = triangles(carId);
    EXPECT_LT(race * 3, show);
    parts->BodyKitSetup();                                    // also a part that comes later
    EXPECT_LT(body().BodyKitParent()->GetBelow<MeshDrawer>()->mesh->triangleCount(), race);
}

TEST_F(AssemblerTest, EveryPartOfTheShopHasItsData) {
    ASSERT_TRUE(world.Finish(AssetListDependencies::LoadDependenciesList()));
    std::set<std::string> unsold;
    for (const std::string& bundle : AssetListDependencies::GetAllAssetBundles("parts/"))
        unsold.insert(bundle.substr(bundle.rfind('/') + 1));
    for (const auto& part : MasterDataManager::exteriors()) EXPECT_EQ(unsold.erase(Lower(part->id())), 1u) << part->id();
    EXPECT_EQ(unsold, std::set<std::string>());
}
