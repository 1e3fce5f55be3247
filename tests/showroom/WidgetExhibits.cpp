#include "engine/assets/Resources.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/text/Label.h"
#include "engine/picture/things/Sprite.h"
#include "game/foundation/BehaviourCoroutine.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/gamedata/status/PartsStates.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/lists/Classes.h"
#include "game/ui/lists/MenuGUIIconListItem.h"
#include "game/ui/lists/MenuGUIMenuListItem.h"
#include "game/ui/widgets/Classes.h"
#include "game/ui/widgets/fields/HSVColorPicker.h"
#include "game/ui/widgets/fields/LevelProgressField.h"
#include "game/ui/widgets/fields/LRSlideButtonField.h"
#include "game/ui/widgets/fields/MaterialItems.h"
#include "game/ui/widgets/fields/MenuGUIPaletteItem.h"
#include "game/ui/widgets/fields/SlideTitleField.h"
#include "game/ui/widgets/fields/VolumeSliderField.h"
#include "game/ui/widgets/images/MenuGUIConstDatas.h"
#include "game/ui/widgets/scrolling/InfiniteScroll.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/ui/widgets/viewers/ComponentsPackage.h"
#include "game/ui/widgets/viewers/GUIDataRelayUtility.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/ui/widgets/viewers/ParameterViewer.h"
#include "game/ui/widgets/viewers/SkillViewer.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/AgentWords.h"
#include "game/words/StageWords.h"
#include "tests/showroom/Showroom.h"

using namespace game;

static Ref<SceneObject> Hang(const std::string& name) {
    const auto exhibit = Instantiate(PackagedResources().Get<SceneObject>("exhibits/" + name));
    exhibit->Get<Canvas>()->camera(MenuGUIUtility::FindOrCreateUICamera());
    return exhibit;
}

static void ShowPicture(AsyncIconViewerBase& viewer, const std::string& path) {
    viewer.SetThumbnailAsync(GUIDataRelayUtility::ToAssetRequiest(PackagedResources().Get<Sprite>(path)));
}

static void ShowIcons() {
    const auto grid = Hang("Icons")->Child("Grid");
    const auto icon = [&] { return Instantiate(PackagedResources().Get<SceneObject>("widgets/Icon"), grid); };
    using View = IconViewerBase::ViewState;

    for (int i = 0; i < 15; ++i) {
        const Ref<AgentMaster>& row = MasterDataManager::agents()[i * 2];
        const auto agent = std::make_shared<AgentState>(row->id());
        agent->level(i == 11 ? row->maxLevel() : 1 + i);
        agent->plusValue(i == 0 ? 4 : i == 9 ? 99 : 0);
        agent->isNew(i % 4 == 3 || i == 9);
        agent->isLock(i < 3);
        const auto viewer = icon()->Get<CharacterIconViewer>();
        viewer->SetView(agent, i < 8 ? View::Rarity : View(i % 7));
        ShowPicture(*viewer, "agents/thumb/" + row->thumbnailId());
    }
    for (int i = 0; i < 10; ++i) {
        const Ref<PerformancePartsMaster>& row = MasterDataManager::performances()[i * 5 % MasterDataManager::performances().Length()];
        const auto viewer = icon()->Get<PartsIconViewer>();
        viewer->SetView(row, i < 5 ? View::Rarity : i < 7 ? View::Name : View(i % 7));
        ShowPicture(*viewer, "parts/engine-" + std::to_string(row->rarity()));
    }
    for (int i = 0; i < 5; ++i)
        icon()->Get<ExteriorIconViewer>()->SetView(MasterDataManager::exteriors()[i * 7], i % 2 ? View::Name : View::Rarity);
    for (const RewardType type :
         {RewardType::Cache, RewardType::BillingCurrency, RewardType::AgentGachaTicketRarity5, RewardType::PowerUpItemL}) {
        Instantiate(PackagedResources().Get<GenericIconViewer>("widgets/RewardIcon"), grid)->SetReward({type, 1});
    }
    icon()->Get<CharacterIconViewer>()->SetEmpty();
}

static std::shared_ptr<AgentState> AgentAt(int position, int level) {
    const auto agent = std::make_shared<AgentState>(MasterDataManager::agents()[position]->id());
    agent->level(level);
    return agent;
}

static void ShowControls() {
    const auto page = Hang("Controls")->Child("Page");
    const auto part = [&]<class T>(T*, const char* path) -> T& { return *page->Child(path)->Get<T>(); };

    part((LRSlideButtonField*)nullptr, "Pair/Selector").SetField(false, [](int) { return 128; }, [] { return 999; }, [] { return false; });
    SpecifyValueField& count = part((SpecifyValueField*)nullptr, "Pair/Stepper");
    count.SetReduceAndIncreaseButton([] { return 999; }, [](int) {}, [] { return 999; });
    count.InitializeReduceAndIncreaseButton();

    static const std::vector<std::string> titles{"能力とスキル", "人物", "エクステリアのペイント"};
    SlideTitleField& selector = part((SlideTitleField*)nullptr, "Titles");
    selector.Initialize({[] { return 0; }, [](int) {}, [] { return int(titles.size()); }, [](int i) { return titles[size_t(i)]; }});
    selector.SetIndex(0);

    VolumeSliderField& volume = part((VolumeSliderField*)nullptr, "Volume");
    volume.getValue = [] { return 0.7f; };
    volume.Initialize("効果音", "エンジン、タイヤ、ボタンの音の大きさ");

    LevelProgressField& level = part((LevelProgressField*)nullptr, "Level");
    level.remainExpFormat(AgentWord.Synthetics_SourceViewCommon.syntheticSourceViewRemainExp);
    level.Initialize(38, 4000, 8000, 50);
    level.SetProgress(0);

    part((ParameterViewer*)nullptr, "Now").SetView(*AgentAt(0, 40));
    part((FluctuationParameterViewer*)nullptr, "Change").SetView(*AgentAt(0, 3), *AgentAt(0, 38));

    const auto material = [&](const char* path, PowerUpItemType type, int owned) {
        MaterialItems& items = part((MaterialItems*)nullptr, path);
        items.Initialize(type, {});
        items.SetReduceAndIncreaseButton([owned] { return owned; }, [](int) {}, [owned] { return owned; });
        items.InitializeReduceAndIncreaseButton();
    };
    material("Items", PowerUpItemType::Large, 999);
    material("NoItems", PowerUpItemType::Small, 0);

    const auto agent = AgentAt(0, 40);
    agent->skillLevel = {10, 1, 1};
    SkillViewer::SetViewer(*agent, {&part((SkillViewer*)nullptr, "Skill1"), &part((SkillViewer*)nullptr, "Skill2")});
}

