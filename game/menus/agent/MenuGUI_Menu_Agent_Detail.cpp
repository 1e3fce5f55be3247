#include "game/menus/agent/MenuGUI_Menu_Agent_Detail.h"
#include "engine/animation/Animator.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/Slider.h"
#include "engine/interface/controls/Toggle.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/GameMath.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/base/TouchesOff.h"
#include "game/ui/widgets/fields/SlideTitleField.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/ui/widgets/viewers/DescriptionViewer.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/ui/widgets/viewers/ParameterViewer.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/AgentWords.h"

namespace game {

// --- whom it shows --------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Agent_Detail::SetAgent(std::shared_ptr<AgentState> agentState, bool isLockEnabled, bool isLockChangeEnabled) {
    m_AgentState = std::move(agentState);
    isUnlock.reset();
    m_LockToggleEnabled = isLockEnabled;
    m_IsLockChangeEnabled = isLockChangeEnabled;
}

void MenuGUI_Menu_Agent_Detail::SetAgent(const Ref<AgentMaster>& agentMaster, bool isUnlock) {
    const auto agent = std::make_shared<AgentState>(agentMaster->id());
    agent->level(agentMaster->maxLevel());
    agent->exp(GameMath::GetNeedExp(agentMaster->maxLevel() - 1));
    agent->skillLevel.clear();
    for (const std::string& id : agentMaster->skillIds()) {
        const auto skill = MasterDataManager::skills()[id];
        agent->skillLevel.push_back(skill ? skill->maxLevel() : 1);
    }
    SetAgent(agent, false, false);
    this->isUnlock = isUnlock;
}

std::shared_ptr<AgentState> MenuGUI_Menu_Agent_Detail::OwnedAgent() const {
    const auto owned = status()->savedata->agentState[m_AgentState->id()];
    return owned ? owned : m_AgentState;
}

// --- showing --------------------------------------------------------------------------------------------------------

FrameTask MenuGUI_Menu_Agent_Detail::Initialize(bool isStart, bool) {
    if (isStart) ListenToControls();
    const auto master = m_AgentState ? m_AgentState->GetMaster() : nullptr;
    if (!master) co_return;
    animator()->SetBool("ShowImage", false);
    m_CharacterIcon->SetView(m_AgentState, IconViewerBase::ViewState::Rarity);
    m_AgentName->text(master->name());
    m_AttributeSkinner->SetSkins(int(master->attribute()) - 1);
    m_IsFilling = true;
    m_ChangeLockToggle->object().SetActive(m_LockToggleEnabled);
    m_ChangeLockToggle->interactable(m_IsLockChangeEnabled);
    m_ChangeLockToggle->isOn(OwnedAgent()->isLock());
    m_IsFilling = false;
    ShowGrowth(*master);
    ShowDescriptions(*master);
    m_SlideTitle->SetIndex(0);
    SetViewState(0, 0);
    co_await LoadStandingImage(master->overrallImageId());
    animator()->SetTrigger("Start");
}

FrameTask MenuGUI_Menu_Agent_Detail::LoadStandingImage(std::string overrallImageId) {
    const auto picture = AssetListManager::agentOverrallImage->GetDataAsync(overrallImageId);
    co_await Finished(picture);
    for (const auto& image : m_StandingImages) {
        image->enabled(bool(picture->asset()));
        image->overrideSprite(picture->asset());
    }
}

void MenuGUI_Menu_Agent_Detail::ShowGrowth(const AgentMaster& master) {
    const auto& words = AgentWord.MenuGUI_Menu_Agent_Detail;
    const auto show = [](const Ref<TextAutoFormat>& text, const Word& format, int value) {
        text->format(format);
        text->TrySetValue(value);
    };
    const bool isMaxLevel = m_AgentState->isMaxLevel();
    const int needExp = GameMath::GetNeedExp(m_AgentState->level());
    show(m_Level, words.angentDetailLv, m_AgentState->level());
    show(m_MaxLevel, words.angentDetailMaxLv, master.maxLevel());
    show(m_NextLevelRemaingExp, words.agentDetailNextLevelRemaingExp, isMaxLevel ? 0 : needExp);
    m_Exp->Range(0, isMaxLevel ? 1 : float(needExp));
    m_Exp->value(isMaxLevel ? 1 : float(m_AgentState->exp()));
    m_Parameters->SetView(*m_AgentState);
    SkillViewer::SetViewer(*m_AgentState, m_SkillViewers);
}

