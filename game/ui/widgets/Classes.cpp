#include "game/ui/widgets/Classes.h"
#include "game/ui/widgets/fields/HSVColorPicker.h"
#include "game/ui/widgets/fields/LevelProgressField.h"
#include "game/ui/widgets/fields/LRSlideButtonField.h"
#include "game/ui/widgets/fields/MaterialItems.h"
#include "game/ui/widgets/fields/MenuGUIPaletteItem.h"
#include "game/ui/widgets/fields/SlideTitleField.h"
#include "game/ui/widgets/fields/ToggleGraphicActive.h"
#include "game/ui/widgets/fields/VolumeSliderField.h"
#include "game/ui/widgets/images/AspectRatioImage.h"
#include "game/ui/widgets/images/ClipMaskImage.h"
#include "game/ui/widgets/images/CylinderGraphic.h"
#include "game/ui/widgets/images/Flip.h"
#include "game/ui/widgets/images/ImageAnimation.h"
#include "game/ui/widgets/images/MenuGUIConstDatas.h"
#include "game/ui/widgets/images/PolygonImage.h"
#include "game/ui/widgets/images/RadialSlicer.h"
#include "game/ui/widgets/images/RenderTextureImage.h"
#include "game/ui/widgets/images/RGBSwapImage.h"
#include "game/ui/widgets/images/RGBSwapImageSource.h"
#include "game/ui/widgets/images/RotateText.h"
#include "game/ui/widgets/motion/AnimationGUI.h"
#include "game/ui/widgets/motion/EventPlayer.h"
#include "game/ui/widgets/motion/Scaler.h"
#include "game/ui/widgets/motion/Tweener.h"
#include "game/ui/widgets/motion/Tweens.h"
#include "game/ui/widgets/placing/AutoChangeSibilingIndex.h"
#include "game/ui/widgets/placing/CanvasToWorldScaler.h"
#include "game/ui/widgets/placing/CircleLayout.h"
#include "game/ui/widgets/placing/FitCameraSizeRectTransform.h"
#include "game/ui/widgets/placing/FitPositionInViewport.h"
#include "game/ui/widgets/placing/LookAt2D.h"
#include "game/ui/widgets/placing/RectTransformDimensionsChange.h"
#include "game/ui/widgets/placing/UpdateTransformFollowing.h"
#include "game/ui/widgets/scrolling/AutoHideScrollBar.h"
#include "game/ui/widgets/scrolling/InfiniteScroll.h"
#include "game/ui/widgets/scrolling/MenuGUIAnnounceControl.h"
#include "game/ui/widgets/scrolling/SlidingMark.h"
#include "game/ui/widgets/scrolling/TextScrollAnimation.h"
#include "game/ui/widgets/sliders/ObjectSlider.h"
#include "game/ui/widgets/sliders/SliderActivator.h"
#include "game/ui/widgets/sliders/SliderRelay.h"
#include "game/ui/widgets/sliders/StepSlider.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/ui/widgets/viewers/ComponentsPackage.h"
#include "game/ui/widgets/viewers/DescriptionViewer.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/ui/widgets/viewers/InfomationViewer.h"
#include "game/ui/widgets/viewers/ParameterViewer.h"
#include "game/ui/widgets/viewers/SkillViewer.h"
#include "game/ui/widgets/viewers/SkinnerSwitcher.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"

namespace game {

void AddWidgetClasses() {
    Classes& classes = NamedClasses();
    classes.Add<ComponentSkinner>();
    classes.Add<ComponentsPackage>();
    classes.Add<SkinnerSwitcher>();
    classes.Add<TextAutoFormat>();

    classes.Add<CharacterIconViewer>();
    classes.Add<DescriptionViewer>();
    classes.Add<ExteriorIconViewer>();
    classes.Add<FluctuationParameterViewer>();
    classes.Add<GenericIconViewer>();
    classes.Add<InfomationViewer>();
    classes.Add<LevelProgressField>();
    classes.Add<ParameterViewer>();
    classes.Add<PartsIconViewer>();
    classes.Add<SkillViewer>();

    classes.Add<HSVColorPicker>();
    classes.Add<LRSlideButtonField>();
    classes.Add<MaterialItems>();
    classes.Add<SlideTitleField>();
    classes.Add<SpecifyValueField>();
    classes.Add<VolumeSliderField>();

    classes.Add<AspectRatioImage>();
    classes.Add<ClipMaskImage>();
    classes.Add<MenuGUIPaletteItem>();
    classes.Add<PolygonImage>();
    classes.Add<RGBSwapImage>();
    classes.Add<RGBSwapImageSource>();
    classes.Add<RadialSlicer>();
    classes.Add<RotateText>();

    classes.Add<CanvasSlider>();
    classes.Add<GraphicSlider>();
    classes.Add<SceneObjectSlider>();
    classes.Add<SliderActivator>();
    classes.Add<SliderRelay>();
    classes.Add<StepSlider>();

    classes.Add<AutoHideScrollBar>();
    classes.Add<InfiniteScroll>();
    classes.Add<InfiniteScrollItem>();
    classes.Add<ItemControllerInfinite>();
    classes.Add<ItemControllerLimited>();
    classes.Add<ItemControllerLimitedTable>();
    classes.Add<ItemControllerLimitedTableRow>();
    classes.Add<ItemControllerLoop>();

    classes.Add<AnimationGUI>();
    classes.Add<AnimationGUIData>();
    classes.Add<EventPlayer>();
    classes.Add<GraphicAlphaAnimation>();
    classes.Add<GraphicAnimation>();
    classes.Add<ImageAnimation>();
    classes.Add<TextScrollAnimation>();

    classes.Add<AutoChangeSibilingIndex>();
    classes.Add<CanvasToWorldScaler>();
    classes.Add<CircleLayout>();
    classes.Add<CircleLayoutToRotation>();
    classes.Add<CylinderGraphic>();
    classes.Add<FitCameraSizeRectTransform>();
    classes.Add<FitPositionInViewport>();
    classes.Add<Flip>();
    classes.Add<LookAt2D>();
    classes.Add<RenderTextureImage>();
    classes.Add<Scaler>();
    classes.Add<MenuGUIConstDatas>();
    classes.Add<MenuGUIAnnounceControl>();
    classes.Add<RectTransformDimensionsChange>();
    classes.Add<RenderTextureImageActiveApply>();
    classes.Add<SlidingMark>();
    classes.Add<ToggleGraphicActive>();
    classes.Add<UpdateTransformFollowing>();

    classes.Add<TweenAlpha>();
    classes.Add<TweenColor>();
    classes.Add<TweenFOV>();
    classes.Add<TweenOrthoSize>();
    classes.Add<TweenPosition>();
    classes.Add<TweenRotation>();
    classes.Add<TweenScale>();
    classes.Add<TweenTimeIncrement>();
    classes.Add<TweenTransform>();
    classes.Add<TweenValueIncrement>();
    classes.Add<TweenVolume>();
    classes.Add<TweenerActivePlay>();
    classes.Add<TweenerCanvasPlay>();
}

} // namespace game
