#include "game/assets/AssetRequests.h"
#include "engine/files/WebRequest.h"
#include "game/assets/AssetListUtility.h"
#include "game/assets/BundleList.h"

namespace game {

QueuedRequiest::~QueuedRequiest() {
    if (m_AssetRequiestLoader) m_AssetRequiestLoader->Dispose();
}

void QueuedRequiest::Queue(FrameTask load) {
    m_AssetRequiestLoader = std::make_shared<AssetRequiestLoader>(std::move(load));
    AssetListLoader::instance()->SendAssetLoad(m_AssetRequiestLoader);
}

bool QueuedRequiest::keepWaiting() const { return !m_AssetRequiestLoader->isCompleted(); }

void QueuedRequiest::Dispose() { m_AssetRequiestLoader->Dispose(); }

void AssetRequiestLoader::Dispose() {
    m_OnDisposed = true;
    m_LoadingRequiest = {};                                   // lets go of what it had opened
}

AssetPreloadRequiest::AssetPreloadRequiest(const std::string& bundle) : QueuedRequiest(bundle) { Queue(Load()); }

FrameTask AssetPreloadRequiest::Load() {
    const auto download = WebRequest::Get(AssetListUtility::BundleAddress(id()));
    co_await Finished(download);
    m_Bundle = OpenedBundle(id(), *download);
}

void AssetPreloadRequiest::Dispose() {
    QueuedRequiest::Dispose();
    m_Bundle = {};
}

AssetSceneRequiest::AssetSceneRequiest(const std::string& scene, const std::string& bundle, SceneMode mode) : QueuedRequiest(scene) {
    Queue(Load(bundle, mode));
}

FrameTask AssetSceneRequiest::Load(std::string name, SceneMode mode) {
    const auto download = WebRequest::Get(AssetListUtility::BundleAddress(name));
    co_await Finished(download);
    OpenedBundle bundle(name, *download, "scenes/" + id());
    if (!bundle) co_return;
    co_await Finished(Scenes().Load(id(), mode));
    bundle.Release();
}

void AssetSceneRequiest::Dispose() {
    QueuedRequiest::Dispose();
    Scenes().Unload(id());
}

void AssetListLoader::Create() {
    const auto object = NewObject("AssetListLoader");
    object->Add<AssetListLoader>();
    KeepAcrossScenes(object);
}

void AssetListLoader::SendAssetLoad(std::shared_ptr<AssetRequiestLoader> loader) { m_AssetRequiests.push_back(std::move(loader)); }

void AssetListLoader::OnUpdate() {
    if (!m_AssetRequiests.empty() && m_AssetRequiestsLoading.size() < maxMultiplyLoadCount) {
        m_AssetRequiestsLoading.push_back(std::move(m_AssetRequiests.front()));
        m_AssetRequiests.pop_front();
    }
    for (const auto& loader : m_AssetRequiestsLoading)
        if (!loader->onDisposed()) loader->OnMoveNext();
    std::erase_if(m_AssetRequiestsLoading, [](const auto& loader) { return loader->isLoadingFinished(); });
}

} // namespace game
