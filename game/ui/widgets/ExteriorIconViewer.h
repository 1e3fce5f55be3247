#pragma once
#include "game/ui/widgets/IconViewerBase.h"

namespace game {

class ExteriorPartsMaster;
class ExteriorPartsState;

/// The icon of an exterior part, in a frame of its rarity's colour.
class ExteriorIconViewer : public IconViewerBase {
public:
    // None shows an empty place.
    void SetView(const std::shared_ptr<ExteriorPartsState>& state, ViewState viewState);
    void SetView(const Ref<ExteriorPartsMaster>& master, ViewState viewState);
};

} // namespace game
