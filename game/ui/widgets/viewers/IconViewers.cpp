#include "game/ui/widgets/viewers/IconViewers.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/foundation/BehaviourCoroutine.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/Assortement.h"
#include "game/gamedata/FixedRewardData.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/BaseMaster.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/gamedata/status/PartsStates.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/widgets/images/RGBSwapImage.h"
#include "game/ui/widgets/sliders/ObjectSlider.h"
#include "game/ui/widgets/viewers/GUIDataRelayUtility.h"
#include "game/ui/widgets/viewers/ParameterViewer.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/CommonWords.h"

namespace game {

void AsyncIconViewerBase::SetThumbnailAsync(const SpriteRequiest& requiest) {
    if (requiest == asyncLoad) return;
    if (currentBehaviourCoroutine) currentBehaviourCoroutine->Kill();
    asyncLoad = requiest;
    const bool isLoading = requiest && requiest->keepWaiting();
    SetThumbnail(requiest && !isLoading ? requiest->asset() : nullptr);
    if (isLoading) currentBehaviourCoroutine = BehaviourCoroutine::Invoke(Load(this));
}

FrameTask AsyncIconViewerBase::Load(Ref<AsyncIconViewerBase> viewer) {
    const SpriteRequiest requiest = viewer->asyncLoad;
    co_await Finished(requiest);
    if (viewer) viewer->SetThumbnail(requiest->asset());
}

void AsyncIconViewerBase::SetThumbnail(const Ref<Sprite>& sprite) {
    if (!m_Thumbnail) return;
    m_Thumbnail->sprite(sprite);
    m_Thumbnail->enabled(bool(sprite));
}

void AsyncIconViewerBase::fields(Fields& f) {
    Component::fields(f);
    f("m_Thumbnail", m_Thumbnail);
}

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
    if (!m_PlusValue || m_PlusValue->ValueLength() == 0) return;
    const bool isMerged = m_Growth.plusValue > 0;
    m_PlusValue->object().SetActive(isMerged);
    if (!isMerged) return;
    m_PlusValue->format(CommonWord.IconViewerBase.iconPlusValue);
    m_PlusValue->TrySetValue(m_Growth.plusValue);
}

std::string ParameterIconViewerBase::SetParameterViewStateDefault(ViewState viewState) const {
    switch (viewState) {
    case ViewState::Level: return Format(CommonWord.IconViewerBase.iconLv.text(), m_Growth.level);
    case ViewState::TopSpeed: return ToText(m_Growth.parameters.topSpeed);
    case ViewState::Acceleration: return ToText(m_Growth.parameters.acceleration);
    case ViewState::Grip: return ToText(m_Growth.parameters.grip);
    case ViewState::Recovery: return ToText(m_Growth.parameters.recovery);
    default: return {};
    }
}

void ParameterIconViewerBase::fields(Fields& f) {
    IconViewerBase::fields(f);
    f("m_PlusValue", m_PlusValue)("m_IsNew", m_IsNew)("m_Locking", m_Locking);
}

IconViewerBase::Face CharacterIconViewer::FaceOf(const AgentMaster& master) {
    return {AssetListManager::agentThumbnail->GetDataAsync(master.thumbnailId()),
            MenuGUIUtility::AttributeToSwapSourceType(master.attribute()), master.rarity(), master.name()};
}

void CharacterIconViewer::SetView(const std::shared_ptr<AgentState>& state, ViewState viewState) {
    const Ref<AgentMaster> master = state ? state->GetMaster() : nullptr;
    if (master) Show(FaceOf(*master), Of(*state), viewState);
    else SetEmpty();
}

void CharacterIconViewer::SetView(const Ref<AgentMaster>& master, ViewState viewState) {
    if (master) Show(FaceOf(*master), OfRow(*master), viewState);
    else SetEmpty();
}

IconViewerBase::Face PartsIconViewer::FaceOf(const PerformancePartsMaster& master) {
    return {AssetListManager::performanceThumbnail->GetDataAsync(master.thumbnailId()),
            MenuGUIUtility::RarityToSwapSourceType(master.rarity()), master.rarity(), master.name()};
}

void PartsIconViewer::SetView(const std::shared_ptr<PerformancePartsState>& state, ViewState viewState) {
    const Ref<PerformancePartsMaster> master = state ? state->GetMaster() : nullptr;
    if (master) Show(FaceOf(*master), Of(*state), viewState);
    else SetEmpty();
}

void PartsIconViewer::SetView(const Ref<PerformancePartsMaster>& master, ViewState viewState) {
    if (master) Show(FaceOf(*master), OfRow(*master), viewState);
    else SetEmpty();
}

void ExteriorIconViewer::SetView(const std::shared_ptr<ExteriorPartsState>& state, ViewState viewState) {
    SetView(state ? state->GetMaster() : nullptr, viewState);
}

void ExteriorIconViewer::SetView(const Ref<ExteriorPartsMaster>& master, ViewState viewState) {
    if (!master) return SetEmpty();
    Show({AssetListManager::exteriorThumbnail->GetDataAsync(master->thumbnailId()),
          MenuGUIUtility::RarityToSwapSourceType(master->rarity()), master->rarity(), master->shortName()},
         viewState);
}

void GenericIconViewer::SetReward(const FixedRewardData& reward) {
    SetThumbnailAsync(GUIDataRelayUtility::GetTypeIDToThumbnailAsync(reward.rewardType(), reward.rewardId()));
    SetFrame(GUIDataRelayUtility::GetTypeIDToFrameType(reward.rewardType(), reward.rewardId()));
}

void GenericIconViewer::SetFrame(SwapSourceType frameType) {
    if (m_Frame) m_Frame->swapSourceType(frameType);
}

void GenericIconViewer::fields(Fields& f) {
    AsyncIconViewerBase::fields(f);
    f("m_Frame", m_Frame);
}

} // namespace game
