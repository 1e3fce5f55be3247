#pragma once
#include "game/menus/customize/exterior/ExteriorItemList.h"
#include "game/menus/customize/exterior/ExteriorPalettes.h"
#include "game/menus/customize/exterior/KeyView.h"

namespace engine {
class Graphic;
class Label;
class Toggle;
}

namespace game {

class HSVColorPicker;
class MenuGUIMaterialPreview;
class RenderTextureImage;

/// Up to three colours and a material, each behind a tab. A colour comes from the picker or from a palette, and everything goes to the
/// car at once.
class ExteriorColorField {
public:
    void Initialize();
    void LoadPalettes() { m_Palettes.Load(); }
    void Show(KeyView::ColorField choices);
    void Hide();
    void LateUpdate() { m_Materials.LateUpdate(); }
    /// What was edited has been fitted.
    void OnSaveUserPalette();
    void OnDestroyed();
    void fields(Fields& f);

private:
    struct ColoredToggle {
        Ref<Label> m_Title;
        Ref<Toggle> m_Toggle;
        Ref<Graphic> m_ColorPreview;
        KeyView::ColorChoice choice;
        Vector3 hsv{0};                                       // where the picker was: a grey has no hue of its own

        void fields(Fields& f);
    };

    void InitializeTabs();
    void InitializePicker();
    void ShowColors();
    void ShowMaterials();
    void ChooseColor(ColoredToggle& toggle);
    void SetActiveCM(bool isMaterial);
    void OnValueChangedRGBFromColorPicker(Colour color);
    void TakeColor(Colour color);

    Ref<SceneObject> m_CMColorRoot, m_CMMaterialRoot;
    std::vector<ColoredToggle> m_CMColorToggle{3};
    ColoredToggle m_CMMaterialToggle;
    Ref<SceneObject> m_CPColorRoot, m_CPPaletteRoot;
    Ref<Toggle> m_CPColorToggle, m_CPPaletteToggle;
    Ref<Label> m_ColorText, m_PaletteText;
    Ref<HSVColorPicker> m_HSVColorPicker;
    ExteriorPalettes m_Palettes;
    ExteriorItemList m_Materials;
    Ref<MenuGUIMaterialPreview> m_MaterialPreview;            // a template; the sample stands in the scene
    Ref<RenderTextureImage> m_MaterialPicture;

    KeyView::ColorField m_Choices;
    std::vector<ColoredToggle*> CMToggleEditOrderSorting;     // the latest first
    ColoredToggle* m_Active = nullptr;                        // gets the picker's colour
    bool m_IsOpening = false;                                 // nobody has touched anything
};

} // namespace game
