/*
 * Carries out the calls that templates wire to signals, each under its own `Guard`. The list comes
 * by value, so a call may change or destroy the signal.
 */
#include "engine/core/Signal.h"
#include "engine/core/ClassInfo.h"
#include "engine/core/Component.h"

namespace engine {

void SignalBase::CallWired(std::vector<WiredCall> calls, const Argument& told) {
    for (const WiredCall& call : calls) {
        auto* component = dynamic_cast<Component*>(call.target.object());
        if (!component) continue;
        // Index 0 means that nothing was wired; then the signal's own argument is passed on.
        const Argument& argument = call.with.index() ? call.with : told;
        Guard([&] {
            if (!CallOperation(*component, call.operation, argument))
                Log(LogKind::Error, std::string(component->classInfo().name) + " lists no operation " + call.operation + ".");
        });
    }
}

} // namespace engine
