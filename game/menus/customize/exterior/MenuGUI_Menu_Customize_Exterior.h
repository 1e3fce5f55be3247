#pragma once
#include "game/menus/customize/exterior/ExteriorColorField.h"
#include "game/menus/customize/exterior/ExteriorEdit.h"
#include "game/menus/customize/exterior/ExteriorItemList.h"
#include "game/menus/customize/exterior/ExteriorValueField.h"
#include "game/menus/customize/MenuGUI_IncludeCar.h"

namespace game {

class LookCameraTransitionManager;
class SlideTitleField;

/// The exterior editor. The player walks through a tree of keys, each with a panel of choices, and the car wears at once what is tried.
/// It keeps what is fitted; all else goes when the player climbs up, turns the page or leaves. What the keys offer stands in `keys/`.
class MenuGUI_Menu_Customize_Exterior : public MenuGUI_IncludeCar {
public:
    /// From where the next panel comes: deeper from below, back up from above, another page from its side.
    enum class SlideDirection : int { Left = -1, Right = 1, Bottom = -2, Top = 2 };

    // Which look of which of the player's cars, for whoever opens it.
    int currentEditCarIndex = 0;
    int currentEditPatternIndex = 0;

    const std::string& currentKey() const { return m_CurrentKey; }
    const ExteriorEdit& edit() const { return m_Edit; }

    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void OnHideStarted() override;
    FrameTask OnHide(bool isDestroy) override;
    FrameTask CallBackTutorialSettings() override;
    void OnDestroyed() override;
    void fields(Fields& f) override;

protected:
    void AwakeAfter() override;
    void LateUpdateAfter() override;
    bool RegisterInitializeLoadCar(bool isStart, bool isTriggerBackButton) override;
    void InitializeLoadCarCompleted(bool isStart, bool isTriggerBackButton, bool isLoadedCar) override;
    bool isEnabledMultiTouch() const override { return false; }
    void SetLoadingIndicator(bool active) override;
    Ref<Camera> garageFollowingCamera() const override { return m_TransitionCamera; }

private:
    struct SlideViewRootItem {
        std::string title, rootKey;
    };

    void ListenToButtons();
    void InitializeOnSlideView();

    // --- the tree -----------------------------------------------------------------------------------------------------
    static std::string GetParentKey(const std::string& key);
    const std::string& pageKey() const { return m_SlideListItems.at(size_t(m_CurrentPage)).rootKey; }
    void ScreenInitializeInternal(std::string key);
    void NameInstallButton();
    void ShowPanel();
    void ShowDirectory(const KeyView::Directory& directory);
    void ShowParts(const KeyView::PartList& parts);
    void SlideViewMove(const std::string& key, SlideDirection direction);
    FrameTask SlideViewMoveInternal(std::string key, SlideDirection direction);
    void LeaveKey();

    // --- buttons ------------------------------------------------------------------------------------------------------
    void Install();
    void GoUpperDirectory();
    void ChangePage(int step);
    FrameTask AskAllReset();
    FrameTask AllReset(bool isThisPage);

    void LookAtKey();

    Ref<LookCameraTransitionManager> m_CameraTransition;      // a template; the rigs stand in the scene
    Ref<Camera> m_TransitionCamera;                           // theirs
    Ref<SceneObject> m_CarView;                               // the part of the page where the car is seen
    Ref<SceneObject> m_CommonDirectoryRoot, m_CommonListRoot, m_CommonColorRoot, m_CommonValueRoot;
    Ref<SceneObject> m_SlideView;
    Ref<SceneObject> m_NoParts;                               // says where the player finds some
    Ref<Button> m_SetDirtyButton, m_GoUpperDirectoryButton, m_AllResetButton;
    Ref<Label> m_SetDirtyTitle, m_GoUpperDirectoryTitle, m_AllResetTitle;
    Ref<SlideTitleField> m_SlideTitle;
    ExteriorItemList m_Directory, m_Parts;
    ExteriorColorField m_ColorField;
    ExteriorValueField m_ValueField;

    ExteriorEdit m_Edit{*this};
    std::vector<SlideViewRootItem> m_SlideListItems;
    int m_CurrentPage = 0;
    std::string m_CurrentKey, m_OpenChoice;                   // the second: a list whose choice waits to be completed and fitted
    KeyView m_View;
    std::map<std::string, int> m_PreSelectedHistory;          // the row by which each directory was left
    std::string_view m_PreCameraKey;
    MenuGUIAnimatorState m_SlideViewAnimation;
    TaskHandle m_Slide, m_Restoring;
    bool m_IsWorkShown = false;
};

} // namespace game
