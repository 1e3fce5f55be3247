#include "game/ui/widgets/motion/EventPlayer.h"

namespace game {

void EventPlayer::PlayIndexedEvent(int index) {
    if (index >= 0 && size_t(index) < _indexedEvents.size()) _indexedEvents[size_t(index)].Raise();
}

void EventPlayer::operations(Operations& o) {
    o("PlayEvent", [this] { PlayEvent(); })("PlayIndexedEvent", [this](int index) { PlayIndexedEvent(index); });
}

void EventPlayer::fields(Fields& f) {
    Component::fields(f);
    f("_onEnableEvent", _onEnableEvent)("_onDisableEvent", _onDisableEvent)("_event", _event)("_indexedEvents", _indexedEvents);
}

} // namespace game
