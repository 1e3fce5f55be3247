/*
 * Runs the sound of both engines from the line to the finish in one coroutine,
 * StartEngineInternal. Before the start the pitch follows the pedal's revolutions and, for the
 * rival, a value driven by a clip; in the race Drive takes pitch, brightness and gear from the
 * car's speed. Sing is the one place where a running engine's pitch and cutoff are written.
 * m_IsPulling carries the pedal's last state from frame to frame, so that letting go is noticed
 * once, on the line as well as in the race.
 */
#include "game/race/cars/EngineController.h"
#include "engine/values/Numbers.h"
#include "engine/values/Random.h"
#include "game/car/audio/CarAudioConstDatas.h"
#include "game/car/body/CarEffectControllerInRace.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/cars/RivalCarManager.h"
#include "game/race/driver/LevelGameManager.h"

namespace game {

static constexpr float fullSpeed = 10000;                     // of the gearbox's scale, whatever the car's own top speed is
static constexpr float idlePitch = 0.5f;                      // a running engine never falls below
static constexpr float pitchChange = 6;                       // a second, at most: no engine jumps to other revs

static constexpr float playerBrightness = 5000, coastingBrightness = 1900, rivalBrightness = 22000;         // Hz, at most
static constexpr float crackleSpeed = 100;                    // km/h; slower, letting go is silent
static constexpr float spittingRevs = 0.5f;                   // 0..1; the same before the start
static constexpr float loudestAir = 200;                      // km/h
static constexpr float dyingSeconds = 2.6f;                   // as long as the film of a loss

static CarAudioConstDatas::Sound SoundOf(const AbstractCarManager& car) {
    const auto gearbox = CarAudioConstDatas::instance();
    // The speed is stretched onto the gearbox's scale: a car at 150 of its top speed of 300 is
    // looked up at 5000, so slow and fast models run through the same gears.
    return gearbox ? gearbox->GetRpmCurveUnclamped(InverseLerp(0, car.MaxCarSpeed(), car.carSpeed()) * fullSpeed, fullSpeed)
                   : CarAudioConstDatas::Sound();
}

static void Play(const Ref<SoundSource>& source) {
    if (source) source->Play();
}
static void Stop(const Ref<SoundSource>& source) {
    if (source) source->Stop();
}

void EngineController::Begin(const Engine& engine, const AbstractCarManager& car) const {
    if (!engine.sound) return;
    engine.sound->clip = car.engineAudioClip();
    // Sing raises the pitch from here, so the engine swells up instead of setting in at full tone.
    engine.sound->pitch = 0;
    engine.sound->Play();
    if (engine.sound->clip) engine.sound->position(engine.sound->clip->length() * Dice().Value());      // two equal engines are not one
}

// Player, rival and their pedal are used without a test, so both cars must exist before
// StartEngine is called.
FrameTask EngineController::StartEngineInternal() {
    const auto player = PlayerCarManager::instance();
    const auto rival = RivalCarManager::instance();
    const auto race = LevelGameManager::instance();
    const auto pedal = player->accelManager();
    Begin(m_Player, *player);
    Begin(m_Rival, *rival);
    co_await Until([pedal] { return pedal->isCountDown(); });
    if (rivalEngineSoundAnimation && _rivalEngineStartAnimation) rivalEngineSoundAnimation->Play(_rivalEngineStartAnimation->name);
    while (!pedal->IsCarStarted()) {
        Sing(m_Player, pedal->normalizedCarSpeed(), playerBrightness);
        Sing(m_Rival, rivalEngineSoundValue, rivalBrightness);
        AnswerPedalOnLine(*pedal);
        co_await NextFrame();
    }
    // From now on the two PlayAfterFire methods stay silent, also when a clip still calls them.
    isStarted = true;
    Stop(m_Player.startAfterfire);
    Stop(m_Rival.startAfterfire);
    Play(rivalAir);
    while (!race->IsFinised()) {
        Drive(m_Player, *player, AnswerPedal(*player));
        // Asked before the rival is driven, so that from the frame of its goal on the clip alone
        // shapes its sound.
        RivalEngineStop();
        if (!isGoaledRival) Drive(m_Rival, *rival, rivalBrightness);
        // At 50 km/h a quarter of the full volume, from 200 km/h on all of it.
        if (rivalAir) rivalAir->volume = InverseLerp(0, loudestAir, rival->GetCarSpeedKMH());
        co_await NextFrame();
    }
    Stop(rivalAir);
    // A lost race dies away with its picture; a won one ends with a flash.
    for (float left = isGoaledRival ? dyingSeconds : 0; left > 0; left -= Time().realFrame()) {
        Sing(m_Player, 0, coastingBrightness);
        co_await NextFrame();
    }
    Stop(m_Player.sound);
    Stop(m_Rival.sound);
}

void EngineController::Sing(const Engine& engine, float level, float cutoff) const {
    if (engine.sound) {
        // With a maximum of 2, level 1 gives pitch 2, while 0.1 would give 0.2 and is held at 0.5.
        const float pitch = std::max(idlePitch, engineSoundPitchMax * level);
        // At 6 a second the way from 0.5 to 2 takes a quarter of a second, whatever the frame
        // rate.
        engine.sound->pitch = MoveTowards(engine.sound->pitch, pitch, pitchChange * Time().realFrame());
    }
    if (engine.cutoff) engine.cutoff->cutOff = std::max(1.f, cutoff);         // 0 would let everything through
}

void EngineController::Drive(Engine& engine, const AbstractCarManager& car, float brightest) {
    const auto sound = SoundOf(car);
    Sing(engine, sound.level, sound.cutoff * brightest);
    // The exchange stores the new gear and returns the old one, so a change up or down bangs once
    // and not in the frames after it.
    if (std::exchange(engine.gear, sound.currentGear) != sound.currentGear) Backfire(engine, car);
}

void EngineController::Backfire(const Engine& engine, const AbstractCarManager& car) {
    Play(engine.afterfire);
    if (const auto effects = car.carEffectController()) effects->SetAfterFire();
}

void EngineController::AnswerPedalOnLine(const AcceleratorManager& pedal) {
    // True just in the frame in which the pedal goes from pressed to free: the exchange returns
    // the old state, and m_IsPulling already holds the new one.
    const bool isLetGo = std::exchange(m_IsPulling, pedal.isOnPress()) && !m_IsPulling;
    const auto& spit = m_Player.startAfterfire;
    // A spit that is still sounding is not begun again by quick tapping.
    if (isLetGo && pedal.normalizedCarSpeed() > spittingRevs && spit && !spit->playing()) PlayPlayerAfterFire();
}

float EngineController::AnswerPedal(const PlayerCarManager& player) {
    const bool isPulling = player.accelManager()->isOnPress() || player.intoCurve;              // each swipe lifts the thumb
    // Same test for the moment of letting go as on the line, but here the car's speed decides and
    // the effects flash too.
    if (std::exchange(m_IsPulling, isPulling) && !isPulling && player.GetCarSpeedKMH() > crackleSpeed) Backfire(m_Player, player);
    // Pressing brightens the engine fully in an eighth of a second, letting go dulls it in a
    // fifth. Halfway, at 0.5, the limit is 3450 Hz.
    m_Pull = Clamp01(m_Pull + Time().frame() * (isPulling ? 8.f : -5.f));
    return Lerp(coastingBrightness, playerBrightness, m_Pull);
}

void EngineController::PlayPlayerAfterFire() {
    if (!isStarted) Play(m_Player.startAfterfire);
}

void EngineController::PlayRivalAfterFire() {
    if (!isStarted) Play(m_Rival.startAfterfire);
}

// Called in each frame of the race and open to clips as well; isGoaledRival lets the goal clip
// start once. StartEngineInternal reads the same flag at the end to tell a lost race from a won
// one.
void EngineController::RivalEngineStop() {
    const auto rival = RivalCarManager::instance();
    if (isGoaledRival || !rival || !rival->isGoaledRival()) return;
    isGoaledRival = true;
    if (rivalEngineSoundAnimation && _rivalEngineGoalAnimation) rivalEngineSoundAnimation->Play(_rivalEngineGoalAnimation->name);
}

void EngineController::fields(Fields& f) {
    Component::fields(f);
    f("playerEngineSound", m_Player.sound)("rivalEngineSound", m_Rival.sound);
    f("playerEngineSoundCutoff", m_Player.cutoff)("rivalEngineSoundCutoff", m_Rival.cutoff);
    f("playerAfterfireSound", m_Player.afterfire)("rivalAfterfireSound", m_Rival.afterfire);
    f("playerStartAfterfireSound", m_Player.startAfterfire)("rivalStartAfterfireSound", m_Rival.startAfterfire);
    f("rivalAir", rivalAir)("engineSoundPitchMax", engineSoundPitchMax)("rivalEngineSoundAnimation", rivalEngineSoundAnimation);
    f("_rivalEngineStartAnimation", _rivalEngineStartAnimation)("_rivalEngineGoalAnimation", _rivalEngineGoalAnimation);
    f("rivalEngineSoundValue", rivalEngineSoundValue);
}

void EngineController::operations(Operations& o) {
    Component::operations(o);
    o("PlayPlayerAfterFire", [this] { PlayPlayerAfterFire(); })("PlayRivalAfterFire", [this] { PlayRivalAfterFire(); });
    o("RivalEngineStop", [this] { RivalEngineStop(); });
}

} // namespace game
