#include "engine/assets/Resources.h"
#include "engine/device/Device.h"
#include "engine/files/Files.h"
#include "engine/files/PreferenceStore.h"
#include "engine/interface/controls/EventSystem.h"
#include "engine/run/FullEngine.h"
#include "game/assets/AssetRequests.h"
#include "game/flow/ExternalInterrupt.h"
#include "game/flow/ScreenTransition.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/sound/SoundManager.h"
#include "game/ui/base/InputBlock.h"
#include "game/ui/base/MenuGUIBehaviour.h"
#include "game/ui/dialogs/MenuGUIDialogBasic.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "game/ui/screens/MenuGUI_LoadingScreen.h"
#include "game/ui/widgets/motion/Tweens.h"
#include "tests/engine/files/SmallDisk.h"
#include "tests/engine/files/TemporaryFolder.h"
#include <gtest/gtest.h>
#include <thread>

using namespace game;

namespace {

PerRun<std::vector<std::string>> steps;
void Note(std::string step) { steps->push_back(std::move(step)); }

/// Something in a scene that takes a few frames to load.
class Loader : public GameBehaviour {
public:
    int frames = 0;                                           // negative: it fails and is never ready
    bool isLoadCompleted() const override { return frames == 0; }
    void OnCreated() override { Note("scene " + object().scene()->name + (SoundManager::IsPlayingAnySE() ? ", with noise" : "")); }
    void OnUpdate() override {
        if (frames < 0) throw std::runtime_error("broken");
        if (frames > 0 && !--frames) Note("loaded");
    }
    void OnShowScreenCompleted() override {
        Note("shown");
        if (!next.empty()) ScreenTransition::LoadScene(next);
    }
    void fields(Fields& f) override {
        GameBehaviour::fields(f);
        f("frames", frames)("next", next);
    }
    std::string next;                                         // leads on at once
};

/// Drives on a road that comes from the downloaded content.
class Driver : public Component {
public:
    void OnUpdate() override {
        const auto road = AssetListManager::homeBannerImage->GetDataAsync("road");
        if (m_Road && m_Road != road) throw std::runtime_error("the road is gone");
        m_Road = road;
    }

private:
    std::shared_ptr<AssetRequiest<Sprite>> m_Road;
};

FrameTask WaitForEver() {
    const InputBlock block;
    co_await Until([] { return false; });
}

/// A dialog that takes a while to close.
class SlowDialog : public Component, public IMenuGUIDialogBaseCurrent {
public:
    SlowDialog() { MenuGUIDialogParameter::current().push_back(this); }
    void SetActiveBackground(bool) override {}
    Ref<SceneObject> sceneObject() const override { return &object(); }
    void Close() override {
        if (!m_Left) m_Left = 4;
    }
    void OnUpdate() override {
        if (isStuck || !m_Left || --m_Left) return;
        Note("dialogs closed");
        OnDestroyed();
    }
    void OnDestroyed() override { std::erase(MenuGUIDialogParameter::current(), Ref<IMenuGUIDialogBaseCurrent>(this)); }
    bool isStuck = false;

private:
    int m_Left = 0;
};

FrameTask QueuedTask(std::function<void()> check) {
    co_await NextFrame();
    check();
    Note("task");
}

FrameTask FailingTask() {
    co_await NextFrame();
    throw std::runtime_error("broken");
}

class ScreenTransitionTest : public testing::Test {
protected:
    ScreenTransitionTest() {
        TakeLog();                                            // the game answers errors, also those that ended the test before
        NamedClasses().Add<Loader>();
        NamedClasses().Add<MenuGUIDialogBasic>();
        NamedClasses().Add<MenuGUI_LoadingScreen>();
        NamedClasses().Add<TweenAlpha>();
        NamedClasses().Add<Mixer>();
        engine.Begin([] {
            const auto main = NewObject("MainManagements");
            main->Add<MainManagements>();
            main->Add<StatusDataBase>();
            main->Add<CurrentDatas>();
            main->Add<EventSystem>();
            main->Add<SoundManager>();
            main->Add<ScreenTransition>();
            main->Add<ExternalInterrupt>();
        });
        ThisDevice().PretendReachability(Reachability::Local);
        MasterDataManager::SetRows({});
    }
    static std::filesystem::path Content(const std::filesystem::path& folder) {
        Files::Write(folder / "records/Mixer.xml", Files::Read("content/records/Mixer.xml"));
        Files::Write(folder / "templates/LoadingScreen.xml", R"(<object name="LoadingScreen">
            <CanvasGroup alpha="0"/> <TweenAlpha from="0" to="1" duration="0.1"/> <MenuGUI_LoadingScreen alphaTween="@LoadingScreen"/> </object>)");
        Files::Write(folder / "templates/dialogs/Dialog_Basic.xml", "<object> <Canvas/> <MenuGUIDialogBasic/> </object>");
        Files::Write(folder / "scenes/Splash.xml", R"(<scene> <object> <Loader next="Menu"/> </object> </scene>)");
        const std::pair<std::string, int> scenes[] = {
            {"Menu", 3}, {"Title", 0}, {"DownloadAssets", 0}, {"Endless", 1000000}, {"Broken", -1}};
        for (const auto& [name, frames] : scenes) {
            const std::string loader = "<Loader frames=\"" + std::to_string(frames) + "\"/>";
            Files::Write(folder / "scenes" / (name + ".xml"), "<scene> <object> " + loader + " </object> </scene>");
        }
        return folder;
    }
    void Frames(int count) {
        for (int i = 0; i < count; ++i) engine.Frame(1 / 30.);
    }
    /// Until touches are back and the overlay has gone.
    void Finish() {
        for (int i = 0; i < 400 && ScreenTransition::isChanging(); ++i) Frames(1);
        Frames(10);
    }
    static bool isTouchable() { return MenuGUIBehaviour::raycastOffCount() == 0 && MainManagements::isEnabledUIRaycast(); }
    /// Answers the one open dialog.
    void PressOK() {
        ASSERT_EQ(FindAll<MenuGUIDialogBasic>().size(), 1u);
        Find<MenuGUIDialogBasic>()->dialogProgress().dialogResult = 0;
        Frames(10);
    }
    static std::string Scene() { return Scenes().active().name; }

