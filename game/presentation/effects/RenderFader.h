#pragma once
#include "engine/values/Colour.h"
#include "engine/values/NameId.h"
#include "game/presentation/Forward.h"
#include "game/ui/widgets/motion/Tweener.h"

namespace engine {
class Material;
}

namespace game {

/// Leads a colour of the material on its object from one to another.
class RenderFader : public Component {
public:
    Colour from{1, 1, 1, 1}, to{0, 0, 0, 0};
    float interval = 1, delay = 0;                            // seconds
    Tweener::Style style = Tweener::Style::Once;
    Ref<Material> material;                                   // none: the drawer's own

    void OnEnabled() override;
    void OnUpdate() override;
    void fields(Fields& f) override;

private:
    NameId m_PropetyName{"_Color"};
    float m_Time = 0, m_Vector = 1, m_WaitDelay = 0;
};

} // namespace game
