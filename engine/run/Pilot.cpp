/*
 * Plays the part of a user by feeding touches and keys to the engine and running frames of a fixed
 * length between them. Actions on a control first wait until a touch at its middle would arrive
 * there, then send their input and let some frames pass so that it takes effect. Waiting counts
 * the engine's time and not the clock's. What can't be reached ends in a `PilotLost` that
 * describes the state of things.
 */
#include "engine/run/Pilot.h"
#include "engine/files/Files.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/controls/ScrollView.h"
#include "engine/interface/controls/TouchService.h"
#include "engine/picture/Pictures.h"
#include "engine/values/Text.h"

namespace engine {

static constexpr double PatienceForControls = 10;             // seconds

Pilot& Pilot::Frames(int count) {
    for (int i = 0; i < count; ++i) m_Engine.Frame(m_Frame);
    return *this;
}
// Rounds down and adds one, so even a wait of zero runs a frame: 1 second in frames of 0.3 gives 3
// + 1 = 4.
Pilot& Pilot::Wait(double seconds) { return Frames(int(seconds / m_Frame) + 1); }

Pilot& Pilot::WaitFor(const std::function<bool()>& condition, double limit, std::string_view what) {
    // The condition is asked before any frame runs, so one that holds already costs no time.
    for (double waited = 0; !condition(); waited += m_Frame) {
        if (waited > limit) throw PilotLost("waited in vain for " + std::string(what) + "\n" + Surroundings());
        m_Engine.Frame(m_Frame);
    }
    return *this;
}

std::string Pilot::Surroundings() const {
    std::string text = "scenes:\n" + Scenes().Describe() + "canvases:\n";
    for (const auto& canvas : FindAll<Canvas>())
        if (canvas->isShown()) text += canvas->object().path() + "\n";
    return text + "waiting tasks:\n" + Tasks().Describe();
}

// ----------------------------------------------------------------------------------------------------------- controls

static std::string_view PlainName(const SceneObject& object) {
    std::string_view name = object.name;
    if (name.ends_with("(Clone)")) name.remove_suffix(7);
    return name;
}

/// The path's last name is the object's own, the others stand above it in that order, perhaps with more between.
static bool Matches(const SceneObject& object, std::span<const std::string_view> names) {
    if (PlainName(object) != names.back()) return false;
    // Climbs once and takes the nearest fitting name each time, which leaves the most parents for
    // the names still to come. "menu/ok" also fits an object at "menu/panel/ok".
    size_t left = names.size() - 1;
    for (auto above = object.parent(); above && left > 0; above = above->parent())
        if (PlainName(*above) == names[left - 1]) --left;
    return left == 0;
}

Ref<SceneObject> Pilot::Find(std::string_view path) const {
    const auto names = Split(path, '/');
    Ref<SceneObject> found;
    const auto visit = [&](auto& self, const Ref<SceneObject>& object) -> void {
        // An inactive object hides everything below it. The first match in depth-first order wins,
        // so paths should be precise enough to tell objects apart.
        if (found || !object->isActive()) return;
        if (Matches(*object, names)) found = object;
        for (const auto& child : object->children()) self(self, child);
    };
    for (const auto& scene : TheWorld().scenes())
        for (const auto& root : scene->roots()) visit(visit, root);
    return found;
}

static Vector2 MiddleOf(const SceneObject& object) {
    const Area* area = Area::Of(object);
    if (!area) throw PilotLost(object.path() + " is no interface object");
    const auto corners = area->WorldCorners();
    const auto canvas = area->canvas();
    return WorldToScreen((corners[0] + corners[2]) * 0.5f, canvas ? canvas->camera() : nullptr);
}

static bool TakesTouch(const SceneObject& object, Vector2 pixel) {
    const auto hit = Engine::Get<TouchService>().Hit(pixel);
    // A hit on something within the object counts too, such as the label of a button.
    return hit && hit->object().IsBelow(object);
}

bool Pilot::CanTap(std::string_view path) const {
    const auto object = Find(path);
    return object && TakesTouch(*object, MiddleOf(*object));
}

Vector2 Pilot::Reach(std::string_view path) {
    const auto tryToReach = [&] {
        const auto object = Find(path);
        if (!object) return false;
        if (TakesTouch(*object, MiddleOf(*object))) return true;
        // `MiddleOf` has thrown already if the object has no area, so there is one here. Scrolling
        // moves the object, so its middle is worked out again afterwards.
        if (const auto list = object->GetAbove<ScrollView>()) list->Reveal(*Area::Of(*object));
        return TakesTouch(*object, MiddleOf(*object));
    };
    // The path is looked up anew on each try, since objects may come and go between frames.
    for (double waited = 0; !tryToReach(); waited += m_Frame) {
        if (waited > PatienceForControls) {
            const auto object = Find(path);
            if (!object) throw PilotLost("there is no " + std::string(path) + "\n" + Surroundings());
            const auto hit = Engine::Get<TouchService>().Hit(MiddleOf(*object));
            throw PilotLost(object->path() + " cannot be touched: " +
                            (hit ? hit->object().path() + " lies above" : std::string("nothing there takes touches")) + "\n" +
                            Surroundings());
        }
        m_Engine.Frame(m_Frame);
    }
    // No frame has run since the try that succeeded, so the object is still there.
    return MiddleOf(*Find(path));
}

Pilot& Pilot::TapAt(Vector2 pixel) {
    Input().Press(0, pixel);
    // The press gets a frame of its own, so that controls see it held before it ends.
    Frames(1);
    Input().Release(0, pixel);
    return Frames(2);
}
Pilot& Pilot::Tap(std::string_view path) { return TapAt(Reach(path)); }

Pilot& Pilot::DoubleTap(std::string_view path) {
    const Vector2 pixel = Reach(path);
    // No frame runs between the two taps, so no engine time passes that could part them.
    for (int i = 0; i < 2; ++i) {
        Input().Press(0, pixel);
        Input().Release(0, pixel);
    }
    return Frames(5);
}

Pilot& Pilot::Hold(std::string_view path, double seconds) {
    const Vector2 pixel = Reach(path);
    Input().Press(0, pixel);
    Wait(seconds);
    Input().Release(0, pixel);
    return Frames(2);
}

Pilot& Pilot::Drag(std::string_view path, Vector2 way, double seconds) {
    const Vector2 from = Reach(path);
    const auto canvas = Area::Of(*Find(path))->canvas();
    // `way` is in units of the canvas: at a scale of 2, a way of 100 moves 200 pixels.
    const Vector2 to = from + way * (canvas ? canvas->scale() : 1);
    const int steps = std::max(2, int(seconds / m_Frame));
    Input().Press(0, from);
    Frames(1);
    for (int i = 1; i <= steps; ++i) {
        // The last step has a share of exactly 1, so the finger is at its goal a frame before it
        // lifts.
        Input().Move(0, glm::mix(from, to, float(i) / float(steps)));
        Frames(1);
    }
    Input().Release(0, to);
    return Frames(2);
}

Pilot& Pilot::Press(Key key) {
    Input().PressKey(key);
    Frames(1);
    Input().ReleaseKey(key);
    return Frames(2);
}

Pilot& Pilot::Type(std::string_view text) {
    Input().Type(text);
    return Frames(2);
}

Pilot& Pilot::Shot(const std::filesystem::path& file) {
    // Runs no frame of its own, so the picture is what the calls before have left.
    Files::Write(file, ThePictures().ReadPixels().ToPng());
    return *this;
}

} // namespace engine
