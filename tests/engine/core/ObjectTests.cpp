/*
 * Tests the life of objects and components: the order of their hooks, what may be changed while a
 * hook runs, references to what is destroyed, copies, poses, signals and the change of scenes.
 * Actors report their hooks to the shared record play, which can answer an event with a reaction.
 * So a test runs code in the middle of a hook and then compares the text told. Starts, updates and
 * scene changes happen in frames, which the tests run themselves. The record is one for all tests
 * here, so the fixture clears it before and after each.
 */
#include "tests/engine/core/CoreTest.h"

using namespace engine;

namespace {

/// What the hooks of all actors did, and what they shall do besides: "Name.hook".
struct Play {
    std::string told;
    // A reaction runs at each event with exactly this text until it is removed.
    std::map<std::string, std::function<void()>> reactions;

    void Tell(const std::string& event) {
        // Written before the reaction runs, so that what the reaction causes stands behind its
        // cause.
        told += event + " ";
        if (const auto reaction = reactions.find(event); reaction != reactions.end()) reaction->second();
    }
    // Empties the text as well, so each comparison covers what was told since the last one.
    std::string Take() { return std::exchange(told, {}); }
} play;

// Reports its hooks to play. The fields are the kinds of value a copy has to deal with: plain
// text, a reference to a component, a list of objects and a signal.
class Actor : public Component {
public:
    std::string text;
    Ref<Actor> partner;
    std::vector<Ref<SceneObject>> props;
    Signal<int> onTold;

    void fields(Fields& f) override {
        Component::fields(f);
        f("text", text)("partner", partner)("props", props)("onTold", onTold);
    }
    // Uses the name the object has at this moment, so renaming it changes the events that follow.
    void Tell(const char* hook) { play.Tell(object().name + "." + hook); }
    void OnCreated() override { Tell("created"); }
    void OnEnabled() override { Tell("enabled"); }
    void OnDisabled() override { Tell("disabled"); }
    void OnStart() override { Tell("start"); }
    void OnUpdate() override { Tell("update"); }
    void OnLateUpdate() override { Tell("late"); }
    void OnDestroyed() override { Tell("destroyed"); }
    void OnPause(bool paused) override { Tell(paused ? "paused" : "resumed"); }
    void OnQuit() override { Tell("quit"); }
};
/// Takes another object with it when its memory goes.
class Holder : public Component {
public:
    Ref<SceneObject> held;
    // Runs when the memory is freed, after the hooks, and so asks for a destruction at a time when
    // others are being completed.
    ~Holder() override { Destroy(held); }
};
class FirstActor : public Actor {
public:
    // Puts it before plain actors in created, enabled, start, update and late. Disabled and
    // destroyed follow the tree instead.
    static constexpr int order = -5;
};

/// An object tree that is in no scene yet.
template <class T = Actor> Ref<SceneObject> Draft(std::string name, const Ref<SceneObject>& parent = {}) {
    // Made with new and not with NewObject, which leaves it out of the scenes. Whoever drafts a
    // tree has to destroy it.
    auto* object = new SceneObject;
    object->name = std::move(name);
    if (parent) object->SetParent(parent, Keep::Local);
    object->Add<T>();
    return object;
}

// Gives the engine a tree from memory as a scene. It is ready from the start, and each load of the
// same name gets the same tree.
class DraftedScene : public SceneData {
public:
    explicit DraftedScene(Ref<SceneObject> tree) : m_Tree(std::move(tree)) {}
    bool ready() const override { return true; }
    Ref<SceneObject> tree() override { return m_Tree; }

private:
    Ref<SceneObject> m_Tree;
};

class ObjectTest : public CoreTest {
protected:
    std::map<std::string, Ref<SceneObject>> scenes;

