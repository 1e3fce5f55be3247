#pragma once
#include "game/foundation/assets/AssetRequiest.h"

namespace engine {
class Image;
class Sprite;
}

namespace game {

class BehaviourCoroutine;

/// An icon whose picture may still be on its way. Until it is there, the place stays empty.
class AsyncIconViewerBase : public Component {
public:
    using SpriteRequiest = std::shared_ptr<AssetRequiest<Sprite>>;

    /// None empties it. The one that is shown already is not loaded again.
    void SetThumbnailAsync(const SpriteRequiest& requiest);

    void fields(Fields& f) override;

private:
    static FrameTask Load(Ref<AsyncIconViewerBase> viewer);
    void SetThumbnail(const Ref<Sprite>& sprite);

    Ref<Image> m_Thumbnail;
    Ref<BehaviourCoroutine> currentBehaviourCoroutine;        // waits for the picture, also while the icon is hidden
    SpriteRequiest asyncLoad;
};

} // namespace game
