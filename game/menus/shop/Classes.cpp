/*
 * Adds the shop's three screen classes to the registry from `NamedClasses()`, taken by reference
 * so that the additions reach the registry itself.
 */
#include "game/menus/shop/Classes.h"
#include "game/menus/shop/MenuGUI_Menu_Shop.h"
#include "game/menus/shop/MenuGUI_Menu_Shop_BillingCurrency.h"
#include "game/menus/shop/MenuGUI_Menu_Shop_Exchange.h"

namespace game {

void AddShopClasses() {
    Classes& classes = NamedClasses();
    classes.Add<MenuGUI_Menu_Shop>();
    classes.Add<MenuGUI_Menu_Shop_BillingCurrency>();
    classes.Add<MenuGUI_Menu_Shop_Exchange>();
}

} // namespace game
