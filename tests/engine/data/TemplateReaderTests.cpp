/*
 * Checks how XML templates become scene objects with components, and how mistakes in them are
 * told. SetUp registers the component classes under their tag names and gives the reader an open
 * function that serves template texts from the files map. Read() then takes a text under the name
 * test.xml; attributes and child elements are matched with the names listed in fields(), and calls
 * with those in operations(). Tests look at the objects returned, at a copy made by Instantiate,
 * or at the text of the mistakes.
 */
#include "engine/core/Engine.h"
#include "engine/core/Layers.h"
#include "engine/data/TemplateReader.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

enum class Align : uint8_t { Left, Centre, Right };
// The words stand in the order of the values, so centre is 1 and align="1" means the same. The
// function is found through the type of its argument, so it has to stay in the namespace of Align.
constexpr std::array<std::string_view, 3> EnumWords(Align) { return {"left", "centre", "right"}; }

class Caption : public Component {
public:
    std::string word;
    int size = 20;
    Align align = Align::Left;
    Colour8 colour;
    void fields(Fields& f) override {
        Component::fields(f);
        f("word", word)("size", size)("align", align)("colour", colour);
    }
};

class Knob : public Component {
public:
    Signal<> onClick;
    bool interactable = true;
    void fields(Fields& f) override {
        Component::fields(f);
        f("interactable", interactable)("onClick", onClick);
    }
};

class Screen : public Component {
public:
    // A plain record and no component: it is filled from an element such as mainTab, or from the
    // items of a list.
    struct Tab {
        Ref<Knob> knob;
        int kind = 0;
        std::vector<std::string> words;
        void fields(Fields& f) { f("knob", knob)("kind", kind)("words", words); }
    };
    // The type of the field decides what a name like @Price gives: the object itself here, its
    // Caption component in the field below.
    Ref<SceneObject> box;
    Ref<Caption> price;
    std::vector<Ref<Caption>> captions;
    std::vector<Colour> colours;
    std::vector<Vector2> places;
    std::vector<Tab> tabs;
    Tab mainTab;
    Curve curve;
    std::string heard;
    void fields(Fields& f) override {
        Component::fields(f);
        f("box", box)("price", price)("captions", captions)("colours", colours)("places", places);
        f("tabs", tabs)("mainTab", mainTab)("curve", curve);
    }
    void operations(Operations& o) override {
        // The names a template can call. ShowTab gets its number from the attribute with.
        o("OnDecide", [this] { heard += "decide "; })("ShowTab", [this](int tab) { heard += "tab" + std::to_string(tab); });
    }
};

// The parameter label reaches the word of the Caption inside the object Caption, two levels down.
// That object is inactive and its size is 40, which both hold in a use that says nothing else.
const char* button = R"(
<object name="Button" tag="control">
  <parameter name="label" sets="@Caption.word"/>
  <Knob interactable="false"/>
  <object name="Box"> <object name="Caption" active="false"> <Caption size="40" align="centre"/> </object> </object>
</object>)";

class TemplateReaderTest : public testing::Test {
protected:
    // Declared first and so destroyed last, after the reader and the files.
    Engine engine;
    TemplateReader reader;
    std::map<std::string, std::string, std::less<>> files{{"widgets/Button", button}};

    void SetUp() override {
        NamedClasses().Add<Caption>();
        NamedClasses().Add<Knob>();
        NamedClasses().Add<Screen>();
        // An empty Source means that there is no such template. The second part is the name under
        // which mistakes are told, as in Loop:2.
        reader.open = [this](std::string_view path) {
            const auto found = files.find(path);
            return found == files.end() ? TemplateReader::Source() : TemplateReader::Source{found->second, found->first};
        };
    }
    Ref<SceneObject> Read(const std::string& text) { return reader.Read({text, "test.xml"}); }
};

} // namespace

