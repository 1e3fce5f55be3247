#pragma once
#include "engine/assets/Bundle.h"
#include "engine/core/Engine.h"

namespace engine {

/// The bundles between their opening and their last closing.
class OpenBundles : public Service {
public:
    std::shared_ptr<Bundle> Open(const std::string& bytes);
    void Forget(const Bundle& bundle);
    /// The one opened last comes first; none when no open bundle holds such a scene.
    std::shared_ptr<AssetLoadOf<SceneObject>> LoadScene(const std::string& name) const;
    void OnRestart() override { m_Bundles.clear(); }

private:
    std::vector<std::shared_ptr<Bundle>> m_Bundles;
};

} // namespace engine
