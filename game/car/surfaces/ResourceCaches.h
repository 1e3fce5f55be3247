#pragma once
#include "engine/picture/things/Material.h"
#include "engine/picture/things/Mesh.h"
#include "game/foundation/Game.h"

namespace game {

// Packaged things named by their path and loaded when they are first needed. What is missing reads as none and is looked
// for again. The things are shared: whoever changes a material copies it first.

class BasedResources {};

class SceneObjectResources : public BasedResources {
public:
    Ref<SceneObject> Get();
    void UnloadCache() { _cachedSceneObject = nullptr; }
    void fields(Fields& f) { f("_sceneObjectPath", _sceneObjectPath); }

private:
    std::string _sceneObjectPath;
    Ref<SceneObject> _cachedSceneObject;
};

class MaterialResources : public BasedResources {
public:
    Ref<Material> Get();
    void UnloadCache() { _cachedMaterial = nullptr; }
    void fields(Fields& f) { f("_materialPath", _materialPath); }

private:
    std::string _materialPath;
    Ref<Material> _cachedMaterial;
};

/// `cars/plate/Plate` is the mesh of the object `Plate` in the model `cars/plate`.
class MeshResources : public BasedResources {
public:
    Ref<Mesh> Get();
    void UnloadCache() { _cachedMesh = nullptr; }
    void fields(Fields& f) { f("_meshPath", _meshPath); }

private:
    std::string _meshPath;
    Ref<Mesh> _cachedMesh;
};

class ArrayMaterialResources : public BasedResources {
public:
    explicit ArrayMaterialResources(size_t length = 0) : _materials(length) {}
    /// None, with an error in the log, beyond the ends.
    Ref<Material> Get(int index);
    void UnloadCache();
    void fields(Fields& f) { f("_materials", _materials); }

private:
    std::vector<MaterialResources> _materials;
};

class ArrayMeshResources : public BasedResources {
public:
    explicit ArrayMeshResources(size_t length = 0) : _meshes(length) {}
    Ref<Mesh> Get(int index);
    void UnloadCache();
    void fields(Fields& f) { f("_meshes", _meshes); }

private:
    std::vector<MeshResources> _meshes;
};

/// A paint for surfaces that can show vinyls, and its plain form.
class BodyPaintResources : public BasedResources {
public:
    Ref<Material> Get(bool isAdvanced) { return (isAdvanced ? _advanced : _simple).Get(); }
    void UnloadCache();
    void fields(Fields& f) { f("_advanced", _advanced)("_simple", _simple); }

private:
    MaterialResources _advanced, _simple;
};

class WheelPaintResources : public BasedResources {
public:
    Ref<Material> Get(bool isSpork) { return (isSpork ? _spork : _rim).Get(); }
    void UnloadCache();
    void fields(Fields& f) { f("_spork", _spork)("_rim", _rim); }

private:
    MaterialResources _spork, _rim;
};

} // namespace game
