#pragma once
#include "tools/content/Step.h"

namespace content {

/// Draws pictures and lays those of one folder together on pages, so that a screen is drawn from few textures.
///
/// Sources are SVG and PNG files below "pictures/". A file `sprites.json` beside them says what a picture needs besides
/// its pixels: {"button": {"border": [left, top, right, bottom], "pivot": [0.5, 0], "scale": 2}}, in pixels of the
/// source; the pivot as a fraction from the lower left; the scale in pixels a unit of the interface.
class PictureStep : public Step {
public:
    void AddTasks(const Sources& sources, Plan& plan) const override;
    std::vector<std::string> codeFolders() const override;
};

} // namespace content
