#pragma once
#include "game/gamedata/master/Forward.h"
#include "game/ui/base/MenuGUIAnimatorState.h"

namespace engine {
class Button;
class Image;
class Sprite;
class SwipeGesture;
class Toggle;
}

namespace game {

/// One banner at a time, with a mark for each. It goes on to the next by itself; cursors and swipes do so earlier.
class MenuGUISlideBanner : public Component {
public:
    using Banner = Ref<BannerMaster>;

    /// What happens when the player taps a banner.
    void SetTransitionLogics(std::function<void(const Banner&)> transitionLogic) { m_TransitionLogic = std::move(transitionLogic); }
    /// Ends when all their pictures are there.
    FrameTask SetBanners(std::vector<Banner> banners);
    void SetRandomBanner();
    /// So many pages on, or back.
    void AdSlide(int SlideCount);

    void OnCreated() override;
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    void Initialize();
    void AdIconSetActive();
    void ApplyImage();
    FrameTask ReplaceBanner(int direction, int nextGachaBannerAdd);
    void SetInteractable(bool interactable);

    Ref<Button> m_AdButton, m_LeftCursor, m_RightCursor;
    Ref<Image> adBannerImage;
    Ref<SwipeGesture> m_AdChangeSwipe;
    Ref<Toggle> m_AdCarousel;                                 // the first mark; the others are copies of it

    std::vector<Banner> m_Banners;
    std::vector<Ref<Sprite>> cachedSprites;                   // some may be none
    std::vector<Ref<Toggle>> adCarouselInstanced;
    std::function<void(const Banner&)> m_TransitionLogic;
    MenuGUIAnimatorState bannerAnimationState;
    int currentBannerIndex = 0;
    FrameTask replaceBannerRoutine;                           // none: the banner rests
    float waitTime = 0;                                       // real seconds since it changed or was touched
};

} // namespace game
