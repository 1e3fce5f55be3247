#pragma once
#include "game/car/Forward.h"
#include "game/car/parts/RearSpoilerPosition.h"
#include "game/car/surfaces/Emblems.h"
#include <optional>

namespace game {

class CarHeightProperty;
class IEmblemMesh;

/// Puts the parts of a car in their places and hands on to them what concerns all. A part that is missing, or a place, is
/// passed over.
class BodyManager : public Component {
public:
    // Each takes the template of a part in place of the one there is.
    void SetBodyKit(const Ref<SceneObject>& source);
    void SetHood(const Ref<SceneObject>& source);
    void SetRearHatch(const Ref<SceneObject>& source);
    void SetRearSpoiler(const Ref<SceneObject>& source);
    void SetRoofscoup(const Ref<SceneObject>& source);
    void SetHeadLight(const Ref<SceneObject>& source);
    void SetTailLight(const Ref<SceneObject>& source);
    /// One exhaust for each mount of the body kit; the second template is for mounts in the middle of the car.
    void SetExhaust(const Ref<SceneObject>& source, const Ref<SceneObject>& centerSource);

    const Ref<BodyKitPropety>& bodyKitPropety() const { return m_BodyKitPropety; }
    const Ref<HoodPropety>& hoodPropety() const { return m_HoodPropety; }
    const Ref<RearHatchProperty>& rearHatchPropety() const { return m_RearHatchPropety; }
    const Ref<RearSpoilerPropety>& rearSpoilerPropety() const { return m_RearSpoilerPropety; }
    const Ref<RoofscoupPropety>& roofscoupPropety() const { return m_RoofscoopPropety; }
    const Ref<HeadLightPropety>& headLightPropety() const { return m_HeadLightPropety; }
    const Ref<TailLightPropety>& tailLightPropety() const { return m_TailLightPropety; }
    const std::vector<Ref<ExhaustPropety>>& exhaustPropety() const { return m_ExhaustPropety; }
    Ref<EtcPartsPropety> etcPartsPropety;                     // what cannot be exchanged
    const CarHeightProperty& carHeight() const;

    Ref<SceneObject> BodyKitParent() const { return bodyKitParent; }
    Ref<SceneObject> HoodParent() const { return hoodParent; }
    Ref<SceneObject> TailgateSpoilerParent() const { return tailgateSpolerParent; }
    Ref<SceneObject> RoofscoupParent() const { return roofscoupParent; }
    Ref<SceneObject> RearWingSpoilerParent() const { return rearSpoilerParent_RearHatchWidth; }
    Vector3 GetEnginePosition() const;

    void SetLighting(bool onLight, bool onBrake);
    void SetBlurEffect(bool onBlur);

    // The exhausts, those of the body kit too.
    void SetExhaustFire(bool onPlay);
    void PlayOneShotExhaustFire();
    void SetExhaustSmokeSpeed(bool isPlay, float speed);
    void SetupExhaustEffects();
    void UpdateExhaustAnimation(bool isEngineOn);
    bool IsFindCommonExhaust() const { return !exhaustChildParent.empty(); }

    void SetTrimColors(Colour color);
    bool IsUseTrimColor() const;

    void NeonSetup(const NeonPropety& neonPropety);
    bool NeonSwitch() const;
    void NeonSwitch(bool on);

    /// The body kit's rear plate gives way to one on the rear hatch.
    void RefleshActiveNumerPlate();
    void SetDefaultEmblems(const std::vector<EmblemTextureSet>& emblemTextureSets);
    void SetReplaceEmblems(const EmblemTextureSet& emblemTextureSet);
    void SetEmblemColor(Colour color);
    bool IsUseEmblem(bool isAll) const;
    bool IsUseEmblemWithoutRepace() const;

    void OnEnabled() override { SwitchNeon(true); }
    void OnDisabled() override { SwitchNeon(false); }
    void OnDestroyed() override;
    void fields(Fields& f) override;

private:
    template <class T> void Replace(Ref<T>& part, const Ref<SceneObject>& parent, const Ref<SceneObject>& source);
    template <class Call> void EachExhaust(Call call);
    std::vector<BasicPartProperty*> colouredParts() const;
    std::vector<IEmblemMesh*> emblemParts() const;
    void TakeExhaustMounts();
    void FitRoofscoup();
    Ref<SceneObject> PlaceOf(const RearSpoilerPropety& spoiler) const;
    void PlaceExhaust(ExhaustPropety& exhaust, SceneObject& mount);
    void SwitchNeon(bool on);

    Ref<SceneObject> bodyKitParent, hoodParent, rearHatchParent, roofscoupParent, headLightParent, tailLightParent;
    Ref<SceneObject> rearSpoilerParent_BodyWidth, rearSpoilerParent_RearHatchWidth, rearSpoilerParent_BodyMinWidth;
    Ref<SceneObject> rearSpoilerParentAnchor;                 // wings are fitted to it
    Ref<SceneObject> tailgateSpolerParent, chassieSpoilerParent;
    Ref<SceneObject> exhaustMainParent, enginePosition;
    std::vector<Ref<SceneObject>> exhaustChildParent;         // the mounts that the body kit brought

    Ref<BodyKitPropety> m_BodyKitPropety;
    Ref<HoodPropety> m_HoodPropety;
    Ref<RearHatchProperty> m_RearHatchPropety;
    Ref<RearSpoilerPropety> m_RearSpoilerPropety;
    Ref<RoofscoupPropety> m_RoofscoopPropety;
    Ref<HeadLightPropety> m_HeadLightPropety;
    Ref<TailLightPropety> m_TailLightPropety;
    std::vector<Ref<ExhaustPropety>> m_ExhaustPropety;        // one for each mount
    Ref<NeonFlash> neonFlash;

    // Places as the car brought them, before any part moved them.
    using Pose = std::optional<RearSpoilerPosition::TargetPosition>;
    Pose bodyWidthParentDefault, rearHatchWidthParentDefault, bodyMinWidthParentDefault, roofscoupParentDefault;
};

} // namespace game
