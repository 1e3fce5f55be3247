#pragma once
#include "game/ui/dialogs/MenuGUIDialogBase.h"

namespace engine {
class Graphic;
}

namespace game {

/// Tells how many points a race brought for the event, in the event's colour.
class MenuGUIEventPointDialog : public MenuGUIDialogBase<DialogProgress> {
public:
    static std::shared_ptr<DialogProgress> LoadDialog(const std::function<void(MenuGUIEventPointDialog&)>& initialFunction,
                                                      const std::function<void(DialogProgress&)>& resultFunction = {});
    static FrameTask ShowEventPointDialog(std::string title, std::string pointTitle, int gettedEventPoint, int fromTotalEventPoint,
                                          int toTotalEventPoint, Colour themeColor, std::function<void()> resultFunction = {});

    // For the initializer.
    std::string title, pointTitle;
    int gettedEventPoint = 0, fromTotalEventPoint = 0, toTotalEventPoint = 0;
    Colour themeColor;

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    Ref<Label> m_GettedEventPointTitle, m_GettedEventPointValue, m_Title;
    FromToValueField m_TotalEventPoint;
    TitleInButtonField m_CloseButton;
    std::vector<Ref<Graphic>> m_ColoredGraphics;
};

} // namespace game
