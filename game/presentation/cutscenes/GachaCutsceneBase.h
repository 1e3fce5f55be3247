#pragma once
#include "game/presentation/cutscenes/CutsceneControllerBase.h"
#include "game/presentation/cutscenes/CutsceneParts.h"

namespace engine {
class Button;
class Graphic;
}

namespace game {

class PhoneCutscene;

/// Shows what a lottery gave: a phone rings, then one thing comes after the other, each with as many stars as it is rare.
///
/// The clips of `_animator` tell when: "Start" begins a thing and raises "AnimationEnd" at its end; "EndAnimation" shows it at rest,
/// whenever it comes, and raises "StartRarityShow".
class GachaPresentation : public CutsceneControllerBase {
public:
    static constexpr int maxRarity = 5;

    FrameTask CutsceneInitialize() override;
    FrameTask CutsceneMain() override;
    void TapToNextCutscene() override;
    void CutsceneEnd() override { m_Look.Restore(); }
    void OnDestroyed() override { m_Look.Restore(); }

    /// Called by the clip when the thing appears.
    void PlaySE();
    void operations(Operations& o) override;
    void fields(Fields& f) override;

protected:
    virtual int itemCount() const = 0;
    virtual int rarityOf(int index) const = 0;                // 1..5
    /// Builds what takes more than a frame.
    virtual FrameTask CutsceneInitializeInternal() { co_return; }
    virtual void InitializeOneItem(int index) = 0;

private:
    void skipNextButtonEnabled(bool isEnabled);
    void MakeStars();
    void RarityInitialize(int index);
    FrameTask ShowRarity();
    /// Until the task has ended or the player presses next.
    FrameTask StepUntilNext(FrameTask task);

    Ref<PhoneCutscene> m_Phone;
    Ref<Button> m_SkipNextButton;
    float _fogDensity = 0.01f;
    Colour _fogColor = Colour::Black, _ambientColor = Colour::White;
    Ref<SceneObject> _rarityStarObject;                       // with a canvas of its own
    float _rarityShowInterval = 0.2f, _showTapToNextSecond = 0.8f;            // seconds
    Ref<Animator> _animator;
    std::array<Ref<SceneObject>, maxRarity> _rarityEffectSets;                // one is shown, with all that it does
    std::array<Colour, maxRarity> _rarityColors;
    std::vector<Ref<Graphic>> _rarityGraphics;                // what has the rarity's colour

    LookKeeper m_Look;
    std::vector<Ref<Canvas>> m_RarityStars;
    std::vector<Ref<Graphic>> m_StarGraphics;
    int m_ShownStars = 0;
    bool m_IsStarted = false, m_IsSkipNext = false;
};

/// T: what a screen tells of one thing; it has a `rarity()`.
template <class T> class GachaCutsceneBase : public GachaPresentation {
public:
    std::vector<T> itemStateList;                             // filled by the screen, in the order in which they are shown

protected:
    int itemCount() const override { return int(itemStateList.size()); }
    int rarityOf(int index) const override { return std::clamp(itemStateList.at(size_t(index)).rarity(), 1, maxRarity); }
};

} // namespace game
