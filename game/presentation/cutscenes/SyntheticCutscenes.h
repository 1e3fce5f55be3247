#pragma once
#include "engine/picture/things/Sprite.h"
#include "engine/values/Curve.h"
#include "game/gamedata/Assortement.h"
#include "game/presentation/cutscenes/CutsceneControllerBase.h"
#include "game/presentation/cutscenes/CutsceneParts.h"
#include "game/ui/base/SwapSourceType.h"

namespace engine {
class Animator;
class Image;
}

namespace game {

class ComponentsPackage;
class RGBSwapImage;

enum class SyntheticMaterialType { CannibalsItem, PowerUpItem };              // things of the same kind, or items of three sizes

/// What the screens tell both cutscenes alike.
struct ISyntheticCutscene {
    SyntheticMaterialType materialType = SyntheticMaterialType::CannibalsItem;
    // At least one item of that size is used.
    bool materialPowerUpItemSEnabled = false, materialPowerUpItemMEnabled = false, materialPowerUpItemLEnabled = false;

    bool GetPowerUpItemFlags(PowerUpItemType type) const;
};

/// An agent, as the base or as a material.
struct AgentSyntheticData {
    AttributeType attribute{};
    Ref<Sprite> image;                                        // the base's full picture, a material's thumbnail
    SwapSourceType frame() const;
};

/// A performance part.
struct PartsSyntheticData {
    int rarity = 1;
    Ref<Sprite> image;                                        // its thumbnail
    SwapSourceType frame() const;
};

/// On a workbench lies what is to become stronger. The materials come down around it, one by one, then all becomes one.
///
/// The clips of `_animator`: "Start" brings the base, "Main" makes one of all and raises "MainAnimationEnd".
class SyntheticPresentation : public AutoCloseCutsceneControllerBase, public ISyntheticCutscene {
public:
    FrameTask CutsceneInitialize() override;
    FrameTask CutsceneMain() override;

    // --- called by the clips
    /// 0: the base comes, 1: all becomes one, 2: it is done.
    void AnimationPlaySE(int number);
    /// Nothing more flies off; what flies already goes on.
    void StopEffect();
    void operations(Operations& o) override;
    void fields(Fields& f) override;

protected:
    struct Card {
        Ref<Sprite> image;
        SwapSourceType frame{};
    };
    virtual Ref<Sprite> basedImage() const = 0;
    /// Of things of the same kind.
    virtual std::vector<Card> materialCards() const = 0;
    /// Gives the base its colour.
    virtual void InternalInitialize() = 0;

private:
    static constexpr size_t mostMaterials = 8;

    std::vector<Card> itemCards() const;
    /// Each on a place of its own, unseen as yet.
    void LayOut(const std::vector<Card>& cards);
    float GetPan(const SceneObject& place) const;

    Ref<ComponentsPackage> m_MaterialObject;                  // the first card, with "Image" and "Frame"; the others are copies
    std::vector<Ref<SceneObject>> m_MaterialPlaces;           // around the base, in the order in which they fill
    Ref<Animator> _animator;
    std::vector<Ref<Image>> _basedImage;
    Ref<Image> _materialOverrayImage;                         // the first material, into which all gather
    Ref<RGBSwapImage> _materialOverrayFrame;

    float _maxDistanceBaseToMaterial = 130;                   // units, at which a sound comes wholly from one side
    float _maxPanLevel = 0.753f;
    Curve _pitchUpshift = Curve::EaseInOut(0, 0, 1, 1);       // each material goes on by a twelfth
    float _pitchMultiply = 1.8f;
    float _beforeSpawnWaitTime = 0.25f, _materialSpawnInterval = 0.34f;       // seconds
    Curve _spawnMultiplyCurve;                                // of the interval, over all materials

    std::array<EffectSet, 2> _syntheticEffects;               // the second for a great success
    bool isSuccess = false;

    std::vector<Ref<SceneObject>> materialInstance;           // in the order in which they come
};

/// T: what a screen tells of one thing; it has an `image` and a `frame()`.
template <class T> class SyntheticCutsceneBase : public SyntheticPresentation {
public:
    T basedItem;
    std::vector<T> materialItems;                             // empty for `PowerUpItem`

protected:
    Ref<Sprite> basedImage() const override { return basedItem.image; }
    std::vector<Card> materialCards() const override {
        std::vector<Card> cards;
        for (const T& item : materialItems) cards.push_back({item.image, item.frame()});
        return cards;
    }
};

class AgentSyntheticCutscene : public SyntheticCutsceneBase<AgentSyntheticData> {
public:
    using AgentData = AgentSyntheticData;
    void fields(Fields& f) override;

protected:
    void InternalInitialize() override;

private:
    Ref<Image> _basedAttributeEffect;
};

class PartsSyntheticCutscene : public SyntheticCutsceneBase<PartsSyntheticData> {
public:
    using PartsData = PartsSyntheticData;
    void fields(Fields& f) override;

protected:
    void InternalInitialize() override;

private:
    std::vector<Ref<RGBSwapImage>> _basedRarityImages;
};

} // namespace game
