#pragma once
#include "engine/interface/canvas/Shadow.h"

namespace engine {

/// A rim around its graphic, as wide as `distance`.
class Outline final : public Shadow {
public:
    void ModifyMesh(std::vector<CanvasVertex>& vertices) override;
};

} // namespace engine