    void SetUp() override {
        CoreTest::SetUp();
        play = {};
        Scenes().finder = [this](const std::string& name) {
            // Asks with contains, since the index operator alone would add an empty entry for an
            // unknown name. Null makes the load fail.
            return scenes.contains(name) ? std::make_shared<DraftedScene>(scenes[name]) : nullptr;
        };
    }
    void TearDown() override {
        // Cleared first, so that no reaction left by the test runs while the trees go. The base
        // looks for failures last.
        play = {};
        for (const auto& [name, tree] : scenes) Destroy(tree);
        CoreTest::TearDown();
    }
    /// Adds a scene of actors with these names.
    void Stage(const std::string& name, std::initializer_list<const char*> actors) {
        // Stage a name once in a test: a second call would overwrite the reference by which
        // TearDown destroys the first tree.
        scenes[name] = new SceneObject;
        for (const char* actor : actors) Draft(actor, scenes[name]);
    }
    Ref<Actor> New(const char* name) {
        const auto actor = NewObject(name)->Add<Actor>();
        // Drops created and enabled, so a test starts with an empty text.
        play.Take();
        return actor;
    }
};

} // namespace

// --------------------------------------------------------------------------------------------------- hooks in order

TEST_F(ObjectTest, ATreeIsCreatedThenEnabledThenStarted) {
    const auto root = Draft("A");
    Draft("B", root);
    Draft<FirstActor>("C", root);
    Draft("D", root)->SetActive(false);
    EXPECT_EQ(play.Take(), "");                               // nothing runs in a template
    const auto copy = Instantiate(root);
    copy->name = "A";
    // The whole tree is created before anyone is enabled. C comes first because of its order, and
    // D is silent because it is inactive. The new name came too late for these hooks, hence
    // A(Clone).
    EXPECT_EQ(play.Take(), "C.created A(Clone).created B.created C.enabled A(Clone).enabled B.enabled ");
    Frames(1);
    EXPECT_EQ(play.Take(), "C.start A.start B.start C.update A.update B.update C.late A.late B.late ");
    // D was copied inactive and gets its created hook only now.
    copy->Child("D")->SetActive(true);
    EXPECT_EQ(play.Take(), "D.created D.enabled ");
    copy->SetActive(false);
    // Neither a second SetActive(false) nor a second Destroy tells anything.
    copy->SetActive(false);
    EXPECT_EQ(play.Take(), "A.disabled B.disabled C.disabled D.disabled ");
    Destroy(copy);
    Destroy(copy);
    EXPECT_EQ(play.Take(), "A.destroyed B.destroyed C.destroyed D.destroyed ");
    Destroy(root);
}

TEST_F(ObjectTest, HooksMayChangeAnything) {
    struct Case {
        const char* hook;                                     // of the actor A
        std::function<void(Ref<SceneObject>)> reaction;
        const char* told;                                     // in the call and the next frame
    };
    // Disabled is told only to whom enabled was told: an actor destroyed in its created hook goes
    // straight to destroyed, and one switched off there hears nothing more.
    const Case cases[] = {
        {"A.created", [](auto a) { Destroy(a); }, "A.created A.destroyed "},
        {"A.created", [](auto a) { a->SetActive(false); }, "A.created "},
        {"A.created", [](auto a) { a->template Get<Actor>()->enabled(false); }, "A.created "},
        {"A.enabled", [](auto a) { Destroy(a->template Get<Actor>()); }, "A.created A.enabled A.disabled A.destroyed "},
        {"A.start", [](auto a) { a->template Get<Actor>()->enabled(false); }, "A.created A.enabled A.start A.disabled "},
        {"A.update", [](auto a) { Destroy(a); }, "A.created A.enabled A.start A.update A.disabled A.destroyed "},
        {"A.update", [](auto) { Ref<Actor>()->enabled(false); }, "A.created A.enabled A.start A.update A.late "},
    };
    for (const Case& c : cases) {
        play = {};
        const auto object = NewObject("A");
        // Refers to variables of this turn of the loop, so the reactions are cleared before the
        // turn ends, and before Destroy could set one off.
        play.reactions[c.hook] = [&] { c.reaction(object); };
        object->Add<Actor>();
        Frames(1);
        EXPECT_EQ(play.Take(), c.told) << c.hook;
        play.reactions.clear();
        Destroy(object);
    }
    EXPECT_EQ(Failures(), 1);                                 // none was used once, and the frame went on
}

