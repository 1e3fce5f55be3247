#pragma once
#include "game/presentation/cutscenes/CutsceneParts.h"

namespace engine {
class Button;
class Label;
}

namespace game {

/// A phone rings on the road. The player takes the call, and the lottery begins.
class PhoneCutscene : public CutsceneCanvasRoot {
public:
    static constexpr const char* VibeSoundSEKey = "Menu_Gacha_Smartphone_Vibe";
    static constexpr const char* PushSoundSEKey = "Menu_Gacha_Smartphone_Push";
    static constexpr const char* SwingSoundSEKey = "Menu_Gacha_Smartphone_Swing";

    /// Ends when the phone has left the picture.
    FrameTask PlayPhoneCustcene();

    // --- called by its clips
    void PlayVibeSound();
    void PlaySwingSound();

    void OnStart() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void operations(Operations& o) override;
    void fields(Fields& f) override;

private:
    Ref<Animator> m_Animator;
    Ref<Label> m_Date;
    Ref<Button> m_PhonePush;
    bool m_IsCompleted = false;
};

} // namespace game
