#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Runs calls that a template wires, when its object is switched on or off, or when an animation or a button asks for them.
class EventPlayer : public Component {
public:
    void PlayEvent() { _event.Raise(); }
    /// Nothing happens for one that is not there.
    void PlayIndexedEvent(int index);

    void OnEnabled() override { _onEnableEvent.Raise(); }
    void OnDisabled() override { _onDisableEvent.Raise(); }
    void operations(Operations& o) override;
    void fields(Fields& f) override;

private:
    Signal<> _onEnableEvent, _onDisableEvent, _event;
    std::vector<Signal<>> _indexedEvents;
};

} // namespace game
