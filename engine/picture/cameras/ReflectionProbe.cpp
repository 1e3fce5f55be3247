#include "engine/picture/cameras/ReflectionProbe.h"
#include "engine/core/Fields.h"
#include "engine/picture/cameras/SceneLook.h"

namespace engine {

void ReflectionProbe::OnCreated() {
    for (const char* shader : {"Surroundings/Unfold", "Surroundings/Blur"}) FindShader(shader);   // compiled with the scene
}
void ReflectionProbe::OnStart() { m_IsDue = m_IsDue || refreshOnStart; }

void ReflectionProbe::Taken(const Ref<SkyTexture>& texture) {
    m_IsDue = false;
    m_Texture = texture;
    TheLook().reflection = texture;
}

void ReflectionProbe::fields(Fields& f) {
    Component::fields(f);
    f("layers", layers)("resolution", resolution)("near", near)("far", far)("refreshOnStart", refreshOnStart);
}

} // namespace engine
