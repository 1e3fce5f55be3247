#pragma once
#include "game/ui/widgets/ParameterIconViewerBase.h"

namespace game {

class PerformancePartsMaster;
class PerformancePartsState;

/// The icon of a performance part, in a frame of its rarity's colour.
class PartsIconViewer : public ParameterIconViewerBase {
public:
    // None shows an empty place.
    void SetView(const std::shared_ptr<PerformancePartsState>& state, ViewState viewState);
    void SetView(const Ref<PerformancePartsMaster>& master, ViewState viewState);

private:
    static Face FaceOf(const PerformancePartsMaster& master);
};

} // namespace game
