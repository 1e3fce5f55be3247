#include "tests/tools/content/ContentFolder.h"
#include "tools/content/Steps.h"

using Names = std::vector<std::string>;

class Builder : public ContentFolder {
protected:
    void SetUp() override {
        ContentFolder::SetUp();
        Write("pictures/marks/blue.svg", Block(20, 10, "#0000ff"));
        Write("pictures/marks/red.svg", Block(10, 20, "#ff0000"));
        Write("pictures/large/sky.svg", Block(800, 30, "#101010"));
        Write("templates/Menu.xml", "<object name=\"Menu\"/>");
        Write("words/Buttons.tsv", "close\t閉じる\n");
    }
};

TEST_F(Builder, GivesTheSameBytesHoweverItRuns) {
    ASSERT_TRUE(Build("made", 4).mistakes.empty());
    ASSERT_TRUE(Build("again", 1).mistakes.empty());
    EXPECT_EQ(Files("made"), Files("again"));
    EXPECT_EQ(Files().at("templates/Menu.xml"), "<object name=\"Menu\"/>");
    EXPECT_TRUE(Files().contains("pictures/sprites.json"));
}

TEST_F(Builder, BuildsOnlyWhatAChangeReaches) {
    Build();
    EXPECT_EQ(Build().built, Names());

    Write("pictures/marks/red.svg", Block(10, 20, "#ee0000"));
    EXPECT_EQ(Build().built, (Names{"pages pictures/marks", "picture marks/red"}));

    Write("templates/Menu.xml", "<object name=\"Home\"/>");
    EXPECT_EQ(Build().built, Names{"copy templates/Menu.xml"});

    std::filesystem::remove(m_Folder / "made/words/Buttons.tsv");
    EXPECT_EQ(Build().built, Names{"copy words/Buttons.tsv"});
}

/// Somebody changes the code while an older program still runs.
TEST_F(Builder, WhatAnOlderProgramMadeOfNewerCodeIsMadeAgain) {
    Write("../code/content/Step.cpp", "int edge = 2;");
    const auto code = m_Folder / "code";
    Build("made", 4, code);
    EXPECT_EQ(Build("made", 4, code).built, Names());
    std::filesystem::last_write_time(code / "content/Step.cpp", std::filesystem::file_time_type::clock::now() - std::chrono::years(9));
    EXPECT_FALSE(Build("made", 4, code).built.empty());       // as after the program was linked anew
    EXPECT_EQ(Build("made", 4, code).built, Names());
}

TEST_F(Builder, ABrokenStoreIsAsGoodAsNone) {
    Write("../store", "a file in place of a folder");
    const content::Folders folders{{m_Folder / "content"}, m_Folder / "made", {}, m_Folder / "store"};
    content::Progress progress;
    const content::Outcome outcome = content::Build(content::AllSteps(), folders, 4, progress);
    EXPECT_TRUE(outcome.mistakes.empty());
    EXPECT_TRUE(Files().contains("templates/Menu.xml"));
}

TEST_F(Builder, EndsOnceItCannotWrite) {
    Write("../made", "a file in place of a folder");
    const content::Outcome outcome = Build("made", 1);
    ASSERT_EQ(outcome.mistakes.size(), 1u);
    EXPECT_NE(outcome.mistakes[0].what.find("cannot write"), std::string::npos) << outcome.mistakes[0].what;

    Remove("../made");
    Write("../made/templates/Menu.xml.unfinished7", "<obj");
    EXPECT_TRUE(Build().mistakes.empty());
    EXPECT_FALSE(Files().contains("templates/Menu.xml.unfinished7"));
}

TEST_F(Builder, RemovesWhatLostItsSource) {
    Build();
    Remove("templates/Menu.xml");
    Remove("pictures/large/sky.svg");
    ASSERT_TRUE(Build().mistakes.empty());
    EXPECT_FALSE(Files().contains("templates/Menu.xml"));
    EXPECT_FALSE(Files().contains("pictures/pages/large/sky.png"));
    EXPECT_EQ(Files().at("pictures/sprites.json").find("sky"), std::string::npos);
}

TEST_F(Builder, TellsEveryMistakeWithFileAndLine) {
    Write("templates/Open.xml", "<object>\n  <Canvas>\n</object>\n");
    Write("templates/notes.txt", "");
    Write("pictures/marks/green.svg", "<svg xmlns=\"http://www.w3.org/2000/svg\"\n width=\"9\" height=\"9\">\n<text>A</text></svg>");
    Write("pictures/marks/car.svg",
          "<svg xmlns=\"http://www.w3.org/2000/svg\">\n<image href=\"model:cars/none\" width=\"9\" height=\"9\"/></svg>");
    Write("pictures/large/sprites.json", "{\n \"sky\": {\"border\": [900, 0, 0, 0]},\n \"moon\": {}\n}");
    Write("fonts/fonts.json", "{\n\"families\": [\n}");
    Write("models/cars/cart.json", "{\n\"colour\": 3\n}");
    Write("models/parts/PRT_COMMON_RS_00000001.json", "{\n\"piece\": \"Spoiler\",\n\"wing\": 1}");
    Write("props/cart.json", "{\n\"Body\": {\"pices\": []}}");
    Write("scenes/Yard.xml", "<scene> <object> <Cart m_Model=\"cars/cart\"/> </object> </scene>");

    Names told;
    const std::string start = (m_Folder / "content/").string();
    for (const content::Mistake& mistake : Build().mistakes) {
        ASSERT_TRUE(mistake.text().starts_with(start)) << mistake.text();
        told.push_back(mistake.text().substr(start.size()));
    }
    ASSERT_EQ(told.size(), 10u);
    EXPECT_TRUE(told[0].starts_with("fonts/fonts.json:3: syntax error")) << told[0];
    EXPECT_TRUE(told[1].starts_with("models/cars/cart.json:2: colour ")) << told[1];
    EXPECT_EQ(told[2], "models/parts/PRT_COMMON_RS_00000001.json:3: unknown field wing");
    EXPECT_EQ(told[3], "pictures/large/sprites.json:2: sky: border needs 4 numbers within the picture");
    EXPECT_EQ(told[4], "pictures/large/sprites.json:3: moon: no picture has this name");
    EXPECT_EQ(told[5], "pictures/marks/car.svg:2: there is no model cars/none");
    EXPECT_EQ(told[6], "pictures/marks/green.svg:3: text has to be outlines");
    EXPECT_EQ(told[7], "props/cart.json:2: Body: unknown field pices");
    EXPECT_TRUE(told[8].starts_with("templates/Open.xml:3: ")) << told[8];
    EXPECT_EQ(told[9], "templates/notes.txt: only .xml files belong here");
}

TEST_F(Builder, TwoPicturesOfOneNameAreAMistake) {
    Write("pictures/marks/red.png", "");
    const std::vector<content::Mistake> mistakes = Build().mistakes;
    ASSERT_EQ(mistakes.size(), 1u);
    EXPECT_TRUE(mistakes[0].what.starts_with("has the name of ")) << mistakes[0].text();
}

TEST_F(Builder, ToldMistakesAreToldAgainUntilMended) {
    Build();
    const std::map<std::string, std::string> sound = Files();
    Write("templates/Menu.xml", "<object>");
    EXPECT_EQ(Build().mistakes.size(), 1u);
    EXPECT_EQ(Build().mistakes.size(), 1u);
    EXPECT_EQ(Files(), sound);
    Write("templates/Menu.xml", "<object name=\"Menu\"/>");
    EXPECT_TRUE(Build().mistakes.empty());
    EXPECT_EQ(Files(), sound);
}
