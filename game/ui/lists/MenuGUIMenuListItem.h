#pragma once
#include "game/ui/lists/MenuGUIListItem.h"

namespace engine {
class Image;
class Label;
class Sprite;
}

namespace game {

class ComponentSkinner;

/// A row of a menu: a title, and an icon if the entry has one.
class MenuGUIMenuListItem : public MenuGUIListItem {
public:
    void title(const std::string& title);
    void icon(const Ref<Sprite>& icon);
    void fields(Fields& f) override;

private:
    Ref<Label> _title;
    Ref<Image> _icon;
    Ref<ComponentSkinner> _skinner;                           // 0 without an icon, 1 with one
};

} // namespace game
