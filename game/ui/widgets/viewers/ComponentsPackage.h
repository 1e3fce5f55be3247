#pragma once
#include "game/foundation/Game.h"

namespace engine {
class BoxShape;
class Button;
class CanvasGroup;
class Image;
class Label;
class LongTapGesture;
class TextureImage;
class Toggle;
}

namespace game {

class ComponentSkinner;
class SliderRelay;
class TextAutoFormat;
class Tweener;

/// Hands out the parts of a row by the names that its template gives them, so that a screen needs no class for the row:
///
///     <ComponentsPackage _textKeys="Name Date" _textValues="@Name @Head/Date" _viewerRelayKeys="Icon" _viewerRelayValues="@Icon"/>
///
/// An unknown name is logged and gives none.
class ComponentsPackage : public Component {
public:
    Ref<SceneObject> GetSceneObjects(std::string_view key) const;
    Ref<Button> GetButton(std::string_view key) const;
    Ref<Label> GetText(std::string_view key) const;
    Ref<Image> GetImage(std::string_view key) const;
    Ref<TextureImage> GetRawImage(std::string_view key) const;
    Ref<SliderRelay> GetGauge(std::string_view key) const;
    Ref<LongTapGesture> GetQuickLongTap(std::string_view key) const;
    Ref<Toggle> GetToggle(std::string_view key) const;
    Ref<ComponentSkinner> GetComponentSkinner(std::string_view key) const;
    Ref<TextAutoFormat> GetTextAutoFormat(std::string_view key) const;
    Ref<CanvasGroup> GetGrid(std::string_view key) const;
    Ref<BoxShape> GetCollider(std::string_view key) const;
    void SetColliderActive(bool active);

    /// None when it is of another kind.
    template <class T = Tweener> Ref<T> GetTweener(std::string_view key) const { return dynamic_cast<T*>(TweenerOf(key).object()); }
    /// The icon's viewer for that kind of thing: `GetViewerRelay<GenericIconViewer>("Icon")`.
    template <class T> Ref<T> GetViewerRelay(std::string_view key) const {
        const Ref<SceneObject> icon = ViewerOf(key);
        return icon ? icon->Get<T>() : nullptr;
    }

    void fields(Fields& f) override;

private:
    template <class T> struct Parts {
        std::vector<std::string> keys;
        std::vector<Ref<T>> values;                           // in the order of the keys
    };
    template <class T> Ref<T> Find(std::string_view key, const Parts<T>& parts) const;
    Ref<Tweener> TweenerOf(std::string_view key) const;
    Ref<SceneObject> ViewerOf(std::string_view key) const;

    Parts<SceneObject> m_SceneObjects, m_ViewerRelays;
    Parts<Button> m_Buttons;
    Parts<Label> m_Texts;
    Parts<Image> m_Images;
    Parts<TextureImage> m_RawImages;
    Parts<SliderRelay> m_Gauges;
    Parts<LongTapGesture> m_QuickLongTaps;
    Parts<Toggle> m_Toggles;
    Parts<ComponentSkinner> m_Skinners;
    Parts<Tweener> m_Tweens;
    Parts<TextAutoFormat> m_TextAutoFormats;
    Parts<CanvasGroup> m_CanvasGroups;
    Parts<BoxShape> m_Colliders;
};

} // namespace game
