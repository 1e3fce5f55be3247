#include "game/ui/screens/MenuGUIRoot.h"
#include "engine/assets/Resources.h"
#include "engine/interface/canvas/Area.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/sound/SoundManager.h"
#include "game/ui/base/InputBlock.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/base/TouchesOff.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/screens/MenuGUIContentBase.h"
#include "game/ui/screens/MenuGUILoading.h"

namespace game {

static PerRun<Ref<MenuGUIRoot>> currentRoot;
static PerRun<std::string> firstScreen{std::string(MenuGUIRoot::defaultFirstScreenKey)};
static PerRun<std::vector<std::string>> historyBelowFirst;
static PerRun<double> nextSave;

static std::string PathOf(const std::string& screenName) {
    return (screenName.starts_with("Dialog_") ? "dialogs/" : "screens/") + screenName;
}

Ref<MenuGUIRoot> MenuGUIRoot::current() { return *currentRoot; }

// --- the start ------------------------------------------------------------------------------------------------------

/// The list from which the last race was chosen, last, and the way to it.
static std::vector<std::string> WayToStage() {
    switch (ConfigDatas::GetRaceTypeFromId(MainManagements::GetCurrentDatas()->currentStageData)) {
    case RaceType::Event: return {"Menu_Home", "Menu_Stage", "Menu_Stage_Event"};
    case RaceType::Daily: return {"Menu_Home", "Menu_Stage", "Menu_Stage_Daily"};
    case RaceType::PvAI: return {"Menu_Home", "Menu_Stage", "Menu_Stage_RegularBattle"};
    default: return {"Menu_Home", "Menu_Stage", "Menu_Stage_L", "Menu_Stage_L_M"};
    }
}

void MenuGUIRoot::SetLoadFirstScreenKey(FirstScreenKey firstScreenKey) {
    std::vector<std::string> way{defaultFirstScreenKey};
    if (firstScreenKey == FirstScreenKey::Stage) way = WayToStage();
    if (firstScreenKey == FirstScreenKey::MenuList) way.push_back("Menu_MenuList");
    *firstScreen = way.back();
    way.pop_back();
    *historyBelowFirst = way;
}

void MenuGUIRoot::AwakeAfter() {
    *currentRoot = this;
    MenuGUIUtility::onChangedLanguage().Add(this, [this](SystemLanguage) { ReloadScreenContent(); });
    Start(StartMenu());
}

FrameTask MenuGUIRoot::StartMenu() {
    const TouchesOff off{this};
    co_await Finished(PreloadScreenAsync("Menu_Common"));
    menuGuiCommon = Make<MenuGUICommons>("Menu_Common");
    co_await Finished(PreloadScreenAsync("Menu_Loading"));
    menuGuiLoading = Make<MenuGUILoading>("Menu_Loading");
    menuGuiLoading->SetShowLoadingScreen(false);
    for (const std::string& key : *historyBelowFirst) AddScreenKeyForHistory(key);
    LoadScreenContent(*firstScreen);
    PlayMenuMusic();
    co_await NextFrame();
    co_await Until([this] { return m_Switches.empty() || MenuGUIDialogParameter::isOpen(); });     // nobody sees half a screen
    m_IsLoadCompleted = true;
}

void MenuGUIRoot::PlayMenuMusic() {
    if (!status()) return;
    const auto music = MasterDataManager::bgms()[status()->savedata->bgmState.GetNextBgmId(PlayListCategory::Menu)];
    if (music) SoundManager::PlayBGM(music->audioClipId());
}

// --- switching ------------------------------------------------------------------------------------------------------

void MenuGUIRoot::Switch(const std::string& screenName, Loaded loaded) {
    Start(SwitchLogic({screenName, std::move(loaded), ++m_VisitCount, menuGuiCommon->litTab()}, false));
}

bool MenuGUIRoot::isSwitching() {
    return current() && std::ranges::any_of(current()->m_Switches, [](const auto& block) { return !block.expired(); });
}

/// One screen comes at a time, so that each finds the one that it takes the place of.
FrameTask MenuGUIRoot::WaitForTurn(std::shared_ptr<InputBlock> block) {
    m_Switches.push_back(block);
    co_await Until([this, &block] {
        std::erase_if(m_Switches, [](const auto& other) { return other.expired(); });
        return m_Switches.front().lock() == block;
    });
}

/// Some stay on one screen for an evening, to dress a car, say. A crash shall cost them moments, not the evening.
static void SaveNowAndThen(StatusDataBase& status) {
    constexpr double seconds = 15;
    if (Time().realNow() < *nextSave) return;
    *nextSave = Time().realNow() + seconds;
    status.ForceSave();
}

/// A screen that is still on its way may ask something, say whether to try a request again. Then touches count until there is an
/// answer; while the dialog itself comes and goes, it blocks them.
void MenuGUIRoot::OnUpdate() {
    MenuGUIBehaviour::OnUpdate();
    if (status()) SaveNowAndThen(*status());
    std::erase_if(m_Switches, [](const auto& block) { return block.expired(); });
    const int blocksOfOthers = raycastOffCount() - (m_IsAsking ? 0 : int(m_Switches.size()));
    const bool isAsking = MenuGUIDialogParameter::isOpen() && blocksOfOthers == 0;
    if (isAsking == m_IsAsking) return;
    m_IsAsking = isAsking;
    for (const auto& block : m_Switches) {
        if (isAsking) block.lock()->Release();
        else *block.lock() = InputBlock();
    }
}

FrameTask MenuGUIRoot::SwitchLogic(Visit visit, bool isBack) {
    const auto block = std::make_shared<InputBlock>();        // until the new screen has arrived
    co_await WaitForTurn(block);
    auto& instance = screenInstances[visit.key];
    if (!instance.content) co_await Finished(PreloadScreenAsync(visit.key));
    const bool isLoaded = bool(instance.content);
    if (!isLoaded) instance.content = Make<MenuGUIContentBase>(visit.key);
    const auto screen = instance.content;
    if (!screen) {
        MenuGUIContentBase::onClickedBackButton(false);
        co_return;
    }
    if (!isLoaded) Place(*screen);
    screen->OnPreInitialize(!isLoaded, MenuGUIContentBase::onClickedBackButton());
    const bool showsIt = isLoaded && instance.visit == visit.number;            // with all that the player did there
    if (visit.loaded && !showsIt) visit.loaded(*screen, isLoaded);
    instance.visit = visit.number;
    if (!isBack) AddToHistory(std::move(visit));
    menuGuiCommon->SetScreenActive(*screen);
    screen->Show([block] { block->Release(); });
    if (!isBack) co_return;
    if (const auto tab = m_ScreenHistory.back().tabBefore) menuGuiCommon->SelectTab(*tab);
    RemoveHistoryScreenKey(0);
}

void MenuGUIRoot::Place(MenuGUIContentBase& screen) {
    menuGuiCommon->SetScreenParent(screen, rectTransform());
    menuGuiLoading->object().siblingIndex(int(object().childCount()));        // it covers all screens
    screen.outsideShowScreenCallback.push_back(
        [this](MenuGUIContentBase& shown) { menuGuiCommon->CheckAndAddCallbackCommonScreen(shown); });
}

bool MenuGUIRoot::HasScreen(const std::string& screenName) {
    return PackagedResources().HasFile("templates/" + PathOf(screenName) + ".xml");
}

Ref<MenuGUIBehaviour> MenuGUIRoot::MakeBehaviour(const std::string& screenName) {
    const auto source = PackagedResources().Get<SceneObject>(PathOf(screenName));
    if (!source) {
        Log(LogKind::Error, Format("画面のプレハブ ( {0} ) は存在しません。", screenName));
        return nullptr;
    }
    const auto instance = Instantiate(source, Ref<SceneObject>(&object()));
    instance->name = screenName;
    const auto behaviour = instance->Get<MenuGUIBehaviour>();
    behaviour->ForceInitialize();
    return behaviour;
}

std::shared_ptr<AssetLoadOf<SceneObject>> MenuGUIRoot::PreloadScreenAsync(const std::string& screenName) {
    return PackagedResources().GetAsync<SceneObject>(PathOf(screenName));
}

bool MenuGUIRoot::LoadScreenContentInHistory(int historyBackCount) {
    const Visit* const visit = FindInHistory(historyBackCount);
    if (visit) Start(SwitchLogic(*visit, true));
    return visit;
}

void MenuGUIRoot::ReloadScreenContent() { Start(ReloadLogic()); }

FrameTask MenuGUIRoot::ReloadLogic() {
    const auto block = std::make_shared<InputBlock>();
    co_await WaitForTurn(block);
    if (const auto screen = MenuGUIContentBase::current()) screen->Show([block] { block->Release(); });
}

// --- the way back ---------------------------------------------------------------------------------------------------

static void ReportShortHistory(int historyBackCount) {
    Log(LogKind::Error, Format("指定された履歴階層 ( {0} ) は存在しません。", historyBackCount));
}

const MenuGUIRoot::Visit* MenuGUIRoot::FindInHistory(int historyBackCount) const {
    const int count = int(m_ScreenHistory.size());
    if (historyBackCount >= 0 && historyBackCount < count) return &m_ScreenHistory[size_t(count - 1 - historyBackCount)];
    ReportShortHistory(historyBackCount);
    return nullptr;
}

std::string MenuGUIRoot::GetHistoryScreenKey(int historyBackCount) const {
    const Visit* const visit = FindInHistory(historyBackCount);
    return visit ? visit->key : std::string();
}

std::vector<std::string> MenuGUIRoot::screenHistory() const {
    std::vector<std::string> keys;
    for (const Visit& visit : m_ScreenHistory) keys.push_back(visit.key);
    return keys;
}

void MenuGUIRoot::AddToHistory(Visit visit) {
    m_ScreenHistory.push_back(std::move(visit));
    if (m_ScreenHistory.size() > maxHistoryScreen) m_ScreenHistory.erase(m_ScreenHistory.begin());
}

void MenuGUIRoot::RemoveHistoryScreenKey(int historyBackCount) {
    const int count = int(m_ScreenHistory.size());
    if (historyBackCount >= 0 && historyBackCount < count) m_ScreenHistory.erase(m_ScreenHistory.end() - 1 - historyBackCount);
    else ReportShortHistory(historyBackCount);
}

// --- kept screens ---------------------------------------------------------------------------------------------------

void MenuGUIRoot::ScreenActive(const std::string& screenName) {
    for (auto& [name, instance] : screenInstances) instance.lastLoadCount = std::min(instance.lastLoadCount + 1, maxInstanceScreen + 1);
    screenInstances[screenName].lastLoadCount = 0;
}

bool MenuGUIRoot::IsDestroyScreen(const std::string& name) const {
    const auto found = screenInstances.find(name);
    return found != screenInstances.end() && found->second.lastLoadCount > maxInstanceScreen;
}

void MenuGUIRoot::ScreenDestroy() {
    bool isAny = false;
    for (auto& [name, instance] : screenInstances) {
        if (instance.lastLoadCount <= maxInstanceScreen || !instance.content) continue;
        Destroy(&instance.content->object());
        isAny = true;
    }
    if (isAny) PackagedResources().ReleaseUnused();
}

} // namespace game
