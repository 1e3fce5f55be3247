#pragma once
#include "engine/picture/things/Sprite.h"
#include "game/ui/screens/MenuGUIContentBase.h"

namespace game {

class InfiniteScrollItem;
class ItemControllerLoop;

/// The kinds of races, each a large picture, in a list that runs round. They come from both sides by turns.
class MenuGUI_Menu_Stage : public MenuGUIContentBase {
public:
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    FrameTask CallBackTutorialSettings() override;
    void OnHideStarted() override;
    void RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) override;

    void fields(Fields& f) override;

private:
    struct VerticalButtonField {
        std::string screenKey;
        std::string title, detail;                            // words
        Ref<Sprite> image;
        bool isLimitedTime = false;
        bool onActive = true;
        void fields(Fields& f);
    };
    enum class Slide { None, ToStart, In, Out };

    int IndexOf(const std::string& screenKey) const;
    bool IsOpen(const VerticalButtonField& button) const;
    FrameTask SlideIn();
    void RefleshItems(Slide slide);
    void UpdateItemInternal(InfiniteScrollItem& scrollItem);
    void OnClickButtonInternal(int index);

    std::vector<VerticalButtonField> m_ListItems;
    Ref<ItemControllerLoop> m_ItemController;
    Vector3 m_BasedDirection{0, 1, 0};                        // from where every second one comes; the others from opposite
    Slide m_Slide = Slide::None;                              // of the rows that are being filled
};

} // namespace game
