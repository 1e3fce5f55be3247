#include <nlohmann/json.hpp>

#include "tests/tools/content/ContentFolder.h"
#include "tools/content/Picture.h"
#include "tools/content/Sources.h"

using nlohmann::json;

class Pictures : public ContentFolder {
protected:
    json Sprite(const std::string& name) {
        for (const json& sprite : json::parse(Files().at("pictures/sprites.json"))) {
            if (sprite["name"] == name) {
                return sprite;
            }
        }
        throw std::out_of_range(name);
    }

    content::Picture Page(const json& sprite) {
        std::string page = sprite["page"];
        return content::ReadPng({}, Files().at("pictures/" + page + ".png"));
    }

    static std::string Colour(const content::Picture& page, int x, int y) {
        const std::uint8_t* pixel = page.At(x, y);
        char text[10];
        std::snprintf(text, sizeof text, "#%02x%02x%02x%02x", pixel[0], pixel[1], pixel[2], pixel[3]);
        return text;
    }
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
        json sprite = Sprite(name);
        content::Picture page = Page(sprite);
        int x = sprite["rect"][0];
        int y = sprite["rect"][1];
        int width = sprite["rect"][2];
        int height = sprite["rect"][3];
        EXPECT_EQ(Colour(page, x, y), colour);
        EXPECT_EQ(Colour(page, x - 2, y - 2), colour);
        EXPECT_EQ(Colour(page, x + width + 1, y + height + 1), colour);
    }
}

TEST_F(Pictures, TransparentPixelsHaveTheColourBesideThem) {
    Write("pictures/marks/dot.svg",
          R"(<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"><path d="M4,4 H5 V5 H4Z" fill="#ff8000"/></svg>)");
    ASSERT_TRUE(Build().mistakes.empty());
    json sprite = Sprite("marks/dot");
    int x = sprite["rect"][0];
    int y = sprite["rect"][1];
    EXPECT_EQ(Colour(Page(sprite), x + 4, y + 4), "#ff8000ff");
    EXPECT_EQ(Colour(Page(sprite), x, y), "#ff800000");
}

TEST_F(Pictures, MoreThanAPageHoldsGoOnFurtherPages) {
    for (int i = 0; i < 5; ++i) {
        Write("pictures/posters/p" + std::to_string(i) + ".svg", Block(690, 690, "#0000" + std::to_string(10 + i)));
    }
    Write("pictures/posters/wide.svg", Block(701, 10, "#ffffff"));
    ASSERT_TRUE(Build().mistakes.empty());
    EXPECT_EQ(Sprite("posters/wide")["page"], "pages/posters/wide");
    for (int i = 0; i < 5; ++i) {
        json sprite = Sprite("posters/p" + std::to_string(i));
        content::Picture page = Page(sprite);
        EXPECT_LE(page.width, 2048);
        EXPECT_LE(page.height, 2048);
        int x = sprite["rect"][0];
        int y = sprite["rect"][1];
        std::string colour = "#0000" + std::to_string(10 + i) + "ff";
        EXPECT_EQ(Colour(page, x, y), colour);
        EXPECT_EQ(Colour(page, x + 689, y + 689), colour);
    }
}
