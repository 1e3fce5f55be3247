#pragma once
#include "engine/interface/controls/Selectable.h"

namespace engine {

class Button : public Selectable {
public:
    /// The finger was released over the button that it pressed.
    Signal<> onClick;

    void OnClick(const TouchEvent&) override { onClick.Raise(); }
    void fields(Fields& f) override;
};

} // namespace engine
