#pragma once
#include "tools/sounds/Score.h"
#include "tools/sounds/Wave.h"
#include <memory>

namespace sounds {

/// Plays the instruments of the sound font, one after the other.
class Band {
public:
    Band();
    ~Band();

    /// One part alone, not mixed yet. Throws `std::runtime_error` for an instrument that there isn't.
    Wave Play(const Part& part, size_t frames);

private:
    struct Synthesiser;
    std::unique_ptr<Synthesiser> m_Synthesiser;
};

} // namespace sounds
