#pragma once
#include "engine/data/JsonNode.h"
#include "engine/picture/things/Material.h"

namespace engine {

/// Makes the materials of `shaders/materials.json` known as "materials/<name>". Models find theirs there by name.
///
///     "Chrome": {"shader": "Standard", "_Color": "#dfdfe1", "_Metallic": 1, "keywords": ["DECAL"], "_MainTex": "car/dirt"}
void AddPackagedMaterials();

/// What such an entry describes; throws for a property or a keyword that its shader lacks.
Ref<Material> MakeMaterial(const JsonNode& entry);

} // namespace engine
