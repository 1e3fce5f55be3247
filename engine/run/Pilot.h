#pragma once
#include "engine/core/Engine.h"
#include "engine/input/Input.h"
#include "engine/interface/canvas/Area.h"

namespace engine {

/// What a pilot could not do, with what was on the screen.
struct PilotLost : std::runtime_error {
    using runtime_error::runtime_error;
};

/// Plays like a person: puts touches in where the device's would come, and lets frames pass. Controls are named by their path,
/// names joined by `/` of which some above may be left out: `Menu_Home/Stage`.
///
///     Pilot player(engine);
///     player.Tap("Menu_Home/Stage").WaitFor<StageScreen>();
class Pilot {
public:
    explicit Pilot(Engine& engine, double frame = 1 / 30.0) : m_Engine(engine), m_Frame(frame) {}

    Pilot& Frames(int count);
    Pilot& Wait(double seconds);
    /// Lets frames pass until the condition holds; throws `PilotLost` after `limit` seconds.
    Pilot& WaitFor(const std::function<bool()>& condition, double limit = 20, std::string_view what = "a condition");
    template <class T> Pilot& WaitFor(double limit = 20) {
        return WaitFor([] { return bool(Find<T>()); }, limit, ClassName<T>());
    }

    /// Waits until the control is there, scrolls lists to it and taps its middle. Throws if something else would take the touch.
    Pilot& Tap(std::string_view path);
    Pilot& DoubleTap(std::string_view path);
    Pilot& Hold(std::string_view path, double seconds);
    /// From the control's middle, in units of the reference picture.
    Pilot& Drag(std::string_view path, Vector2 way, double seconds = 0.2);
    Pilot& TapAt(Vector2 pixel);
    Pilot& Press(Key key);
    Pilot& Type(std::string_view text);

    /// None when there is no such active control.
    Ref<SceneObject> Find(std::string_view path) const;
    bool CanTap(std::string_view path) const;

    /// Writes the picture of the last frame.
    Pilot& Shot(const std::filesystem::path& file);

private:
    template <class T> static Ref<T> Find() { return engine::Find<T>(); }
    /// The pixel in the middle of the control, once it can be touched.
    Vector2 Reach(std::string_view path);
    std::string Surroundings() const;

    Engine& m_Engine;
    double m_Frame;
};

} // namespace engine