TEST_F(TemplateReaderTest, BuildsObjectsAndTheirFields) {
    // References may point forward: price names an object that comes further down. Blanks part the
    // entries of a list, but commas part those of places and curve, which take two numbers each.
    const auto root = Read(R"(
<object name="Menu" layer="UI" position="1 2 3" rotation="0 90 0" scale="2 2 2">
  <Screen box="@." price="@Price" captions="@Price @Other" colours="#ffffff #ff004e" places="1 2, 3 4" curve="0 0, 1 5">
    <mainTab knob="@Decide" kind="7"/>
    <tabs>
      <item knob="@Decide" kind="1" words="a b"/>
      <item kind="2"> <words> <item>two words</item> </words> </item>
    </tabs>
  </Screen>
  <object name="Price" layer="3"> <Caption align="right" colour="#102030" enabled="false"/> <Knob/> <object name="Below"/> </object>
  <object name="Other"> <Caption align="1" word="&lt;b&gt;"/> </object>
  <object name="Decide"> <Knob/> </object>
</object>)");
    const auto screen = root->Get<Screen>();
    EXPECT_EQ(root->position(), Vector3(1, 2, 3));
    EXPECT_NEAR(root->angles().y, 90, 0.001);
    EXPECT_EQ(screen->box, root);
    EXPECT_EQ(screen->price, root->Child("Price")->Get<Caption>());
    EXPECT_EQ(screen->price->align, Align::Right);
    EXPECT_EQ(screen->price->colour, Colour8(0x10, 0x20, 0x30));
    EXPECT_FALSE(screen->price->enabled());
    ASSERT_EQ(screen->captions.size(), 2u);
    EXPECT_EQ(screen->captions[1]->word, "<b>");
    EXPECT_EQ(screen->colours[1], Colour(Colour8(255, 0, 0x4e)));
    EXPECT_EQ(screen->places, (std::vector{Vector2(1, 2), Vector2(3, 4)}));
    EXPECT_EQ(screen->curve.At(1), 5);
    EXPECT_EQ(screen->mainTab.kind, 7);
    ASSERT_EQ(screen->tabs.size(), 2u);
    EXPECT_EQ(screen->tabs[0].knob, root->Child("Decide")->Get<Knob>());
    EXPECT_EQ(screen->tabs[0].words, (std::vector<std::string>{"a", "b"}));
    // An attribute is split at blanks, so a text that contains one needs an item element of its
    // own.
    EXPECT_EQ(screen->tabs[1].words, (std::vector<std::string>{"two words"}));
    EXPECT_EQ(root->layer(), LayerNumber("UI"));
    // Other names no layer and takes that of its parent, just as Below takes 3 from Price.
    EXPECT_EQ(root->Child("Other")->layer(), LayerNumber("UI"));
    EXPECT_EQ(root->Child("Price/Below")->layer(), 3);
    EXPECT_FALSE(Find<Screen>());                             // a template is in no scene
}

TEST_F(TemplateReaderTest, UsedTemplatesAreChangedWhereTheyAreUsed) {
    // Inside use, Knob and Caption change what the template has, while Screen and New are added.
    // Caption is found although Box, which lies between, is not named. The last use spells the
    // path in other letters: open knows only the exact spelling, so it relies on the template
    // already read for the use before it.
    const auto root = Read(R"(
<object name="Menu" layer="UI">
  <Screen price="@Decide/Caption"/>
  <use template="widgets/Button" name="Decide" label="Buttons.ok">
    <Knob> <onClick call="@Menu.OnDecide"/> <onClick call="@Menu.ShowTab" with="2"/> </Knob>
    <Screen/>
    <object name="Caption"> <Caption size="52"/> </object>
    <object name="New"/>
  </use>
  <use template="Widgets/button"/>
</object>)");
    const auto menu = Instantiate(root);
    const auto knob = menu->Child("Decide")->Get<Knob>();
    const auto caption = menu->Child("Decide/Box/Caption");
    EXPECT_FALSE(knob->interactable);
    EXPECT_EQ(caption->Get<Caption>()->size, 52);
    EXPECT_EQ(caption->Get<Caption>()->align, Align::Centre);
    EXPECT_EQ(caption->Get<Caption>()->word, "Buttons.ok");
    // The reference has to lead to the caption in the copy, not back to the one in the template.
    EXPECT_EQ(menu->Get<Screen>()->price, caption->Get<Caption>());
    EXPECT_EQ(caption->layer(), LayerNumber("UI"));
    EXPECT_FALSE(caption->activeSelf());
    EXPECT_TRUE(menu->Child("Decide/New") && menu->Child("Decide")->Get<Screen>());
    // The changes of the first use must not show in the second: the size is 40 again and the word
    // empty.
    EXPECT_EQ(menu->Child("Button/Box/Caption")->Get<Caption>()->size, 40);
    EXPECT_EQ(menu->Child("Button/Box/Caption")->Get<Caption>()->word, "");

    knob->onClick.Add([&] { menu->Get<Screen>()->heard += " listener"; });
    knob->onClick.Raise();
    // Calls written in the template come before listeners added in code, and in the order of their
    // elements.
    EXPECT_EQ(menu->Get<Screen>()->heard, "decide tab2 listener");
}

TEST_F(TemplateReaderTest, AVariantKeepsTheParameters) {
    // Adds a parameter to those of Button, whose label still works through Big. The path gives the
    // object as @./Caption, then the component Caption, then the field size.
    files["Big"] = R"(<use template="widgets/Button" name="Big"> <parameter name="size" sets="@./Caption.Caption.size"/> </use>)";
    const auto caption =
        Read(R"(<object name="Menu"> <use template="Big" label="a" size="90"/> </object>)")->Child("Big/Box/Caption")->Get<Caption>();
    EXPECT_EQ(caption->word, "a");
    EXPECT_EQ(caption->size, 90);
}

