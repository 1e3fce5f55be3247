/*
 * Passes what concerns the whole car on to its parts: lights, exhaust effects, trim colour,
 * emblems, number plates and neon. EachExhaust, colouredParts and emblemParts pick the parts that
 * a call is for and drop empty references, so the methods built on them need no checks of their
 * own. The two lists are made anew for each call, which lets parts be exchanged in between.
 * NeonSetup, by contrast, keeps the flash it finds, and the other neon methods have no effect
 * until then.
 */
#include "game/car/body/BodyManager.h"
#include "game/car/effects/Neon.h"
#include "game/car/parts/BodyKitPropety.h"
#include "game/car/parts/EtcPartsPropety.h"
#include "game/car/parts/ExhaustPropety.h"
#include "game/car/parts/HeadLightPropety.h"
#include "game/car/parts/HoodPropety.h"
#include "game/car/parts/RearHatchProperty.h"
#include "game/car/parts/RearSpoilerPropety.h"
#include "game/car/parts/RoofscoupPropety.h"
#include "game/car/parts/TailLightPropety.h"

namespace game {

// The static default gives callers a valid reference when there is no body kit.
const CarHeightProperty& BodyManager::carHeight() const {
    static const CarHeightProperty none;
    return m_BodyKitPropety ? m_BodyKitPropety->carHeight() : none;
}

Vector3 BodyManager::GetEnginePosition() const { return enginePosition ? enginePosition->worldPosition() : object().worldPosition(); }

// --- lights and exhausts ---------------------------------------------------------------------------------------------------

void BodyManager::SetLighting(bool onLight, bool onBrake) {
    if (m_HeadLightPropety) m_HeadLightPropety->SetOnLighting(onLight);
    if (m_TailLightPropety) m_TailLightPropety->SetOnLighting(onLight, onBrake);
    // The fog lights follow the head lights; the brake concerns the tail lights alone.
    if (m_BodyKitPropety) m_BodyKitPropety->SetFogLighting(onLight);
}

void BodyManager::SetBlurEffect(bool onBlur) {
    if (m_TailLightPropety) m_TailLightPropety->SetOnBlurEffect(onBlur);
}

// Visits the mounted exhausts first, then those of the body kit. Without a kit the mounted ones
// are still served.
template <class Call> void BodyManager::EachExhaust(Call call) {
    for (const auto& exhaust : m_ExhaustPropety)
        if (exhaust) call(*exhaust);
    if (!m_BodyKitPropety) return;
    for (const auto& exhaust : m_BodyKitPropety->uniqueExhausts())
        if (exhaust) call(*exhaust);
}

void BodyManager::SetExhaustFire(bool onPlay) {
    EachExhaust([=](ExhaustPropety& exhaust) { exhaust.OnPlayExhaustFire(onPlay); });
}

void BodyManager::PlayOneShotExhaustFire() {
    EachExhaust([](ExhaustPropety& exhaust) { exhaust.OnPlayOneShotExhaustFire(); });
}

void BodyManager::SetExhaustSmokeSpeed(bool isPlay, float speed) {
    EachExhaust([=](ExhaustPropety& exhaust) { exhaust.SetExhaustSmokeSpeed(isPlay, speed); });
}

void BodyManager::SetupExhaustEffects() {
    EachExhaust([](ExhaustPropety& exhaust) {
        exhaust.SetExhaustFires();
        exhaust.SetExhaustOptimizedEffects();
    });
}

void BodyManager::UpdateExhaustAnimation(bool isEngineOn) {
    // The exhaust takes the opposite flag, so a running engine passes false.
    EachExhaust([=](ExhaustPropety& exhaust) { exhaust.UpdateAnimatedExhaust(!isEngineOn); });
}

// --- colours and emblems -----------------------------------------------------------------------------------------------------

std::vector<BasicPartProperty*> BodyManager::colouredParts() const {
    // The raw pointers hold only as long as the parts do, so the list must not be kept. The body
    // kit's own exhausts and etcPartsPropety are not in it, so SetTrimColors does not call them.
    std::vector<BasicPartProperty*> parts = {m_BodyKitPropety.get(),   m_HoodPropety.get(),        m_RearHatchPropety.get(),
                                             m_RoofscoopPropety.get(), m_RearSpoilerPropety.get(), m_HeadLightPropety.get(),
                                             m_TailLightPropety.get()};
    for (const auto& exhaust : m_ExhaustPropety) parts.push_back(exhaust.get());
    std::erase(parts, nullptr);
    return parts;
}

void BodyManager::SetTrimColors(Colour color) {
    for (BasicPartProperty* part : colouredParts()) part->SetTrimColor(color);
}

bool BodyManager::IsUseTrimColor() const {
    const auto parts = colouredParts();
    return std::any_of(parts.begin(), parts.end(), [](const BasicPartProperty* part) { return part->IsUseTrimColor(); });
}

std::vector<IEmblemMesh*> BodyManager::emblemParts() const {
    std::vector<IEmblemMesh*> parts = {m_BodyKitPropety.get(), m_HoodPropety.get(), m_RearHatchPropety.get(), etcPartsPropety.get()};
    // A null part is still null as an IEmblemMesh pointer, so it is found here.
    std::erase(parts, nullptr);
    return parts;
}

void BodyManager::SetDefaultEmblems(const std::vector<EmblemTextureSet>& emblemTextureSets) {
    for (IEmblemMesh* part : emblemParts()) part->SetDefaultEmblems(&emblemTextureSets);
}

void BodyManager::SetReplaceEmblems(const EmblemTextureSet& emblemTextureSet) {
    for (IEmblemMesh* part : emblemParts()) part->SetReplaceEmblems(emblemTextureSet);
}

void BodyManager::SetEmblemColor(Colour color) {
    for (IEmblemMesh* part : emblemParts()) part->SetEmblemsColor(color);
}

bool BodyManager::IsUseEmblem(bool isAll) const {
    const auto parts = emblemParts();
    // IsContainEmblems takes the reverse of isAll; a result other than null counts as found.
    return std::any_of(parts.begin(), parts.end(), [=](const IEmblemMesh* part) { return part->IsContainEmblems(!isAll) != nullptr; });
}

bool BodyManager::IsUseEmblemWithoutRepace() const {
    const auto parts = emblemParts();
    return std::any_of(parts.begin(), parts.end(), [](const IEmblemMesh* part) { return part->IsContainEmblemsWithoutReplaceOnly(); });
}

void BodyManager::RefleshActiveNumerPlate() {
    // Without both parts the plate stays as it was. The hatch is looked at once per call, so the
    // result has to be worked out again when either part is exchanged.
    if (m_BodyKitPropety && m_RearHatchPropety)
        m_BodyKitPropety->rearNumberPlate().SetActivePlate(m_RearHatchPropety->rearNumberPlate().isRenderNull());
}

// --- neon ----------------------------------------------------------------------------------------------------------------------

void BodyManager::NeonSetup(const NeonPropety& neonPropety) {
    // The kit is asked only while no flash is held, so a second setup changes the properties of
    // the same flash.
    if (!neonFlash && m_BodyKitPropety) neonFlash = m_BodyKitPropety->NeonFlash();
    if (neonFlash) neonFlash->SetNeonPropeties(neonPropety);
}

bool BodyManager::NeonSwitch() const { return neonFlash && neonFlash->NeonSwitch(); }

void BodyManager::NeonSwitch(bool on) {
    if (neonFlash) neonFlash->NeonSwitch(on);
}

// OnEnabled and OnDisabled come through here. It sets enabled on the flash and leaves the call to
// its NeonSwitch to the method of that name.
void BodyManager::SwitchNeon(bool on) {
    if (neonFlash) neonFlash->enabled(on);
}

void BodyManager::fields(Fields& f) {
    Component::fields(f);
    // The places and etcPartsPropety are bound here; the exchangeable parts, the exhaust mounts
    // and the flash are left out, as they are filled in at run time.
    f("bodyKitParent", bodyKitParent)("hoodParent", hoodParent)("rearHatchParent", rearHatchParent)("roofscoupParent", roofscoupParent);
    f("rearSpoilerParent_BodyWidth", rearSpoilerParent_BodyWidth)("rearSpoilerParent_RearHatchWidth", rearSpoilerParent_RearHatchWidth);
    f("rearSpoilerParent_BodyMinWidth", rearSpoilerParent_BodyMinWidth)("rearSpoilerParentAnchor", rearSpoilerParentAnchor);
    f("tailgateSpolerParent", tailgateSpolerParent)("chassieSpoilerParent", chassieSpoilerParent);
    f("exhaustMainParent", exhaustMainParent)("headLightParent", headLightParent)("tailLightParent", tailLightParent);
    f("enginePosition", enginePosition)("etcPartsPropety", etcPartsPropety);
}

} // namespace game
