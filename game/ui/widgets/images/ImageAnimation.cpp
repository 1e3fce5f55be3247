/*
 * Shows frames one after another on an image, at most one step per update, and stops by disabling
 * itself. mIndex is the frame shown, mUpdate the time after which the next may follow.
 */
#include "game/ui/widgets/images/ImageAnimation.h"
#include "engine/interface/canvas/Image.h"
#include "game/foundation/MathEx.h"

namespace game {

void ImageAnimation::Play() {
    if (frames.empty()) return;
    // A run that ended stands on its last frame: of four, mIndex is 3 and Next() 4. One paused
    // midway is not rewound here.
    if (!enabled() && !loop && (Next() < 0 || Next() >= Length())) mIndex = framerate < 0 ? Length() - 1 : 0;
    enabled(true);
    UpdateSprite();
}

void ImageAnimation::ResetToBeginning() {
    mIndex = framerate < 0 ? std::max(0, Length() - 1) : 0;
    UpdateSprite();
}

void ImageAnimation::OnEnabled() {
    if (isActiveReset) ResetToBeginning();
}

void ImageAnimation::OnUpdate() {
    if (frames.empty()) return enabled(false);
    if (framerate == 0 || Now() <= mUpdate) return;
    if (!loop && (Next() < 0 || Next() >= Length())) return enabled(false);
    mIndex = MathEx::Loop(Next(), 0, Length());
    UpdateSprite();
}

void ImageAnimation::UpdateSprite() {
    if (!m_Image) m_Image = Get<Image>();
    // At 20 frames a second the next is due 0.05 seconds later; a rate of 0 has no such time.
    if (framerate != 0) mUpdate = Now() + std::abs(1.0 / framerate);
    if (m_Image && mIndex < Length()) m_Image->sprite(frames[size_t(mIndex)]);
}

void ImageAnimation::operations(Operations& o) {
    o("Play", [this] { Play(); })("Pause", [this] { Pause(); })("ResetToBeginning", [this] { ResetToBeginning(); });
}

void ImageAnimation::fields(Fields& f) {
    Component::fields(f);
    f("framerate", framerate)("ignoreTimeScale", ignoreTimeScale)("loop", loop)("isActiveReset", isActiveReset)("frames", frames);
    f("m_Image", m_Image);
}

} // namespace game
