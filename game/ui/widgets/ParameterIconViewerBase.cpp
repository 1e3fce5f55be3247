/*
 * Adds growth marks and parameter texts to an icon. Show and SetEmpty both replace m_Growth, call
 * the base class and then refresh the marks through ShowMarks. SetParameterViewStateDefault makes
 * its text from the same m_Growth, so that has to be current before the base class can ask for it.
 */
#include "game/ui/widgets/ParameterIconViewerBase.h"
#include "engine/values/Format.h"
#include "game/gamedata/master/RowInterfaces.h"
#include "game/ui/widgets/ParameterViewer.h"
#include "game/ui/widgets/TextAutoFormat.h"
#include "game/ui/words/GUIWord.h"

namespace game {

ParameterIconViewerBase::Growth ParameterIconViewerBase::OfRow(const IMasterDriveParameters& row) {
    return {ParameterViewerBase::AtLevel(row, row.initLevel())};
}

void ParameterIconViewerBase::Show(const Face& face, const Growth& growth, ViewState viewState) {
    m_Growth = growth;
    IconViewerBase::Show(face, viewState);
    ShowMarks();
}

void ParameterIconViewerBase::SetEmpty() {
    m_Growth = {};
    IconViewerBase::SetEmpty();
    ShowMarks();
}

void ParameterIconViewerBase::ShowMarks() {
    if (m_IsNew) m_IsNew->SetActive(m_Growth.isNew);
    if (m_Locking) m_Locking->SetActive(m_Growth.isLock);
    // A label whose value length is 0 is left as it stands, neither shown nor hidden.
    if (!m_PlusValue || m_PlusValue->ValueLength() == 0) return;
    const bool isMerged = m_Growth.plusValue > 0;
    m_PlusValue->object().SetActive(isMerged);
    // With no merges the label is hidden and keeps its old text; the text is written from 1
    // upwards.
    if (!isMerged) return;
    m_PlusValue->format(GUIWord.IconViewerBase.iconPlusValue);
    m_PlusValue->TrySetValue(m_Growth.plusValue);
}

std::string ParameterIconViewerBase::SetParameterViewStateDefault(ViewState viewState) const {
    switch (viewState) {
    case ViewState::Level: return Format(GUIWord.IconViewerBase.iconLv.text(), m_Growth.level);
    case ViewState::TopSpeed: return ToText(m_Growth.parameters.topSpeed);
    case ViewState::Acceleration: return ToText(m_Growth.parameters.acceleration);
    case ViewState::Grip: return ToText(m_Growth.parameters.grip);
    case ViewState::Recovery: return ToText(m_Growth.parameters.recovery);
    // View states without a text of their own here give an empty string.
    default: return {};
    }
}

void ParameterIconViewerBase::fields(Fields& f) {
    IconViewerBase::fields(f);
    f("m_PlusValue", m_PlusValue)("m_IsNew", m_IsNew)("m_Locking", m_Locking);
}

} // namespace game
