#pragma once
#include "game/ui/screens/MenuGUIContentBase.h"

namespace engine {
class Area;
class Label;
}

namespace game {

/// A long text to scroll through. It begins at its top each time.
class MenuGUI_TextViewBase : public MenuGUIContentBase {
public:
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void fields(Fields& f) override;

protected:
    const std::string& text() const;
    void text(std::string text);
    /// What it shows from now on.
    virtual std::string SetInternalText() { return text(); }

private:
    Ref<Area> m_Content;
    Ref<Label> m_Text;
};

} // namespace game
