#pragma once
#include "engine/animation/AnimationClip.h"
#include "engine/values/NameId.h"

namespace engine {

enum class ParameterKind : uint8_t { Bool, Trigger, Int, Float };

/// States, the clips they play, and when one follows another. Transitions do not blend.
///
///     <machine name="screen">
///       <bool name="Show"/> <trigger name="Start"/> <float name="Speed" value="1"/>
///       <layer>
///         <state name="Hidden" clip="screen/hidden"> <go to="Showing" when="Show"/> </state>
///         <state name="Showing" clip="screen/show" speed="Speed"> <go to="Hidden" when="!Show Count>2"/> </state>
///         <state name="Gauge" clip="screen/gauge" time="Level"/>
///         <any> <go to="Hidden" when="Start"/> </any>
///       </layer>
///     </machine>
class AnimationMachine : public Asset {
public:
    struct Parameter {
        std::string name;
        ParameterKind kind = ParameterKind::Bool;
        float value = 0;
    };
    struct Condition {
        enum Test : uint8_t { On, Off, Greater, Less, Equal };
        size_t parameter = 0;
        Test test = On;
        float value = 0;
    };
    struct Transition {
        size_t to = 0;                                        // state of the same layer
        bool finished = false;                                // only when the state has run to its end
        std::vector<Condition> when;                          // all must hold
    };
    struct State {
        std::string name;
        Ref<AnimationClip> clip;                              // none: finished at once
        float speed = 1;
        int speedParameter = -1;                              // multiplies it
        int timeParameter = -1;                               // is the second of the clip that is shown, in place of a time that runs
        std::vector<Transition> transitions;                  // the first that applies is taken
    };
    struct Layer {
        std::vector<State> states;                            // begins with the first
        std::vector<Transition> any;                          // tried before the state's own
    };
    std::vector<Parameter> parameters;
    std::vector<Layer> layers;

    /// -1 for an unknown one.
    int ParameterIndex(NameId name) const;
};

} // namespace engine
