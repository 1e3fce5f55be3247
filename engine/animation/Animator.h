#pragma once
#include "engine/animation/AnimationMachine.h"
#include "engine/animation/TrackBinding.h"
#include "engine/core/Component.h"

namespace engine {

/// Components of the animator's object that implement it hear of every state that has been left.
class AnimatorStateListener {
public:
    virtual void OnStateLeft(int layer) = 0;

protected:
    ~AnimatorStateListener() = default;
};

enum class AnimatorClock : uint8_t { Auto, Game, Real };      // Auto: real time on interface objects
constexpr std::array<std::string_view, 3> EnumWords(AnimatorClock) { return {"auto", "game", "real"}; }

/// Plays the states of a machine. A parameter set before the animations of a frame is seen in that frame; what is written
/// holds as long as its state is current. Disabling freezes it; when its object comes back, it begins with its first state.
class Animator : public Component {
public:
    Ref<AnimationMachine> machine;
    float speed = 1;
    AnimatorClock clock = AnimatorClock::Auto;

    // An unknown parameter is ignored, reads 0 and is logged once.
    void SetBool(NameId parameter, bool value) { Set(parameter, value); }
    void SetInteger(NameId parameter, int value) { Set(parameter, float(value)); }
    void SetFloat(NameId parameter, float value) { Set(parameter, value); }
    /// Stays set until a transition uses it.
    void SetTrigger(NameId parameter) { Set(parameter, 1); }
    void ResetTrigger(NameId parameter) { Set(parameter, 0); }
    bool GetBool(NameId parameter) { return Get(parameter) != 0; }
    int GetInteger(NameId parameter) { return int(Get(parameter)); }
    float GetFloat(NameId parameter) { return Get(parameter); }
    bool Has(NameId parameter) const { return machine && machine->ParameterIndex(parameter) >= 0; }

    /// False at the end of a clip, for a state without one, for a missing layer and before the first step.
    bool playing(int layer = 0) const;
    /// The name of the state that a layer is in; none before the first step.
    NameId state(int layer = 0) const;
    /// Enters the state of that name now, without a transition.
    void Play(NameId state, int layer = 0);

    void OnEnabled() override;
    void OnDisabled() override;
    void fields(Fields& f) override;

private:
    friend class AnimationService;
    struct Running {
        int state = -1;
        double seconds = 0;                                   // since the state began, at its speed; for weeks, if it repeats
        double told = -1;                                     // up to where events have been told
    };
    struct Told {                                             // calls that follow once all animators have written
        const AnimationClip::Event* event;                    // none: a state has been left
        int layer;
    };
    void Set(NameId parameter, float value);
    float Get(NameId parameter);
    int Find(NameId parameter);
    void Prepare();
    void Step(std::vector<Ref<Object>>& changed);
    void StepLayer(size_t layer, float seconds, std::vector<Ref<Object>>& changed, std::vector<size_t>& used);
    void Enter(size_t layer, int state, std::vector<Ref<Object>>& changed);
    void TellEvents(size_t layer);
    void TellAll();
    bool Applies(const AnimationMachine::Transition& transition, const Running& running, size_t layer) const;
    float StateSpeed(const AnimationMachine::State& state) const;
    const AnimationMachine::State* StateOf(int layer) const;
    const TrackBinding& BindingOf(const Ref<AnimationClip>& clip);

    Ref<AnimationMachine> m_Prepared;                         // the machine that the values below belong to
    std::vector<float> m_Parameters;
    std::vector<Running> m_Layers;
    std::vector<std::unique_ptr<TrackBinding>> m_Bindings;
    std::vector<Told> m_Told, m_Telling;                      // both keep their memory
    std::vector<NameId> m_Unknown;
    bool m_Stepped = false;
};

} // namespace engine
