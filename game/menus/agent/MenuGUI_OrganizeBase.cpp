#include "game/menus/agent/MenuGUI_OrganizeBase.h"
#include "engine/animation/Animator.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/Gesture.h"
#include "engine/interface/controls/Toggle.h"
#include "game/foundation/MathEx.h"
#include "game/gamedata/ParameterTotals.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/agent/MenuGUI_Menu_Agent_Detail.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/AgentWords.h"

namespace game {

/// So the faces come while the former screen leaves.
void MenuGUI_OrganizeBase::OnPreInitialize(bool isStart, bool isTriggerBackButton) {
    MenuGUIContentBase::OnPreInitialize(isStart, isTriggerBackButton);
    UpdateDeckView(CurrentDeckAgents());
}

FrameTask MenuGUI_OrganizeBase::Initialize(bool isStart, bool) {
    if (isStart) {
        m_SlideAnimation = MenuGUIAnimatorState(animator(), 1);
        ListenToControls();
        MakeDeckToggles();
    }
    m_IsSliding = false;                                      // its task may have been left on the way
    UpdateCurrenDeckView();
    co_return;
}

std::shared_ptr<AgentDeckState> MenuGUI_OrganizeBase::currentDeck() const { return status()->savedata->agentDeckState.currentSelectDeck(); }
int MenuGUI_OrganizeBase::maxDeckLength() const { return status()->savedata->agentDeckState.Length(); }

// --- the deck shown -------------------------------------------------------------------------------------------------

void MenuGUI_OrganizeBase::UpdateCurrenDeckView() {
    m_ShownAgents = CurrentDeckAgents();
    const int selected = status()->savedata->agentDeckState.currentDeckIndex();
    if (selected < int(m_DeckToggles.size())) m_DeckToggles[size_t(selected)]->isOn(true);    // its group turns the others off
    UpdateDeckView(m_ShownAgents);
    m_TotalParameter->format(AgentWord.MenuGUI_Menu_Agent_Organize.agentOrganizeTotalParameter);
    m_TotalParameter->TrySetValue(GameMath::GetTotalAbilityValue(m_ShownAgents));
}

void MenuGUI_OrganizeBase::ShowDetailDeckCharacter(int order) {
    if (isSlideAnimating()) return;
    const auto agent = order >= 0 && order < int(m_ShownAgents.size()) ? m_ShownAgents[size_t(order)] : nullptr;
    if (!agent) return;
    PresetAudio::PlayButtonSE();
    const bool isOwned = status()->savedata->agentState[agent->id()] == agent;                // a borrowed one has no lock
    menuGuiRoot()->LoadScreenContent<MenuGUI_Menu_Agent_Detail>(
        "Menu_Agent_Detail", [agent, isOwned](MenuGUI_Menu_Agent_Detail& detail, bool) { detail.SetAgent(agent, isOwned, isOwned); });
}

// --- another deck ---------------------------------------------------------------------------------------------------

void MenuGUI_OrganizeBase::ListenToControls() {
    m_LeftChangeButton->onClick.Add(this, [this] { TurnDeck(-1); });
    m_RightChangeButton->onClick.Add(this, [this] { TurnDeck(1); });
    m_SwipeHandle->onSwiped.Add(this, [this](Direction direction) {
        if (direction == Direction::Right) TurnDeck(-1);
        if (direction == Direction::Left) TurnDeck(1);
    });
}

void MenuGUI_OrganizeBase::MakeDeckToggles() {
    const Ref<SceneObject> first = &m_DeckToggle->object();
    m_DeckToggles = {m_DeckToggle};
    while (int(m_DeckToggles.size()) < maxDeckLength()) m_DeckToggles.push_back(Instantiate(first, first->parent())->Get<Toggle>());
    for (const auto& toggle : m_DeckToggles) toggle->group(m_DeckToggleGroup);
}

void MenuGUI_OrganizeBase::TurnDeck(int direction) {
    if (isSlideAnimating()) return;
    PresetAudio::PlayButtonSE();
    AgentDeckListState& decks = status()->savedata->agentDeckState;
    decks.currentDeckIndex(MathEx::Loop(decks.currentDeckIndex() + direction, 0, maxDeckLength()));
    Start(AnimateUpdateCurrentDeckView(direction));
}

FrameTask MenuGUI_OrganizeBase::AnimateUpdateCurrentDeckView(int direction) {
    m_IsSliding = true;
    animator()->SetInteger("Direction", direction);
    animator()->SetTrigger("Slide");
    co_await EndOfFrame();
    co_await Until([this] { return !m_SlideAnimation.IsPlaying(); });
    UpdateCurrenDeckView();
    animator()->SetTrigger("SlideAfter");
    co_await EndOfFrame();
    co_await Until([this] { return !m_SlideAnimation.IsPlaying(); });
    m_IsSliding = false;
}

void MenuGUI_OrganizeBase::fields(Fields& f) {
    MenuGUIContentBase::fields(f);
    f("m_TotalParameter", m_TotalParameter)("m_SwipeHandle", m_SwipeHandle)("m_DeckToggle", m_DeckToggle);
    f("m_DeckToggleGroup", m_DeckToggleGroup)("m_LeftChangeButton", m_LeftChangeButton)("m_RightChangeButton", m_RightChangeButton);
}

} // namespace game