TEST_F(TemplateReaderTest, MistakesAreToldWithFileAndLine) {
    // Unless the reader notices that Loop is still being read, it would go on inside itself
    // without end.
    files["Loop"] = "<object name=\"Loop\">\n<use template=\"Loop\"/></object>";
    files["Broken"] = "<object name=\"Broken\">\n\n<Caption siz=\"1\"/></object>";
    struct Case {
        const char* parts;                                    // from line 2 on
        const char* mistake;
    };
    const Case cases[] = {
        {"<Captain/>", "test.xml:2: there is no component Captain in any Classes.cpp"},
        {"<Caption\n\n  siz=\"1\"/>", "test.xml:4: Caption has no field siz"},
        {"<Caption size=\"1px\"/>", "test.xml:2: \"1px\" is no whole number that fits"},
        {"<Caption align=\"middle\"/>", "test.xml:2: \"middle\" is no number and none of left, centre, right"},
        {"<Screen price=\"@None\"/>", "test.xml:2: no object of this file is called None"},
        {"<Screen price=\"@A\"/> <object name=\"A\"/>", "test.xml:2: A has no component that fits"},
        {"<Screen box=\"@A\"/> <object name=\"A\"/> <object name=\"A\"/>", "test.xml:2: several objects of this file are called A"},
        {"<Screen> <tabs>\n<item knd=\"1\"/> </tabs> </Screen>", "test.xml:3: item has no field knd"},
        {"<Screen/> <Knob> <onClick call=\"@Menu.OnDecid\"/> </Knob>", "test.xml:2: Menu has no operation OnDecid"},
        {"<object nam=\"A\"/>", "test.xml:2: object has no attribute nam"},
        {"<object position=\"1 2\"/>", "test.xml:2: \"1 2\" is no position"},
        {"<use template=\"widgets/Button\"\nlabl=\"A\"/>", "test.xml:3: widgets/Button has no attribute labl"},
        {"<use template=\"None\"/>", "test.xml:2: there is no template None"},
        {"<use template=\"Loop\"/>", "Loop:2: the template Loop uses itself"},
        {"<use template=\"Broken\"/>", "Broken:3: Caption has no field siz"},
        {"<Caption>\n<object></Caption>", "test.xml:3: Start-end tags mismatch"},
    };
    for (const Case& c : cases) {
        try {
            // With no onMistake set, the first mistake is thrown as a TextError and ends the
            // reading.
            Read("<object name=\"Menu\">\n" + std::string(c.parts) + "\n</object>");
            ADD_FAILURE() << c.parts;
        } catch (const TextError& error) {
            // One side is a std::string, so that the texts are compared and not two pointers.
            EXPECT_EQ(error.what(), std::string(c.mistake));
        }
    }
}

TEST_F(TemplateReaderTest, ReadsOnAfterAMistakeIfSomebodyListens) {
    std::vector<std::string> mistakes;
    reader.onMistake = [&](const std::string& mistake) { mistakes.push_back(mistake); };
    const auto root = Read("<object name=\"Menu\">\n<Caption siz=\"1\" size=\"5\"/>\n<Nothing/>\n<object name=\"Last\"/></object>");
    EXPECT_EQ(mistakes, (std::vector<std::string>{"test.xml:3: there is no component Nothing in any Classes.cpp",
                                                  "test.xml:2: Caption has no field siz"}));
    // One unknown attribute does not cost the others on its tag.
    EXPECT_EQ(root->Get<Caption>()->size, 5);
    EXPECT_TRUE(root->Child("Last"));
}

TEST_F(TemplateReaderTest, ReadsRecords) {
    struct State {
        std::string name;
        float speed = 1;
        void fields(Fields& f) { f("name", name)("speed", speed); }
    };
    struct Machine {
        std::vector<State> state;
        std::vector<int> counts;
        void fields(Fields& f) { f("state", state)("counts", counts); }
    } machine;
    // Fills machine in place, with no scene object involved. The list state is given as repeated
    // elements of its own name, without item elements around the entries; the first entry names no
    // speed and keeps 1.
    ReadRecord({R"(<machine counts="1 2"> <state name="Hidden"/> <state name="Shown" speed="2"/> </machine>)", "machine.xml"},
               FieldValue::Of(machine));
    ASSERT_EQ(machine.state.size(), 2u);
    EXPECT_EQ(machine.state[1].name, "Shown");
    EXPECT_EQ(machine.state[1].speed, 2);
    EXPECT_EQ(machine.counts, (std::vector{1, 2}));
}
