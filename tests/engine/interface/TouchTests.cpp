/*
 * Plays touches, wheel turns, keys and typed text into a running engine and checks what buttons,
 * lists, gestures, toggles, drop-downs, sliders and text fields make of them. Input is queued
 * first and reaches the controls when a frame runs, so the helpers of the fixture pair the two;
 * tests that need several inputs within one frame queue them directly. Listeners append short
 * words to a shared string, and comparing that string checks which events came, how often and in
 * which order. Places are measured from the lower left corner, with y upwards.
 */
#include "engine/core/Fields.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/CanvasGroup.h"
#include "engine/interface/canvas/CanvasService.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/DropDown.h"
#include "engine/interface/controls/EventSystem.h"
#include "engine/interface/controls/Gesture.h"
#include "engine/interface/controls/InputField.h"
#include "engine/interface/controls/ScrollView.h"
#include "engine/interface/controls/Toggle.h"
#include "engine/interface/controls/TouchService.h"
#include "engine/interface/layout/LineLayout.h"
#include "engine/picture/Pictures.h"
#include <gtest/gtest.h>

using namespace engine;

namespace {

/// A canvas of 1080 x 1920 on a window of the same size: one unit a pixel, so places can be named directly.
class Touching : public testing::Test {
protected:
    // The services go in before the first objects that depend on them. The closing frame lets the
    // event system and the canvas start before a test adds its own boxes.
    Touching() {
        engine.Add<Pictures>(engine.setup);
        AddInputServices(engine);
        AddTouchServices(engine);
        AddCanvasServices(engine);
        events = NewObject("events")->Add<EventSystem>();
        root = NewObject("canvas");
        root->Add<Canvas>();
        root->Add<GraphicRaycaster>();
        Frame();
    }

    /// A box from its lower left corner.
    Ref<SceneObject> Box(const std::string& name, Rect place, const Ref<SceneObject>& parent = {}) {
        // With anchors and pivot all in the lower left corner, the anchored position is the box's
        // own corner within its parent and the size delta is its full size. So {100, 100, 200,
        // 100} covers x 100 to 300 and y 100 to 200.
        const auto object = NewObject(name, parent ? parent : root);
        Area& area = AreaOf(*object);
        area.anchorMin({0, 0});
        area.anchorMax({0, 0});
        area.pivot({0, 0});
        area.anchoredPosition(place.position());
        area.sizeDelta(place.size());
        // The picture gives touches something to hit, so even a box without a control covers what
        // lies behind it.
        object->Add<Image>();
        return object;
    }
    Ref<Button> AddButton(const Ref<SceneObject>& object) {
        const auto button = object->Add<Button>();
        // The name is copied into the listener, so each click notes which button it was, followed
        // by a space.
        button->onClick.Add(button, [this, name = object->name] { notes += name + " "; });
        return button;
    }
    void Frame(double seconds = 0.02) { engine.Frame(seconds); }
    void Press(Vector2 at) {
        Input().Press(0, at);
        Frame();
    }
    void Move(Vector2 to) {
        Input().Move(0, to);
        Frame();
    }
    void Release(Vector2 at) {
        Input().Release(0, at);
        Frame();
    }
    // Takes three frames: one for the press, one for the release and one more for whatever follows
    // from the click.
    void Tap(Vector2 at) {
        Press(at);
        Release(at);
        Frame();
    }

