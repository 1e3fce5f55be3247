#pragma once
#include "game/car/surfaces/BodyColor.h"
#include "game/car/surfaces/Emblems.h"
#include "game/car/surfaces/MeshOnMaterial.h"

namespace game {

// What the assembler can ask of parts that have such surfaces.

class IUseSimpleBodyColorMesh {
public:
    virtual ~IUseSimpleBodyColorMesh() = default;
    virtual void SetSimpleBodyColor(const BodyColor& bodyColor) = 0;      // colour and material only
};

class IUseAdvancedBodyColorMesh {
public:
    virtual ~IUseAdvancedBodyColorMesh() = default;
    virtual void SetAdvancedBodyColor(const BodyColor& bodyColor) = 0;    // vinyls too
};

class IFogLightMesh {
public:
    virtual ~IFogLightMesh() = default;
    virtual void SetFogLighting(bool isLighting) = 0;
};

class INumberPlate {
public:
    virtual ~INumberPlate() = default;
    virtual void SetNumberPlate(const Ref<Material>& material) = 0;
};

/// Places for emblems. Whoever has them names them in its fields, initialises them and frees them with its other materials.
class IEmblemMesh {
public:
    virtual ~IEmblemMesh() = default;
    /// Null takes all emblems away.
    void SetDefaultEmblems(const std::vector<EmblemTextureSet>* emblemTextureSets);
    void SetReplaceEmblems(const EmblemTextureSet& emblemTextureSet);
    void SetEmblemsColor(Colour color);
    // The first that fits, or null.
    const EmblemMesh* IsContainEmblems(bool isReplaceOnly) const;
    const EmblemMesh* IsContainEmblemsWithoutReplaceOnly() const;

protected:
    void InitializeEmblems();
    void DestroyEmblems();
    std::vector<EmblemMesh> emblemMesh;
};

/// Surfaces in the material that the player chose for the part. Whoever has them names them in its fields and frees their
/// materials with its others.
class IReplaceMaterialMesh {
public:
    virtual ~IReplaceMaterialMesh() = default;
    void SetReplaceMaterialBodyColor(const BodyColor& bodyColor);
    bool IsContainReplaceMaterialBody() const { return !useReplaceMaterialBodyColorMesh.empty(); }

protected:
    void DestroyReplaceMaterials();
    std::vector<MeshOnMaterialShadow> useReplaceMaterialBodyColorMesh;
};

} // namespace game
