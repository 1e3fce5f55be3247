/*
 * Gives an object the least or preferred length its components wish for, for each axis that is not
 * free. While enabled it is entered in the area as its fitter, and changes mark the layout instead
 * of resizing at once.
 */
#include "engine/interface/layout/FitToContent.h"
#include "engine/core/Fields.h"
#include "engine/interface/canvas/Area.h"
#include "engine/interface/layout/LayoutElement.h"

namespace engine {

void FitToContent::fields(Fields& f) {
    Component::fields(f);
    f("width", m_Fit[0])("height", m_Fit[1]);
}

void FitToContent::height(Fit value) {
    m_Fit[1] = value;
    Mark();
}

void FitToContent::OnEnabled() {
    AreaOf(object()).m_Fitter = this;
    Mark();
}
void FitToContent::OnDisabled() {
    // Clears only its own entry; another fitter may have taken the place.
    if (Area* area = Area::Of(object()); area && area->m_Fitter == this) area->m_Fitter = nullptr;
}

void FitToContent::Apply(int axis) const {
    if (m_Fit[size_t(axis)] == Fit::Free) return;
    Area& area = *Area::Of(object());
    const LayoutWish wish = WishesOf(area, axis);
    area.GiveLength(axis, m_Fit[size_t(axis)] == Fit::Least ? wish.least : wish.preferred);
}

void FitToContent::Mark() {
    if (isActive()) MarkLayout(AreaOf(object()));
}

void FitToContent::OnAnimationApplied() {
    // Marks only on a change, so that an animation of other things causes no new layout.
    if (m_Watch.HasChanged(*this)) Mark();
}

} // namespace engine
