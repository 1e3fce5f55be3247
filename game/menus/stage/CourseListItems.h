#pragma once
#include "game/gamedata/Assortement.h"
#include "game/ui/lists/MenuGUIListItem.h"

namespace engine {
class Image;
class Label;
class Sprite;
}

namespace game {

class ComponentSkinner;
class GraphicAlphaAnimation;

/// A row with a badge on its upper edge that tells how far the player has come with it.
class MenuGUIStatusListItem : public MenuGUIListItem {
public:
    Ref<Sprite> statusIcon() const;
    virtual void statusIcon(const Ref<Sprite>& icon);
    void SetNewFlashing(bool isActive);
    void fields(Fields& f) override;

private:
    Ref<Image> _statusIcon;
    Ref<GraphicAlphaAnimation> _newFlashing;
};

/// An area.
class MenuGUIStage_L_ListItem : public MenuGUIStatusListItem {
public:
    void stageTitle(const std::string& title, const std::string& subTitle);
    void attributeIcon(const Ref<Sprite>& icon);
    void statusIcon(const Ref<Sprite>& icon) override;
    void fields(Fields& f) override;

private:
    Ref<Label> _stageTitle, _subTitle;
    Ref<Label> _initial;                                      // of the title, as a picture
    Ref<Image> _attributeIcon;
    Ref<ComponentSkinner> _skinner;                           // 1 with a picture
};

/// A course.
class MenuGUICourseListItem : public MenuGUIStatusListItem {
public:
    void stageTitle(const std::string& title);
    void location(const std::string& location);
    void useGas(const std::string& useGas);
    void bestTime(const std::string& bestTime);
    void thropyIcon(const Ref<Sprite>& icon);
    /// The road as it runs, on its colour.
    void ShowRoad(const std::string& courseName, AttributeType attribute);
    void fields(Fields& f) override;

private:
    Ref<Label> _stageTitle, _location, _useGas, _bestTime;
    Ref<Image> _thropyIcon, _road;
    Ref<ComponentSkinner> _attributeSkinner;                  // by `AttributeOrder`
};

/// The place of a colour in what templates list for the colours: blue, red, green, yellow, all others.
int AttributeOrder(AttributeType attribute);

} // namespace game
