#include "engine/files/Files.h"
#include "engine/run/FullEngine.h"
#include "game/Classes.h"
#include "tests/engine/files/TemporaryFolder.h"
#include "tools/content_check/ContentCheck.h"
#include "tools/content_check/WordCheck.h"
#include <gtest/gtest.h>

using namespace engine;

namespace {

/// Content that is wrong in every way the game would stumble over; what is told, file by file.
TEST(ContentCheckTest, TellsWhatNothingAnswersTo) {
    const std::vector<std::pair<std::string, std::string>> files{
        {"clips/come.xml",
         "<clip length=\"1\">\n<curve field=\"CanvasGroup.alpha\">0 0</curve>\n<curve object=\"Box\" field=\"active\">0 1</curve>\n"
         "<event at=\"1\" call=\"Gone\"/>\n<event at=\"0.5\" call=\"Half\"/>\n</clip>"},
        {"machines/gate.xml", "<machine>\n<layer>\n<state name=\"A\" clip=\"come\"/>\n</layer>\n</machine>"},
        {"machines/lift.xml", "<machine>\n<layer>\n<state name=\"A\" clip=\"goo\"/>\n</layer>\n</machine>"},
        {"master/CarMaster.json",
         "{\"rows\": [\n{\"id\": \"CAR_1\", \"_engineSeId\": \"Loud\"},\n{\"id\": \"CAR_2\", \"_engineSeId\": \"Louder\"}]}"},
        {"courses/Road.txt", "race 96\nstraight 160\n"},
        {"master/StageMaster.json",
         "{\"rows\": [\n{\"id\": \"STG_1\", \"_objectId\": \"Road\", \"_raceLength\": 96},\n"
         "{\"id\": \"STG_2\", \"_objectId\": \"Road\", \"_raceLength\": 104},\n{\"id\": \"STG_3\", \"_objectId\": \"Rod\"},\n"
         "{\"id\": \"STG_4\", \"_objectId\": \"Road\", \"_raceLength\": 96, \"_speedDownCurve\": [20]}]}"},
        {"notices/opening.txt", "date: 24.12.2026\ntype: news\ntitle: 夜\n"},
        {"records/Mixer.xml", "<Mixer\n loudnes=\"1\"/>"},
        {"records/Mixxer.xml", "<Mixxer/>"},
        {"scenes/Menu.xml",
         "<scene>\n<object name=\"Gate\">\n<CanvasGroup/>\n<Animator machine=\"gate\"/>\n</object>\n<use template=\"Gatte\"/>\n</scene>"},
        {"templates/Door.xml",
         "<object>\n<Label word=\"Buttons.buttonOK\"/>\n<Label word=\"Buttons.buttonOkay\"/>\n<Image sprit=\"\"/>\n<Image "
         "sprite=\"none\"/>\n"
         "<Button>\n<onClick call=\"@Other.Open\"/>\n</Button>\n<Buton/>\n</object>"},
        {"templates/Wall.xml", "<object>\n<Image>\n</object>"},
    };
    const TemporaryFolder temporary;
    const std::filesystem::path folder = temporary.path / "content";
    for (const auto& [path, text] : files) Files::Write(folder / path, text);
    for (const char* bundle : {"cars/car_1", "engineseclips/loud"}) Files::Write(temporary.path / "content.downloads/Android" / bundle, "");
    MuteLog(true);
    FullEngine engine({.data = folder});
    game::AddAllClasses();
    content::ContentCheck check(folder);
    check.CheckAll();
    MuteLog(false);

    std::string told;
    for (const content::Mistake& mistake : check.mistakes()) told += mistake.text().substr(folder.string().size() + 1) + "\n";
    EXPECT_EQ(told, R"(clips/come.xml:3: there is no Box below Gate in scenes/Menu.xml
clips/come.xml:4: there is no operation Gone at Gate in scenes/Menu.xml
clips/come.xml:5: there is no operation Half at Gate in scenes/Menu.xml
machines/lift.xml:3: there is no clip goo
master/CarMaster.json:3: there is no _engineSeId Louder
master/CarMaster.json:3: there is no shape of CAR_2
master/StageMaster.json:3: no race ends there in courses/Road.txt
master/StageMaster.json:4: there is no course Rod
master/StageMaster.json:5: this race has 0 curves
notices/opening.txt: a notice begins with its date, its type and its title
records/Mixer.xml:2: Mixer has no field loudnes
records/Mixxer.xml: there is no class Mixxer
scenes/Menu.xml:6: there is no template Gatte
templates/Door.xml:3: there is no word Buttons.buttonOkay
templates/Door.xml:4: Image has no field sprit
templates/Door.xml:5: there is no asset none that fits
templates/Door.xml:7: no object of this file is called Other
templates/Door.xml:9: there is no component Buton in any Classes.cpp
templates/Wall.xml:3: Start-end tags mismatch
)");
}

TEST(ContentCheckTest, EveryWordHasOneTextAndEveryTextAWord) {
    std::vector<std::string> told;
    for (const auto& [line, text] :
         content::CheckWordTable("Key\tEnglish\tJapanese\n\nButtons.buttonOK\tOK\tOK\nButtons.buttonNo\tNo\t\n"
                                 "Buttons.buttonYes\tYes\nButtons.buttonMaybe\tMaybe\tたぶん\nButtons.buttonOK\tOK\tOK\n")) {
        if (line > 0) told.push_back(std::to_string(line) + ": " + text);
        else if (text.ends_with("Buttons.buttonCancel") || text.ends_with("Buttons.buttonOK")) told.push_back(text);
    }
    EXPECT_EQ(told, (std::vector<std::string>{
                        "4: Buttons.buttonNo has no Japanese text",
                        "5: Buttons.buttonYes has 2 columns, not 3",
                        "6: nothing shows the word Buttons.buttonMaybe",
                        "7: Buttons.buttonOK has a text in line 3 already",
                        "there is no text for Buttons.buttonCancel",
                    }));
}

} // namespace