    // Declared first and therefore destroyed last, after the references below it.
    Engine engine{{.width = 1080, .height = 1920}};
    Ref<EventSystem> events;
    Ref<SceneObject> root;
    std::string notes;
};

TEST_F(Touching, ReachesWhatIsDrawnLastAndNothingBehindACover) {
    const auto below = AddButton(Box("below", {100, 100, 200, 100}));
    AddButton(Box("above", {200, 100, 200, 100}));
    Tap({150, 150});
    // x 250 lies in both boxes, 100 to 300 and 200 to 400; the one added later wins.
    Tap({250, 150});
    EXPECT_EQ(notes, "below above ");
    const auto cover = Box("cover", {0, 0, 1080, 1920});
    Tap({150, 150});
    EXPECT_EQ(notes, "below above ");
    cover->Add<CanvasGroup>()->blocksRaycasts = false;
    Tap({150, 150});
    below->interactable(false);
    Tap({150, 150});
    // The third word comes from the tap through the open cover. The last tap adds nothing, because
    // the button no longer answers.
    EXPECT_EQ(notes, "below above below ");
}

TEST_F(Touching, EndsPressesWithoutAClickWhenSomethingIsSwitchedOff) {
    const auto box = Box("box", {100, 100, 200, 100});
    const auto button = AddButton(box);
    // Each entry switches one thing the press depends on, from the event system down to the box
    // itself.
    const std::function<void(bool)> switches[] = {
        [&](bool on) { events->enabled(on); },
        [&](bool on) { root->Get<GraphicRaycaster>()->enabled(on); },
        [&](bool on) { root->Get<Canvas>()->enabled(on); },
        [&](bool on) { box->SetActive(on); },
        [&](bool on) {                                        // the player is in another window
        engine.Pause(!on);
        Frame();
    },
    };
    for (const auto& set : switches) {
        Press({150, 150});
        EXPECT_EQ(button->state(), ControlState::Pressed);
        set(false);
        set(true);
        // Everything is on again and the finger is still down, yet the press must be over. The
        // release that follows may not turn into a click either.
        EXPECT_EQ(button->state(), ControlState::Normal);
        Release({150, 150});
        Frame();
    }
    EXPECT_EQ(notes, "");
    // None of the switches may leave something behind that spoils the next ordinary tap.
    Tap({150, 150});
    EXPECT_EQ(notes, "box ");
}

TEST_F(Touching, GivesTheReleaseToThePressedPedalWhateverOpensAbove) {
    const auto pedal = AddButton(Box("pedal", {100, 100, 200, 100}));
    // As a child covering the whole pedal, the face is what the finger really hits; the press
    // passes up to the pedal. That is why hiding the face below is a test at all: the object under
    // the finger goes, the pressed control stays.
    const auto face = Box("face", {0, 0, 200, 100}, Ref<SceneObject>(&pedal->object()));
    Frame();
    Press({150, 150});
    face->SetActive(false);                                   // another one shows that it is held
    Box("dialog", {0, 0, 1080, 1920});
    Frame();
    EXPECT_EQ(pedal->state(), ControlState::Pressed);
    Release({150, 150});
    EXPECT_EQ(pedal->state(), ControlState::Normal);
    // The pedal hears its release but counts no click, since the dialog now lies under the finger.
    EXPECT_EQ(notes, "");
}

/// Whoever presses a little early is heard where a control waits for that, and nowhere else.
TEST_F(Touching, GivesAnEarlyFingerToAControlThatTakesItLate) {
    struct Pedal : Component, TouchHandler {
        bool isHeld = false;
        void OnPress(const TouchEvent&) override { isHeld = true; }
        void OnRelease(const TouchEvent&) override { isHeld = false; }
        bool takesLatePresses() const override { return true; }
    };
    const auto pedal = Box("pedal", {100, 100, 200, 100})->Add<Pedal>();
    const auto button = AddButton(Box("button", {100, 300, 200, 100}));
    // The first place is on the pedal, the second on the button, so y below 300 tells the two
    // apart in the check further down.
    for (const Vector2& place : {Vector2(150, 150), Vector2(150, 350)}) {
        events->enabled(false);
        Press(place);
        EXPECT_FALSE(pedal->isHeld);
        // The finger has been down since before this. Only the pedal accepts such a press; the
        // button stays normal and does not click on release.
        events->enabled(true);
        Frame();
        EXPECT_EQ(pedal->isHeld, place.y < 300);
        EXPECT_EQ(button->state(), ControlState::Normal);
        Release(place);
        EXPECT_FALSE(pedal->isHeld);
    }
    EXPECT_EQ(notes, "");
}

TEST_F(Touching, ScrollsAListByItsButtons) {
    const auto list = Box("list", {0, 0, 1000, 1000});
    const auto view = list->Add<ScrollView>();
    const auto content = NewObject("content", list);
    view->content = &AreaOf(*content);
    // Hung from the top edge, the content's y is the distance scrolled: 0 at the top and 3000 -
    // 1000 = 2000 at the bottom. The view's own position runs the other way, from 1 at the top to
    // 0 at the bottom.
    view->content->anchorMin({0, 1});
    view->content->anchorMax({1, 1});
    view->content->pivot({0.5f, 1});
    view->content->sizeDelta({0, 3000});
    view->content->anchoredPosition({0, 0});
    // Places in the content count from its lower edge, so 2000 to 3000 is the top third, which
    // fills the view before any scrolling.
    AddButton(Box("row", {0, 2000, 1000, 1000}, content));
    Frame();
    EXPECT_EQ(view->position().y, 1);
    Press({500, 500});
    Move({500, 505});
    // Five units are still a tap and must not move the list.
    EXPECT_EQ(view->content->anchoredPosition().y, 0);
    Move({500, 700});
    Move({500, 800});
    // The finger has gone 300 and the list 280: about 20 are used up before a drag begins. The
    // same margin lets the press that drifts by 15 further down still click.
    EXPECT_NEAR(view->content->anchoredPosition().y, 280, 1) << "it follows from where the finger no longer taps";
    Release({500, 830});                                      // still moving
    EXPECT_EQ(notes, "");
    // Let go in motion, the list has to roll on by itself in the next frame.
    const float released = view->content->anchoredPosition().y;
    Frame();
    EXPECT_GT(view->content->anchoredPosition().y, released);
    Press({500, 500});                                        // stops it, also on a button
    const float stopped = view->content->anchoredPosition().y;
    Release({500, 500});
    EXPECT_EQ(view->content->anchoredPosition().y, stopped);
    EXPECT_EQ(notes, "") << "who stops it does not mean the button";
    Press({500, 500});
    Move({500, 515});                                         // no finger is quite still
    Release({500, 515});
    EXPECT_EQ(notes, "row ");
    notes.clear();
    view->movement = ScrollMovement::Clamped;
    // Pulls 800 downwards, far more than the list has been scrolled, so it runs against its upper
    // end and must stop there exactly.
    Press({500, 900});
    Move({500, 300});
    Release({500, 100});
    Frame();
    EXPECT_EQ(view->position().y, 1);
    // At the end no speed may be left over, or this tap would only stop the list and not reach the
    // button.
    Tap({500, 500});
    EXPECT_EQ(notes, "row ") << "it stands at its end";
    view->movement = ScrollMovement::Elastic;
    view->content->anchoredPosition({0, 500});                // by code: stays there
    Frame();
    Frame();
    EXPECT_EQ(view->content->anchoredPosition().y, 500);
    // With no elasticity the way back from beyond the end takes a single frame.
    view->elasticity = 0;
    view->content->anchoredPosition({0, -300});
    Frame();
    EXPECT_NEAR(view->content->anchoredPosition().y, 0, 0.01);
    view->position({0, 0});
    EXPECT_NEAR(view->content->anchoredPosition().y, 2000, 0.01);
    Input().Turn({500, 500}, {0, 2});                         // the wheel, away from the player
    Frame();
    // Turning away from the player leads towards the top: two steps of the wheel take 300 off the
    // 2000.
    EXPECT_NEAR(view->content->anchoredPosition().y, 1700, 0.01);
    // This turn alone would carry the list to its lower end. Before the frame runs the mouse is
    // already at y 1500, above the list, and then the turn must not count.
    Input().Turn({500, 500}, {0, -90});
    Input().Turn({500, 1500}, {0, 0});                        // the mouse has left the list
    Frame();
    EXPECT_NEAR(view->content->anchoredPosition().y, 1700, 0.01);
}

/// A pedal whose release blocks all touches.
class Blocker : public Component, public TouchHandler {
public:
    Ref<EventSystem> events;
    void OnRelease(const TouchEvent&) override { events->enabled(false); }
};

// When the finger has moved far enough for a drag, the pressed content is released first, and that
// release disables the event system. The view has to notice this before it starts to drag, so the
// content stays at 0.
TEST_F(Touching, NoDragBeginsOnceTouchesAreBlocked) {
    const auto list = Box("list", {0, 0, 1000, 1000});
    const auto view = list->Add<ScrollView>();
    const auto content = Box("content", {0, 0, 1000, 1000}, list);
    view->content = &AreaOf(*content);
    content->Add<Blocker>()->events = events;
    Frame();
    Press({500, 500});
    Move({500, 700});
    EXPECT_EQ(view->content->anchoredPosition().y, 0);
}

TEST_F(Touching, ALongTapDoesNotClickAndReportsItsEnd) {
    const auto box = Box("box", {100, 100, 200, 100});
    AddButton(box);
    const auto gesture = box->Add<LongTapGesture>();
    // The listener switches touches off while the gesture is still being handled. The end must be
    // reported all the same, and once only.
    gesture->onBegan.Add(gesture, [&] {
        notes += "began ";
        events->enabled(false);                               // a dialog opens and blocks touches
    });
    gesture->onEnded.Add(gesture, [&] { notes += "ended "; });
    Press({150, 150});
    // Thirty frames of 0.02 seconds hold the finger for 0.6 seconds. That is long enough for the
    // gesture to begin, and it must begin just once.
    for (int i = 0; i < 30; ++i) Frame();
    EXPECT_EQ(notes, "began ");
    Release({150, 150});
    EXPECT_EQ(notes, "began ended ");
    events->enabled(true);
    notes.clear();
    Press({150, 150});
    Input().Release(0, {150, 150}, 0.8);                      // a short tap, and a picture that comes late
    // The frame spans a whole second, longer than the hold above. What counts is when the finger
    // rose, not when the frame came, so this is a click and no long tap.
    Frame(1);
    EXPECT_EQ(notes, "box ");
}

TEST_F(Touching, WhoLeavesForAnotherWindowHasTappedNothing) {
    const auto gesture = Box("box", {100, 100, 200, 100})->Add<TapGesture>();
    gesture->onTapped.Add(gesture, [&] { notes += "tapped "; });
    Press({150, 150});
    engine.Pause(true);
    // The finger rises while the engine is paused; neither this nor the return may be taken for a
    // tap.
    Release({150, 150});
    engine.Pause(false);
    EXPECT_EQ(notes, "");
    Tap({150, 150});
    EXPECT_EQ(notes, "tapped ");
}

TEST_F(Touching, WhatGoesWhenItIsTouchedTakesNoOtherTouchAlong) {
    const auto box = Box("box", {100, 100, 200, 100});
    const auto area = box->Add<TouchArea>();
    // The box destroys itself inside its own notice, while the touches of that frame are still
    // being handed out.
    area->onChanged.Add(area, [box](bool) { Destroy(box); });
    AddButton(Box("button", {100, 300, 200, 100}));
    // Both fingers land in the same frame. The first one's target is gone at once, and the second
    // must still reach its button and click on release.
    Input().Press(0, {150, 150});
    Input().Press(1, {150, 350});
    Frame();
    Input().Release(1, {150, 350});
    Frame();
    EXPECT_EQ(notes, "button ");
}

TEST_F(Touching, ASwipeIsOneAnswerInAnAllowedDirection) {
    const auto box = Box("box", {0, 0, 1000, 1000});
    AddButton(box);                                           // a picture that can be turned and opened
    const auto gesture = box->Add<SwipeGesture>();
    gesture->directions = {Direction::Left, Direction::Right};
    gesture->onSwiped.Add(gesture, [&](Direction direction) { notes += direction == Direction::Left ? "left " : "right "; });
    // Up is not among the allowed directions and 40 is too short, even as the 48 of the second
    // step, so both remain clicks of the button. The first two are swipes, and the button must
    // then keep silent.
    const std::pair<Vector2, const char*> cases[] = {{{-70, 10}, "left "}, {{300, 20}, "right "}, {{0, 200}, "box "}, {{40, 0}, "box "}};
    for (const auto& [way, expected] : cases) {
        notes.clear();
        Press({500, 500});
        Move(Vector2(500) + way);
        // Goes a fifth further after the swipe has been recognised, which may not give a second
        // answer.
        Move(Vector2(500) + way * 1.2f);
        Release(Vector2(500) + way);
        Frame();
        EXPECT_EQ(notes, expected);
    }
    notes.clear();
    // No move comes between, so the swipe has to be found from the release alone.
    Press({500, 500});
    Release({700, 500});
    EXPECT_EQ(notes, "right ") << "so quick that it has no other step";
}

TEST_F(Touching, ToggleGroupsKeepOneOn) {
    const auto group = root->Add<ToggleGroup>();
    std::vector<Ref<Toggle>> toggles;
    for (int i = 0; i < 3; ++i) {
        const auto toggle = Box("toggle", {float(i) * 100, 0, 100, 100})->Add<Toggle>();
        toggle->group(group);
        toggles.push_back(toggle);
    }
    // Switched on before the listeners are added, so that the notes begin empty.
    toggles[0]->isOn(true);
    for (size_t i = 0; i < 3; ++i)
        toggles[i]->onChanged.Add(toggles[i], [this, i](bool on) { notes += std::to_string(i) + (on ? "+" : "-"); });
    Tap({150, 50});
    // The old one reports off before the new one reports on.
    EXPECT_EQ(notes, "0-1+");
    toggles[1]->onKept.Add(toggles[1], [this] { notes += "!"; });
    Tap({150, 50});
    // Refused, because the group would be left with none on. It is also silent: the single mark in
    // the notes comes from the tap.
    toggles[1]->isOn(false);
    EXPECT_EQ(notes, "0-1+!");
    group->allowSwitchOff = true;
    toggles[1]->isOn(false);
    EXPECT_EQ(notes, "0-1+!1-");
}

TEST_F(Touching, AToggleThatBeginsHiddenBelongsToItsGroup) {
    const auto source = Box("tabs", {0, 0, 200, 100});
    const auto group = source->Add<ToggleGroup>();
    for (const char* name : {"shown", "hidden"}) Box(name, {0, 0, 100, 100}, source)->Add<Toggle>()->group(group);
    // Switched off before copying, so the toggle in the copy has never been active when its group
    // has to deal with it.
    source->Child("hidden")->SetActive(false);
    const auto tabs = Instantiate(source, root);
    const auto shown = tabs->Child("shown")->Get<Toggle>(), hidden = tabs->Child("hidden")->Get<Toggle>();
    hidden->isOn(true);
    shown->isOn(true);
    // The group must reach a member that is not active, and waking it afterwards may not disturb
    // the one that is on.
    EXPECT_FALSE(hidden->isOn());
    tabs->Child("hidden")->SetActive(true);
    EXPECT_TRUE(shown->isOn());
}

TEST_F(Touching, AListOpensForAChoiceAndClosesByAPressElsewhere) {
    const auto box = Box("box", {0, 1000, 500, 100});
    // Placed relative to the box, the list covers y 700 to 1000, directly below it.
    const auto list = Box("list", {0, -300, 500, 300}, box);
    list->Add<ColumnLayout>();
    const auto choice = box->Add<DropDown>();
    choice->list = list;
    choice->row = Box("row", {0, 0, 500, 100}, list)->Add<Button>();
    // List and row have to be set before this call.
    choice->OnCreated();                                      // as if a template had named them
    choice->options({"high", "middle", "low"});
    choice->onChanged.Add(choice, [&](int value) { notes += std::to_string(value) + " "; });
    Tap({250, 1050});
    EXPECT_TRUE(choice->isOpen());
    // Three rows of 100 go down from 1000, so 850 lies in the second, which has index 1.
    Tap({250, 850});                                          // the second row
    EXPECT_FALSE(choice->isOpen());
    // Values outside the options are held to the last one: 7 becomes 2 with three options, and 2
    // becomes 0 when only one is left. Both changes are told.
    choice->value(7);
    choice->options({"high"});
    EXPECT_EQ(notes, "1 2 0 ");
    Tap({250, 1050});
    Tap({900, 1500});
    EXPECT_FALSE(choice->isOpen());
}

TEST_F(Touching, SlidersAndFieldsTellOnlyChanges) {
    const auto slider = Box("slider", {0, 0, 1000, 100})->Add<Slider>();
    slider->Range(0, 10);
    slider->wholeNumbers(true);
    slider->onChanged.Add(slider, [&](float value) { notes += std::to_string(int(value)) + " "; });
    // One step is 100 wide. 250 means 2.5 and gives 2, 260 means 2.6 and gives 3, and releasing
    // where the finger already is tells nothing new.
    Press({250, 50});                                         // halves to even
    Move({260, 50});
    Move({700, 50});
    Release({700, 50});
    // The value 7 no longer fits and becomes 5, which is a change like any other.
    slider->Range(0, 5);
    EXPECT_EQ(notes, "2 3 7 5 ");

    notes.clear();
    const auto field = Box("field", {0, 200, 1000, 100})->Add<InputField>();
    field->limit = 4;
    field->onChanged.Add(field, [&](std::string text) { notes += text + "|"; });
    field->onEndEdit.Add(field, [&](std::string text) { notes += "end " + text; });
    Tap({500, 250});
    Input().Type("宵峠の");
    Frame();
    // The limit counts letters, not bytes. Three are there already, so only the first of these two
    // is taken.
    Input().Type("夜風");
    Frame();
    Input().PressKey(Key::Backspace);
    Frame();
    Input().PressKey(Key::Enter);
    Frame();
    Frame();
    EXPECT_EQ(notes, "宵峠の|宵峠の夜|宵峠の|end 宵峠の");

    notes.clear();
    Tap({500, 250});
    Tap({500, 1500});                                         // elsewhere: the player has finished
    // Nothing was typed, so the end is told without a change before it.
    EXPECT_EQ(notes, "end 宵峠の");
    Tap({500, 250});
    field->label = Box("text", {0, 0, 900, 100}, &field->object())->Add<Label>();
    Input().Compose("みち");
    Input().PressKey(Key::Backspace);                         // the input method's
    Frame();
    // While a word is being composed, Backspace belongs to the input method and may not delete
    // from the text. The unfinished word shows in the label only.
    EXPECT_EQ(field->text(), "宵峠の");
    EXPECT_NE(field->label->text().find("みち"), std::string::npos);
    Input().Type("道");
    Frame();
    EXPECT_EQ(field->label->text(), "宵峠の道");
    field->cursor = Box("cursor", {0, 0, 4, 100}, &field->object())->Add<Image>();
    Input().Compose("とてもながいなまえをかんじになおすまえに、ならびはしだいにながくなる");
    Frame();
    // The label is 900 wide. However long the unfinished word gets, the cursor stays within it.
    EXPECT_LE(AreaOf(field->cursor->object()).anchoredPosition().x, 900) << "the list of words opens beside it";
    Input().Compose("");
    Frame();
    field->text("宵峠");
    Input().Type("の");
    Input().Compose("よ");                                    // the same key ends a word and begins the next one
    Frame();
    EXPECT_EQ(field->text(), "宵峠の");
    field->text("宵峠の");
    Input().Compose("夜");
    Frame();
    Tap({500, 1500});                                         // finished in the middle of a word
    // Leaving the field takes over the unfinished word instead of dropping it.
    EXPECT_EQ(field->text(), "宵峠の夜");

    field->isProposal = true;
    Tap({500, 250});
    Tap({500, 1500});
    EXPECT_EQ(field->text(), "宵峠の夜") << "whoever only looks keeps it";
    Tap({500, 250});
    Input().Compose("み");
    Frame();
    Input().Type("道");
    Frame();
    // The first word typed replaces the whole proposal, also when it was composed before.
    EXPECT_EQ(field->text(), "道");
    // Backspace has been pressed twice above and not released since; letting go first makes the
    // next one a new press.
    Input().ReleaseKey(Key::Backspace);
    Input().PressKey(Key::Backspace);
    Frame();
    Input().Type("山道");
    Frame();
    EXPECT_EQ(field->text(), "山道") << "only what was proposed goes at once";
    Input().PressKey(Key::Home);
    Frame();
    Input().Type("夜の");
    Frame();
    // Home puts the cursor before the first letter, so the new letters go in front. The four
    // together just meet the limit.
    EXPECT_EQ(field->text(), "夜の山道");

    Tap({500, 250});
    field->text("宵峠の");
    // The listeners append to the notes, so the unchanged text below shows that switching the
    // field off ends the editing without telling anyone.
    notes = "end 宵峠の";
    field->object().SetActive(false);
    EXPECT_FALSE(field->isFocused());
    EXPECT_EQ(notes, "end 宵峠の");
}

TEST_F(Touching, TheCaretStandsBetweenLettersThatHaveShrunk) {
    const auto field = Box("field", {0, 200, 1000, 100})->Add<InputField>();
    field->label = Box("text", {0, 0, 900, 100}, &field->object())->Add<Label>();
    field->cursor = Box("cursor", {0, 0, 4, 100}, &field->object())->Add<Image>();
    // Set by name through the field table. Without it the letters would not shrink and the rest
    // would mean nothing, so the test stops here if it fails.
    ASSERT_TRUE(FindField(*field->label, "fit").SetNumber(10));
    field->text(std::string(30, 'w'));
    field->Focus();
    field->text(std::string(60, 'w'));
    // Focusing put the caret after the 30th letter, and it stays there when the text grows to 60.
    // Shrunk to fit, the letters fill the 900 of the label, so half of them end near 450; widths
    // from before the shrinking would put the caret further right.
    EXPECT_NEAR(AreaOf(field->cursor->object()).anchoredPosition().x, 450, 20);
}

} // namespace
