#include "engine/assets/Resources.h"
#include "engine/interface/canvas/CanvasGroup.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/controls/EventSystem.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/MasterTables.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/screens/MenuGUI_LoadingScreen.h"
#include "game/ui/screens/MenuGUIHighlight.h"
#include "tests/game/ui/MenuTest.h"

template <class T = SceneObject> static Ref<T> Make(const char* name) {
    const auto object = Instantiate(PackagedResources().Get<SceneObject>(name));
    if constexpr (std::is_same_v<T, SceneObject>) return object;
    else return object->template Get<T>();
}

TEST_F(MenuTest, OnlyTheControlInTheSpotlightCanBeTouched) {
    OpenMenu();
    const auto button = player.Find("Menu_Home/Next")->Get<Area>();
    const auto spotlight = root().Start(MenuGUIHighlight::ShowHighlight(button, [] { return false; }));
    Settle();
    EXPECT_TRUE(player.CanTap("Menu_Home/Next"));
    EXPECT_FALSE(player.CanTap("Tabs/Agent"));
    button->anchoredPosition({0, 500});                       // its screen was still coming
    player.Frames(2);
    EXPECT_TRUE(player.CanTap("Menu_Home/Next"));
    root().Start(MenuGUIHighlight::DeleteHighlight());
    Settle();
    EXPECT_TRUE(player.CanTap("Tabs/Agent"));
    EXPECT_TRUE(spotlight.running());                         // it waits for its own condition, and ends with its scene
    OpenMenu();
    EXPECT_FALSE(spotlight.running());
}

/// Above the lit control and below it.
TEST_F(MenuTest, WhatStaysInSightBesideTheSpotlightIsNeitherDarkNorTouchable) {
    OpenMenu();
    const auto placeOf = [this](const std::string& path) { return player.Find(path)->Get<Area>(); };
    for (const auto& [lit, seen] : {std::pair("Menu_Home/Next", "Tabs/Agent"), std::pair("Tabs/Agent", "Menu_Home/Next")}) {
        root().Start(MenuGUIHighlight::ShowHighlight(placeOf(lit), [] { return false; }, {}, {.mark = {}, .inSight = placeOf(seen)}));
        Settle();
        EXPECT_TRUE(player.CanTap(lit));
        EXPECT_FALSE(player.CanTap(seen));
        const Rect strip = MenuGUIHighlight::GetFollowRect(placeOf(seen));
        for (const char* dark : {"Left", "Right", "Above", "Below", "Beyond"}) {
            const Rect cover = MenuGUIHighlight::GetFollowRect(placeOf("Highlight/" + std::string(dark)));
            const float overlap = std::min(cover.y + cover.height, strip.y + strip.height) - std::max(cover.y, strip.y);
            EXPECT_TRUE(overlap < 1e-3f || cover.width < 1e-3f) << dark << " lies on " << seen;
        }
    }
}

/// What shows through beside a leaning button is dark.
TEST_F(MenuTest, TheSpotlightHasTheShapeOfItsControl) {
    OpenMenu();
    const auto button = player.Find("Menu_Home/Next");
    for (const auto& lit : {button, button->Child("Caption"), button}) {
        root().Start(MenuGUIHighlight::ShowHighlight(Ref<Area>(&AreaOf(*lit)), [] { return false; }));
        Settle();
        const auto picture = lit->Get<Image>();
        EXPECT_EQ(player.Find("Highlight/Hole")->Get<Image>()->sprite(), picture ? picture->sprite() : nullptr) << lit->name;
    }
    EXPECT_TRUE(button->Get<Image>()->sprite());
}

TEST_F(MenuTest, ASpotlightStopsAtTheEdgeOfTheScreen) {
    OpenMenu();
    const auto button = player.Find("Menu_Home/Next")->Get<Area>();
    button->anchorMin({1, 0.5f});
    button->anchorMax({1, 0.5f});
    button->anchoredPosition({0, 0});
    button->size({200, 192});
    const Rect target = MenuGUIHighlight::GetFollowRect(button);
    EXPECT_NEAR(target.x, 1 - 100 / 1080.f, 1e-3);
    EXPECT_NEAR(target.width, 200 / 1080.f, 1e-3);
    EXPECT_NEAR(target.height, 0.1f, 1e-3);
}

