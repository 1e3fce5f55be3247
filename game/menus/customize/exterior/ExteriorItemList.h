#pragma once
#include "game/assets/AssetList.h"
#include "game/gamedata/AssetListManager.h"

namespace game {

class InfiniteScrollItem;
class ItemControllerLimited;

/// A row of the exterior editor.
struct ExteriorItem {
    std::string name;
    std::string partId;                                       // of a part that the player owns, or none
    AssetList<Sprite>::Requiest logo;                         // of its maker, or none
    bool isNew = false;

    /// One of the player's parts, under the name of its kind.
    static ExteriorItem OfPart(const std::string& category, const std::string& id);
};

/// The rows from which the player chooses: places of the tree, parts, materials. A part that has been seen is no longer new, though
/// its mark stays as long as the list.
class ExteriorItemList {
public:
    struct Content {
        std::vector<ExteriorItem> items;
        int installed = -1, selected = -1;                    // -1: none
        std::function<void(int)> onClick;
        bool isHighlighted = true;                            // the selected row shows it, and can't be chosen again
    };

    /// `top`: the row that is seen first.
    void Show(Content content, int top);
    void LateUpdate();

    Ref<ItemControllerLimited> controller;

private:
    void OnUpdateItemCommon(InfiniteScrollItem& item);
    void OnClickItemCommon(int index);

    Content m_Content;
};

} // namespace game
