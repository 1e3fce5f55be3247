/*
 * Shows a phone until the player pushes it, then plays its leaving and hides it. The button sets
 * m_IsCompleted, which PlayPhoneCustcene waits for, while the clips start the sounds through the
 * named operations.
 */
#include "game/presentation/cutscenes/PhoneCutscene.h"
#include "engine/animation/Animator.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "game/foundation/DateTimeUtility.h"
#include "game/sound/SoundManager.h"
#include "game/ui/base/MenuGUIAnimatorState.h"

namespace game {

void PhoneCutscene::OnStart() {
    if (m_PhonePush) m_PhonePush->onClick.Add(this, [this] { m_IsCompleted = true; });
}

void PhoneCutscene::OnEnabled() {
    CutsceneCanvasRoot::OnEnabled();
    // Written at each enabling, so the phone shows the day on which it rings.
    if (m_Date) m_Date->text(DateTimeUtility::Now().Text("yyyy/MM/dd"));
}

FrameTask PhoneCutscene::PlayPhoneCustcene() {
    // Cleared before the phone is shown, so a push from an earlier call cannot end this one.
    m_IsCompleted = false;
    object().SetActive(true);
    co_await Until([this] { return m_IsCompleted; });
    SoundManager::StopSE(VibeSoundSEKey);
    SoundManager::PlaySE(PushSoundSEKey);
    m_Animator->SetTrigger("HidePhone");
    co_await NextFrame();                                     // until then it still rings
    co_await Until([state = MenuGUIAnimatorState(m_Animator)] { return !state.IsPlaying(); });
    object().SetActive(false);
}

void PhoneCutscene::PlayVibeSound() { SoundManager::PlaySE(VibeSoundSEKey); }
void PhoneCutscene::PlaySwingSound() { SoundManager::PlaySE(SwingSoundSEKey); }

// Stops all three, so that no sound outlasts the phone, also when it is switched off before the
// push.
void PhoneCutscene::OnDisabled() {
    for (const char* sound : {PushSoundSEKey, VibeSoundSEKey, SwingSoundSEKey}) SoundManager::StopSE(sound);
}

void PhoneCutscene::operations(Operations& o) {
    CutsceneCanvasRoot::operations(o);
    o("PlayVibeSound", [this] { PlayVibeSound(); })("PlaySwingSound", [this] { PlaySwingSound(); });
}

void PhoneCutscene::fields(Fields& f) {
    CutsceneCanvasRoot::fields(f);
    f("m_Animator", m_Animator)("m_Date", m_Date)("m_PhonePush", m_PhonePush);
}

} // namespace game
