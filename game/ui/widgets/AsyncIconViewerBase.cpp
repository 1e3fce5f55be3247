#include "game/ui/widgets/AsyncIconViewerBase.h"
#include "engine/interface/Image.h"
#include "game/foundation/BehaviourCoroutine.h"

namespace game {

void AsyncIconViewerBase::SetThumbnailAsync(const SpriteRequiest& requiest) {
    if (requiest == asyncLoad) return;
    if (currentBehaviourCoroutine) currentBehaviourCoroutine->Kill();
    asyncLoad = requiest;
    const bool isLoading = requiest && requiest->keepWaiting();
    SetThumbnail(requiest && !isLoading ? requiest->asset() : nullptr);
    if (isLoading) currentBehaviourCoroutine = BehaviourCoroutine::Invoke(Load(this));
}

FrameTask AsyncIconViewerBase::Load(Ref<AsyncIconViewerBase> viewer) {
    const SpriteRequiest requiest = viewer->asyncLoad;
    co_await Finished(requiest);
    if (viewer) viewer->SetThumbnail(requiest->asset());
}

void AsyncIconViewerBase::SetThumbnail(const Ref<Sprite>& sprite) {
    if (!m_Thumbnail) return;
    m_Thumbnail->sprite(sprite);
    m_Thumbnail->enabled(bool(sprite));
}

void AsyncIconViewerBase::fields(Fields& f) {
    Component::fields(f);
    f("m_Thumbnail", m_Thumbnail);
}

} // namespace game