TEST_F(ObjectTest, WhatIsMadeLateStartsInTheNextFrame) {
    New("A");
    Frames(1);
    play.Take();
    // Late hooks come after the starts and updates of a frame. B is created and enabled at once
    // but has to wait for its start.
    play.reactions["A.late"] = [] { NewObject("B")->Add<Actor>(); };
    Frames(1);
    EXPECT_EQ(play.Take(), "A.update A.late B.created B.enabled ");
    // Otherwise each further frame would make another B.
    play.reactions.clear();
    Frames(1);
    EXPECT_EQ(play.Take(), "B.start A.update B.update A.late B.late ");
    // The task goes on after the updates and before the late hooks, so C starts and gets a late
    // hook in this frame but no update. The lambda captures nothing, because a coroutine does not
    // keep alive the captures of the lambda it came from.
    const auto make = []() -> FrameTask {
        co_await NextFrame();
        NewObject("C")->Add<Actor>();
    };
    Find<Actor>()->Start(make());
    Frames(1);
    EXPECT_EQ(play.Take(), "A.update B.update C.created C.enabled C.start A.late B.late C.late ");
}

TEST_F(ObjectTest, EveryoneIsToldWhenTheGameIsLeft) {
    // One object is inactive, the other has its component switched off. Neither is updated, but
    // both hear of pause and quit.
    New("Sleeper")->object().SetActive(false);
    New("Idle")->enabled(false);
    play.Take();
    engine.Pause(true);
    engine.Pause(false);
    Frames(1);
    EXPECT_EQ(play.Take(), "Sleeper.paused Idle.paused Sleeper.resumed Idle.resumed ");
    // Only a request: the next frame carries it out and tells everyone paused before quit.
    engine.Quit();
    EXPECT_FALSE(engine.hasQuit());
    Frames(1);
    EXPECT_TRUE(engine.hasQuit());
    EXPECT_EQ(play.Take(), "Sleeper.paused Idle.paused Sleeper.quit Idle.quit ");
}

TEST_F(ObjectTest, TheLogIsToldOnceAlsoToWhoFailsAtIt) {
    int told = 0;
    engine.onLog.Add([&](const LogEntry& entry) {
        ++told;
        // Were this failure told to the same listener, it would fail again without end. The second
        // frame shows that it does not come later either.
        throw std::runtime_error(entry.text);
    });
    Log(LogKind::Message, "hello");
    // Log does not call listeners itself; they are told in a frame.
    EXPECT_EQ(told, 0);
    Frames(2);
    EXPECT_EQ(told, 1);
}

// --------------------------------------------------------------------------------------------- references, searches

TEST_F(ObjectTest, WhatIsDestroyedIsGoneAtOnce) {
    const auto old = New("Part");
    const auto child = NewObject("Child", &old->object())->Add<Actor>();
    old->partner = child;
    bool childWasThere = false;
    // While the destroyed hook runs, references to the part and its child still work, and the
    // child already knows that it is going.
    play.reactions["Part.destroyed"] = [&] { childWasThere = old && old->partner && old->partner->isBeingDestroyed(); };
    // A plain reference, to look at the memory after the Ref has become empty.
    Actor& memory = *old;
    Destroy(&old->object());
    EXPECT_TRUE(childWasThere);
    // Empty references are equal whatever they once referred to, so they must also have the same
    // hash.
    EXPECT_TRUE(!old && !child && old == child && old == nullptr);
    EXPECT_EQ(std::hash<Ref<Actor>>()(old), std::hash<Ref<Actor>>()({}));
    EXPECT_THROW(old->Tell("x"), NoneUsed);
    EXPECT_EQ(memory.text, "");                               // freed at the end of the frame
    const auto replacement = New("Part");
    EXPECT_EQ(FindObject("Part")->Get<Actor>(), replacement);
    EXPECT_EQ(FindAll<Actor>().size(), 1u);
    Destroy(Ref<SceneObject>());

    for (int i = 0; i < 3; ++i) NewObject("Child", &replacement->object());
    // Each child leaves the list that the loop is walking over, and still none may be skipped.
    for (const auto& each : replacement->object().children()) Destroy(each);
    EXPECT_EQ(replacement->object().childCount(), 0u);
}

