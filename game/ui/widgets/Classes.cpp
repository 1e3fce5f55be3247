#include "game/ui/widgets/Classes.h"
#include "game/ui/widgets/AnimationGUI.h"
#include "game/ui/widgets/AnimationGUIData.h"
#include "game/ui/widgets/AspectRatioImage.h"
#include "game/ui/widgets/AutoChangeSibilingIndex.h"
#include "game/ui/widgets/AutoHideScrollBar.h"
#include "game/ui/widgets/CanvasToWorldScaler.h"
#include "game/ui/widgets/CharacterIconViewer.h"
#include "game/ui/widgets/CircleLayout.h"
#include "game/ui/widgets/ClipMaskImage.h"
#include "game/ui/widgets/ComponentSkinner.h"
#include "game/ui/widgets/ComponentsPackage.h"
#include "game/ui/widgets/CylinderGraphic.h"
#include "game/ui/widgets/DescriptionViewer.h"
#include "game/ui/widgets/EventPlayer.h"
#include "game/ui/widgets/ExteriorIconViewer.h"
#include "game/ui/widgets/FitCameraSizeRectTransform.h"
#include "game/ui/widgets/FitPositionInViewport.h"
#include "game/ui/widgets/Flip.h"
#include "game/ui/widgets/GenericIconViewer.h"
#include "game/ui/widgets/GraphicAnimation.h"
#include "game/ui/widgets/HSVColorPicker.h"
#include "game/ui/widgets/ImageAnimation.h"
#include "game/ui/widgets/InfomationViewer.h"
#include "game/ui/widgets/ItemControllerLimitedTable.h"
#include "game/ui/widgets/LRSlideButtonField.h"
#include "game/ui/widgets/LevelProgressField.h"
#include "game/ui/widgets/LookAt2D.h"
#include "game/ui/widgets/MaterialItems.h"
#include "game/ui/widgets/MenuGUIFollowing.h"
#include "game/ui/widgets/MenuGUIPaletteItem.h"
#include "game/ui/widgets/ObjectSlider.h"
#include "game/ui/widgets/ParameterViewer.h"
#include "game/ui/widgets/PartsIconViewer.h"
#include "game/ui/widgets/RGBSwapImage.h"
#include "game/ui/widgets/RGBSwapImageSource.h"
#include "game/ui/widgets/RadialSlicer.h"
#include "game/ui/widgets/RenderTextureImage.h"
#include "game/ui/widgets/RotateText.h"
#include "game/ui/widgets/SkillViewer.h"
#include "game/ui/widgets/SkinnerSwitcher.h"
#include "game/ui/widgets/SlideTitleField.h"
#include "game/ui/widgets/SliderActivator.h"
#include "game/ui/widgets/SliderRelay.h"
#include "game/ui/widgets/SlidingMark.h"
#include "game/ui/widgets/TextAutoFormat.h"
#include "game/ui/widgets/TextScrollAnimation.h"
#include "game/ui/widgets/ToggleGraphicActive.h"
#include "game/ui/widgets/TweenAlpha.h"
#include "game/ui/widgets/TweenCamera.h"
#include "game/ui/widgets/TweenColor.h"
#include "game/ui/widgets/TweenPose.h"
#include "game/ui/widgets/TweenTimeIncrement.h"
#include "game/ui/widgets/TweenValueIncrement.h"
#include "game/ui/widgets/TweenVolume.h"
#include "game/ui/widgets/TweenerActivePlay.h"
#include "game/ui/widgets/UpdateTransformFollowing.h"
#include "game/ui/widgets/VolumeSliderField.h"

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
    classes.Add<RGBSwapImage>();
    classes.Add<RGBSwapImageSource>();
    classes.Add<RadialSlicer>();
    classes.Add<RotateText>();

    classes.Add<CanvasSlider>();
    classes.Add<GraphicSlider>();
    classes.Add<SceneObjectSlider>();
    classes.Add<SliderActivator>();
    classes.Add<SliderRelay>();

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
    classes.Add<MenuGUIFollowing>();
    classes.Add<RenderTextureImage>();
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
