#pragma once
#include "engine/assets/Asset.h"
#include "engine/core/Operations.h"
#include "engine/values/Curve.h"

namespace engine {

/// Values over time, written into fields of the objects below an animator, and calls at certain times.
///
///     <clip name="screen/show" length="0.25">
///       <curve field="CanvasGroup.alpha"> 0 0, 0.25 1 </curve>
///       <curve object="Box" field="position.y"> 0 -80, 0.25 0 </curve>
///       <event at="0.1" call="OnShowHalf" with="2"/>
///     </clip>
class AnimationClip : public Asset {
public:
    /// `field` is a class and its field, a member of the object's pose (`position.y`, `rotation.z` in degrees, `scale.x`),
    /// `active`, or a property of a drawer's own material (`MeshDrawer.material._Glow`, `….material._Color.a`).
    struct Track {
        std::string object;                                   // path below the animator; empty: its own object
        std::string field;
        Curve curve;
    };
    struct Event {
        float at = 0;
        std::string call;
        Argument with;
    };
    float length = 0;                                         // seconds
    bool loop = false;
    std::vector<Track> tracks;
    std::vector<Event> events;                                // in order of time

    /// Begins anew whenever it has come to its end.
    bool repeats() const { return loop && length > 0; }
    /// The second of the clip that is seen when it has played for so long.
    float SecondAfter(double seconds) const;
    /// What is due after `from` and up to `to`, seconds since it began: in each pass once, also when a long frame jumped over it.
    std::vector<const Event*> EventsBetween(double from, double to) const;
};

} // namespace engine
