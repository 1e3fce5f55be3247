#pragma once
#include "engine/animation/ClipPlayer.h"
#include "engine/sound/Listener.h"
#include "engine/sound/SoundSource.h"
#include "game/car/Forward.h"
#include "game/foundation/Singleton.h"
#include "game/race/Forward.h"

namespace game {

/// The engines of a race: revved before the start, then through the gears as fast as the cars go, until the race is over.
class EngineController : public SingletonBehaviour<EngineController> {
public:
    void StartEngine() { Start(StartEngineInternal()); }

    // Backfires before the start; the rival's are told by a clip.
    void PlayPlayerAfterFire();
    void PlayRivalAfterFire();
    /// Once the rival has reached the goal.
    void RivalEngineStop();

    void fields(Fields& f) override;
    void operations(Operations& o) override;

private:
    struct Engine {
        Ref<SoundSource> sound, afterfire, startAfterfire;
        Ref<LowPass> cutoff;
        int gear = 0;
    };
    FrameTask StartEngineInternal();
    void Begin(const Engine& engine, const AbstractCarManager& car) const;
    void Sing(const Engine& engine, float level, float cutoff) const;
    /// As fast as the car goes, through the gears.
    void Drive(Engine& engine, const AbstractCarManager& car, float brightest);
    static void Backfire(const Engine& engine, const AbstractCarManager& car);
    /// Before the start, high revs spit when the pedal is let go.
    void AnswerPedalOnLine(const AcceleratorManager& pedal);
    /// Duller, and with a crackle, as soon as the pedal is let go. Returns how bright the player's engine sounds.
    float AnswerPedal(const PlayerCarManager& player);

    Engine m_Player, m_Rival;
    Ref<SoundSource> rivalAir;                                // what the car pushes aside: a gust for whoever passes it
    float engineSoundPitchMax = 2;
    Ref<ClipPlayer> rivalEngineSoundAnimation;
    Ref<AnimationClip> _rivalEngineStartAnimation, _rivalEngineGoalAnimation;
    float rivalEngineSoundValue = 1;                          // 0..1 before the start; written by the clip
    bool isStarted = false, isGoaledRival = false;
    bool m_IsPulling = true;                                  // the player's engine
    float m_Pull = 1;                                         // 0..1, follows it
};

} // namespace game