TEST_F(MenuTest, AnythingCanFollowAControlWhereverItHangs) {
    OpenMenu();
    const auto based = player.Find("Menu_Home/Next")->Get<Area>();
    based->object().angles({0, 0, 20});
    based->object().scale({1.5f, 1.5f, 1});
    const auto holder = NewObject("Holder", player.Find("Footer"));
    AreaOf(*holder).anchoredPosition({120, 40});
    holder->scale({2, 2, 1});
    const Ref<Area> follower = &AreaOf(*NewObject("Follower", holder));
    MenuGUIUtility::FollowupRectTransform(based, follower);
    for (int corner = 0; corner < 4; ++corner) {
        const Vector3 way = based->WorldCorners()[size_t(corner)] - follower->WorldCorners()[size_t(corner)];
        EXPECT_LT(glm::length(way), 1e-3f) << corner;
    }
}

TEST_F(MenuTest, TheLoadingScreenCatchesTouchesWhileItIsSeen) {
    MasterDataManager::SetRows(MasterTables::OfFolder("content/master").masters());
    const auto screen = Make<MenuGUI_LoadingScreen>("LoadingScreen");
    const auto touches = screen->Get<GraphicRaycaster>();
    const auto tip = screen->object().Child("Tips/Column/Sheet/TipText")->Get<Label>();
    const auto poster = screen->object().Child("Tips")->Get<CanvasGroup>();
    int ends = 0;
    screen->EndFunction = [&] { ++ends; };
    player.Frames(2);
    EXPECT_FALSE(touches->enabled());

    std::string last;
    for (int change = 1; change <= 5; ++change) {
        screen->SetTips(MenuGUI_LoadingScreen::TipsType::Tips);
        EXPECT_NE(tip->text(), last);
        last = tip->text();
        screen->Play();
        EXPECT_TRUE(screen->isPlaying());
        player.Wait(0.5);
        EXPECT_FALSE(screen->isPlaying());
        EXPECT_EQ(screen->Get<CanvasGroup>()->alpha, 1);
        EXPECT_TRUE(touches->enabled());
        EXPECT_EQ(ends, change - 1);
        screen->End();
        player.Wait(0.5);
        EXPECT_EQ(ends, change);
        EXPECT_FALSE(touches->enabled());
        EXPECT_EQ(poster->alpha, 0);                          // it would only have flashed
    }

    screen->Play();
    player.Wait(0.5);
    screen->SetTips(MenuGUI_LoadingScreen::TipsType::Tips);
    player.Frames(3);
    screen->End();
    player.Wait(2);
    EXPECT_EQ(poster->alpha, 0) << "its picture came while the screen was leaving";

    for (const double frame : {1 / 30.0, 0.5}) {              // quick and busy machines
        screen->End();
        player.Wait(0.5);
        screen->SetTips(MenuGUI_LoadingScreen::TipsType::Tips);
        screen->Play();
        Pilot(engine, frame).Wait(MenuGUI_LoadingScreen::patience + 4);
        EXPECT_EQ(poster->alpha, 1) << "nothing to read in a long wait, " << frame << " seconds a picture";
    }
}

TEST_F(MenuTest, AnAnnouncementThatIsTooLongRunsThroughAndBeginsAgain) {
    OpenMenu();
    const auto line = player.Find("AnnounceWindow")->Get<Area>();
    const auto text = player.Find("AnnounceText")->Get<Label>();
    const auto place = [&] { return AreaOf(text->object()).anchoredPosition().x; };
    player.Wait(3);
    EXPECT_EQ(place(), 0);                                    // a short one stands still

    std::string words;
    for (int i = 0; i < 50; ++i) words += "峠";
    text->text(words);
    const float way = text->preferredWidth() - line->width();
    ASSERT_GT(way, 100);
    player.WaitFor([&] { return place() <= -way + 1; }, 20, "the end of the text");
    player.WaitFor([&] { return place() == 0; }, 5, "its beginning");
}

TEST_F(MenuTest, TheScreenSaverShowsOnePictureAfterTheOther) {
    const auto window = Make("TwoPictures")->Child("Window");
    const auto front = window->Child("Front")->Get<Image>();
    for (const char* picture : {"widgets/tap", "widgets/slant", "widgets/tap"}) {
        player.WaitFor([&] { return front->sprite() == PackagedResources().Get<Sprite>(picture); }, 15, picture);
        EXPECT_EQ(AreaOf(front->object()).anchoredPosition(), Vector2(0, 0));
        player.Wait(1);
        EXPECT_NE(AreaOf(front->object()).anchoredPosition(), Vector2(0, 0));
        EXPECT_EQ(front->colour().a, 1);
    }
}
