#pragma once
#include "engine/picture/things/Sprite.h"
#include "game/gamedata/master/Forward.h"
#include "game/ui/lists/MenuGUI_ListBase.h"

namespace game {

struct StageAreaEntry {
    Ref<Sprite> attributeIcon, statusIcon;
    Ref<StageParentMaster> stageParentMaster;
    bool isNew = false;
};

/// The areas that the player has reached, the newest first.
class MenuGUI_Menu_Stage_L : public MenuGUI_ListBase<StageAreaEntry> {
public:
    FrameTask CallBackTutorialSettings() override;
    void RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) override;
    void fields(Fields& f) override;

protected:
    void RegisterListItems() override;
    void UpdateItem(MenuGUIListItem& item) override;
    void OnClickButton(int index) override;

private:
    std::vector<Ref<Sprite>> stageAttributeIcon;              // blue, red, green, yellow, all others
};

} // namespace game
