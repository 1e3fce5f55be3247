#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Image;
class Sprite;
}

namespace game {

/// A flip-book on an image. Disabled, it stands still.
class ImageAnimation : public Component {
public:
    int framesPerSecond() const { return framerate; }
    void framesPerSecond(int rate) { framerate = rate; }      // negative: backwards; 0: it stops
    bool isPlaying() const { return enabled(); }

    /// One that had run to its end begins again.
    void Play();
    void Pause() { enabled(false); }
    void ResetToBeginning();

    void OnStart() override { Play(); }
    void OnEnabled() override;
    void OnUpdate() override;
    void operations(Operations& o) override;
    void fields(Fields& f) override;

private:
    int Length() const { return int(frames.size()); }
    int Next() const { return mIndex + (framerate < 0 ? -1 : 1); }
    double Now() const { return ignoreTimeScale ? RealNow() : GameNow(); }
    void UpdateSprite();

    int framerate = 20;
    bool ignoreTimeScale = true;                              // runs while the game is paused
    bool loop = true;
    bool isActiveReset = true;                                // begins again whenever it is switched on
    std::vector<Ref<Sprite>> frames;
    Ref<Image> m_Image;                                       // none: the one on its object
    int mIndex = 0;
    double mUpdate = 0;                                       // when the next picture is due
};

} // namespace game
