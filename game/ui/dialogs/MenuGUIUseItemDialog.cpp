#include "game/ui/dialogs/MenuGUIUseItemDialog.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/text/Label.h"

namespace game {

std::shared_ptr<DialogProgressBasic> MenuGUIUseItemDialog::LoadDialog(const std::function<void(MenuGUIUseItemDialog&)>& initialFunction,
                                                                      const std::function<void(DialogProgressBasic&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUIUseItemDialog>("Dialog_UseItem", initialFunction, resultFunction);
}

void MenuGUIUseItemDialog::itemTitle(const std::string& title) { m_ItemTitle->text(title); }

void MenuGUIUseItemDialog::itemIcon(const Ref<Sprite>& icon) { m_ItemIcon->overrideSprite(icon); }

void MenuGUIUseItemDialog::OnShowStarted() {
    MenuGUIDialogBasic::OnShowStarted();
    m_ItemCount->text(Format("{0:N0}", itemCount));
}

void MenuGUIUseItemDialog::fields(Fields& f) {
    MenuGUIDialogBasic::fields(f);
    f("m_ItemTitle", m_ItemTitle)("m_ItemIcon", m_ItemIcon)("m_ItemCount", m_ItemCount);
}

} // namespace game