    const TemporaryFolder data, device;
    FullEngine engine{{.data = Content(data.path), .store = device.path}};
};

} // namespace

TEST_F(ScreenTransitionTest, AChangeKeepsItsOrder) {
    Finish();
    const auto status = MainManagements::GetStatusDataBase();
    status->LoadSavedatas();
    status->savedata->playerState.SetTutorialClear(true);
    NewObject("dialog")->Add<SlowDialog>();
    SoundManager::PlaySE(SoundClip::Make("bell", 1000, 1, std::vector<float>(4000)));       // the change waits for no sound
    const SEProgress engineNoise = SoundManager::PlaySE(SoundClip::Make("engine", 1000, 1, std::vector<float>(9000)), true, true);
    ScreenTransition::AddTask(QueuedTask([&] {
        EXPECT_FALSE(isTouchable());
        EXPECT_EQ(Find<TweenAlpha>()->value(), 1) << "the screen is covered";
        EXPECT_TRUE(MenuGUIDialogParameter::isOpen());
    }));

    ScreenTransition::LoadScene("Menu");
    EXPECT_TRUE(Preferences().Has(StatusDataBase::saveDataKey));
    EXPECT_FALSE(isTouchable());
    Finish();
    EXPECT_EQ(*steps, (std::vector<std::string>{"task", "dialogs closed", "scene Menu, with noise", "loaded", "shown"}));
    EXPECT_FALSE(engineNoise.isPlaying());
    EXPECT_TRUE(isTouchable());
    EXPECT_EQ(Find<TweenAlpha>()->value(), 0);
}

TEST_F(ScreenTransitionTest, TheLastSceneAskedForBeforeTheStartIsTheFirst) {
    ScreenTransition::LoadScene("Endless");
    ScreenTransition::LoadScene("Menu");
    Finish();
    EXPECT_EQ(*steps, (std::vector<std::string>{"scene Menu", "loaded", "shown"}));
}

TEST_F(ScreenTransitionTest, TheFirstSceneMayLeadOnAtOnce) {
    ScreenTransition::LoadScene("Splash");
    Finish();
    Finish();
    EXPECT_EQ(Scene(), "Menu");
    EXPECT_TRUE(isTouchable());
}

TEST_F(ScreenTransitionTest, WhatTheOldSceneMissesIsNoFailure) {
    Finish();
    AssetListLoader::Create();
    NewObject("driver")->Add<Driver>();
    Frames(3);
    MuteLog(true);
    ScreenTransition::LoadScene("Menu");
    Finish();
    MuteLog(false);
    EXPECT_EQ(Scene(), "Menu");
    EXPECT_FALSE(MenuGUIDialogParameter::isOpen());
}

TEST_F(ScreenTransitionTest, BehavioursOfAddedScenesAreWaitedFor) {
    ScreenTransition::LoadScene("Menu");
    while (steps->empty()) Frames(1);
    const auto late = NewObject("late")->Add<Loader>();
    late->frames = 30;
    ScreenTransition::ForceReFindGameBehaviours();
    Frames(25);
    EXPECT_TRUE(ScreenTransition::isChanging());
    Destroy(&late->object());
    Frames(5);
    EXPECT_FALSE(ScreenTransition::isChanging());
}

TEST_F(ScreenTransitionTest, OfFurtherRequestsTheLastOneFollows) {
    Finish();
    ScreenTransition::LoadScene("Endless");
    Frames(30);
    EXPECT_EQ(Scene(), "Endless");
    ScreenTransition::LoadScene("Broken");
    ScreenTransition::LoadScene("Title");
    Finish();
    EXPECT_EQ(Scene(), "Title");
    EXPECT_TRUE(isTouchable());
    EXPECT_EQ(*steps, (std::vector<std::string>{"scene Endless", "scene Title", "shown"}));
}

