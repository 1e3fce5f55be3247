#pragma once
#include "engine/core/Component.h"

namespace engine {

/// Cuts what lies below its object to its rectangle, for the eye and for touches. Disabled, it cuts nothing.
class ClipArea final : public Component {
public:
    void OnEnabled() override;
    void OnDisabled() override;
};

} // namespace engine
