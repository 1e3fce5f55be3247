#pragma once
#include "engine/core/Object.h"

namespace engine {

/// A load in the background. Done in a later frame; failure is silent: done, and the asset is none.
class AssetLoad {
public:
    bool done() const { return m_Arrived == m_Expected; }
    const std::vector<Ref<Object>>& objects() const { return m_Objects; }

private:
    friend class AssetShelf;
    friend class Sweeper;
    size_t m_Expected = 1;
    size_t m_Arrived = 0;
    std::vector<Ref<Object>> m_Objects;
};

template <class T> class AssetLoadOf {
public:
    explicit AssetLoadOf(std::shared_ptr<AssetLoad> load) : m_Load(std::move(load)) {}
    bool done() const { return m_Load->done(); }
    Ref<T> asset() const {
        const auto found = assets();
        return found.empty() ? nullptr : found.front();
    }
    /// Of a load of several: those that are a T.
    std::vector<Ref<T>> assets() const {
        std::vector<Ref<T>> found;
        for (const auto& object : m_Load->objects())
            if (auto* asset = dynamic_cast<T*>(object.get())) found.emplace_back(asset);
        return found;
    }

private:
    std::shared_ptr<AssetLoad> m_Load;
};

} // namespace engine
