#include "engine/data/JsonNode.h"
#include "game/gamedata/status/ExteriorCustomState.h"
#include "tests/game/gamedata/status/StatusTest.h"

TEST(ExteriorTest, AllWaysToLeaveAValueToTheCarAreEqual) {
    ExteriorCustomState plain, other;
    for (const char* hood : {"", "_Default", "_None", "_Gloss"}) {
        other.hood = hood;
        EXPECT_TRUE(plain.Equals(other)) << hood;
    }
    other.hood_Paint_Color = {255, 0, 0, 254};
    other.carHeight_F = 20000;
    EXPECT_TRUE(plain.Equals(other));
    other.carHeight_F = 0;
    EXPECT_FALSE(plain.Equals(other));
    EXPECT_TRUE(ExteriorCustomState::IsUnEquals("_Default", "_None"));
    EXPECT_TRUE(ExteriorCustomState::IsUnEquals(Colour8(255, 0, 0, 255), Colour8(255, 0, 0, 254)));
    EXPECT_FALSE(ExteriorCustomState::IsUnEquals(Colour8(255, 0, 0, 10), Colour8(0, 0, 255, 200)));
}

TEST(ExteriorTest, ResetsByCategory) {
    ExteriorCustomState state;
    state.bodyKit = state.vinyls = state.stance = "X";
    state.body_Paint_Color = {1, 2, 3};
    state.Reset(false, true, false);
    EXPECT_EQ(state.bodyKit + state.vinyls + state.stance, "XX");
    EXPECT_EQ(state.body_Paint_Color, Colour8(0, 0, 0, 0));
}

TEST_F(StatusTest, ARandomLookFitsTheCarAndMatches) {
    bool hadPart = false, hadNone = false;
    for (int i = 0; i < 40; ++i) {
        ExteriorCustomState state;
        state.SetRandomExterior("CAR_00000001");
        for (const NamedField& field : FieldsOf(FieldValue::Of(state)))
            if (const auto* colour = field.value.If<Colour8>()) EXPECT_EQ(colour->a, 255) << field.name;
        EXPECT_EQ(state.wheel_F, state.wheel_R);
        EXPECT_EQ(state.wheel_F_Spork_Paint_Color, state.wheel_R_Spork_Paint_Color);
        EXPECT_EQ(state.hood_Paint_Color, state.body_Paint_Color);
        for (const std::string& id : {state.bodyKit, state.rearSpoiler, state.wheel_F, state.vinyls})
            EXPECT_TRUE(id.find("_CAR_") == std::string::npos || id.find("CAR_00000001") != std::string::npos) << id;
        hadPart |= state.vinyls.starts_with("PRT_");
        hadNone |= state.rearSpoiler == "_None";
    }
    EXPECT_TRUE(hadPart && hadNone);
}

TEST_F(StatusTest, ExteriorAsTheServerKnowsIt) {
    ExteriorCustomState state;
    const JsonNode full = state.GetJson(true, true, true);
    EXPECT_EQ(full["parts"].Text().find("null"), std::string::npos);
    EXPECT_EQ(full["parts"]["roof"].asText(), "");
    EXPECT_EQ(full["visual"]["body_color"].asInt(), -1);
    EXPECT_TRUE(full["visual"].Has("rim_01_color"));
    EXPECT_FALSE(full["visual"].Has("tire_pattern"));
    EXPECT_EQ(full["rear_wheel_setting"]["inch"].asInt(), -1);
    EXPECT_TRUE(state.GetJson(false, false, false).isNone());

    const ExteriorCustomState before = state;
    state.wheel_R = "PRT_COMMON_WH_00000001";
    state.hood = "_Default";
    const JsonNode changes = state.GetJson(true, true, true, &before);
    EXPECT_EQ(changes.size(), 6u);
    for (const auto& [name, group] : changes.items()) EXPECT_EQ(group.size(), name == "parts" ? 1u : 0u) << name;
    EXPECT_EQ(changes["parts"]["rear_wheel"].asText(), state.wheel_R);

    // What goes there and back is the same, but for what the server does not tell.
    for (int i = 0; i < 10; ++i) {
        ExteriorCustomState random, read;
        random.SetRandomExterior("CAR_00000002");
        read.SetJson(JsonNode::Parse(random.GetJson(true, true, true).Text()));
        for (auto told :
             {&ExteriorCustomState::bodyKit_Material, &ExteriorCustomState::rearSpoiler_Material, &ExteriorCustomState::hood_Material,
              &ExteriorCustomState::roofscoup_Material, &ExteriorCustomState::rearHatch_Material, &ExteriorCustomState::tirePattern_F,
              &ExteriorCustomState::tirePattern_R, &ExteriorCustomState::body_Paint_Material, &ExteriorCustomState::hood_Paint_Material,
              &ExteriorCustomState::rearSpoiler_Paint_Material, &ExteriorCustomState::rearHatch_Paint_Material}) {
            EXPECT_EQ(read.*told, "");
            read.*told = random.*told;
        }
        EXPECT_TRUE(read.Equals(random));
    }

    state.SetJson(
        JsonNode::Parse(R"({"visual":{"vinyls_hood":"B","vinyls":"A","body_color":"1193046"},"parts":{"body_paint_material":"_Mad"}})"));
    EXPECT_EQ(state.vinyls, "B");
    EXPECT_EQ(state.body_Paint_Color, Colour8(0x12, 0x34, 0x56));
    EXPECT_EQ(state.body_Paint_Material, "_Mad");
}
