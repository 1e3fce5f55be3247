#pragma once
#include "engine/core/Component.h"

namespace engine {

/// A pose and a lens that the drawing camera takes over. The one activated last counts, and when it goes, the one before.
class VirtualCamera : public Component {
public:
    float fieldOfView = 60;
    float near = 0.1f, far = 500;

    /// Makes it the one that counts. Being enabled does the same.
    void Activate();
    uint64_t activation() const { return m_Activation; }

    void OnEnabled() override;
    void fields(Fields& f) override;

private:
    uint64_t m_Activation = 0;                                // counts up
};

} // namespace engine
