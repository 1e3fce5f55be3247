/*
 * Plays a row of drawn things one after the other as frame tasks. CutsceneInitialize swaps in a
 * look of its own, lets the subclass load and builds the stars; CutsceneMain waits for the phone,
 * then for each thing sets up its rarity, triggers the clip and waits for the flags it raises.
 * m_IsSkipNext ties the button to these tasks: a press sets it, StepUntilNext and the wait between
 * two things read it, and the loop clears it. Rarities must be 1..5, as they index colours, effect
 * sets and pitches.
 */
#include "game/presentation/cutscenes/GachaCutsceneBase.h"
#include "engine/animation/Animator.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/Graphic.h"
#include "engine/interface/controls/Button.h"
#include "game/presentation/cutscenes/CutsceneOverrayController.h"
#include "game/presentation/cutscenes/PhoneCutscene.h"
#include "game/sound/SoundManager.h"

namespace game {

static constexpr const char* animationEnd = "AnimationEnd";
static constexpr const char* startRarityShow = "StartRarityShow";
// As ratios these are 0, 2, 4, 7 and 12 semitones above the first: 2^(7/12) is about 1.498.
static constexpr std::array starPitches{1.f, 1.122f, 1.26f, 1.498f, 2.f};       // each star a tone higher; the fifth an octave

void GachaPresentation::skipNextButtonEnabled(bool isEnabled) {
    if (m_SkipNextButton) m_SkipNextButton->interactable(isEnabled);
}

FrameTask GachaPresentation::CutsceneInitialize() {
    // Must come before TheLook() is overwritten, as CutsceneEnd and OnDestroyed restore what is
    // kept here.
    m_Look.Keep();
    Look look;                                                // nothing of the garage's
    look.ambientSky = look.ambientEquator = look.ambientGround = _ambientColor;
    look.fogColour = _fogColor;
    look.fogDensity = _fogDensity;
    TheLook() = look;
    if (m_Phone) m_Phone->object().SetActive(false);
    if (m_SkipNextButton) m_SkipNextButton->onClick.Add(this, [this] { m_IsSkipNext = true; });
    co_await CutsceneInitializeInternal();
    MakeStars();
    m_IsStarted = true;
}

void GachaPresentation::MakeStars() {
    int most = 1;
    for (int i = 0; i < itemCount(); ++i) most = std::max(most, rarityOf(i));
    // Makes only as many stars as the rarest thing needs: rarities 2, 4 and 3 give four, the
    // scene's own star and three copies beside it.
    for (int i = 0; i < most && _rarityStarObject; ++i) {
        const auto star = i ? Instantiate(_rarityStarObject, _rarityStarObject->parent()) : _rarityStarObject;
        for (const auto& graphic : star->GetAllBelow<Graphic>(Inactive::Too)) m_StarGraphics.push_back(graphic);
        m_RarityStars.push_back(star->Get<Canvas>());
        star->SetActive(false);
    }
}

FrameTask GachaPresentation::CutsceneMain() {
    if (m_Phone) co_await m_Phone->PlayPhoneCustcene();
    skipNextButtonEnabled(false);
    for (int i = 0; i < itemCount(); ++i) {
        // A press left over from the thing before would otherwise cut this one short.
        m_IsSkipNext = false;
        RarityInitialize(i);
        InitializeOneItem(i);
        _animator->SetTrigger("Start");
        _animator->SetFloat("PlaySpeed", 1);
        if (i > 0) co_await overrayController->OnBlackIn();
        skipNextButtonEnabled(true);
        co_await StepUntilNext(WaitForAnimationFlag(animationEnd));
        m_IsSkipNext = false;
        _animator->SetTrigger("EndAnimation");
        skipNextButtonEnabled(false);
        // The last thing's stars run as a task of their own, so the loop ends without waiting for
        // them; the button stays off, since there is no next.
        if (i == itemCount() - 1) {
            Start(ShowRarity());
            break;
        }
        skipNextButtonEnabled(true);
        // A press among the stars is not cleared here, so the wait below finds it set and one
        // press leads straight to the next thing.
        co_await StepUntilNext(ShowRarity());
        SetActiveTapToNextButton(true);
        co_await Until([this] { return m_IsSkipNext; });
        skipNextButtonEnabled(false);
        co_await overrayController->OnBlackOut();
        SetActiveTapToNextButton(false);
    }
    co_yield true;
}

// Steps the task by hand, so that it can be dropped halfway. The press is looked at after the
// frame, so the task gets at least one step. Stars that a dropped ShowRarity had not reached stay
// unseen.
FrameTask GachaPresentation::StepUntilNext(FrameTask task) {
    while (task.Step()) {
        co_await NextFrame();
        if (m_IsSkipNext) break;
    }
}

void GachaPresentation::RarityInitialize(int index) {
    m_ShownStars = rarityOf(index);
    // The last thing's, if the player pressed next before its stars or just as its clip ended.
    for (const char* flag : {animationEnd, startRarityShow}) SetDisableAnimationFlag(flag);
    for (int i = 0; i < maxRarity; ++i)
        if (_rarityEffectSets[size_t(i)]) _rarityEffectSets[size_t(i)]->SetActive(false);
    for (int i = 0; i < int(m_RarityStars.size()); ++i) {
        const auto& star = m_RarityStars[size_t(i)];
        star->object().SetActive(i < m_ShownStars);           // it takes its place in the row, but is not seen
        star->enabled(false);
    }
    // Only the hue changes; each graphic keeps its own alpha. Three stars take the colour at index
    // 2.
    for (const auto* graphics : {&_rarityGraphics, &m_StarGraphics})
        for (const auto& graphic : *graphics)
            if (graphic) graphic->colour(_rarityColors[size_t(m_ShownStars - 1)].WithAlpha(graphic->colour().a));
    if (const auto& effects = _rarityEffectSets[size_t(m_ShownStars - 1)]) effects->SetActive(true);
}

// With the default times, three stars take 3 * 0.2 + 0.8 = 1.4 seconds from the flag to the end.
FrameTask GachaPresentation::ShowRarity() {
    co_await WaitForAnimationFlag(startRarityShow);
    for (int i = 0; i < m_ShownStars && i < int(m_RarityStars.size()); ++i) {
        const auto& star = m_RarityStars[size_t(i)];
        star->enabled(true);
        for (const bool isOn : {false, true}) star->object().SetActive(isOn);     // its stamp begins
        SoundManager::ChangeSEPitch(SoundManager::PlaySE("GachaCutscene_RarityStarSpawn"), starPitches[size_t(i)]);
        co_await WaitForSeconds(_rarityShowInterval, {}, true);
    }
    co_await WaitForSeconds(_showTapToNextSecond, {}, true);
}

void GachaPresentation::PlaySE() {
    // Silent until CutsceneInitialize is through, should the clip call earlier.
    if (m_IsStarted) SoundManager::PlaySE("GachaCutscene_RewordSpawn");
}

void GachaPresentation::TapToNextCutscene() { _animator->SetTrigger("StartFadeout"); }

void GachaPresentation::operations(Operations& o) {
    CutsceneControllerBase::operations(o);
    o("PlaySE", [this] { PlaySE(); });
}

void GachaPresentation::fields(Fields& f) {
    CutsceneControllerBase::fields(f);
    f("m_Phone", m_Phone)("m_SkipNextButton", m_SkipNextButton);
    f("_fogDensity", _fogDensity)("_fogColor", _fogColor)("_ambientColor", _ambientColor);
    f("_rarityStarObject", _rarityStarObject);
    f("_rarityShowInterval", _rarityShowInterval)("_showTapToNextSecond", _showTapToNextSecond);
    f("_animator", _animator)("_rarityEffectSets", _rarityEffectSets);
    f("_rarityColors", _rarityColors)("_rarityGraphics", _rarityGraphics);
}

} // namespace game
