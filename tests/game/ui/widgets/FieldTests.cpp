/*
 * Builds each widget from a short piece of markup and drives it through its own methods or the
 * handlers of its buttons and sliders. References such as "@Less" tie a field of the widget to the
 * object of that name. Widgets that edit a value get it through functions that read and write
 * locals of the test, so those locals show directly what the widget has done. Frames are run only
 * where something depends on time or layout.
 */
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/Slider.h"
#include "engine/interface/text/Label.h"
#include "game/ui/widgets/fields/HSVColorPicker.h"
#include "game/ui/widgets/fields/LevelProgressField.h"
#include "game/ui/widgets/fields/RayCastController.h"
#include "game/ui/widgets/fields/SlideTitleField.h"
#include "game/ui/widgets/fields/SpecifyValueField.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "tests/game/ui/widgets/WidgetTest.h"

// The helpers look up paths below shown, so a test has to assign it before it calls them.
class FieldTest : public WidgetTest {
protected:
    std::string TextOf(const char* path) const { return shown->Child(path)->Get<Label>()->text(); }
    // Calls the click handler directly, without a touch that has to hit the button. This also
    // allows a press on a button that is not interactable.
    void Press(const char* path) const { shown->Child(path)->Get<Button>()->OnClick({}); }
    bool CanPress(const char* path) const { return shown->Child(path)->Get<Button>()->interactable(); }
    Ref<SceneObject> shown;
};

TEST_F(FieldTest, AFormatHoldsAsManyValuesAsItsTemplateGives) {
    shown = Show(R"(<object name="Count"> <Label/> 
                      <TextAutoFormat m_Format="{0}/{1}"> <m_Values _intValue="3"/> <m_Values _intValue="10"/> </TextAutoFormat> </object>)");
    const auto text = shown->Get<TextAutoFormat>();
    EXPECT_EQ(text->formattedText(), "3/10");
    // The template holds two values, so the valid indices are 0 and 1. For 2 the trying call
    // returns false and the other one throws.
    EXPECT_FALSE(text->TrySetValue(2, 7));
    EXPECT_THROW(text->SetValue(2, 7), std::out_of_range);
    text->format("{1:N0}");
    EXPECT_EQ(shown->Get<Label>()->text(), "3/10");           // until the next value
    // N0 groups the digits and drops decimals, so 12345 becomes 12,345. The first value no longer
    // appears, as the new format names only index 1.
    text->SetValue(1, 12345);
    EXPECT_EQ(shown->Get<Label>()->text(), "12,345");
}

TEST_F(FieldTest, ButtonsThatWereAllSwitchedOffComeBack) {
    shown = Show(R"(<object> <object name="Once"> <Button/> </object> <object name="Often"> <Button/> </object> </object>)");
    const auto isOn = [&](const char* name) { return shown->Child(name)->Get<Button>()->enabled(); };
    RayCastController::ButtonAllEnableOff();
    EXPECT_FALSE(isOn("Once") || isOn("Often"));
    RayCastController::ButtonAllEnableOn();
    EXPECT_TRUE(isOn("Once") && isOn("Often"));
    // Locks only the button it is given, and only once that has been clicked; the other one stays
    // enabled after its click.
    RayCastController::OnePushRock(shown->Child("Once")->Get<Button>());
    Press("Once");
    Press("Often");
    EXPECT_FALSE(isOn("Once"));
    EXPECT_TRUE(isOn("Often"));
}

TEST_F(FieldTest, AGainClimbsThroughTheLevels) {
    shown = Show(
        R"(<object name="Progress"> <LevelProgressField m_Level="@Level" m_RemainExp="@Need" m_ExpFromGauge="@Now" m_ExpToGauge="@Then"/>
                      <object name="Level"> <Label/> <TextAutoFormat/> </object> <object name="Need"> <Label/> <TextAutoFormat/> </object>
                      <object name="Now"> <Slider/> </object> <object name="Then"> <Slider/> </object> </object>)");
    const auto field = shown->Get<LevelProgressField>();
    const auto need = [](int level) { return 80 + 20 * level; };      // 100, 120, 140
    struct Case {
        int gain, highest;
        float progress;
        const char *level, *need;
        float now, then;
    };
    // Each case starts at level 1 with 50 of 100. A gain of 100 at progress 0.5 has added 50,
    // which fills level 1 and leaves level 2 at 0 with 50 still to come. The sliders hold
    // experience, not a share of it, and Then stops at the end of the level: 100 at progress 0,
    // not 150. At the highest level both are empty, however much is left over.
    for (const Case& c : {Case{100, 10, 0, "1", "100", 50, 100}, Case{100, 10, 1, "2", "120", 50, 50},
                          Case{100, 10, 0.5f, "2", "120", 0, 50}, Case{5000, 3, 1, "3", "140", 0, 0}, Case{0, 10, 1, "1", "100", 50, 50}}) {
        // The same field serves all cases, so Initialize must clear what the previous case left in
        // it.
        field->Initialize(1, 50, c.gain, c.highest, need);
        field->SetProgress(c.progress);
        const std::string which = std::to_string(c.gain) + " at " + std::to_string(c.progress);
        EXPECT_EQ(TextOf("Level"), c.level) << which;
        EXPECT_EQ(TextOf("Need"), c.need) << which;
        EXPECT_EQ(shown->Child("Now")->Get<Slider>()->value(), c.now) << which;
        EXPECT_EQ(shown->Child("Then")->Get<Slider>()->value(), c.then) << which;
    }
}

