#include "engine/picture/device/Pixels.h"
#include "tests/tools/content/ContentFolder.h"
#include <nlohmann/json.hpp>

using nlohmann::json;

class Pictures : public ContentFolder {
protected:
    json Sprite(const std::string& name) {
        for (const json& sprite : json::parse(Files().at("pictures/sprites.json")))
            if (sprite["name"] == name) return sprite;
        throw std::out_of_range(name);
    }

    engine::Pixels Page(const json& sprite) {
        return engine::Pixels::FromPng(Files().at("pictures/" + std::string(sprite["page"]) + ".png"));
    }

    /// Counted from the upper left corner.
    static std::string Colour(const engine::Pixels& page, int x, int y) { return "#" + engine::ToHex(page.At(x, page.height - 1 - y)); }
};

TEST_F(Pictures, LieOnTheirPageWithAnEdgeOfTheirOwnColour) {
    Write("pictures/marks/blue.svg", Block(20, 10, "#0000ff"));
    Write("pictures/marks/red.svg", Block(10, 20, "#ff0000"));
    Write("pictures/marks/sprites.json", R"({"red": {"border": [1, 2, 3, 4], "scale": 2}})");
    ASSERT_TRUE(Build().mistakes.empty());

    EXPECT_EQ(Sprite("marks/red")["border"], json({1, 2, 3, 4}));
    EXPECT_EQ(Sprite("marks/red")["scale"], 2);
    EXPECT_EQ(Sprite("marks/blue")["border"], json({0, 0, 0, 0}));
    for (auto [name, colour] : {std::pair{"marks/blue", "#0000ffff"}, {"marks/red", "#ff0000ff"}}) {
        const json sprite = Sprite(name);
        const engine::Pixels page = Page(sprite);
        const int x = sprite["rect"][0], y = sprite["rect"][1], width = sprite["rect"][2];
        const int height = sprite["rect"][3];
        EXPECT_EQ(Colour(page, x, y), colour);
        EXPECT_EQ(Colour(page, x - 2, y - 2), colour);
        EXPECT_EQ(Colour(page, x + width + 1, y + height + 1), colour);
    }
}

TEST_F(Pictures, TransparentPixelsHaveTheColourBesideThem) {
    Write("pictures/marks/dot.svg",
          R"(<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"><path d="M4,4 H5 V5 H4Z" fill="#ff8000"/></svg>)");
    ASSERT_TRUE(Build().mistakes.empty());
    const json sprite = Sprite("marks/dot");
    const int x = sprite["rect"][0], y = sprite["rect"][1];
    EXPECT_EQ(Colour(Page(sprite), x + 4, y + 4), "#ff8000ff");
    EXPECT_EQ(Colour(Page(sprite), x, y), "#ff800000");
}

TEST_F(Pictures, MoreThanAPageHoldsGoOnFurtherPages) {
    for (int i = 0; i < 5; ++i) Write("pictures/posters/p" + std::to_string(i) + ".svg", Block(690, 690, "#0000" + std::to_string(10 + i)));
    Write("pictures/posters/wide.svg", Block(701, 10, "#ffffff"));
    ASSERT_TRUE(Build().mistakes.empty());
    EXPECT_EQ(Sprite("posters/wide")["page"], "pages/posters/wide");
    for (int i = 0; i < 5; ++i) {
        const json sprite = Sprite("posters/p" + std::to_string(i));
        const engine::Pixels page = Page(sprite);
        EXPECT_LE(page.width, 2048);
        EXPECT_LE(page.height, 2048);
        const int x = sprite["rect"][0], y = sprite["rect"][1];
        const std::string colour = "#0000" + std::to_string(10 + i) + "ff";
        EXPECT_EQ(Colour(page, x, y), colour);
        EXPECT_EQ(Colour(page, x + 689, y + 689), colour);
    }
}
