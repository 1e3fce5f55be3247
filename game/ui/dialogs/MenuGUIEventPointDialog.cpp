#include "game/ui/dialogs/MenuGUIEventPointDialog.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/words/RewardWords.h"

namespace game {

std::shared_ptr<DialogProgress> MenuGUIEventPointDialog::LoadDialog(const std::function<void(MenuGUIEventPointDialog&)>& initialFunction,
                                                                    const std::function<void(DialogProgress&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUIEventPointDialog>("Dialog_EventPoint", initialFunction, resultFunction);
}

FrameTask MenuGUIEventPointDialog::ShowEventPointDialog(std::string title, std::string pointTitle, int gettedEventPoint,
                                                        int fromTotalEventPoint, int toTotalEventPoint, Colour themeColor,
                                                        std::function<void()> resultFunction) {
    const auto fill = [&](MenuGUIEventPointDialog& dialog) {
        dialog.title = title;
        dialog.pointTitle = pointTitle;
        dialog.gettedEventPoint = gettedEventPoint;
        dialog.fromTotalEventPoint = fromTotalEventPoint;
        dialog.toTotalEventPoint = toTotalEventPoint;
        dialog.themeColor = themeColor;
    };
    co_await CallAfterClose(LoadDialog(fill), std::move(resultFunction));
}

void MenuGUIEventPointDialog::OnShowStarted() {
    const auto& words = RewardWord.MenuGUIEventPointDialog;
    CloseWith(m_CloseButton);
    m_Title->text(title);
    m_GettedEventPointTitle->text(Format(words.gettedPoint.text(), pointTitle));
    m_GettedEventPointValue->text(Format("{0:N0}", gettedEventPoint));
    m_TotalEventPoint.SetValues(Format(words.totalPoint.text(), pointTitle), fromTotalEventPoint, toTotalEventPoint);
    for (const auto& graphic : m_ColoredGraphics)
        if (graphic) graphic->colour(themeColor);
}

void MenuGUIEventPointDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("m_GettedEventPointTitle", m_GettedEventPointTitle)("m_GettedEventPointValue", m_GettedEventPointValue);
    f("m_TotalEventPoint", m_TotalEventPoint);
    f("m_CloseButton", m_CloseButton)("m_Title", m_Title)("m_ColoredGraphics", m_ColoredGraphics);
}

} // namespace game