TEST_F(ObjectTest, SearchesSkipWhatIsInactive) {
    const auto hidden = New("A"), shown = New("B");
    hidden->object().SetActive(false);
    // Active itself, but hidden from searches by its inactive parent.
    const auto below = NewObject("Below", &hidden->object());
    EXPECT_EQ(Find<Actor>(), shown);
    EXPECT_FALSE(FindObject("Below"));
    EXPECT_FALSE(below->GetAbove<Actor>());
    EXPECT_EQ(below->GetAbove<Actor>(Inactive::Too), hidden);
    // The search below an object begins with the object itself.
    EXPECT_EQ(hidden->object().GetBelow<Actor>(Inactive::Too), hidden);
    EXPECT_FALSE(hidden->object().GetBelow<Actor>());
}

TEST(Operations, ArgumentsConvert) {
    // The product is a little under 53, about 52.999996, which a plain cast would cut to 52.
    EXPECT_EQ(AsInt(0.53f * 100), 53);
    // Too large for an int, where a plain cast is undefined.
    EXPECT_EQ(AsInt(1e20f), std::numeric_limits<int>::max());
    EXPECT_EQ(AsInt(std::nanf("")), 0);
    EXPECT_EQ(AsInt("12"), 12);
    EXPECT_EQ(AsInt("many"), 0);
    EXPECT_TRUE(AsBool(0.4f) && AsBool("TRUE") && AsBool("1") && !AsBool("no"));
    EXPECT_EQ(AsText(2.5f) + AsText(true) + AsText({}), "2.5true");
}

TEST_F(ObjectTest, NothingLeavesATreeThatIsGoing) {
    const auto parent = New("Parent"), child = New("Child"), held = New("Held");
    child->object().SetParent(&parent->object());
    child->object().Add<Holder>()->held = &held->object();
    // The child tries to leave in the hook of its parent. This has no effect and does not count as
    // a failure.
    play.reactions["Parent.destroyed"] = [&] { child->object().SetParent(nullptr); };
    Destroy(&parent->object());
    EXPECT_FALSE(child);
    Frames(1);
    EXPECT_FALSE(held);                                       // by a destructor
    Frames(1);
    EXPECT_FALSE(Find<Actor>());
}

// ----------------------------------------------------------------------------------------------------------- copies

TEST_F(ObjectTest, ACopyHasTheValuesAndReferencesOfItsOwn) {
    const auto row = New("Row"), outside = New("Outside"), inside = New("Inside");
    inside->object().SetParent(&row->object());
    row->text = "now";
    row->partner = inside;
    // One object outside the copied tree and one inside. The copy shares the first and gets its
    // own child for the second.
    row->props = {&outside->object(), &inside->object()};
    row->onTold.Add([](int) { play.Tell("listener"); });
    row->object().position({1, 2, 3});
    const auto copy = Instantiate(row);
    EXPECT_EQ(copy->object().name, "Row(Clone)");
    EXPECT_EQ(copy->text, "now");
    EXPECT_EQ(copy->partner, copy->object().Child("Inside")->Get<Actor>());
    EXPECT_EQ(copy->props[0], row->props[0]);
    EXPECT_EQ(copy->props[1], copy->object().Child("Inside"));
    EXPECT_EQ(copy->object().position(), Vector3(1, 2, 3));
    play.Take();
    // Listeners added in code stay with the original, so nothing is told.
    copy->onTold.Raise(1);
    EXPECT_EQ(play.Take(), "");
}

