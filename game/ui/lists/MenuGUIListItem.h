#pragma once
#include "game/ui/widgets/scrolling/InfiniteScroll.h"
#include "game/ui/widgets/viewers/ComponentsPackage.h"

namespace engine {
class Button;
}

namespace game {

/// A row that only shows something.
class MenuGUINoButtonListItem : public InfiniteScrollItem {
public:
    /// The parts of the row by their names.
    const ComponentsPackage& componentPackage() const;

private:
    mutable Ref<ComponentsPackage> m_componentPackage;
};

/// A row that is one button, or an icon. A long tap does not click as well. Whoever hears them gets the index of the entry.
class MenuGUIListItem : public MenuGUINoButtonListItem {
public:
    std::function<void(int index)> onClick, onLongClick;

    void OnCreated() override;
};

/// A row with several buttons, each with an action of its own.
class MultiButtonMenuGUIListItem : public MenuGUINoButtonListItem {
public:
    std::vector<std::function<void(int index)>> onClick;      // by button

    void OnCreated() override;
    void fields(Fields& f) override;

private:
    std::vector<Ref<Button>> m_Buttons;
};

} // namespace game
