#pragma once
#include "game/foundation/Assortement.h"
#include "game/foundation/Singleton.h"

namespace game {

/// Pictures and colours that the menus share.
class MenuGUIConstDatas : public InternalSingletonDataAsset<MenuGUIConstDatas> {
public:
    /// Transparent for what has no colour.
    static Colour GetAttributeColor(AttributeType type);

    void fields(Fields& f) override;

private:
    Colour m_AttributeBlueColor = Colour::Clear;
    Colour m_AttributeRedColor = Colour::Clear;
    Colour m_AttributeYellowColor = Colour::Clear;
    Colour m_AttributeGreenColor = Colour::Clear;
    Colour m_AttributeWhiteColor = Colour::Clear;
};

} // namespace game
