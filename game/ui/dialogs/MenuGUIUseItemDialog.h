#pragma once
#include "game/ui/dialogs/MenuGUIDialogBasic.h"

namespace engine {
class Image;
class Sprite;
}

namespace game {

/// The basic dialog with a line that tells what will be spent.
class MenuGUIUseItemDialog : public MenuGUIDialogBasic {
public:
    static std::shared_ptr<DialogProgressBasic> LoadDialog(const std::function<void(MenuGUIUseItemDialog&)>& initialFunction,
                                                           const std::function<void(DialogProgressBasic&)>& resultFunction = {});

    void itemTitle(const std::string& title);
    /// Instead of the template's.
    void itemIcon(const Ref<Sprite>& icon);
    int itemCount = 0;

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    Ref<Label> m_ItemTitle;
    Ref<Image> m_ItemIcon;
    Ref<Label> m_ItemCount;
};

} // namespace game
