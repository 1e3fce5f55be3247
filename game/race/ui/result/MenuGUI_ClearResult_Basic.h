#pragma once
#include "game/gamedata/Assortement.h"
#include "game/race/ui/result/MenuGUIClearResultBase.h"
#include "game/ui/base/SwapSourceType.h"

namespace engine {
class Area;
class Image;
class ScrollView;
class Sprite;
}

namespace game {

class InfiniteScrollItem;
class ItemControllerLimited;
class LevelProgressField;
class TweenTimeIncrement;
class TweenValueIncrement;

/// How a race on a course went: time, trophy, rank in the curves, and what it brought.
class MenuGUI_ClearResult_Basic : public MenuGUIClearResultBase {
public:
    static std::shared_ptr<DialogProgress> LoadDialog(const std::function<void(MenuGUI_ClearResult_Basic&)>& initialFunction,
                                                      const std::function<void()>& resultFunction = {});

    // For the initializer.
    bool isFailed = false;
    std::string courseName;
    TrophyType trophy = TrophyType::None;
    float clearRecordTime = 0, bestRecordTime = 0, worldRecordTime = 0; // seconds
    float rivalTime = 0;                                      // shown when the race was lost
    std::string flickLevel = "S";
    bool isNewRecord = false, isUpdateBestRecord = false, isUpdateWorldRecord = false, isUpdateBestFlickLevel = false;
    int playerLevel = 0, playerExp = 0;                       // before the race
    int gettedExp = 0, gettedCache = 0;
    int itemCount = fixedScrollItemCount;
    // Of the rewards; there are as many places as pictures. A number of 0 is not shown.
    void SetIcons(std::vector<Ref<Sprite>> icons);
    void SetFrames(std::vector<SwapSourceType> frames) { m_Frames = std::move(frames); }
    void SetNumbers(std::vector<int> numbers) { m_Numbers = std::move(numbers); }

    void fields(Fields& f) override;

protected:
    int maxResultProgress() const override { return 7; }
    void OnClickSkipButton(int resultProgress) override;
    void OnShowStarted() override;
    void LateUpdateAfter() override;

private:
    static constexpr int hiddenItemCount = 6;                 // this place ends the entrance of all
    static constexpr int fixedScrollItemCount = 5;            // with more, the row scrolls

    void ShowWords();
    void ShowRecords();
    void InitializeLevel();
    void InitializeItems();
    void UpdateItem(InfiniteScrollItem& item);
    void CompleteTween();

    Ref<Label> m_CourseName, m_ClearRecordTitle, m_NewRecordTitle, m_BestRecordTitle, m_WorldRecordTitle, m_RivalRecord;
    Ref<Label> m_FlickLevelTitle, m_FlickLevel, m_GettedRewardTitle, m_GettedExpTitle, m_GettedCacheTitle;
    Ref<Image> m_TrophyImage;
    Ref<Sprite> m_FailedTrophy;
    Ref<TweenTimeIncrement> m_ClearRecordTime, m_BestRecordTime, m_WorldRecordTime;
    Ref<TweenValueIncrement> m_GettedExp, m_GettedCache;
    Ref<LevelProgressField> m_LevelField;
    float m_LevelUpGaugeAnimation = 0;                        // 0..1; clips move it
    float preLevelUpGaugeAnimation = -1;
    Ref<ItemControllerLimited> m_ItemController;
    Ref<SceneObject> m_ItemScrollbar;
    Ref<ScrollView> m_ItemScrollRect;
    Ref<Area> m_Sheet;

    std::vector<Ref<Sprite>> m_Icons;
    std::vector<SwapSourceType> m_Frames;
    std::vector<int> m_Numbers;
    bool isTweenCompleted = false;                            // they shall stand where they belong
};

} // namespace game