TEST_F(FieldTest, ACountStaysWithinItsLimits) {
    shown = Show(R"(<object name="Stepper"> <SpecifyValueField reduceButton="@Less" increaseButton="@More" minCount="1"/>
                      <object name="Less"> <Button/> </object> <object name="More"> <Button/> </object> </object>)");
    int count = 1;
    const auto field = shown->Get<SpecifyValueField>();
    for (int showing = 0; showing < 2; ++showing) {           // as a screen that is shown again
        // The second round must replace the handlers and not add to them: with two of each, the
        // first press would take the count from 1 to 3 instead of 2.
        field->SetReduceAndIncreaseButton([&] { return count; }, [&](int value) { count = value; }, [] { return 3; });
        field->InitializeReduceAndIncreaseButton();
    }
    EXPECT_FALSE(CanPress("Less"));
    Press("More");
    EXPECT_EQ(count, 2);
    Press("More");
    EXPECT_FALSE(CanPress("More"));
    // The handler runs although the button is no longer interactable, and the count must still not
    // pass 3.
    Press("More");
    EXPECT_EQ(count, 3);
}

TEST_F(FieldTest, AHeldButtonCountsOn) {
    shown = Show(R"(<object name="Stepper"> <SpecifyValueField reduceButton="@Less" increaseButton="@More"/>
                      <object name="Less"> <Button/> </object> <object name="More"> <Button/> </object> </object>)");
    int count = 0;
    const auto field = shown->Get<SpecifyValueField>();
    field->SetReduceAndIncreaseButton([&] { return count; }, [&](int value) { count = value; }, [] { return 999; });
    field->InitializeReduceAndIncreaseButton();
    // Sends press, release and click in the order of a real touch. The click comes after a long
    // hold too, so the widget has to cope with both.
    const auto hold = [&](const char* path, int frames) {
        const auto button = shown->Child(path)->Get<Button>();
        button->OnPress({});
        Frames(frames);
        button->OnRelease({});
        button->OnClick({});
        Frames(1);
    };
    // Five frames are too short for the repeating to begin, so only one step is counted.
    hold("More", 5);
    EXPECT_EQ(count, 1);                                      // still a tap
    hold("More", 60);
    EXPECT_GT(count, 30);
    // Long enough to run into the maximum of 999, where the counting has to stop.
    hold("More", 600);
    EXPECT_EQ(count, 999);
    // One step down from 999 also shows that the earlier hold is no longer counting up.
    hold("Less", 3);
    EXPECT_EQ(count, 998);
}

TEST_F(FieldTest, TitlesLieInARing) {
    shown = Show(
        R"(<object name="Titles"> <SlideTitleField m_LButton="@Left" m_RButton="@Right" m_Title="@Here" m_LTitle="@Before" m_RTitle="@After"/>
                      <object name="Left"> <Button/> </object> <object name="Right"> <Button/> </object>
                      <object name="Here"> <Label/> </object> <object name="Before"> <Label/> </object>
                      <object name="After"> <Label/> </object> </object>)");
    int index = 0, count = 5;
    const auto field = shown->Get<SlideTitleField>();
    field->Initialize(
        {[&] { return index; }, [&](int chosen) { index = chosen; }, [&] { return count; }, [](int i) { return std::to_string(i); }});
    // With five titles -1 wraps round to 4, whose neighbours are 3 and 0, hence "340".
    field->SetIndex(-1);
    EXPECT_EQ(TextOf("Before") + TextOf("Here") + TextOf("After"), "340");
    // The index goes up by one here, from 4 past the end to 0.
    Press("Left");                                            // pushes the titles to the left
    EXPECT_EQ(index, 0);
    // An empty ring has nothing to wrap round to, so the index has to stay as it is.
    count = 0;
    Press("Right");                                           // nothing to choose from
    EXPECT_EQ(index, 0);
}

TEST_F(FieldTest, AColourIsToldOnlyWhenItChanges) {
    shown = Show(R"(<object name="Picker"> <Canvas/>
                      <HSVColorPicker m_FillSaturationValueRect="@Field" m_HandleSaturationValueRect="@Handle" m_HueSlider="@Hue"
                          m_SaturationValueDirection="inverse-value-saturation"/>
                      <object name="Field" rect="bottom-left 0 0 200 100"> <object name="Handle"/> </object>
                      <object name="Hue"> <Slider/> </object> </object>)");
    const auto picker = shown->Get<HSVColorPicker>();
    int told = 0;
    Colour last;
    picker->onValueChangedRGB.Add([&](Colour colour) {
        ++told;
        last = colour;
    });
    // The field needs its final rectangle before a touch position can be turned into a saturation
    // and a value.
    Settle();
    picker->rgbColor(Colour::White);
    EXPECT_EQ(told, 0);
    // A hue beyond the range is clamped to 1, not wrapped round to 0.4.
    picker->hue(1.4f);
    EXPECT_EQ(picker->hue(), 1);
    shown->Child("Hue")->Get<Slider>()->value(0.5f);
    EXPECT_EQ(picker->hue(), 0.5f);
    // One call for each change of hue, although white has no saturation and looks the same at any
    // hue.
    EXPECT_EQ(told, 2);

    TouchEvent touch;
    touch.position = {0, 0};                                  // the corner where both are highest in this direction
    picker->OnPress(touch);
    // The hue is still 0.5, and with full saturation and value that is cyan. The handle is placed
    // by its anchors, which move to the touched corner.
    EXPECT_EQ(last, (Colour{0, 1, 1, 1}));
    EXPECT_EQ(shown->Child("Field/Handle")->Get<Area>()->anchorMin(), Vector2(0));
}
