#pragma once
#include "engine/assets/AssetLoad.h"
#include "engine/core/Scenes.h"
#include "game/assets/BundleList.h"
#include "game/foundation/Game.h"
#include "game/foundation/Singleton.h"
#include <deque>

namespace game {

class AssetRequiestLoader;

/// Something that is loaded through the queue: `co_await Finished(requiest)`. A load that fails ends too, with nothing.
/// One that is disposed before its end never ends: whoever waits for it waits on.
class QueuedRequiest {
public:
    virtual ~QueuedRequiest();
    QueuedRequiest(const QueuedRequiest&) = delete;

    const std::string& id() const { return m_Id; }
    virtual bool keepWaiting() const;
    /// Stops the load, or frees what it has loaded.
    virtual void Dispose();

protected:
    explicit QueuedRequiest(std::string id) : m_Id(std::move(id)) {}
    /// Each request queues its work once, from its constructor.
    void Queue(FrameTask load);

private:
    std::string m_Id;
    std::shared_ptr<AssetRequiestLoader> m_AssetRequiestLoader;
};

/// The work of one request, which the queue does step by step.
class AssetRequiestLoader {
public:
    explicit AssetRequiestLoader(FrameTask load) : m_LoadingRequiest(std::move(load)) {}

    void OnMoveNext() { m_IsCompleted = !m_LoadingRequiest.Step(); }
    /// Ends the work where it stands: it never completes.
    void Dispose();

    bool isCompleted() const { return m_IsCompleted; }
    bool onDisposed() const { return m_OnDisposed; }
    bool isLoadingFinished() const { return m_IsCompleted || m_OnDisposed; }

private:
    FrameTask m_LoadingRequiest;
    bool m_IsCompleted = false;
    bool m_OnDisposed = false;
};

/// An asset on its way. It lives until the request is disposed, which is up to the list that made it.
template <class T> class AssetRequiest : public QueuedRequiest {
public:
    /// None while it is loading, and when there is no such asset.
    const Ref<T>& asset() const { return loadedObj; }

protected:
    using QueuedRequiest::QueuedRequiest;
    Ref<T> loadedObj;
};

/// An asset that is there already, for those who wait for one.
template <class T> class WrapAssetRequiest final : public AssetRequiest<T> {
public:
    explicit WrapAssetRequiest(const Ref<T>& asset) : AssetRequiest<T>(asset->name) { this->loadedObj = asset; }
    bool keepWaiting() const override { return false; }
    void Dispose() override { this->loadedObj = nullptr; }
};

/// An asset that is packaged with the game. It stays when the request is disposed.
template <class T> class ResourcesAssetRequiest final : public AssetRequiest<T> {
public:
    ResourcesAssetRequiest(std::string id, std::shared_ptr<AssetLoadOf<T>> load) : AssetRequiest<T>(std::move(id)) {
        this->Queue(Load(std::move(load)));
    }

private:
    FrameTask Load(std::shared_ptr<AssetLoadOf<T>> load) {
        co_await Finished(load);
        this->loadedObj = load->asset();
    }
};

/// The first asset that one of several requests brings, asked in their order. They are disposed with it.
template <class T> class CombinedAssetRequiest final : public AssetRequiest<T> {
public:
    using Requiests = std::vector<std::shared_ptr<AssetRequiest<T>>>;
    CombinedAssetRequiest(std::string id, Requiests requiests) : AssetRequiest<T>(std::move(id)), m_AssetRequiests(std::move(requiests)) {
        this->Queue(Load());
    }
    void Dispose() override {
        for (const auto& requiest : m_AssetRequiests) requiest->Dispose();
        QueuedRequiest::Dispose();
    }

private:
    FrameTask Load() {
        for (size_t i = 0; i < m_AssetRequiests.size() && !this->loadedObj; ++i) {
            co_await Finished(m_AssetRequiests[i]);
            this->loadedObj = m_AssetRequiests[i]->asset();
        }
    }
    Requiests m_AssetRequiests;
};

/// Opens a bundle by its name and keeps it open until it is disposed.
class AssetPreloadRequiest final : public QueuedRequiest {
public:
    explicit AssetPreloadRequiest(const std::string& bundle);
    void Dispose() override;

private:
    FrameTask Load();
    OpenedBundle m_Bundle;
};

/// Loads a scene out of a bundle. Disposing the request unloads the scene.
class AssetSceneRequiest final : public QueuedRequiest {
public:
    AssetSceneRequiest(const std::string& scene, const std::string& bundle, SceneMode mode);
    void Dispose() override;

private:
    FrameTask Load(std::string name, SceneMode mode);
};

/// The queue of all loads. One begins in each frame, so that many at once don't make the game stutter.
class AssetListLoader : public SingletonBehaviour<AssetListLoader> {
public:
    static constexpr int maxMultiplyLoadCount = 5;            // at the same time

    /// Once, when the game starts. The queue survives all scenes.
    static void Create();

    void SendAssetLoad(std::shared_ptr<AssetRequiestLoader> loader);
    void OnUpdate() override;

private:
    std::deque<std::shared_ptr<AssetRequiestLoader>> m_AssetRequiests;
    std::vector<std::shared_ptr<AssetRequiestLoader>> m_AssetRequiestsLoading;
};

} // namespace game
