#pragma once
#include "game/net/InfomationItem.h"
#include "game/ui/screens/MenuGUIContentBase.h"

namespace engine {
class Label;
class ScrollView;
class Sprite;
}

namespace game {

class AspectRatioImage;
class InfomationViewer;

/// One notice: its head, and below it texts and pictures as the message has them.
class MenuGUI_Menu_Infomation_Detail : public MenuGUIContentBase {
public:
    /// Given by whoever opens the screen.
    InfomationItem item;

    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void fields(Fields& f) override;

    /// A piece of a message.
    struct TextInfo {
        std::string value;                                    // the text, or the picture's name
        bool isImage = false;
    };
    static std::vector<TextInfo> Cut(const std::string& message);

private:
    FrameTask TextAnalysis();
    void AddText(const std::string& text);
    void AddImage(const Ref<Sprite>& picture);

    Ref<InfomationViewer> m_InfomationHeader;
    Ref<ScrollView> m_ScrollRect;
    Ref<Label> m_TextTemplate;
    Ref<AspectRatioImage> m_ImageTemplate;
    std::vector<Ref<SceneObject>> m_Blocks;                   // of the notice that is shown
};

} // namespace game