TEST_F(ObjectTest, PosesAreRightAfterEachWrite) {
    const auto above = NewObject("Above"), below = NewObject("Below", above);
    above->position({1, 0, 0});
    above->angles({0, 90, 0});
    below->position({0, 0, 2});
    // The parent is turned by 90 degrees about y, so its z axis points along x: (1, 0, 0) + (2, 0,
    // 0).
    EXPECT_NEAR(glm::distance(below->worldPosition(), Vector3(3, 0, 0)), 0, 1e-5);
    // Without Keep::Local the place in the world is kept, and the local position becomes (3, 0,
    // 0).
    below->SetParent(nullptr);
    EXPECT_NEAR(glm::distance(below->position(), Vector3(3, 0, 0)), 0, 1e-5);
    below->SetParent(above, Keep::Local);
    above->scale({2, 2, 2});
    // Now (3, 0, 0) is local. The turned x axis points along -z and the scale doubles it: (1, 0,
    // 0) + (0, 0, -6).
    EXPECT_NEAR(glm::distance(below->worldPosition(), Vector3(1, 0, -6)), 0, 1e-5);
    EXPECT_TRUE(below->hasMoved());
    below->hasMoved(false);
    // Moving the parent counts as a move of the child.
    above->position({0, 0, 0});
    EXPECT_TRUE(below->hasMoved());
    // An object cannot go below its own child, as the tree would become a ring.
    EXPECT_THROW(above->SetParent(below), std::logic_error);
}

// ---------------------------------------------------------------------------------------------------------- signals

TEST_F(ObjectTest, ListenersMayChangeTheSignalThatCallsThem) {
    const auto button = New("Button");
    ListenerToken own;
    // The token exists only after Add has returned, so the listener takes it by reference.
    own = button->onTold.Add([&](int value) {
        play.Tell("first" + std::to_string(value));
        button->onTold.Remove(own);
        button->onTold.Add([](int) { play.Tell("added"); });
    });
    const auto owner = New("Owner");
    button->onTold.Add(owner, [](int) { play.Tell("owned"); });
    button->onTold.Add([](int) { throw std::runtime_error("listener"); });
    button->onTold.Add([&](int) { play.Tell("last"); });
    button->onTold.Raise(1);
    // A listener added during a raise waits for the next one, and one that throws does not keep
    // the others from being called.
    EXPECT_EQ(play.Take(), "first1 owned last ");
    Destroy(owner);
    play.Take();
    // Destroys the owner of the signal in the middle of the raise, yet the listener behind it must
    // still be called.
    button->onTold.Add([&](int) { Destroy(&button->object()); });
    button->onTold.Add([&](int) { play.Tell("after"); });
    button->onTold.Raise(2);
    EXPECT_EQ(play.Take(), "last added Button.disabled Button.destroyed after ");
    // The throwing listener ran in both raises.
    EXPECT_EQ(Failures(), 2);
}

// ----------------------------------------------------------------------------------------------------------- scenes

TEST_F(ObjectTest, ASceneIsThereWholeAndReplacesTheOld) {
    Stage("Title", {"A", "B"});
    Stage("Menu", {"C"});
    bool found = false;
    std::shared_ptr<SceneLoad> next;
    play.reactions["A.created"] = [&] {
        // B and its component must be there already in the first hook of A.
        found = FindObject("B") && FindObject("B")->Get<Actor>();
        next = Scenes().Load("Menu");
    };
    const auto load = Scenes().Load("Title");
    EXPECT_FALSE(load->done());
    Frames(1);
    EXPECT_TRUE(load->done() && found);
    EXPECT_EQ(play.Take(), "A.created B.created A.enabled B.enabled A.start B.start A.update B.update A.late B.late ");
    // Asked for while Title was being made, so it waits for the next frame and Title gets a full
    // frame of its own.
    EXPECT_FALSE(next->done());
    Frames(1);
    EXPECT_TRUE(next->done());
    // The old scene goes object by object, disabled then destroyed, before the new one is created.
    EXPECT_EQ(play.Take(), "A.disabled A.destroyed B.disabled B.destroyed C.created C.enabled C.start C.update C.late ");
    EXPECT_EQ(Scenes().active().name, "Menu");

    const auto unknown = Scenes().Load("menu");
    EXPECT_TRUE(unknown->done() && unknown->failed());
    EXPECT_EQ(Failures(), 1);
    // Title has already gone, so this must leave the active scene alone.
    Scenes().Unload("Title");
    EXPECT_TRUE(FindObject("C"));
}

