/*
 * Checks how labels turn text into quads, sizes and line breaks, and how fonts supply their
 * letters. Most tests change one label and ask for its mesh or preferred size straight away, since
 * neither needs a frame to have run; others lay out text without a label. Frames matter where the
 * shared page of letters fills up and labels already drawn have to follow.
 */
#include "engine/files/Files.h"
#include "engine/interface/text/Fonts.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Text.h"
#include "tests/engine/files/TemporaryFolder.h"
#include "tests/engine/interface/InterfaceFixture.h"

using namespace engine;

namespace {

// The label is 400 x 200 with letters 40 high, so ten full-width letters fill one line exactly.
// Many numbers below rest on this.
class Labels : public InterfaceFixture {
protected:
    Ref<SceneObject> canvas = Show(R"(<object name="Canvas"><Canvas/></object>)");
    Ref<Label> label = Show(R"(<object name="Text" rect="center 0 0 400 200"><Label size="40"/></object>)", canvas)->Get<Label>();

    /// One letter for each quad: x where something is seen, . where it is empty.
    std::string Quads() {
        std::vector<CanvasVertex> mesh;
        label->BuildMesh(mesh);
        std::string seen;
        // Vertices 0 and 3 are opposite corners of a quad. Where they coincide the quad has no
        // area and nothing is seen.
        for (size_t i = 0; i < mesh.size(); i += 6) seen += mesh[i].position == mesh[i + 3].position ? '.' : 'x';
        return seen;
    }
};

// Each character of the text has its quad, also those of tags, spaces and line breaks, which are
// empty. So the quad of a letter can be found by its index in the text. Tags that are unknown, not
// closed or wrongly nested are shown as ordinary letters.
TEST_F(Labels, CharacterKIsQuadK) {
    const std::pair<const char*, const char*> cases[] = {
        {"", ""},
        {"夜 a\nb", "x.x.x"},
        {"<b>太</b>字", "...x....x"},
        {"<color=#ff0000><size=20>a</size>b</color>", "........................x.......x........"},
        {"<b>a", "xxxx"},                                     // not closed
        {"a</b>", "xxxxx"},
        {"<u>a</u>", "xxxxxxxx"},                             // unknown
        {"<color=rot>a</color>", "xxxxxxxxxxxxxxxxxxxx"},
        {"<b><i>a</b></i>", "...xxxx....xxxx"},               // wrongly nested: the outer one counts
        {"1 < 2 > 0", "x.x.x.x.x"},
    };
    for (const auto& [text, quads] : cases) {
        label->text(text);
        EXPECT_EQ(Quads(), quads) << text;
    }
    label->text("<color=#ff0000>赤</color>白");
    std::vector<CanvasVertex> mesh;
    label->BuildMesh(mesh);
    // The opening tag is 15 characters long, so the red letter is quad 15.
    EXPECT_EQ(mesh[15 * 6].colour, Colour8(255, 0, 0));
    EXPECT_EQ(mesh.back().colour, Colour8(255, 255, 255));
}

TEST_F(Labels, LettersLargerThanThePageCostNothing) {
    // Lets the first use of fonts and canvases pass before the clock starts.
    Settle();
    const clock_t began = clock();
    label->text("<size=9999>峠道夜風車灯走星月雨</size>");
    // 11 characters of the opening tag, 10 letters and 7 of the closing tag: letters too large for
    // the page keep their quads but leave them empty.
    EXPECT_EQ(Quads(), std::string(28, '.'));
    EXPECT_LT(double(clock() - began) / CLOCKS_PER_SEC, 0.25);
}

TEST_F(Labels, CountsLinesWithoutBeingShown) {
    const float line = label->preferredHeight();
    EXPECT_NEAR(line, 58, 3);
    // An empty text is still one line high, and a line break at the end starts another line, so
    // a\n counts as two.
    for (const auto& [text, lines] : {std::pair("", 1), {"a", 1}, {"\n\n", 3}, {"a\n", 2}}) {
        label->text(text);
        EXPECT_FLOAT_EQ(label->preferredHeight(), line * float(lines)) << text;
    }
    label->text("十文字がここにある。");
    // Ten letters of 40 units. At a width of 200 five of them fit, which makes two lines, and
    // doubling the line spacing makes these as high as four.
    EXPECT_NEAR(label->preferredWidth(), 400, 0.5f);
    label->wrap(true);
    AreaOf(label->object()).width(200);
    EXPECT_FLOAT_EQ(label->preferredHeight(), line * 2);
    Animate(label, "lineSpacing", 2);
    EXPECT_FLOAT_EQ(label->preferredHeight(), line * 4);
    label->enabled(false);
    // A disabled label asks for no room at all, so layouts close the gap.
    EXPECT_EQ(label->preferredWidth(), 0);
    EXPECT_EQ(label->preferredHeight(), 0);
}

TEST_F(Labels, BreakLinesByStrictJapaneseRules) {
    // In lines of five letters; a | stands where the next line begins.
    const std::pair<const char*, const char*> cases[] = {
        {"峠の夜は静かだ", "峠の夜は静|かだ"},          {"峠の夜は「雨」だ", "峠の夜は|「雨」だ"},
        {"あいうえお。かき", "あいうえ|お。かき"},      {"あいうえちょっと", "あいうえ|ちょっと"},
        {"あいうえスーパー", "あいうえ|スーパー"},      {"あ\nいうえおかき", "あ\n|いうえおか|き"},
        {"ab cdefghijklmnopq", "ab |cdefghijkl|mnopq"},
    };
    TextStyle style;
    style.size = 20;
    for (const auto& [text, broken] : cases) {
        // Letters of 20 in a room of 100 give five to a line. An opening bracket may not end a
        // line, and a full stop, a small kana or a long vowel mark may not begin one, so the
        // letter before moves down with them. A Latin word is split just where it is longer than a
        // line.
        const TextLayout lines(ShapedText(text, style), 100);
        std::u32string shown = ToCodePoints(text);
        // Goes from the last line back to the second, so that a mark put in does not shift the
        // places still to come. Code points are used because lines count letters, not bytes.
        for (size_t i = lines.lines.size(); i-- > 1;) shown.insert(lines.lines[i].first, U"|");
        EXPECT_EQ(FromCodePoints(shown), broken);
    }
}

TEST_F(Labels, BreakBetweenPhrasesWhereTheyAreRead) {
    TextStyle style;
    style.size = 20;
    style.phrases = true;
    struct Case {
        const char* text;
        float room;
        size_t second;                                        // its first letter
    };
    // More letters would fit than are taken: 120 has room for six of 峠の王をやぶった, but the line ends
    // after the fourth, where the phrase ends, instead of in the middle of the verb.
    for (const auto& [text, room, second] : {Case{"よい場所で再実行してください。", 240, 10},
                                             {"峠の王をやぶった", 120, 4},
                                             {"バトルで3位になりました", 190, 4},
                                             {"この先も最速申請中", 160, 6},
                                             {"通信に失敗しました。電波の良いところで。", 280, 10},
                                             {"良いところで、もう一度お試しください。", 280, 11},
                                             {"時刻がずれている。", 145, 3},
                                             {"タイヤ柄「白文字」", 150, 4},
                                             {"あと一つで満タンです。", 130, 5},
                                             {"この道を走るのは夜。", 180, 4}}) {
        const TextLayout lines(ShapedText(text, style), room);
        // Has to stop this test if there is no second line, because the next check reads it.
        ASSERT_EQ(lines.lines.size(), 2u) << text;
        EXPECT_EQ(lines.lines[1].first, second) << text;
    }
}

TEST_F(Labels, ShrinkToFitAndThenEndInDots) {
    const auto height = [&] {
        std::vector<CanvasVertex> mesh;
        label->BuildMesh(mesh);
        return mesh[3].position.y - mesh[0].position.y;
    };
    label->text("国国国国国国国国国国");
    const float full = height();
    // The smallest size allowed. The text fits at 40, so nothing shrinks yet.
    Animate(label, "fit", 20);
    EXPECT_NEAR(height(), full, 0.1f);
    AreaOf(label->object()).width(300);
    // Ten letters in 300 units are 30 each, three quarters of 40.
    EXPECT_NEAR(height(), full * 0.75f, 1.5f);
    AreaOf(label->object()).width(100);
    // They would have to be 10 high now, but the limit of 20 holds. Five quads of 20 fill the
    // width, and the rest stay empty.
    EXPECT_NEAR(height(), full * 0.5f, 1.5f);
    EXPECT_EQ(Quads(), "xxxxx.....");
    // With wrapping the same letters take two lines of five at 20, and the box is high enough for
    // both, so nothing is cut.
    label->wrap(true);                                        // 20 units high, ten lines' room
    EXPECT_EQ(Quads(), "xxxxxxxxxx");
}

TEST_F(Labels, StandOnWholePixelsInTheMiddle) {
    label->text("H");
    label->align(Alignment::Center);
    std::vector<CanvasVertex> mesh;
    label->BuildMesh(mesh);
    for (const CanvasVertex& vertex : mesh) EXPECT_EQ(Vector2(vertex.position), glm::round(Vector2(vertex.position)));
    // The sum of opposite corners is twice the distance of the middle from 0. Rounding to whole
    // pixels may shift it by half a pixel here, and by a whole one across.
    EXPECT_NEAR(mesh[0].position.y + mesh[3].position.y, 0, 1.01f);
    EXPECT_NEAR(mesh[0].position.x + mesh[3].position.x, 0, 2.01f);
}

TEST_F(Labels, FindRareLettersInOtherFonts) {
    FontFace& black = TheFonts().Find("M PLUS 1", 900);
    // A face that has the letter is kept, weight included. Faces are compared by address, since
    // the same one is shared by all who ask for it.
    EXPECT_EQ(&TheFonts().FaceFor(U'峠', black), &black);
    FontFace& rare = TheFonts().FaceFor(U'鷗', TheFonts().Find("M PLUS 1", 500));
    EXPECT_TRUE(rare.Has(U'鷗'));
    // An unknown family gives the default one instead of failing.
    EXPECT_EQ(&TheFonts().Find("no such font", 500), &TheFonts().Find("M PLUS 1", 500));
}

// Works on a font list of its own in a temporary folder. None of the font files it names exist
// there, so weights have to come from the list alone.
TEST(PackagedFonts, AreFoundByFamilyAndNearestWeight) {
    const TemporaryFolder folder;
    Files::Write(folder.path / "fonts.json", R"({"families": [
        {"name": "Plain", "faces": [{"file": "a.otf", "weight": 500}, {"file": "b.otf", "weight": 900}]},
        {"name": "Broken", "faces": [{"file": "missing.otf", "weight": 500}]}], "fallbacks": ["Plain"]})");
    MuteLog(true);
    Fonts fonts(folder.path);
    // 600 is 100 away from 500 and 300 from 900; for 800 it is the other way round.
    EXPECT_EQ(fonts.Find("Plain", 600).weight(), 500);
    EXPECT_EQ(fonts.Find("Plain", 800).weight(), 900);
    FontFace& broken = fonts.Find("Broken", 500);
    // No face can supply the letter, not even the fallback, so the one asked for is returned.
    EXPECT_EQ(&fonts.FaceFor(U'a', broken), &broken);
    EXPECT_GT(broken.lineHeight(), 1);                        // texts keep their lines without letters
    MuteLog(false);
    TakeLog();
}

