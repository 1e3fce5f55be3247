/*
 * Writes areas and courses into their list rows. The caller hands over finished texts and
 * pictures, and the setters pass them on to labels, images and skins. Both kinds of row share a
 * badge, whose picture and flashing are set by separate calls. AttributeOrder turns a colour into
 * the number of a skin, so the skins in a template have to follow its order.
 */
#include "game/menus/stage/CourseListItems.h"
#include "engine/assets/Resources.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Text.h"
#include "game/ui/widgets/motion/AnimationGUI.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"

namespace game {

int AttributeOrder(AttributeType attribute) {
    switch (attribute) {
    case AttributeType::Blue: return 0;
    case AttributeType::Red: return 1;
    case AttributeType::Green: return 2;
    case AttributeType::Yellow: return 3;
    // Also takes AttributeType::Empty, so a course without a colour still gets a skin of its own,
    // number 4.
    default: return 4;
    }
}

// --- the badge ------------------------------------------------------------------------------------------------------

Ref<Sprite> MenuGUIStatusListItem::statusIcon() const { return _statusIcon->sprite(); }

void MenuGUIStatusListItem::statusIcon(const Ref<Sprite>& icon) {
    _statusIcon->sprite(icon);
    // Without a picture there is no size to take, and the image keeps the one it had.
    if (icon) _statusIcon->TakeSpriteSize();
}

void MenuGUIStatusListItem::SetNewFlashing(bool isActive) {
    _newFlashing->enabled(isActive);
    if (isActive) return;
    // The flashing may be stopped halfway through a fade. If the badge stood at alpha 0.3 and
    // fromAlpha is 1, it goes back to 1 instead of staying pale; the other parts of the colour are
    // kept.
    Colour colour = _statusIcon->colour();
    colour.a = _newFlashing->fromAlpha();
    _statusIcon->colour(colour);
}

void MenuGUIStatusListItem::fields(Fields& f) {
    MenuGUIListItem::fields(f);
    f("_statusIcon", _statusIcon)("_newFlashing", _newFlashing);
}

// --- areas ----------------------------------------------------------------------------------------------------------

void MenuGUIStage_L_ListItem::stageTitle(const std::string& title, const std::string& subTitle) {
    _stageTitle->text(title);
    _subTitle->text(subTitle);
    // Cut by code points, since a first letter such as É takes several bytes in UTF-8 and would be
    // torn apart. An empty title gives an empty initial.
    _initial->text(FromCodePoints(ToCodePoints(title).substr(0, 1)));
}

void MenuGUIStage_L_ListItem::attributeIcon(const Ref<Sprite>& icon) {
    _attributeIcon->sprite(icon);
    if (_skinner) _skinner->SetSkins(icon ? 1 : 0);
}

void MenuGUIStage_L_ListItem::statusIcon(const Ref<Sprite>& icon) {
    // Named with its class, for a plain call would come back to this override without end.
    MenuGUIStatusListItem::statusIcon(icon);
    // The same skinner is set by attributeIcon, so the later of the two calls decides the skin.
    if (_skinner) _skinner->SetSkins(icon ? 1 : 0);
}

void MenuGUIStage_L_ListItem::fields(Fields& f) {
    MenuGUIStatusListItem::fields(f);
    f("_stageTitle", _stageTitle)("_subTitle", _subTitle)("_initial", _initial)("_attributeIcon", _attributeIcon)("_skinner", _skinner);
}

// --- courses --------------------------------------------------------------------------------------------------------

void MenuGUICourseListItem::stageTitle(const std::string& title) { _stageTitle->text(title); }
void MenuGUICourseListItem::location(const std::string& location) { _location->text(location); }
void MenuGUICourseListItem::useGas(const std::string& useGas) { _useGas->text(useGas); }
void MenuGUICourseListItem::bestTime(const std::string& bestTime) { _bestTime->text(bestTime); }
void MenuGUICourseListItem::thropyIcon(const Ref<Sprite>& icon) { _thropyIcon->sprite(icon); }

void MenuGUICourseListItem::ShowRoad(const std::string& courseName, AttributeType attribute) {
    // The picture is looked up by this name under "courses/", so it has to be the name of the
    // asset and not the title shown to the player.
    _road->sprite(PackagedResources().Get<Sprite>("courses/" + courseName));
    _attributeSkinner->SetSkins(AttributeOrder(attribute));
}

void MenuGUICourseListItem::fields(Fields& f) {
    MenuGUIStatusListItem::fields(f);
    f("_stageTitle", _stageTitle)("_location", _location)("_useGas", _useGas)("_bestTime", _bestTime)("_thropyIcon", _thropyIcon);
    f("_road", _road)("_attributeSkinner", _attributeSkinner);
}

} // namespace game
