#include "game/ui/screens/MenuGUIConstDatas.h"

namespace game {

Colour MenuGUIConstDatas::GetAttributeColor(AttributeType type) {
    const Ref<MenuGUIConstDatas> datas = instance();
    if (!datas) return Colour::Clear;
    switch (type) {
    case AttributeType::Blue: return datas->m_AttributeBlueColor;
    case AttributeType::Red: return datas->m_AttributeRedColor;
    case AttributeType::Yellow: return datas->m_AttributeYellowColor;
    case AttributeType::Green: return datas->m_AttributeGreenColor;
    case AttributeType::White: return datas->m_AttributeWhiteColor;
    default: return Colour::Clear;
    }
}

void MenuGUIConstDatas::fields(Fields& f) {
    f("m_AttributeBlueColor", m_AttributeBlueColor)("m_AttributeRedColor", m_AttributeRedColor);
    f("m_AttributeYellowColor", m_AttributeYellowColor)("m_AttributeGreenColor", m_AttributeGreenColor);
    f("m_AttributeWhiteColor", m_AttributeWhiteColor);
}

} // namespace game
