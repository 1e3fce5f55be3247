#pragma once
#include "engine/core/Component.h"

namespace engine {

/// Ears. The one enabled last hears.
class Listener : public Component {
public:
    void OnEnabled() override;
};

/// Takes the high tones from the sources of its object.
class LowPass : public Component {
public:
    float cutOff = 5000;                                      // Hz
    void fields(Fields& f) override;
};

/// An echoing place. The loudest zone around the listener counts.
class ReverbZone : public Component {
public:
    float nearDistance = 10, farDistance = 15;                // full inside the one, none outside the other
    float level = -1000;                                      // -10,000..2,000, in hundredths of a decibel
    float seconds = 1.5f;                                     // until it has died away
    void fields(Fields& f) override;
};

} // namespace engine
