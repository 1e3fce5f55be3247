/*
 * Adds the click signal to the stored fields of a Selectable.
 */
#include "engine/interface/controls/Button.h"

namespace engine {

void Button::fields(Fields& f) {
    Selectable::fields(f);
    f("onClick", onClick);
}

} // namespace engine
