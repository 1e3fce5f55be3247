/*
 * Runs a machine layer by layer. Step first brings the prepared data in line with the machine;
 * then StepLayer advances the time of the current state, writes its clip, gathers due events and
 * takes at most one transition through Enter. Events and left states queue up in m_Told, and
 * TellAll turns them into calls later. Parameters and layers are kept by index for the machine in
 * m_Prepared, so Prepare has to run before they are set or stepped.
 */
#include "engine/animation/Animator.h"
#include "engine/animation/AnimationService.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"

namespace engine {

void Animator::fields(Fields& f) {
    Component::fields(f);
    f("machine", machine)("speed", speed)("clock", clock);
}

void Animator::OnEnabled() { Engine::Get<AnimationService>().Join(*this); }

void Animator::OnDisabled() {
    if (object().isActive()) return;                          // only frozen
    // A state of -1 makes the next step enter the first state. Parameters other than triggers keep
    // their values.
    for (Running& running : m_Layers) running = {};
    m_Stepped = false;
    for (size_t i = 0; m_Prepared && i < m_Parameters.size(); ++i)
        if (m_Prepared->parameters[i].kind == ParameterKind::Trigger) m_Parameters[i] = 0;
}

// ------------------------------------------------------------------------------------------------------- parameters

void Animator::Prepare() {
    // Called by Step, Find and Play, so another machine takes effect with whichever comes first.
    // From then on the parameters have the starting values of that machine.
    if (m_Prepared == machine) return;
    m_Prepared = machine;
    m_Parameters.clear();
    m_Layers.clear();
    m_Bindings.clear();
    m_Stepped = false;
    if (!machine) return;
    for (const auto& parameter : machine->parameters) m_Parameters.push_back(parameter.value);
    m_Layers.resize(machine->layers.size());
}

int Animator::Find(NameId parameter) {
    // Prepared here too, so that a value set before the first step is not overwritten by the
    // starting values.
    Prepare();
    const int index = machine ? machine->ParameterIndex(parameter) : -1;
    if (index < 0 && std::find(m_Unknown.begin(), m_Unknown.end(), parameter) == m_Unknown.end()) {
        m_Unknown.push_back(parameter);
        Log(LogKind::Message, "The animator of " + object().name + " lacks a parameter that was asked for.");
    }
    return index;
}

void Animator::Set(NameId parameter, float value) {
    if (const int index = Find(parameter); index >= 0) m_Parameters[size_t(index)] = value;
}
float Animator::Get(NameId parameter) {
    const int index = Find(parameter);
    return index < 0 ? 0 : m_Parameters[size_t(index)];
}

// ----------------------------------------------------------------------------------------------------------- states

static float LengthOf(const AnimationMachine::State& state) { return state.clip ? state.clip->length : 0; }

float Animator::StateSpeed(const AnimationMachine::State& state) const {
    return state.speedParameter < 0 ? state.speed : state.speed * m_Parameters[size_t(state.speedParameter)];
}

const AnimationMachine::State* Animator::StateOf(int layer) const {
    if (!m_Prepared || layer < 0 || size_t(layer) >= m_Layers.size() || m_Layers[size_t(layer)].state < 0) return nullptr;
    return &m_Prepared->layers[size_t(layer)].states[size_t(m_Layers[size_t(layer)].state)];
}

NameId Animator::state(int layer) const {
    const auto* state = StateOf(layer);
    return state ? NameId(state->name) : NameId();
}

bool Animator::playing(int layer) const {
    const auto* state = StateOf(layer);
    return m_Stepped && state && m_Layers[size_t(layer)].seconds < LengthOf(*state);
}

void Animator::Play(NameId name, int layer) {
    Prepare();
    if (!machine || layer < 0 || size_t(layer) >= m_Layers.size()) return;
    const auto& states = machine->layers[size_t(layer)].states;
    const auto found = std::find_if(states.begin(), states.end(), [&](const auto& state) { return NameId(state.name) == name; });
    if (found == states.end()) return;
    m_Stepped = true;
    std::vector<Ref<Object>> changed;
    Enter(size_t(layer), int(found - states.begin()), changed);
    // No Step collects these changes, so they are handed to the service, which tells the listeners
    // in its next round.
    Engine::Get<AnimationService>().Changed(changed);
}

// ------------------------------------------------------------------------------------------------------------- steps

const TrackBinding& Animator::BindingOf(const Ref<AnimationClip>& clip) {
    // States and layers with the same clip share one binding. The vector holds pointers, so a
    // returned reference stays valid when it grows.
    for (const auto& binding : m_Bindings)
        if (binding->clip() == clip) return *binding;
    return *m_Bindings.emplace_back(std::make_unique<TrackBinding>(clip, object()));
}

void Animator::Enter(size_t layer, int state, std::vector<Ref<Object>>& changed) {
    Running& running = m_Layers[layer];
    if (running.state >= 0) m_Told.push_back({nullptr, int(layer)});
    // The mark begins at -1 because EventsBetween leaves out its lower end; from 0, an event at
    // second 0 would be lost.
    running = {state, 0, -1};
    const int time = m_Prepared->layers[layer].states[size_t(state)].timeParameter;
    if (time >= 0) running.seconds = m_Parameters[size_t(time)];
    const auto& clip = m_Prepared->layers[layer].states[size_t(state)].clip;
    if (clip) BindingOf(clip).Write(float(running.seconds), changed);
    // Writing may switch the animator's object off. OnDisabled then sets the state to -1, which is
    // no index into the states.
    if (running.state >= 0) TellEvents(layer);                // else the clip has switched its own object off
}

void Animator::TellEvents(size_t layer) {
    Running& running = m_Layers[layer];
    // Moves the mark along, so that the next span begins where this one ended. If time runs back
    // from 2 to 1, nothing is due, but the mark follows and events after 1 come again.
    const double from = std::exchange(running.told, running.seconds);
    const auto& clip = m_Prepared->layers[layer].states[size_t(running.state)].clip;
    if (!clip) return;
    for (const auto* event : clip->EventsBetween(from, running.seconds)) m_Told.push_back({event, int(layer)});
}

bool Animator::Applies(const AnimationMachine::Transition& transition, const Running& running, size_t layer) const {
    using Condition = AnimationMachine::Condition;
    if (transition.finished) {
        const float length = LengthOf(m_Prepared->layers[layer].states[size_t(running.state)]);
        // A state without a clip has length 0 and is finished at once. The time is not wrapped, so
        // a repeating clip of 2 seconds counts as finished from second 2 on.
        if (length > 0 && running.seconds < length) return false;
    }
    return std::all_of(transition.when.begin(), transition.when.end(), [&](const Condition& condition) {
        const float value = m_Parameters[condition.parameter];
        switch (condition.test) {
        case Condition::On: return value != 0;
        case Condition::Off: return value == 0;
        case Condition::Greater: return value > condition.value;
        case Condition::Less: return value < condition.value;
        default: return value == condition.value;
        }
    });
}

void Animator::StepLayer(size_t index, float seconds, std::vector<Ref<Object>>& changed, std::vector<size_t>& used) {
    const auto& layer = m_Prepared->layers[index];
    if (layer.states.empty()) return;
    Running& running = m_Layers[index];
    if (running.state < 0) {
        Enter(index, 0, changed);
    } else {
        const auto& state = layer.states[size_t(running.state)];
        // With 0.04 seconds passed and a state speed of 0.5, the time grows by 0.02. A negative
        // speed stops at 0. A time parameter replaces the running time altogether.
        running.seconds = state.timeParameter < 0 ? std::max(0.0, running.seconds + seconds * StateSpeed(state))
                                                  : m_Parameters[size_t(state.timeParameter)];
        // Written and told before transitions are tried, so a state that is left in this step
        // still gives its last values and events.
        if (state.clip) BindingOf(state.clip).Write(state.clip->SecondAfter(running.seconds), changed);
        if (running.state < 0) return;                        // the clip has switched its own object off
        TellEvents(index);
    }
    if (running.state < 0) return;
    const auto take = [&](const std::vector<AnimationMachine::Transition>& transitions, bool fromAny) {
        for (const auto& transition : transitions) {
            // Otherwise a condition that stays true would start the current state anew in every
            // step.
            if (fromAny && int(transition.to) == running.state) continue;
            if (!Applies(transition, running, index)) continue;
            for (const auto& condition : transition.when)
                if (m_Prepared->parameters[condition.parameter].kind == ParameterKind::Trigger) used.push_back(condition.parameter);
            Enter(index, int(transition.to), changed);
            return true;
        }
        return false;
    };
    if (!take(layer.any, true)) take(layer.states[size_t(running.state)].transitions, false);
}

void Animator::Step(std::vector<Ref<Object>>& changed) {
    Prepare();
    if (!machine) return;
    const bool real = clock == AnimatorClock::Real || (clock == AnimatorClock::Auto && object().placement);
    const float seconds = (real ? Time().realFrame() : Time().frame()) * speed;
    std::vector<size_t> used;                                 // triggers; all layers see them before they are reset
    m_Stepped = true;
    // Activity is asked before each layer, as a clip may switch the object off; the layers after
    // it would otherwise enter their first state again.
    for (size_t layer = 0; layer < m_Layers.size() && isActive(); ++layer) StepLayer(layer, seconds, changed, used);
    for (const size_t trigger : used) m_Parameters[trigger] = 0;
}

void Animator::TellAll() {
    if (m_Told.empty()) return;
    const Ref<Object> self(this);
    // A call may lead to Play, which adds to m_Told. After the swap that is another vector, so the
    // loop below is undisturbed and the additions wait for the next TellAll.
    std::swap(m_Told, m_Telling);
    for (const Told& told : m_Telling) {
        // A call may switch the object off; what is left of the queue is then dropped.
        if (!self || !object().isActive()) break;
        if (told.event) object().Call(told.event->call, told.event->with);
        else object().Each<AnimatorStateListener>([&](AnimatorStateListener& listener) { listener.OnStateLeft(told.layer); });
    }
    m_Telling.clear();
}

} // namespace engine
