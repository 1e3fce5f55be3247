#pragma once
#include "engine/core/Component.h"

namespace engine {

/// Shows what lies below its object only where the object's own graphic has a shape. Touches are cut to its rectangle.
class PictureMask final : public Component {
public:
    bool showGraphic() const { return m_ShowGraphic; }        // the graphic itself is seen too
    void showGraphic(bool value);

    void fields(Fields& f) override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    bool m_ShowGraphic = true;
};

} // namespace engine
