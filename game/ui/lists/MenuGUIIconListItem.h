#pragma once
#include "game/ui/lists/MenuGUIListItem.h"

namespace game {

class CharacterIconViewer;
class PartsIconViewer;

/// An agent in a grid.
class MenuGUIAgentListItem : public MenuGUIListItem {
public:
    CharacterIconViewer& iconField() const { return *m_IconField; }
    void fields(Fields& f) override;

private:
    Ref<CharacterIconViewer> m_IconField;
};

/// A performance part in a grid.
class MenuGUIPerformanceListItem : public MenuGUIListItem {
public:
    PartsIconViewer& iconField() const { return *m_IconField; }
    void fields(Fields& f) override;

private:
    Ref<PartsIconViewer> m_IconField;
};

} // namespace game