TEST_F(Labels, TakeWordsFromTheGame) {
    // The lookup is static and shared by all labels, so it is taken away again at the end;
    // otherwise it would reach into later tests.
    Label::words() = [](const std::string& key) { return key == "Menu.start" ? "発進" : "?"; };
    const auto button = Show(R"(<object name="Text"><Label word="Menu.start"/></object>)", canvas)->Get<Label>();
    EXPECT_EQ(button->text(), "発進");
    // Setting a text directly replaces the word. A copy must then keep the text and not look the
    // word up again, while after setting the word anew a copy shows its translation.
    button->text("停止");
    EXPECT_EQ(button->text(), "停止");
    EXPECT_EQ(Instantiate(button, canvas)->text(), "停止");
    button->word("Menu.start");
    EXPECT_EQ(Instantiate(button, canvas)->text(), "発進");
    Label::words() = nullptr;
}

TEST_F(Labels, StayReadableWhenThePageOfLettersIsFull) {
    label->text("宵");
    const auto filler = Show(R"(<object name="Text"><Label size="400"/></object>)", canvas)->Get<Label>();
    Settle();
    // The age goes up when the page of letters is emptied. From then on texture coordinates from
    // before point to the wrong places.
    const uint32_t age = TheFonts().glyphs().age();
    char32_t kanji = U'一';
    while (TheFonts().glyphs().age() == age) {
        // Three new letters of size 400 each time fill the page quickly. Values in braces are
        // evaluated from left to right, so the letters follow each other. The check below ends the
        // loop if the page is never emptied.
        filler->text(FromCodePoints(std::u32string{kanji++, kanji++, kanji++}));
        engine.Frame(0.01);
        ASSERT_LT(kanji, U'丂' + 1000);
    }
    for (const auto& shown : {label, filler}) {               // also the one in whose midst the page was emptied
        // A copy, because building the mesh again overwrites it. Equal coordinates show that the
        // mesh on screen already belonged to the new page, in the very frame in which it was
        // emptied.
        const auto before = shown->mesh();
        shown->MarkMesh();                                    // built anew it finds its letters at the same places
        engine.Frame(0.01);
        for (size_t i = 0; i < before.size(); ++i) EXPECT_EQ(shown->mesh()[i].uv, before[i].uv);
    }
    // Putting the letters back must not fill the page again, or each label would push out the
    // others.
    EXPECT_EQ(TheFonts().glyphs().age(), age + 1);
}

