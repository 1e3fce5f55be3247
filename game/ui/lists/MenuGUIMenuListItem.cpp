#include "game/ui/lists/MenuGUIMenuListItem.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/text/Label.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"

namespace game {

void MenuGUIMenuListItem::title(const std::string& title) {
    if (_title) _title->text(title);
}

void MenuGUIMenuListItem::icon(const Ref<Sprite>& icon) {
    if (_icon && icon) _icon->sprite(icon);
    if (_skinner) _skinner->SetSkins(icon ? 1 : 0);
}

void MenuGUIMenuListItem::fields(Fields& f) {
    MenuGUIListItem::fields(f);
    f("_title", _title)("_icon", _icon)("_skinner", _skinner);
}

} // namespace game
