#pragma once
#include "engine/assets/AssetLoad.h"
#include "engine/core/Engine.h"

namespace engine {

/// Destroys what nobody refers to: assets that were made at run time or came from bundles, and the templates that closed
/// bundles have left.
class Sweeper : public Service {
public:
    ~Sweeper() override { DestroyTemplates(); }

    /// Done in a later frame, when nothing more was found.
    std::shared_ptr<AssetLoad> Sweep();
    /// Freed memory goes back to the system; the C library would keep it.
    static void ReturnMemory();
    /// The template belongs to whoever refers to it from now on.
    void Leave(const Ref<SceneObject>& tree) { m_Templates.push_back(tree); }
    void OnRestart() override { DestroyTemplates(); }

private:
    void SweepLater(const std::shared_ptr<AssetLoad>& sweep);
    bool DestroyUnused();
    void DestroyTemplates();

    std::vector<Ref<SceneObject>> m_Templates;
};

} // namespace engine
