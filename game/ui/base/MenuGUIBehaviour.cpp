#include "game/ui/base/MenuGUIBehaviour.h"
#include "engine/animation/Animator.h"
#include "engine/input/Input.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/controls/EventSystem.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/ui/base/MenuGUIUtility.h"

namespace game {

static PerRun<int> blocksInForce;

// --- life -----------------------------------------------------------------------------------------------------------

bool MenuGUIBehaviour::ForceInitialize() {
    bool isAfterCalled;
    return ForceInitialize(isAfterCalled);
}

bool MenuGUIBehaviour::ForceInitialize(bool& isAfterCalled) {
    const bool wasInitialized = m_IsInitialized;
    isAfterCalled = m_CalledOnEnabled;
    if (m_CalledOnEnabled) return wasInitialized;
    m_CalledOnEnabled = true;
    if (wasInitialized) {
        OnEnableAfter();
        return true;
    }
    GetComponentAndSetInitializeIndividual();
    InitializeGameBehaviour();
    graphicRaycasterEnabled(graphicRaycasterEnabled());       // whoever listens learns the state
    AwakeAfter();
    m_IsInitialized = true;
    return false;
}

void MenuGUIBehaviour::OnEnabled() {
    if (m_IsInitialized) ForceInitialize();
}

void MenuGUIBehaviour::OnStart() {
    if (!m_IsInitialized) ForceInitialize();
}

void MenuGUIBehaviour::OnDisabled() { m_CalledOnEnabled = false; }

void MenuGUIBehaviour::SetActiveScreen(bool isActive) {
    m_IsActiveScreen = isActive;
    if (m_Canvas) {
        const bool returns = isActive && !m_Canvas->enabled();
        m_Canvas->enabled(isActive);
        if (returns) GetComponentAndSetInitializeIndividual();
    }
    for (const auto& child : object().children()) child->SetActive(isActive);
}

void MenuGUIBehaviour::SetScreenOrientation(bool isLandscape) {
    if (isLandscape == m_IsLandscape) return;
    m_IsLandscape = isLandscape;
    if (m_Canvas) MenuGUIUtility::SetInitializeIndividual(m_Canvas, m_IsLandscape);
}

// --- the frame ------------------------------------------------------------------------------------------------------

bool MenuGUIBehaviour::IsAnimating() const {
    return std::any_of(isAnimationCheckState.begin(), isAnimationCheckState.end(), [](const auto& state) { return state.IsPlaying(); });
}

/// The back key counts before the animators move, as touches do: what it opens or closes begins in this frame.
void MenuGUIBehaviour::OnUpdate() {
    if (!m_IsInitialized || !isScreenActiveCompleted()) return;
    UpdateAfter();
    if (Input().keyUp(Key::Escape) && !StatusDataBase::isTutorial() && hearsBackKey()) OnPushAndroidBackButton();
}

void MenuGUIBehaviour::OnLateUpdate() {
    m_IsAnimation = IsAnimating();
    if (m_IsInitialized && isScreenActiveCompleted()) LateUpdateAfter();
}

// --- touches --------------------------------------------------------------------------------------------------------

bool MenuGUIBehaviour::graphicRaycasterEnabled() const { return m_GraphicRaycaster && m_GraphicRaycaster->enabled(); }

void MenuGUIBehaviour::graphicRaycasterEnabled(bool enabled) {
    if (m_GraphicRaycaster) m_GraphicRaycaster->enabled(enabled);
    onChangedGraphicRaycaster.Raise(graphicRaycasterEnabled());
}

int MenuGUIBehaviour::raycastOffCount() { return *blocksInForce; }

void MenuGUIBehaviour::SetRaycastEnabled(bool isActive) {
    *blocksInForce = std::max(0, *blocksInForce + (isActive ? -1 : 1));
    MainManagements::isEnabledUIRaycast(*blocksInForce == 0);
}

void MenuGUIBehaviour::ResetRaycastCount(int count) {
    *blocksInForce = std::max(0, count);
    MainManagements::isEnabledUIRaycast(*blocksInForce == 0);
}

// --- the parts on its object ----------------------------------------------------------------------------------------

void MenuGUIBehaviour::GetAllComponents() {
    m_Canvas = Get<Canvas>();
    m_GraphicRaycaster = Get<GraphicRaycaster>();
    m_Animator = Get<Animator>();
}

void MenuGUIBehaviour::GetComponentAndSetInitializeIndividual() {
    GetAllComponents();
    if (!m_Canvas) return;
    MenuGUIUtility::SetInitializeIndividual(m_Canvas, m_IsLandscape);
    m_Canvas->camera(MenuGUIUtility::FindOrCreateUICamera());
}

Ref<Area> MenuGUIBehaviour::rectTransform() const { return Area::Of(object()); }

Ref<Camera> MenuGUIBehaviour::canvasCamera() const { return m_Canvas ? m_Canvas->camera() : nullptr; }

void MenuGUIBehaviour::canvasCamera(const Ref<Camera>& camera) {
    if (m_Canvas) m_Canvas->camera(camera);
}

int MenuGUIBehaviour::canvasOrderInLayer() const { return m_Canvas ? m_Canvas->sortingOrder() : 0; }

void MenuGUIBehaviour::canvasOrderInLayer(int order) {
    if (m_Canvas) m_Canvas->sortingOrder(order);
}

} // namespace game
