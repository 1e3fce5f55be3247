#include "engine/interface/canvas/CanvasGroup.h"
#include "engine/interface/text/Label.h"
#include "game/ui/widgets/motion/Tweener.h"
#include "game/ui/widgets/motion/Tweens.h"
#include "tests/game/ui/widgets/WidgetTest.h"

class TweenTest : public WidgetTest {
protected:
    Ref<TweenAlpha> Fade(float seconds, Tweener::Style style = Tweener::Style::Once) {
        const auto object = NewObject("faded");
        object->Add<CanvasGroup>();
        object->SetActive(false);
        const auto fade = object->Add<TweenAlpha>();
        fade->from = 0;
        fade->duration = seconds;
        fade->style = style;
        object->SetActive(true);
        return fade;
    }
    static float AlphaOf(const Ref<TweenAlpha>& fade) { return fade->Get<CanvasGroup>()->alpha; }
};

TEST_F(TweenTest, GoesToItsEndAndTellsItOnce) {
    const auto fade = Fade(1);
    int ends = 0;
    fade->onFinished.Add([&] { ++ends; });
    Frames(5, 0.1);
    EXPECT_NEAR(AlphaOf(fade), 0.5, 0.11);
    Frames(10, 0.1);
    EXPECT_EQ(AlphaOf(fade), 1);
    EXPECT_EQ(ends, 1);
    EXPECT_FALSE(fade->enabled());

    fade->Toggle();                                           // back from where it stands
    Frames(12, 0.1);
    EXPECT_EQ(AlphaOf(fade), 0);
    EXPECT_EQ(ends, 2);
}

TEST_F(TweenTest, WithoutADurationItIsThereInTheFirstFrame) {
    const auto fade = Fade(0);
    Frames(1);
    EXPECT_EQ(AlphaOf(fade), 1);
    const auto back = TweenAlpha::Begin(&fade->object(), 0, 0.25f);
    EXPECT_EQ(back, fade);                                    // taken over, not a second one
    EXPECT_EQ(AlphaOf(fade), 0.25f);
}

TEST_F(TweenTest, PingPongTurnsRoundAtBothEnds) {
    const auto fade = Fade(1, Tweener::Style::PingPong);
    std::vector<float> seen;
    for (int i = 0; i < 30; ++i) {
        Frames(1, 0.1);
        seen.push_back(AlphaOf(fade));
    }
    EXPECT_GT(*std::max_element(seen.begin(), seen.end()), 0.85);
    EXPECT_LT(*std::min_element(seen.begin() + 10, seen.end()), 0.15);
    for (size_t i = 1; i < seen.size(); ++i) EXPECT_LT(std::abs(seen[i] - seen[i - 1]), 0.21) << "it jumps";
}

TEST_F(TweenTest, CountersShowMoneyToTheLastDigitAndTimes) {
    const auto object = NewObject("counter");
    object->Add<Label>();
    const auto money = object->Add<TweenValueIncrement>();
    money->isInteger = true;
    const auto shown = [&](double value, TweenValueIncrement::RoundingMode mode) {
        money->roundingMode = mode;
        money->to = value;
        money->SetCurrentValueToEnd();
        return object->Get<Label>()->text();
    };
    using enum TweenValueIncrement::RoundingMode;
    EXPECT_EQ(shown(999999999, Round), "999999999");
    EXPECT_EQ(shown(2.5, Round), "2");
    EXPECT_EQ(shown(3.5, Round), "4");
    EXPECT_EQ(shown(-0.5, Floor), "-1");

    const auto time = object->Add<TweenTimeIncrement>();
    time->to = 75.5;
    time->SetCurrentValueToEnd();
    EXPECT_EQ(object->Get<Label>()->text(), "01:15:50");
}

TEST_F(TweenTest, ReplaysWhenItsObjectIsSwitchedOn) {
    const auto fade = Fade(0.2f);
    const auto player = fade->object().Add<TweenerActivePlay>();
    Frames(10, 0.1);
    EXPECT_EQ(AlphaOf(fade), 1);
    fade->object().SetActive(false);
    EXPECT_EQ(AlphaOf(fade), 0);                              // nothing flashes when it comes back
    fade->object().SetActive(true);
    Frames(10, 0.1);
    EXPECT_EQ(AlphaOf(fade), 1);
}