void MenuGUI_Menu_Agent_Detail::ShowDescriptions(const AgentMaster& master) {
    const std::string texts[] = {master.standardFlavorText(), master.maxLevelFlavorText()};
    for (size_t i = 0; i < m_DescriptionViews.size(); ++i) {
        m_DescriptionViews[i]->SetLockText(master);
        m_DescriptionViews[i]->SetView(texts[i], isUnlock.value_or(m_AgentState->isMaxLevel()));
    }
}

void MenuGUI_Menu_Agent_Detail::OnShowCompleted() { animator()->SetTrigger("ShowCompleted"); }

FrameTask MenuGUI_Menu_Agent_Detail::OnHide(bool) {
    animator()->SetInteger("ViewState", 0);
    animator()->SetTrigger("IsDeactiveCompleted");
    for (const auto& image : m_StandingImages) image->overrideSprite(nullptr);
    AssetListManager::agentOverrallImage->ClearCache();
    co_return;
}

// --- controls -------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Agent_Detail::ListenToControls() {
    agentImageShow = MenuGUIAnimatorState(animator(), 1);
    viewSlideChanging = MenuGUIAnimatorState(animator(), 2);
    m_ShowStandingImageButton->onClick.Add(this, [this] { ShowStandingImage(true); });
    m_HideStandingImageButton->onClick.Add(this, [this] { ShowStandingImage(false); });
    m_ChangeLockToggle->onChanged.Add(this, [this](bool isLock) { SetLock(isLock); });
    m_SlideTitle->Initialize({
        .GetIndex = [this] { return currentViewState; },
        .SetIndex = [this](int index) { currentViewState = index; },
        .GetMax = [] { return MaxViewState; },
        .GetTitle = [](int index) { return AgentWord.MenuGUI_Menu_Agent_Detail.agentDetailViewerTitle[index].text(); },
        .ExternalFunction = [this](int) { SetViewState(currentViewState, 1); },
    });
}

void MenuGUI_Menu_Agent_Detail::ShowStandingImage(bool isShown) {
    if (agentImageShow.IsPlaying() || animator()->GetBool("ShowImage") == isShown) return;
    PresetAudio::PlayButtonSE();
    animator()->SetBool("ShowImage", isShown);
}

void MenuGUI_Menu_Agent_Detail::SetLock(bool isLock) {
    if (m_IsFilling) return;
    m_AgentState->isLock(isLock);
    OwnedAgent()->isLock(isLock);
    PresetAudio::PlayLockSE(isLock);
}

void MenuGUI_Menu_Agent_Detail::SetViewState(int state, int direction) {
    if (m_Slide.running()) return;
    animator()->SetFloat("ViewStateDirection", float(direction));
    animator()->SetInteger("ViewState", state);
    if (direction != 0) m_Slide = Start(WaitForSlide());
}

FrameTask MenuGUI_Menu_Agent_Detail::WaitForSlide() {
    const TouchesOff off{this};
    co_await EndOfFrame();
    co_await Until([this] { return !viewSlideChanging.IsPlaying(); });
}

void MenuGUI_Menu_Agent_Detail::fields(Fields& f) {
    MenuGUIContentBase::fields(f);
    f("m_CharacterIcon", m_CharacterIcon)("m_AgentName", m_AgentName)("m_ChangeLockToggle", m_ChangeLockToggle);
    f("m_StandingImages", m_StandingImages)("m_ShowStandingImageButton", m_ShowStandingImageButton);
    f("m_HideStandingImageButton", m_HideStandingImageButton)("m_SlideTitle", m_SlideTitle)("m_Level", m_Level)("m_MaxLevel", m_MaxLevel);
    f("m_NextLevelRemaingExp", m_NextLevelRemaingExp)("m_Exp", m_Exp)("m_Parameters", m_Parameters)("m_SkillViewers", m_SkillViewers);
    f("m_DescriptionViews", m_DescriptionViews)("m_AttributeSkinner", m_AttributeSkinner);
}

} // namespace game