TEST_F(ObjectTest, ASceneGoesWholeWhateverItsHooksDo) {
    Stage("Title", {"A", "B"});
    Stage("Menu", {"C"});
    Scenes().Load("Title");
    Frames(1);
    Ref<SceneObject> ghost;
    // Makes a new object and unloads the scene while that scene is already going. Neither may
    // leave anything behind.
    play.reactions["A.destroyed"] = [&] {
        ghost = NewObject("Ghost");
        Scenes().Unload("Title");
    };
    Scenes().Load("Menu");
    Frames(2);
    EXPECT_TRUE(!ghost && !FindObject("B") && FindObject("C"));

    play.reactions.clear();
    Stage("Course", {"D"});
    Scenes().Load("Course", SceneMode::Added);
    Frames(1);
    play.reactions["D.destroyed"] = [&] { ghost = NewObject("Ghost"); };
    // Replaces Menu and the added Course together, so D goes too.
    Scenes().Load("Title");
    Frames(1);
    EXPECT_TRUE(!ghost && !FindObject("D") && FindObject("A"));

    play.reactions["A.destroyed"] = [] { Scenes().Unload("Title"); };
    Scenes().Load("Title");                                   // the same again: the hook means the old one
    Frames(1);
    EXPECT_TRUE(FindObject("A"));
    EXPECT_EQ(Scenes().active().name, "Title");
}

// Has no end of its own and stops with the component that started it. The word is taken by value,
// because a reference could dangle once the task has been suspended.
static FrameTask TellEachFrame(std::string word) {
    for (;;) {
        play.told += word;
        co_await NextFrame();
    }
}

TEST_F(ObjectTest, SurvivorsKeepTheirTasks) {
    Stage("Menu", {"C"});
    Stage("Course", {"D"});
    const auto survivor = New("Survivor"), goer = New("Goer");
    survivor->object().SetParent(&goer->object());
    // Survivor is a child of Goer, which is not kept, so this must also save it from going with
    // its parent.
    KeepAcrossScenes(&survivor->object());
    survivor->Start(TellEachFrame("s "));
    goer->Start(TellEachFrame("g "));
    Scenes().Load("Menu");
    Frames(1);
    EXPECT_TRUE(survivor && !goer);
    const std::string told = play.Take();
    // The task of Goer spoke once and ended with it. Hook names do not disturb the count, as Goer
    // has a capital letter.
    EXPECT_EQ(std::count(told.begin(), told.end(), 'g'), 1) << told;

    const auto menu = FindObject("C");
    Scenes().Load("Course", SceneMode::Added);
    // An added scene neither becomes the active one nor sets this time back.
    const double sinceScene = Time().sinceScene();
    Frames(2);
    EXPECT_EQ(Scenes().active().name, "Menu");
    EXPECT_GT(Time().sinceScene(), sinceScene);
    play.Take();
    // Takes effect without a frame, and the scene that is left becomes the active one.
    Scenes().Unload("Menu");
    EXPECT_TRUE(!menu && FindObject("D") && survivor);
    EXPECT_EQ(Scenes().active().name, "Course");
    Frames(1);
    EXPECT_NE(play.Take().find("s "), std::string::npos);

    Scenes().Unload("Course");                                // the last one
    // Made while no staged scene is loaded. The next load must remove it all the same and spare
    // what is kept.
    const auto late = NewObject("Late");
    Scenes().Load("Menu");
    Frames(1);
    EXPECT_TRUE(survivor && !late);

    // A restart removes even what is kept across scenes.
    engine.Restart();
    EXPECT_TRUE(!survivor && !FindObject("C"));
}
