#pragma once
#include "game/gamedata/GameBehaviour.h"
#include "game/ui/base/MenuGUIAnimatorState.h"

namespace engine {
class Animator;
class Area;
class Canvas;
class GraphicRaycaster;
}

namespace game {

/// Base of all that the menus put on the screen: the root, the screens, the frame around them, the loading overlay, the
/// dialogs. It becomes ready in two steps; whoever makes one from a template and needs it at once calls `ForceInitialize`.
class MenuGUIBehaviour : public GameUIBehaviour {
public:
    // --- life -------------------------------------------------------------------------------------------------------
    /// Does now what would happen with the start of its object. True if it had been ready before.
    bool ForceInitialize();
    /// `isAfterCalled`: it had happened already, and nothing is done.
    bool ForceInitialize(bool& isAfterCalled);
    bool isInitialized() const { return m_IsInitialized; }

    /// Shows or hides the canvas and what lies below it. The object itself stays active, and with it its tasks.
    void SetActiveScreen(bool isActive);
    bool isActiveScreen() const { return m_IsActiveScreen; }
    /// Turns the reference picture of 1080 x 1920 on its side and back.
    void SetScreenOrientation(bool isLandscape);

    // --- animations -------------------------------------------------------------------------------------------------
    /// As of the end of the last frame's updates.
    bool isAnimation() const { return m_IsAnimation; }
    bool IsAnimating() const;

    // --- touches ----------------------------------------------------------------------------------------------------
    /// Of the own canvas only.
    bool graphicRaycasterEnabled() const;
    void graphicRaycasterEnabled(bool enabled);
    Signal<bool> onChangedGraphicRaycaster;                   // whenever it was written

    /// The game's one counter of touch blocks: false takes one, true gives one back. Tasks hold an `InputBlock` instead.
    static void SetRaycastEnabled(bool isActive);
    static void ResetRaycastCount(int count);
    static int raycastOffCount();

    // --- the parts on its object ------------------------------------------------------------------------------------
    /// Fetches them and fits the canvas to the menus' camera.
    void GetComponentAndSetInitializeIndividual();
    void GetAllComponents();
    const Ref<Canvas>& canvas() const { return m_Canvas; }
    const Ref<Animator>& animator() const { return m_Animator; }
    const Ref<GraphicRaycaster>& graphicRaycaster() const { return m_GraphicRaycaster; }
    Ref<Area> rectTransform() const;
    Ref<Camera> canvasCamera() const;
    void canvasCamera(const Ref<Camera>& camera);
    int canvasOrderInLayer() const;
    void canvasOrderInLayer(int order);

    void OnEnabled() override;
    void OnStart() override;
    void OnDisabled() override;
    void OnUpdate() override;
    void OnLateUpdate() override;

protected:
    /// Only then do the hooks of the frame below run.
    virtual bool isScreenActiveCompleted() const { return m_IsActiveScreen; }
    /// Once, when it becomes ready.
    virtual void AwakeAfter() {}
    /// Each later time it is switched on.
    virtual void OnEnableAfter() {}
    virtual void UpdateAfter() {}
    virtual void LateUpdateAfter() {}
    /// The device's back key, which no touch block stops by itself.
    virtual void OnPushAndroidBackButton() {}
    /// Whether the back key means this one now.
    virtual bool hearsBackKey() const { return true; }

    std::vector<MenuGUIAnimatorState> isAnimationCheckState;  // while one of them plays, `isAnimation` is true

private:
    Ref<Canvas> m_Canvas;
    Ref<GraphicRaycaster> m_GraphicRaycaster;
    Ref<Animator> m_Animator;
    bool m_IsInitialized = false;
    bool m_CalledOnEnabled = false;
    bool m_IsAnimation = false;
    bool m_IsActiveScreen = false;
    bool m_IsLandscape = false;
};

} // namespace game
