#pragma once
#include "engine/core/Engine.h"

/// Pages written as data in `content/scenes/`, one after the other: arrow keys turn them.
class Gallery {
public:
    explicit Gallery(engine::Engine& engine);

    /// Names in their order.
    std::vector<std::string> pages() const;
    /// Empty: the first.
    void Open(std::string page);
    /// One picture a page, or of one page only; each after the page has come to rest.
    void WritePictures(const std::filesystem::path& folder, const std::string& only = {});

private:
    engine::Engine& m_Engine;
};
