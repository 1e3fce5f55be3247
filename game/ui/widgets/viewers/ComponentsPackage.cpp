#include "game/ui/widgets/viewers/ComponentsPackage.h"
#include "engine/interface/canvas/CanvasGroup.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/canvas/TextureImage.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/Gesture.h"
#include "engine/interface/controls/Toggle.h"
#include "engine/interface/text/Label.h"
#include "engine/space/BoxShape.h"
#include "engine/values/Format.h"
#include "game/ui/widgets/motion/Tweener.h"
#include "game/ui/widgets/sliders/SliderRelay.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"

namespace game {

static constexpr std::string_view errorLogKeyEmpty = "キーが空です.", errorLogKeyNotFound = "存在しないキーです.";

template <class T> Ref<T> ComponentsPackage::Find(std::string_view key, const Parts<T>& parts) const {
    if (key.empty()) Log(LogKind::Error, Format("{0} : {1} / {2}", errorLogKeyEmpty, object().name, ClassName<T>()));
    const size_t count = std::min(parts.keys.size(), parts.values.size());
    for (size_t i = 0; i < count; ++i)
        if (!key.empty() && parts.keys[i] == key) return parts.values[i];
    Log(LogKind::Error, Format("{0} ({1}) : {2} / {3}", errorLogKeyNotFound, key, object().name, ClassName<T>()));
    return nullptr;
}

Ref<SceneObject> ComponentsPackage::GetSceneObjects(std::string_view key) const { return Find(key, m_SceneObjects); }
Ref<Button> ComponentsPackage::GetButton(std::string_view key) const { return Find(key, m_Buttons); }
Ref<Label> ComponentsPackage::GetText(std::string_view key) const { return Find(key, m_Texts); }
Ref<Image> ComponentsPackage::GetImage(std::string_view key) const { return Find(key, m_Images); }
Ref<TextureImage> ComponentsPackage::GetRawImage(std::string_view key) const { return Find(key, m_RawImages); }
Ref<SliderRelay> ComponentsPackage::GetGauge(std::string_view key) const { return Find(key, m_Gauges); }
Ref<LongTapGesture> ComponentsPackage::GetQuickLongTap(std::string_view key) const { return Find(key, m_QuickLongTaps); }
Ref<Toggle> ComponentsPackage::GetToggle(std::string_view key) const { return Find(key, m_Toggles); }
Ref<ComponentSkinner> ComponentsPackage::GetComponentSkinner(std::string_view key) const { return Find(key, m_Skinners); }
Ref<TextAutoFormat> ComponentsPackage::GetTextAutoFormat(std::string_view key) const { return Find(key, m_TextAutoFormats); }
Ref<CanvasGroup> ComponentsPackage::GetGrid(std::string_view key) const { return Find(key, m_CanvasGroups); }
Ref<BoxShape> ComponentsPackage::GetCollider(std::string_view key) const { return Find(key, m_Colliders); }
Ref<Tweener> ComponentsPackage::TweenerOf(std::string_view key) const { return Find(key, m_Tweens); }
Ref<SceneObject> ComponentsPackage::ViewerOf(std::string_view key) const { return Find(key, m_ViewerRelays); }

void ComponentsPackage::SetColliderActive(bool active) {
    for (const auto& collider : m_Colliders.values)
        if (collider) collider->enabled(active);
}

void ComponentsPackage::fields(Fields& f) {
    Component::fields(f);
    f("_sceneObjectsKeys", m_SceneObjects.keys)("_sceneObjectsValues", m_SceneObjects.values);
    f("_buttonKeys", m_Buttons.keys)("_buttonValues", m_Buttons.values);
    f("_textKeys", m_Texts.keys)("_textValues", m_Texts.values);
    f("_imageKeys", m_Images.keys)("_imageValues", m_Images.values);
    f("_rawImageKeys", m_RawImages.keys)("_rawImageValues", m_RawImages.values);
    f("_gaugeKeys", m_Gauges.keys)("_gaugeValues", m_Gauges.values);
    f("_quickLongTapKeys", m_QuickLongTaps.keys)("_quickLongTapValues", m_QuickLongTaps.values);
    f("_toggleKeys", m_Toggles.keys)("_toggleValues", m_Toggles.values);
    f("_compornentSkinnerKeys", m_Skinners.keys)("_compornentSkinnerValues", m_Skinners.values);
    f("_tweenKeys", m_Tweens.keys)("_tweenValues", m_Tweens.values);
    f("_textAutoFormatKeys", m_TextAutoFormats.keys)("_textAutoFormatValues", m_TextAutoFormats.values);
    f("_canvasGroupKeys", m_CanvasGroups.keys)("_canvasGroupValues", m_CanvasGroups.values);
    f("_colliderKeys", m_Colliders.keys)("_colliderValues", m_Colliders.values);
    f("_viewerRelayKeys", m_ViewerRelays.keys)("_viewerRelayValues", m_ViewerRelays.values);
}

} // namespace game
