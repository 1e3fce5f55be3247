#pragma once
#include "game/gamedata/GameBehaviour.h"

namespace engine {
class CanvasGroup;
class GraphicRaycaster;
class Image;
class Label;
}

namespace game {

class TweenAlpha;

/// Covers everything while the scene changes, with something to read. There is one for the whole run.
class MenuGUI_LoadingScreen : public GameUIBehaviour {
public:
    enum class TipsType { Default, Tips };
    /// Before there is something to read. By the wall's clock: that of animations nearly stands still while a busy machine loads.
    static constexpr double patience = 3;

    /// `Tips` needs the master data.
    void SetTips(TipsType tips);
    /// Fades in and catches all touches.
    void Play();
    bool isPlaying() const;
    bool isCovering() const;
    /// Fades out; then `EndFunction` follows.
    void End();
    std::function<void()> EndFunction;
    /// Of the large pictures of agents, only the one it shows stays in memory.
    void ReleaseOtherAgents();

    void OnCreated() override;
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    void OnFaded();
    void DrawTip();
    void DrawAgent();
    FrameTask LoadTipsImage(std::string id);

    Ref<TweenAlpha> alphaTween, tipsImageTween;
    std::array<Ref<SceneObject>, 2> tipsObjects;              // by `TipsType`
    Ref<Image> tipsImage;
    Ref<Label> tipsText;
    Ref<GraphicRaycaster> raycaster;
    Ref<CanvasGroup> canvasGroup;
    int previousTips = -1, previousAgent = -1;                // positions in their tables
    bool isCompletedTween = false;                            // the fade under way is the one that `End` began
    TaskHandle tipsImageLoading;
    std::string tipsImageId;
};

} // namespace game