TEST_F(Labels, GrowTheBoxTheyAreIn) {
    const auto box = Show(
        R"(<object name="Box" rect="top 0 0 400 10"> <ColumnLayout padding="0 10 0 10" stretch="across"/> <FitToContent height="preferred"/>
        <object name="Text"><Label size="40" wrap="true" text="十文字がここにある。"/></object> <object name="Foot" rect="center 0 0 10 100"/> </object>)",
        canvas);
    const float line = label->preferredHeight();
    // 10 above, 10 below and 100 for the foot make 120, and the text adds its lines. The height is
    // asked for without a frame in between, so the layout has to catch up by itself.
    EXPECT_FLOAT_EQ(Area::Of(*box)->height(), 120 + line);
    box->Child("Text")->Get<Label>()->text("十文字がここにある。それと次の行。");
    EXPECT_FLOAT_EQ(Area::Of(*box)->height(), 120 + line * 2);
    Area::Of(*box)->width(200);
    // 17 letters take two lines of ten, but four lines of five when the box is 200 wide. The width
    // has to reach the text before its height is measured.
    EXPECT_FLOAT_EQ(Area::Of(*box)->height(), 120 + line * 4);
}

TEST_F(Labels, EvenDigitsStandStill) {
    // A 1 is usually narrower than an 8. With this on, both take the same room, so a running
    // counter does not make its neighbours jump.
    Animate(label, "evenDigits", true);
    label->text("111");
    const float narrow = label->preferredWidth();
    label->text("888");
    EXPECT_FLOAT_EQ(label->preferredWidth(), narrow);
}

} // namespace
