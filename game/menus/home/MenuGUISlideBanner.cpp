/*
 * Shows banners in turn, with a row of marks for the current page. SetBanners loads the pictures
 * and prepares the marks; from then on OnLateUpdate drives everything, stepping a running slide or
 * counting the time until the next. Cursors, swipes and the timer all go through AdSlide, which
 * sets up the routine that changes the page. currentBannerIndex ties banner, picture and mark
 * together, so the lists must keep the same order.
 */
#include "game/menus/home/MenuGUISlideBanner.h"
#include "engine/animation/Animator.h"
#include "engine/core/Clock.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/Gesture.h"
#include "engine/interface/controls/Toggle.h"
#include "engine/values/Random.h"
#include "game/foundation/MathEx.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/master/RewardMasters.h"
#include "game/sound/PresetAudio.h"

namespace game {

void MenuGUISlideBanner::OnCreated() {
    bannerAnimationState = MenuGUIAnimatorState(Get<Animator>());
    const auto back = [this] {
        PresetAudio::PlaySlideLButtonSE();
        AdSlide(-1);
    };
    const auto on = [this] {
        PresetAudio::PlaySlideRButtonSE();
        AdSlide(1);
    };
    // A swipe to the right pulls the previous page in; the other directions go on to the next.
    m_AdChangeSwipe->onSwiped.Add(this, [back, on](Direction direction) { direction == Direction::Right ? back() : on(); });
    m_LeftCursor->onClick.Add(this, back);
    m_RightCursor->onClick.Add(this, on);
    m_AdButton->onClick.Add(this, [this] {
        if (m_TransitionLogic && !m_Banners.empty()) m_TransitionLogic(m_Banners[size_t(currentBannerIndex)]);
    });
}

// --- pages ----------------------------------------------------------------------------------------------------------

FrameTask MenuGUISlideBanner::SetBanners(std::vector<Banner> banners) {
    m_Banners = std::move(banners);
    cachedSprites.clear();
    for (const Banner& banner : m_Banners) AssetListManager::homeBannerImage->GetDataAsync(banner->imageId());         // side by side
    // Walks over a copy, because m_Banners may be replaced while this waits, which would
    // invalidate the loop. The first loop has already started the loads, so waiting in turn here
    // costs little and keeps the pictures in banner order.
    for (const Banner& banner : std::vector(m_Banners)) {
        const auto picture = AssetListManager::homeBannerImage->GetDataAsync(banner->imageId());
        co_await Finished(picture);
        // A missing picture is stored too; skipping it would shift the later ones to the wrong
        // banners.
        cachedSprites.push_back(picture->asset());
    }
    Initialize();
}

void MenuGUISlideBanner::SetRandomBanner() {
    currentBannerIndex = m_Banners.empty() ? 0 : Dice().Range(0, int(m_Banners.size()));
    AdIconSetActive();
    ApplyImage();
}

// The mark from the template is the first, and copies are added beside it until there is one for
// each banner: four banners need three copies. Marks made earlier are used again.
void MenuGUISlideBanner::Initialize() {
    if (adCarouselInstanced.empty()) adCarouselInstanced.push_back(m_AdCarousel);
    while (adCarouselInstanced.size() < m_Banners.size())
        adCarouselInstanced.push_back(Instantiate(m_AdCarousel, m_AdCarousel->object().parent()));
    AdIconSetActive();
    ApplyImage();
}

void MenuGUISlideBanner::AdIconSetActive() {
    for (size_t i = 0; i < adCarouselInstanced.size(); ++i) adCarouselInstanced[i]->isOn(int(i) == currentBannerIndex);
}

/// One that is still on its way leaves the former picture.
void MenuGUISlideBanner::ApplyImage() {
    const size_t page = size_t(currentBannerIndex);
    if (page < m_Banners.size() && page < cachedSprites.size()) adBannerImage->sprite(cachedSprites[page]);
}

// --- moving ---------------------------------------------------------------------------------------------------------

void MenuGUISlideBanner::AdSlide(int SlideCount) {
    // A new slide replaces one still in progress, for example after a second swipe. Since each
    // slide switches the buttons on at its end, they come back even if the former never got that
    // far.
    waitTime = 0;
    replaceBannerRoutine = ReplaceBanner(SlideCount, SlideCount);
}

void MenuGUISlideBanner::OnLateUpdate() {
    // A single banner has nowhere to go, so neither slides nor the timer run.
    if (m_Banners.size() < 2) return;
    // While the slide has steps left, no waiting time is added. The interval therefore measures
    // the rest between slides, not the slides themselves.
    if (replaceBannerRoutine && replaceBannerRoutine.Step()) return;
    replaceBannerRoutine = {};
    waitTime += Time().realFrame();
    if (waitTime >= ConfigDatas::autoChangeBannerWaitInterval) AdSlide(1);
}

// Moves the old picture away, changes the page, and then lets the new one in. The buttons stay off
// throughout, so a tap can't open a banner that is just being exchanged.
FrameTask MenuGUISlideBanner::ReplaceBanner(int direction, int nextGachaBannerAdd) {
    const auto hasMoved = [this] { return !bannerAnimationState.IsPlaying(); };
    const auto& machine = bannerAnimationState.animator;
    SetInteractable(false);
    machine->SetInteger("SlideDirection", direction);
    machine->SetTrigger("OnSlide");
    // Gives the animator a frame to take up the trigger. Asked at once, it might still report that
    // nothing plays, and the wait would end before the movement began.
    co_await NextFrame();
    co_await Until(hasMoved);
    // Wraps at both ends: with three banners, a step on from page 2 must lead to 0, and a step
    // back from 0 to 2.
    currentBannerIndex = MathEx::Loop(currentBannerIndex + nextGachaBannerAdd, 0, int(m_Banners.size()));
    AdIconSetActive();
    ApplyImage();
    machine->SetTrigger("OnSlideOut");
    co_await NextFrame();
    co_await Until(hasMoved);
    SetInteractable(true);
}

void MenuGUISlideBanner::SetInteractable(bool interactable) {
    for (const auto& button : {m_AdButton, m_LeftCursor, m_RightCursor}) button->interactable(interactable);
}

void MenuGUISlideBanner::fields(Fields& f) {
    Component::fields(f);
    f("m_AdButton", m_AdButton)("adBannerImage", adBannerImage)("m_AdChangeSwipe", m_AdChangeSwipe)("m_AdCarousel", m_AdCarousel);
    f("m_LeftCursor", m_LeftCursor)("m_RightCursor", m_RightCursor);
}

} // namespace game
