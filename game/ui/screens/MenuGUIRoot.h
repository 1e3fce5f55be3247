#pragma once
#include "game/ui/base/MenuGUIBehaviour.h"
#include <map>

namespace engine {
template <class T> class AssetLoadOf;
}

namespace game {

class InputBlock;
class MenuGUICommons;
class MenuGUIContentBase;
class MenuGUILoading;

/// The root of the "Menu" scene. It makes screens from their templates and keeps them for a while, and it remembers the way
/// back. Every change of the screen goes through `LoadScreenContent`.
class MenuGUIRoot : public MenuGUIBehaviour {
public:
    static constexpr int maxInstanceScreen = 10;              // a screen goes when so many others have been shown since
    static constexpr int maxHistoryScreen = 20;
    static constexpr const char* defaultFirstScreenKey = "Menu_Home";

    /// Of the running menu scene.
    static Ref<MenuGUIRoot> current();

    /// Where the next menu scene begins. `Stage`: at the list from which the last race was chosen.
    enum class FirstScreenKey { Home, Stage, MenuList };
    static void SetLoadFirstScreenKey(FirstScreenKey firstScreenKey);

    /// Whether the menu has that screen; what would lead to another one is dark.
    static bool HasScreen(const std::string& screenName);

    // --- switching --------------------------------------------------------------------------------------------------
    /// Shows the screen of that key. `loaded` may hand it data before it is shown; `isLoaded`: it was there already.
    template <class T = MenuGUIContentBase>
    void LoadScreenContent(const std::string& screenName, std::function<void(T& screen, bool isLoaded)> loaded = {}) {
        Switch(screenName, [loaded](MenuGUIContentBase& screen, bool isLoaded) {
            if (loaded) loaded(dynamic_cast<T&>(screen), isLoaded);
        });
    }
    /// The screen so many steps back, 1 or more. False: the way isn't that long.
    bool LoadScreenContentInHistory(int historyBackCount);
    /// Until the new screen has arrived.
    static bool isSwitching();
    /// Shows the present screen anew, as if it had been opened once more.
    void ReloadScreenContent();
    /// A dialog's too.
    std::shared_ptr<AssetLoadOf<SceneObject>> PreloadScreenAsync(const std::string& screenName);

    // --- the way back: 0 is the screen shown, 1 the one before ------------------------------------------------------
    /// Empty, and logged, when the way isn't that long.
    std::string GetHistoryScreenKey(int historyBackCount) const;
    void AddScreenKeyForHistory(const std::string& screenKey) { AddToHistory({.key = screenKey}); }
    void RemoveHistoryScreenKey(int historyBackCount);
    std::vector<std::string> screenHistory() const;           // oldest first

    // --- kept screens, for the content base -------------------------------------------------------------------------
    /// That screen is shown now; all others grow older.
    void ScreenActive(const std::string& screenName);
    bool IsDestroyScreen(const std::string& name) const;
    /// Destroys those that are too old.
    void ScreenDestroy();

    bool isLoadCompleted() const override { return MenuGUIBehaviour::isLoadCompleted() && m_IsLoadCompleted; }

    void OnUpdate() override;

protected:
    void AwakeAfter() override;

private:
    using Loaded = std::function<void(MenuGUIContentBase& screen, bool isLoaded)>;
    struct MenuGUIRootInstance {
        Ref<MenuGUIContentBase> content;
        int lastLoadCount = 0;                                // screens shown since it was
        int visit = 0;                                        // for which it was last given its data
    };
    /// A screen that the player has opened, and what it takes to show the same once more.
    struct Visit {
        std::string key;
        Loaded loaded;                                        // hands over what it shows
        int number = 0;                                       // different for each
        std::optional<size_t> tabBefore;                      // lit until then, and again on the way back
    };

    FrameTask StartMenu();
    void PlayMenuMusic();
    void Switch(const std::string& screenName, Loaded loaded);
    FrameTask SwitchLogic(Visit visit, bool isBack);
    FrameTask ReloadLogic();
    FrameTask WaitForTurn(std::shared_ptr<InputBlock> block);
    /// A new instance of the template, ready for use; none, and logged, when there is no such template.
    template <class T> Ref<T> Make(const std::string& screenName) { return dynamic_cast<T*>(MakeBehaviour(screenName).get()); }
    Ref<MenuGUIBehaviour> MakeBehaviour(const std::string& screenName);
    void Place(MenuGUIContentBase& screen);
    const Visit* FindInHistory(int historyBackCount) const;
    void AddToHistory(Visit visit);

    Ref<MenuGUICommons> menuGuiCommon;
    Ref<MenuGUILoading> menuGuiLoading;
    std::map<std::string, MenuGUIRootInstance> screenInstances;
    std::vector<Visit> m_ScreenHistory;
    int m_VisitCount = 0;
    std::vector<std::weak_ptr<InputBlock>> m_Switches;        // the one under way, then those that wait; gone once shown
    bool m_IsAsking = false;                                  // their blocks are lifted
    bool m_IsLoadCompleted = false;
};

} // namespace game
