#pragma once
#include "game/foundation/Game.h"
#include "game/gamedata/Assortement.h"

namespace engine {
class DateTime;
class Graphic;
class Label;
}

namespace game {

class ComponentSkinner;

/// The head of a notice.
class InfomationViewer : public Component {
public:
    void SetView(InfomationType type, const DateTime& date, const std::string& title, bool isNew);
    void fields(Fields& f) override;

private:
    Ref<Label> m_Date, m_Title, m_TypeTitle;
    Ref<Graphic> m_TypeBg;                                    // in the colour of its type
    Ref<ComponentSkinner> m_IsNewSkinner;                     // 1: not read yet
};

} // namespace game
