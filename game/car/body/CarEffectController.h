#pragma once
#include "engine/picture/drawers/ParticleDrawer.h"
#include "engine/picture/drawers/RibbonDrawer.h"
#include "engine/sound/SoundSource.h"
#include "game/car/Forward.h"
#include "game/foundation/Game.h"

namespace game {

/// Smoke, sparks, marks and sounds of a car's tyres, and its boost. An animation switches the three states; only changes
/// do anything.
class CarEffectController : public Component {
public:
    static constexpr int order = 20;                          // after the cars

    // The player's settings.
    bool onSkidSmoke = true, onSkidTireMark = true, onSparkFire = true;

    bool isDrifting() const { return _isDrifting; }
    void isDrifting(bool on) { _isDrifting = on; }
    bool isBoosting() const { return _isBoosting; }
    void isBoosting(bool on) { _isBoosting = on; }
    bool isDrawTireMark() const { return _isDrawTireMark; }
    void isDrawTireMark(bool on) { _isDrawTireMark = on; }

    virtual Ref<CarManager> carManager() const;
    virtual void carManager(const Ref<CarManager>& car);
    const Ref<SoundSource>& skidSoundPlayer() const { return _skidSoundPlayer; }

    void SetTireMarkSize(float frontWidth, float rearWidth);
    void SetSkidSmokeColor(Colour color);
    void SetSkidLineRenderer(bool isDraw);
    void PlayOneShotExhaustFire();

    static void SetParticlePlay(const std::vector<Ref<ParticleDrawer>>& systems, bool isPlay);
    /// `isRandom`: not from the beginning.
    static void SetPlaySound(const Ref<SoundSource>& source, bool isPlay, bool isRandom);

    void OnStart() override;
    void OnLateUpdate() override;
    void fields(Fields& f) override;

protected:
    virtual void SetTireMarks(bool isDraw, bool changed);

private:
    void ShowDrift();
    void ShowBoost();
    static FrameTask LeaveMark(Ref<TrailDrawer> mark);

    bool _isDrifting = false, _isBoosting = false, _isDrawTireMark = false;
    bool isDriftingCached = false, isBoostingCached = false, isDrawTireMarkCached = false;
    std::vector<Ref<ParticleDrawer>> _skidSmokes, _sparkFire;
    std::vector<Ref<TrailDrawer>> _skidTireMarks;             // patterns: two for the front tyres, two for the rear ones
    std::vector<Ref<TrailDrawer>> _skidTireMarksCurrentInstance;
    Ref<SoundSource> _skidSoundPlayer, _boostSoundPlayer;
    Ref<CarManager> _carManager;
};

} // namespace game
