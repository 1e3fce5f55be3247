/*
 * Shows materials being merged into a base item, with a card and a sound for each material.
 * CutsceneInitialize turns either the items or the things of the same kind into cards, and LayOut
 * makes hidden objects of them in materialInstance. CutsceneMain then reveals these one by one and
 * hands over to the closing clip. The agent and parts variants supply only the pictures, frames
 * and colours of their own data, which must be filled in before CutsceneInitialize runs.
 */
#include "game/presentation/cutscenes/SyntheticCutscenes.h"
#include "engine/animation/Animator.h"
#include "engine/interface/canvas/Image.h"
#include "engine/picture/drawers/ParticleDrawer.h"
#include "game/sound/SoundManager.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/widgets/images/MenuGUIConstDatas.h"
#include "game/ui/widgets/images/RGBSwapImage.h"
#include "game/ui/widgets/viewers/ComponentsPackage.h"
#include "game/ui/widgets/viewers/GUIDataRelayUtility.h"

namespace game {

// Any value other than Middle and Large is answered with the flag for Small.
bool ISyntheticCutscene::GetPowerUpItemFlags(PowerUpItemType type) const {
    switch (type) {
    case PowerUpItemType::Middle: return materialPowerUpItemMEnabled;
    case PowerUpItemType::Large: return materialPowerUpItemLEnabled;
    case PowerUpItemType::Small: break;
    }
    return materialPowerUpItemSEnabled;
}

SwapSourceType AgentSyntheticData::frame() const { return MenuGUIUtility::AttributeToSwapSourceType(attribute); }
SwapSourceType PartsSyntheticData::frame() const { return MenuGUIUtility::RarityToSwapSourceType(rarity); }

// --- laying out -----------------------------------------------------------------------------------------------------

FrameTask SyntheticPresentation::CutsceneInitialize() {
    for (const auto& image : _basedImage) image->overrideSprite(basedImage());
    InternalInitialize();
    LayOut(materialType == SyntheticMaterialType::PowerUpItem ? itemCards() : materialCards());
    // isSuccess serves as an index here: false picks set 0, true set 1, and the other set is
    // turned off.
    for (size_t i = 0; i < _syntheticEffects.size(); ++i) _syntheticEffects[i].SetActiveEffect(i == size_t(isSuccess));
    co_return;
}

// One card for each size in use, however many items of it are spent, so at most three, from small
// to large. All sizes share one frame type.
auto SyntheticPresentation::itemCards() const -> std::vector<Card> {
    std::vector<Card> cards;
    for (const PowerUpItemType type : {PowerUpItemType::Small, PowerUpItemType::Middle, PowerUpItemType::Large})
        if (GetPowerUpItemFlags(type))
            cards.push_back(
                {MenuGUIConstDatas::GetPowerUpItemIcon(type), GUIDataRelayUtility::GetTypeIDToFrameType(RewardType::PowerUpItemS, "")});
    return cards;
}

// The first card is m_MaterialObject itself, which stays where it is; only the later ones are
// copies on their places. Cards beyond the number of places are dropped: ten cards on eight places
// give eight.
void SyntheticPresentation::LayOut(const std::vector<Card>& cards) {
    // Switched off before it is copied, and left off if there are no cards at all.
    m_MaterialObject->object().SetActive(false);
    const size_t count = std::min(cards.size(), m_MaterialPlaces.size());
    for (size_t i = 0; i < count; ++i) {
        const auto card = i == 0 ? m_MaterialObject : Instantiate(m_MaterialObject, m_MaterialPlaces[i]);
        card->GetImage("Image")->overrideSprite(cards[i].image);
        // The cast is to a reference, so a "Frame" of another image class throws std::bad_cast.
        dynamic_cast<RGBSwapImage&>(*card->GetImage("Frame")).swapSourceType(cards[i].frame);
        materialInstance.push_back(&card->object());
    }
    // Below, the first card is read, which an empty list does not have.
    if (cards.empty()) return;
    _materialOverrayImage->overrideSprite(cards[0].image);
    _materialOverrayFrame->swapSourceType(cards[0].frame);
}

// --- playing --------------------------------------------------------------------------------------------------------

FrameTask SyntheticPresentation::CutsceneMain() {
    _animator->SetFloat("PlaySpeed", 1);
    _animator->SetTrigger("Start");
    co_await WaitForSeconds(_beforeSpawnWaitTime, {}, true);

    const bool isOfItems = materialType == SyntheticMaterialType::PowerUpItem;
    // The time over which the spacing curve is spread. Items count as if there were eight: at 0.34
    // s that is 2.72 s, so with a curve that stays at 1 the third item reads it at 0.68 / 2.72 =
    // 0.25. Three things of the same kind spread it over 1.02 s, and the third reads it at about
    // 0.67.
    const float longest = _materialSpawnInterval * float(isOfItems ? mostMaterials : materialInstance.size());
    float waited = 0, step = 0;
    for (const auto& material : materialInstance) {
        material->SetActive(true);
        const auto sound = SoundManager::PlaySE("SyntheticCutscene_SpawnMaterial");
        SoundManager::ChangeSEPan(sound, GetPan(*material->parent()));
        // The curve's value is added to the normal pitch of 1: with a multiplier of 1.8, a value
        // of 0.5 gives 1.9.
        SoundManager::ChangeSEPitch(sound, _pitchUpshift.At(step) * _pitchMultiply + 1);
        step += _pitchUpshift.length() / 12;
        // Waits can add up to more than the planned time, so the part is capped at 1; an interval
        // of 0 would otherwise divide by zero.
        const float part = longest > 0 ? std::min(waited / longest, 1.f) : 0;
        const float wait = _materialSpawnInterval * _spawnMultiplyCurve.At(_spawnMultiplyCurve.length() * part);
        // Sums the frame times that really passed, so the next card's place on the curve follows
        // the waits as the curve has stretched or shortened them.
        co_await WaitForSeconds(wait, [&waited](float frame) { waited += frame; }, true);
    }
    _animator->SetTrigger("Main");
    // Goes on only once the "Main" clip has raised this flag.
    co_await WaitForAnimationFlag("MainAnimationEnd");
    co_yield true;
}

// Left is negative. With the defaults, x = 65 gives 0.5 * 0.753, about 0.38, and x = -200 is held
// at -0.753.
float SyntheticPresentation::GetPan(const SceneObject& place) const {
    const float side = place.position().x / _maxDistanceBaseToMaterial;
    return std::clamp(side, -1.f, 1.f) * _maxPanLevel;
}

// A number outside 0 to 2 plays nothing.
void SyntheticPresentation::AnimationPlaySE(int number) {
    constexpr const char* sounds[] = {"SyntheticCutscene_SpawnBase", "SyntheticCutscene_Synthesis", "SyntheticCutscene_SynthesisEnd"};
    if (number >= 0 && size_t(number) < std::size(sounds)) SoundManager::PlaySE(sounds[number]);
}

// Picks its set by isSuccess, as CutsceneInitialize did, so the flag must not change in between.
void SyntheticPresentation::StopEffect() {
    for (const auto& effect : _syntheticEffects[isSuccess].effects)
        if (effect) effect->Stop();
}

// --- what differs ---------------------------------------------------------------------------------------------------

void AgentSyntheticCutscene::InternalInitialize() {
    _basedAttributeEffect->colour(MenuGUIConstDatas::GetAttributeColor(basedItem.attribute));
}

void PartsSyntheticCutscene::InternalInitialize() {
    // One rarity gives the same frame to every image in the list.
    for (const auto& image : _basedRarityImages) image->swapSourceType(basedItem.frame());
}

// --- fields ---------------------------------------------------------------------------------------------------------

void SyntheticPresentation::operations(Operations& o) {
    // The clips call these by name, so a renamed string loses its caller.
    AutoCloseCutsceneControllerBase::operations(o);
    o("AnimationPlaySE", [this](int number) { AnimationPlaySE(number); })("StopEffect", [this] { StopEffect(); });
}

void SyntheticPresentation::fields(Fields& f) {
    AutoCloseCutsceneControllerBase::fields(f);
    f("m_MaterialObject", m_MaterialObject)("m_MaterialPlaces", m_MaterialPlaces)("_animator", _animator)("_basedImage", _basedImage);
    f("_materialOverrayImage", _materialOverrayImage)("_materialOverrayFrame", _materialOverrayFrame);
    f("_maxDistanceBaseToMaterial", _maxDistanceBaseToMaterial)("_maxPanLevel", _maxPanLevel);
    f("_pitchUpshift", _pitchUpshift)("_pitchMultiply", _pitchMultiply)("_beforeSpawnWaitTime", _beforeSpawnWaitTime);
    f("_materialSpawnInterval", _materialSpawnInterval)("_spawnMultiplyCurve", _spawnMultiplyCurve);
    f("_syntheticEffects", _syntheticEffects)("isSuccess", isSuccess);
}

void AgentSyntheticCutscene::fields(Fields& f) {
    // The template between has no fields of its own, so this reaches those of
    // SyntheticPresentation.
    SyntheticCutsceneBase::fields(f);
    f("_basedAttributeEffect", _basedAttributeEffect);
}

void PartsSyntheticCutscene::fields(Fields& f) {
    SyntheticCutsceneBase::fields(f);
    f("_basedRarityImages", _basedRarityImages);
}

} // namespace game
