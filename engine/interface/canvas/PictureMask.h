#pragma once
#include "engine/core/Component.h"

namespace engine {

/// Shows what lies below its object only where the object's own graphic has a shape. Touches are cut to its rectangle.
/// The cut is hard: a pixel is inside when the graphic covers half of it. Pictures that shall fade at their edge have a material
/// of their own for it.
class PictureMask final : public Component {
public:
    bool showGraphic() const { return m_ShowGraphic; }        // the graphic itself is seen too

    void fields(Fields& f) override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    bool m_ShowGraphic = true;
};

} // namespace engine
