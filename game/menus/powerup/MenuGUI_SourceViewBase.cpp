#include "game/menus/powerup/MenuGUI_SourceViewBase.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/Slider.h"
#include "engine/interface/controls/Toggle.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/gamedata/GameMath.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/powerup/SynthesisFilm.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/fields/MaterialItems.h"
#include "game/ui/widgets/fields/ValueFields.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/ui/widgets/viewers/GUIDataRelayUtility.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/ui/widgets/viewers/ParameterViewer.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/AgentWords.h"

namespace game {

template <class State> FrameTask MenuGUI_SourceViewBase<State>::Initialize(bool isStart, bool) {
    if (isStart) ListenToControls();
    if (Synthesis<State>().based) {
        ResetView();
        co_return;
    }
    menuGuiRoot()->RemoveHistoryScreenKey(0);                 // sold since the screen was last seen: nothing leads back here
    menuGuiRoot()->LoadScreenContent(listKey());
}

template <class State> FrameTask MenuGUI_SourceViewBase<State>::OnMoveScreenTriggeredCommon(std::string) {
    currentData()->ResetSelectingItems();
    co_return;
}

// --- controls -------------------------------------------------------------------------------------------------------

template <class State> void MenuGUI_SourceViewBase<State>::ListenToControls() {
    for (const auto& button : sourceSelectButtons)
        button->onClick.Add(this, [this] {
            PresetAudio::PlayNegativeSE();
            menuGuiRoot()->LoadScreenContent(listKey());
        });
    materialSelectButton->onClick.Add(this, [this] {
        PresetAudio::PlayPositiveSE();
        menuGuiRoot()->LoadScreenContent(listKey() + "_MaterialSelect");
    });
    syntheticStartButton->onClick.Add(this, [this] {
        if (m_Synthesis.running()) return;
        PresetAudio::PlayPositiveSE();
        m_Synthesis = Start(SyntheticLogic());
    });
    ListenToTab(m_CannibalsMaterialToggle, true);
    ListenToTab(m_ItemMaterialToggle, false);

    CurrentDatas& chosen = *currentData();
    ListenToCounter(powerUpItemS, PowerUpItemType::Small, &chosen.currentSelectingItemS, &ItemState::powerUpItemS);
    ListenToCounter(powerUpItemM, PowerUpItemType::Middle, &chosen.currentSelectingItemM, &ItemState::powerUpItemM);
    ListenToCounter(powerUpItemL, PowerUpItemType::Large, &chosen.currentSelectingItemL, &ItemState::powerUpItemL);
}

template <class State> void MenuGUI_SourceViewBase<State>::ListenToTab(const Ref<Toggle>& tab, bool isCannibals) {
    tab->onChanged.Add(this, [this, isCannibals](bool isOn) {
        if (!isOn || m_IsFilling) return;
        PresetAudio::PlayChangeTabButtonSE();
        currentData()->isSelectingCannibals = isCannibals;
        ShowMaterials(isCannibals);
        OnChangedParameters();
    });
}

template <class State>
void MenuGUI_SourceViewBase<State>::ListenToCounter(const Ref<MaterialItems>& counter, PowerUpItemType type, int* chosen,
                                                    ItemCount ItemState::* owned) {
    counter->SetReduceAndIncreaseButton([chosen] { return *chosen; }, [chosen](int count) { *chosen = count; },
                                        [this, owned] { return (status()->savedata->itemState.*owned)(); });
    counter->Initialize(type, [this] { OnChangedParameters(); });
    counter->isEnough([] {
        const Synthesis<State> synthesis;
        return synthesis.based && synthesis.after->isMaxLevel();
    });
}

// --- what is shown --------------------------------------------------------------------------------------------------

template <class State> void MenuGUI_SourceViewBase<State>::ResetView() {
    for (const auto& counter : {powerUpItemS, powerUpItemM, powerUpItemL}) counter->InitializeReduceAndIncreaseButton();
    const bool isCannibals = currentData()->isSelectingCannibals;
    m_IsFilling = true;
    (isCannibals ? m_CannibalsMaterialToggle : m_ItemMaterialToggle)->isOn(true);             // their group turns the other off
    m_IsFilling = false;
    ShowMaterials(isCannibals);
    OnChangedParameters();
}

template <class State> void MenuGUI_SourceViewBase<State>::ShowMaterials(bool isCannibals) {
    m_CannibalsRoot->SetActive(isCannibals);
    itemRoot->SetActive(!isCannibals);
}

template <class State> void MenuGUI_SourceViewBase<State>::OnChangedParameters() {
    const Synthesis<State> synthesis;
    if (currentData()->isSelectingCannibals)
        for (size_t i = 0; i < m_MaterialCannibalsIcon.size(); ++i)
            m_MaterialCannibalsIcon[i]->SetView(i < synthesis.materials.size() ? synthesis.materials[i] : nullptr,
                                                IconViewerBase::ViewState::Rarity);
    UpdateParameterView(synthesis);
    syntheticStartButton->interactable(!synthesis.isEmpty());
}

template <class State> void MenuGUI_SourceViewBase<State>::UpdateParameterView(const Synthesis<State>& synthesis) {
    const State &based = *synthesis.based, &after = *synthesis.after;
    basedNameLabel->text(based.GetMaster()->name());
    m_BasedIcon->SetView(synthesis.based, IconViewerBase::ViewState::Rarity);
    WriteChange(*m_Level, MenuGUIUtility::GetFluctuationText(based.level(), after.level()));
    m_BasedParameter->SetView(based, after);

    const int need = after.isMaxLevel() ? 0 : GameMath::GetNeedExp(after.level());
    m_NextLevelRequiedExp->format(AgentWord.Synthetics_SourceViewCommon.syntheticSourceViewRemainExp);
    m_NextLevelRequiedExp->TrySetValue(after.isMaxLevel() ? 0 : std::max(need - after.exp(), 1));  // the need alone is not yet enough
    m_AfterIncreaseExpGauge->Range(0, float(std::max(need, 1)));
    m_AfterIncreaseExpGauge->value(after.isMaxLevel() ? 1 : float(after.exp()));
    m_CurrentExpGauge->object().SetActive(based.level() == after.level());
    m_CurrentExpGauge->Range(0, float(std::max(need, 1)));
    m_CurrentExpGauge->value(float(based.exp()));

    getExpLabel->text(Format("{0:N0}", synthesis.exp));
    needCacheLabel->text(Format("{0:N0}", synthesis.cost));
    needCacheSkinner->SetSkins(synthesis.isAffordable() ? 0 : 1);
}

// --- the power-up ---------------------------------------------------------------------------------------------------

template <class State> std::string MenuGUI_SourceViewBase<State>::Question(const Synthesis<State>& synthesis) const {
    const auto& words = AgentWord.Synthetics_SourceViewCommon;
    if (synthesis.materials.empty()) return words.syntheticSourceViewSynthItemConfirm;
    std::vector<decltype(synthesis.based->GetMaster())> rows;
    for (const Item& material : synthesis.materials) rows.push_back(material->GetMaster());
    return Format(words.syntheticSourceViewSynthAgentConfirm.text(), materialWord()) + GUIDataRelayUtility::GetRarityWarning(rows);
}

template <class State> FrameTask MenuGUI_SourceViewBase<State>::SyntheticLogic() {
    const Synthesis<State> synthesis;
    if (!synthesis.isAffordable()) {
        co_await DialogPreset::ShowOKDialog(AgentWord.Synthetics_SourceViewCommon.syntheticSourceViewShortCache);
        co_return;
    }
    bool isWanted = false;
    co_await DialogPreset::ShowOKCancelDialog(Question(synthesis), Into(isWanted));
    if (!isWanted) co_return;

    const Item before = Clone(*synthesis.based);
    synthesis.Commit();
    co_await PlaySynthesisFilm(synthesis);
    ResetView();
    menuGuiCommon()->RefleshUIStatus();
    co_await ShowResultDialog(before, synthesis.based);
    if (synthesis.based->isMaxLevel()) OnClickBackButton();
}

template <class State> void MenuGUI_SourceViewBase<State>::fields(Fields& f) {
    MenuGUIContentBase::fields(f);
    f("m_CannibalsMaterialToggle", m_CannibalsMaterialToggle)("m_ItemMaterialToggle", m_ItemMaterialToggle);
    f("sourceSelectButtons", sourceSelectButtons)("syntheticStartButton", syntheticStartButton);
    f("materialSelectButton", materialSelectButton)("basedNameLabel", basedNameLabel)("m_Level", m_Level)("getExpLabel", getExpLabel);
    f("needCacheLabel", needCacheLabel)("m_BasedIcon", m_BasedIcon)("m_NextLevelRequiedExp", m_NextLevelRequiedExp);
    f("m_BasedParameter", m_BasedParameter)("m_CurrentExpGauge", m_CurrentExpGauge)("m_AfterIncreaseExpGauge", m_AfterIncreaseExpGauge);
    f("needCacheSkinner", needCacheSkinner)("m_CannibalsRoot", m_CannibalsRoot)("itemRoot", itemRoot);
    f("m_MaterialCannibalsIcon", m_MaterialCannibalsIcon);
    f("powerUpItemS", powerUpItemS)("powerUpItemM", powerUpItemM)("powerUpItemL", powerUpItemL);
}

template class MenuGUI_SourceViewBase<AgentState>;
template class MenuGUI_SourceViewBase<PerformancePartsState>;

} // namespace game