static void ShowColours() {
    const auto exhibit = Hang("Colours");
    exhibit->Child("Picker")->Get<HSVColorPicker>()->rgbColor(Colour8(0x2B, 0x7B, 0xC8));
    for (const Colour8& colour : MenuGUIConstDatas::systemPalettes())
        Instantiate(PackagedResources().Get<SceneObject>("widgets/PaletteItem"), exhibit->Child("Palette"))
            ->Get<MenuGUIPaletteItem>()
            ->color(colour);
}

static Ref<SceneObject> ShowLists() {
    const auto page = Hang("Lists")->Child("Page");
    const auto menu = page->Child("Menu/Rows")->Get<ItemControllerLimited>();
    menu->onUpdateItem.Add([](InfiniteScrollItem& item) {
        static const std::vector<std::string> titles{"プロフィール", "車", "とても長い名前の付いた行も一行に収まります", "アイテム",
                                                     "ジュークボックス"};
        auto& row = dynamic_cast<MenuGUIMenuListItem&>(item);
        row.title(titles[size_t(item.index) % titles.size()]);
        row.icon(item.index == 3 ? nullptr : PackagedResources().Get<Sprite>("icons/profile"));
    });
    menu->SetMaxItems(1000);
    menu->Reposition(0);

    const auto agents = page->Child("Agents/Rows")->Get<ItemControllerLimitedTable>();
    agents->onUpdateItem.Add([](InfiniteScrollItem& item) {
        const auto agent = AgentAt(item.index % MasterDataManager::agents().Length(), 1 + item.index % 30);
        CharacterIconViewer& icon = dynamic_cast<MenuGUIAgentListItem&>(item).iconField();
        icon.SetView(agent, IconViewerBase::ViewState::Rarity);
        ShowPicture(icon, "agents/thumb/" + agent->GetMaster()->thumbnailId());
    });
    agents->SetMaxItems(998);
    agents->Reposition(998);
    return page;
}

static FrameTask ScrollOn(Ref<InfiniteScroll> list, float speed) {
    for (;; co_await NextFrame()) list->Reposition(list->scrolled() + speed);
}

static void ShowRewards() {
    const auto page = Hang("Rewards")->Child("Page");
    const auto show = [&](RewardType type, const char* title, const char* text, int points, bool isOver) {
        const auto row = Instantiate(PackagedResources().Get<ComponentsPackage>("widgets/PointRewardRow"), page);
        row->GetText("Name")->text(title);
        row->GetText("InitialAchievement")->text(text);
        row->GetText("IsAchieved")
            ->text(isOver ? StageWord.MenuGUI_Menu_Event_Reward.isAchieved : StageWord.MenuGUI_Menu_Event_Reward.isDeachieved);
        row->GetTextAutoFormat("AchievedRewardPoint")->format(StageWord.MenuGUI_Menu_Event_Reward.achievementFee);
        row->GetTextAutoFormat("AchievedRewardPoint")->SetValue(0, points);
        row->GetComponentSkinner("IsAchieved")->SetSkins(isOver ? 1 : 0);
        row->GetViewerRelay<GenericIconViewer>("Icon")->SetReward({type, 1});
    };
    show(RewardType::Cache, "¥", "初回", 100, true);
    show(RewardType::BillingCurrency, "ネオン ×300", "ポイントを集めるともらえます", 25000, false);
    show(RewardType::LimitedGachaTicketRarity5, "期間限定ガチャ券 レア度5以上確定",
         "イベント「朧坂ナイトアタック」で集めたポイントが足りるともらえます。一度だけです。", 99999999, false);
}

void AddWidgetExhibits(std::vector<Showroom::Exhibit>& exhibits) {
    AddWidgetClasses();
    AddListClasses();
    exhibits.push_back({"widget-icons", ShowIcons});
    exhibits.push_back({"widget-controls", ShowControls});
    exhibits.push_back({"widget-colours", ShowColours});
    exhibits.push_back({"widget-lists", [] { ShowLists(); }});
    exhibits.push_back({"widget-lists-moving", [] {
        const auto page = ShowLists();
        BehaviourCoroutine::Invoke(ScrollOn(page->Child("Menu/Rows")->Get<InfiniteScroll>(), 37));
        BehaviourCoroutine::Invoke(ScrollOn(page->Child("Agents/Rows")->Get<InfiniteScroll>(), -90));
    }});
    exhibits.push_back({"widget-rewards", ShowRewards});
    exhibits.push_back({"widget-graphics", [] { Hang("Graphics"); }});
}
