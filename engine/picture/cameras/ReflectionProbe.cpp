#include "engine/picture/cameras/ReflectionProbe.h"
#include "engine/core/Fields.h"
#include "engine/picture/cameras/SceneLook.h"

namespace engine {

void ReflectionProbe::OnCreated() {
    for (const char* shader : {"Surroundings/Unfold", "Surroundings/Blur"}) FindShader(shader);   // compiled with the scene
}
void ReflectionProbe::OnStart() { m_IsDue = m_IsDue || refreshOnStart; }

/// With a graphics card, races take them anew in each picture: the old ones go at once, unless a film has put them by for later.
void ReflectionProbe::Taken(const Ref<SkyTexture>& texture) {
    m_IsDue = false;
    TheLook().reflection = texture;
    const Ref<SkyTexture> old = std::exchange(m_Texture, texture);
    if (old && old->references() == 1) Destroy(old);
}

void ReflectionProbe::fields(Fields& f) {
    Component::fields(f);
    f("layers", layers)("resolution", resolution)("near", near)("far", far)("refreshOnStart", refreshOnStart);
}

} // namespace engine
