#include "game/ui/widgets/IconViewerBase.h"
#include "engine/interface/Label.h"
#include "game/foundation/Assortement.h"
#include "game/ui/widgets/ObjectSlider.h"
#include "game/ui/widgets/RGBSwapImage.h"

namespace game {

void IconViewerBase::Show(const Face& face, ViewState viewState) {
    SetThumbnailAsync(face.thumbnail);
    if (m_Frame) m_Frame->swapSourceType(face.frame);
    if (m_RarityGauge) {
        m_RarityGauge->object().SetActive(viewState == ViewState::Rarity);
        m_RarityGauge->minValue(Assortement::MinRarity);
        m_RarityGauge->maxValue(Assortement::MaxRarity);
        m_RarityGauge->value(float(face.rarity));
    }
    if (m_Parameter) {
        m_Parameter->object().SetActive(viewState != ViewState::Rarity);
        m_Parameter->text(viewState == ViewState::Name ? face.name : SetParameterViewStateDefault(viewState));
    }
}

void IconViewerBase::SetEmpty() {
    SetThumbnailAsync(nullptr);
    if (m_Frame) m_Frame->swapSourceType(SwapSourceType::CharacterIcon_NonSelect);
    if (m_RarityGauge) m_RarityGauge->object().SetActive(false);
    if (m_Parameter) m_Parameter->object().SetActive(false);
}

void IconViewerBase::fields(Fields& f) {
    AsyncIconViewerBase::fields(f);
    f("m_RarityGauge", m_RarityGauge)("m_Parameter", m_Parameter)("m_Frame", m_Frame, {"m_AttributeFrame", "m_RarityFrame"});
}

} // namespace game
