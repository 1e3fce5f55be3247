#pragma once
#include "game/car/surfaces/PartContracts.h"

namespace game {

/// Sits on the root of each exchangeable piece of a car and knows which of its surfaces follow which colour.
class BasicPartProperty : public Component {
public:
    /// Once, when the part has its place.
    void Initialize();
    /// Does again what is done when the part is switched on.
    void ForceOnEnable();

    virtual void SetTrimColor(Colour color);
    virtual bool IsUseTrimColor() const { return !useTrimColorMesh.empty(); }
    /// Frees the part's own copies of materials.
    virtual void DestroyMaterial() {}

    void OnEnabled() override;
    void OnDisabled() override { isEnabled = false; }
    void OnDestroyed() override { DestroyMaterial(); }
    void fields(Fields& f) override;

protected:
    virtual void InitializeInternal();
    virtual void OnEnableInternal() {}
    bool initialized() const { return isInitialized; }

private:
    std::vector<MeshOnMaterialShadow> useShadowmapMesh;
    std::vector<MeshOnMaterial> useTrimColorMesh;
    bool isInitialized = false, isEnabled = false;
};

class BasicBodyPartProperty : public BasicPartProperty, public IUseSimpleBodyColorMesh {
public:
    void SetSimpleBodyColor(const BodyColor& bodyColor) override;
    void DestroyMaterial() override;
    void fields(Fields& f) override;

private:
    std::vector<MeshOnMaterialShadow> useSimpleBodyColorMesh;
};

class BasicBodyUseVinylPartProperty : public BasicBodyPartProperty, public IUseAdvancedBodyColorMesh {
public:
    void SetAdvancedBodyColor(const BodyColor& bodyColor) override;
    void DestroyMaterial() override;
    void fields(Fields& f) override;

private:
    std::vector<MeshOnMaterialShadow> useAdvancedBodyColorMesh;
};

} // namespace game
