#pragma once
#include "engine/core/Object.h"

namespace engine {

/// Tells whether stored fields have other values than before. Animators write theirs in every frame, mostly the same ones.
class FieldWatch {
public:
    /// Since the last call.
    bool HasChanged(Object& object);

private:
    uint64_t m_Last = 0;
};

} // namespace engine