TEST_F(ScreenTransitionTest, NothingThatFailsKeepsTheScreenCovered) {
    MuteLog(true);
    Finish();
    SoundManager::PlaySE(SoundClip::Make("siren", 1000, 1, std::vector<float>(1000)), true, true);      // without end
    NewObject("dialog")->Add<SlowDialog>()->isStuck = true;
    ScreenTransition::LoadScene("Menu");
    Finish();
    EXPECT_EQ(Scene(), "Menu");
    EXPECT_TRUE(isTouchable());
    ScreenTransition::LoadScene("no such scene");
    Finish();
    EXPECT_EQ(Scene(), "Menu");
    EXPECT_TRUE(isTouchable());

    ScreenTransition::AddTask(FailingTask());                 // the watcher sends the game to the title
    ScreenTransition::LoadScene("Menu");
    Finish();
    EXPECT_TRUE(isTouchable());
    EXPECT_EQ(Find<TweenAlpha>()->value(), 0);

    ScreenTransition::LoadScene("Broken");                    // its behaviour throws in every frame and is never ready
    Finish();
    EXPECT_EQ(Scene(), "Title");
    EXPECT_TRUE(isTouchable());
    MuteLog(false);
}

TEST_F(ScreenTransitionTest, ALostNetworkIsToldOnceEachTime) {
    Finish();
    for (int loss = 0; loss < 2; ++loss) {
        ThisDevice().PretendReachability(Reachability::None);
        Frames(10);
        PressOK();
        EXPECT_FALSE(MenuGUIDialogParameter::isOpen());
        ThisDevice().PretendReachability(Reachability::Carrier);
        Frames(10);
    }
    EXPECT_EQ(Scene(), "");
}

TEST_F(ScreenTransitionTest, AFullDiskIsToldOnceEachTime) {
    Finish();
    const auto status = MainManagements::GetStatusDataBase();
    status->LoadSavedatas();
    PlayerState& player = status->savedata->playerState;
    player.SetTutorialClear(true);
    const auto save = [&](bool fails) {
        status->ForceSave();
        for (int i = 0; i < 2000 && Preferences().hasFailed() != fails; ++i, std::this_thread::sleep_for(std::chrono::milliseconds(1)))
            Frames(1);
        ASSERT_EQ(Preferences().hasFailed(), fails);
        Frames(10);
    };
    MuteLog(true);
    for (int fill = 0; fill < 2; ++fill) {
        {
            const SmallDisk disk(0);
            player.Cash(player.Cash() + 1);
            save(true);
            if (Scene() != "Menu") {
                EXPECT_FALSE(MenuGUIDialogParameter::isOpen()) << "a race would go on behind the message";
                ScreenTransition::LoadScene("Menu");
                Finish();
            }
            PressOK();
            player.Cash(player.Cash() + 1);
            save(true);
            EXPECT_FALSE(MenuGUIDialogParameter::isOpen());
        }
        save(false);                                          // though nothing has changed since
    }
    MuteLog(false);
}

TEST_F(ScreenTransitionTest, AfterAnExceptionTheGameGoesOnFromTheTitle) {
    Finish();
    MuteLog(true);
    Log(LogKind::Error, "no exception");
    Frames(3);
    EXPECT_FALSE(MenuGUIDialogParameter::isOpen());
    for (const char* next : {"Title", "DownloadAssets"}) {
        const auto failing = NewObject("failing")->Add<Loader>();
        failing->frames = -1;                                 // throws in every frame
        Frames(10);
        PressOK();
        Finish();
        EXPECT_EQ(Scene(), next);
        EXPECT_FALSE(MenuGUIDialogParameter::isOpen());
        EXPECT_TRUE(isTouchable());
        MasterDataManager::ClearAllLoadedMasters();           // the title cannot do without
    }
    MuteLog(false);
}

TEST_F(ScreenTransitionTest, TheMessageCanBeAnsweredWhateverBlocksTouches) {
    Finish();
    const auto stuck = NewObject("stuck")->Add<Loader>();
    stuck->Start(WaitForEver());
    MuteLog(true);
    LogException(std::make_exception_ptr(std::runtime_error("broken")), "a test");
    Frames(10);
    MuteLog(false);
    EXPECT_TRUE(isTouchable());
    PressOK();
    Finish();                                                 // the stuck task ends in the middle, and gives back nothing
    EXPECT_EQ(Scene(), "Title");
    EXPECT_TRUE(isTouchable());
    ScreenTransition::LoadScene("Menu");
    EXPECT_FALSE(isTouchable());
}

TEST_F(ScreenTransitionTest, ATitleThatFailsIsShownWithTheMessage) {
    Files::Write(data.path / "scenes/Title.xml", Files::Read(data.path / "scenes/Broken.xml"));
    Finish();
    MuteLog(true);
    ScreenTransition::LoadScene("Title");
    Finish();
    Frames(10);
    MuteLog(false);
    EXPECT_EQ(Scene(), "Title");
    EXPECT_EQ(FindAll<MenuGUIDialogBasic>().size(), 1u);
    EXPECT_TRUE(isTouchable());
}
