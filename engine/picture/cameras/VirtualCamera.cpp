#include "engine/picture/cameras/VirtualCamera.h"
#include "engine/core/Fields.h"

namespace engine {

static uint64_t s_Activations = 0;

void VirtualCamera::Activate() { m_Activation = ++s_Activations; }
void VirtualCamera::OnEnabled() { Activate(); }

void VirtualCamera::fields(Fields& f) {
    Component::fields(f);
    f("fieldOfView", fieldOfView)("near", near)("far", far);
}

} // namespace engine
