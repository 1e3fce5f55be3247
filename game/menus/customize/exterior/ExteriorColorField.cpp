/*
 * Ties the tabs, the HSV picker, the palettes and the material list to one set of choices, whose
 * get and set it calls. Initialize must run first, as it adds the listeners and creates the
 * material sample; Show then brings in new choices while m_IsOpening keeps the tab listeners
 * quiet. A colour from the picker or a palette ends in OnValueChangedRGBFromColorPicker, which
 * gives it to the tab in m_Active and notes that tab as the latest edited, an order that
 * OnSaveUserPalette reads later. Materials bypass m_Active and are set by a click in their list.
 */
#include "game/menus/customize/exterior/ExteriorColorField.h"
#include "engine/interface/canvas/Graphic.h"
#include "engine/interface/controls/Toggle.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/status/OptionState.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/customize/exterior/MenuGUIMaterialPreview.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/widgets/fields/HSVColorPicker.h"
#include "game/ui/widgets/images/RenderTextureImage.h"
#include "game/ui/widgets/scrolling/InfiniteScroll.h"
#include "game/words/CarWords.h"

namespace game {

static constexpr const auto& words = CarWord.MenuGUI_Menu_Customize_Exterior;

void ExteriorColorField::Initialize() {
    m_ColorText->text(words.customizeExteriorColorSingle);
    m_PaletteText->text(words.customizeExteriorPalette);
    m_CMMaterialToggle.m_Title->text(words.customizeExteriorMaterial);
    InitializeTabs();
    InitializePicker();
    // From here on the member holds the instance in place of the template, so the lines below hide
    // the instance and take its camera, and OnDestroyed destroys the instance.
    m_MaterialPreview = Instantiate(m_MaterialPreview);
    m_MaterialPreview->object().SetActive(false);
    m_MaterialPicture->camera(m_MaterialPreview->camera());
}

void ExteriorColorField::OnDestroyed() {
    if (m_MaterialPreview) Destroy(&m_MaterialPreview->object());
}

// --- tabs -------------------------------------------------------------------------------------------------------------

void ExteriorColorField::InitializeTabs() {
    const auto listen = [this](const Ref<Toggle>& toggle, std::function<void()> choose) {
        toggle->onChanged.Add(toggle, [this, choose](bool isOn) {
            // A toggle reports going off as well as going on, and only the latter is a choice.
            // While Show sets the toggles itself, the listener neither plays the sound nor
            // switches anything.
            if (!isOn || m_IsOpening) return;
            PresetAudio::PlaySelectButtonSE();
            choose();
        });
    };
    // The tab is captured by address, and m_Active and CMToggleEditOrderSorting hold such
    // addresses too, so m_CMColorToggle must not be resized after this.
    for (ColoredToggle& color : m_CMColorToggle) listen(color.m_Toggle, [this, &color] { ChooseColor(color); });
    listen(m_CMMaterialToggle.m_Toggle, [this] { SetActiveCM(true); });
    const auto choosePicker = [this](bool isPalette) {
        return [this, isPalette] {
            // Stored before SetActiveCM, which reads it back to choose between picker and
            // palettes. Show reads it as well, so the next object opens in the same mode.
            OptionState::exteriorPaletteMode(isPalette);
            SetActiveCM(false);
        };
    };
    listen(m_CPColorToggle, choosePicker(false));
    listen(m_CPPaletteToggle, choosePicker(true));
}

// Two independent pairs are switched: colours or material by the argument, picker or palettes by
// the stored mode. Tapping the picker or palette tab while the material is shown thus leads back
// to the colours.
void ExteriorColorField::SetActiveCM(bool isMaterial) {
    const bool isPalette = OptionState::exteriorPaletteMode();
    m_CMColorRoot->SetActive(!isMaterial);
    m_CMMaterialRoot->SetActive(isMaterial);
    m_MaterialPreview->object().SetActive(isMaterial);
    // Reads the material without a check, so `isMaterial` may only be true while m_Choices holds
    // one; a field without colours has to bring a material.
    if (isMaterial) m_MaterialPreview->UpdatePreviewMaterial(*m_Choices.material, m_Choices.material->get());
    m_CPColorRoot->SetActive(!isPalette);
    m_CPPaletteRoot->SetActive(isPalette);
}

void ExteriorColorField::Hide() { m_MaterialPreview->object().SetActive(false); }

void ExteriorColorField::Show(KeyView::ColorField choices) {
    m_IsOpening = true;
    m_Choices = std::move(choices);
    // The tabs are about to get other choices. Entries left from the previous object would put
    // colours into the user palette that nobody edited here.
    CMToggleEditOrderSorting.clear();
    m_Active = nullptr;
    (OptionState::exteriorPaletteMode() ? m_CPPaletteToggle : m_CPColorToggle)->isOn(true);
    if (m_Choices.material) ShowMaterials();
    ShowColors();
    m_IsOpening = false;
}

// --- colours ----------------------------------------------------------------------------------------------------------

void ExteriorColorField::ShowColors() {
    // Spare tabs are hidden and surplus colours left out. With three tabs, two colours fill tabs 0
    // and 1, while tab 2 disappears and keeps its old choice; a fourth colour would have no tab.
    const size_t count = std::min(m_Choices.colors.size(), m_CMColorToggle.size());
    for (size_t i = 0; i < m_CMColorToggle.size(); ++i) {
        ColoredToggle& toggle = m_CMColorToggle[i];
        toggle.m_Toggle->object().SetActive(i < count);
        if (i >= count) continue;
        toggle.choice = m_Choices.colors[i];
        const Colour color = toggle.choice.get();
        // Only the starting place for the picker. Later moves overwrite it through
        // onValueChangedHSV, so returning to a tab puts the picker back where it was left.
        toggle.hsv = color.hsv();
        toggle.m_ColorPreview->colour(color);
        toggle.m_Title->text(count == 1 ? words.customizeExteriorColorSingle.text()
                                        : Format(words.customizeExteriorColorMultiple.text(), i + 1));
    }
    m_CMMaterialToggle.m_Toggle->object().SetActive(m_Choices.material.has_value());
    (count == 0 ? m_CMMaterialToggle : m_CMColorToggle.front()).m_Toggle->isOn(true);
    // With no colours m_Active stays null, and whatever the picker reports is dropped.
    if (count == 0) return SetActiveCM(true);
    // The car takes over the colour that it seems to have, so that all that goes with it has it too.
    m_Active = &m_CMColorToggle.front();
    // m_Active has to be set by now, or the colour would be ignored. This counts as an edit: the
    // setter is called and the first tab enters the edit order.
    TakeColor(m_Active->choice.get());
    ChooseColor(*m_Active);
}

void ExteriorColorField::InitializePicker() {
    // The picker's two signals have separate uses: hue, saturation and value are only remembered
    // with the active tab, while the RGB colour goes on to the preview and the choice.
    m_HSVColorPicker->onValueChangedHSV.Add(m_HSVColorPicker, [this](float hue, float saturation, float value) {
        if (m_Active) m_Active->hsv = {hue, saturation, value};
    });
    m_HSVColorPicker->onValueChangedRGB.Add(m_HSVColorPicker, [this](Colour color) { OnValueChangedRGBFromColorPicker(color); });
    m_Palettes.Initialize([this](Colour color) { TakeColor(color); });
}

// Changing tabs must not count as an edit. Anything that the picker reports while it is being
// moved finds m_Active null, so neither the tab that is left nor the new one changes its colour or
// its place in the edit order.
void ExteriorColorField::ChooseColor(ColoredToggle& toggle) {
    m_Active = nullptr;                                       // the picker only moves
    m_HSVColorPicker->Set(toggle.hsv.x, toggle.hsv.y, toggle.hsv.z);
    m_Active = &toggle;
    SetActiveCM(false);
}

void ExteriorColorField::OnValueChangedRGBFromColorPicker(Colour color) {
    if (!m_Active) return;
    m_Active->m_ColorPreview->colour(color);
    // Erased before it is inserted, so a tab stands in the list once however long the picker is
    // dragged. With tabs B, A in the list, an edit of A gives A, B.
    std::erase(CMToggleEditOrderSorting, m_Active);
    CMToggleEditOrderSorting.insert(CMToggleEditOrderSorting.begin(), m_Active);
    m_Active->choice.set(color);
}

/// The last word is the colour itself, not the picker's place nearest to it. A picker that stands there already tells nobody.
void ExteriorColorField::TakeColor(Colour color) {
    // The picker moves first, so that its own report, if it makes one, is overwritten by the exact
    // colour below. The other way round, the picker's approximation would stay.
    m_HSVColorPicker->rgbColor(color);
    OnValueChangedRGBFromColorPicker(color);
}

void ExteriorColorField::OnSaveUserPalette() {
    std::vector<Colour8> colors;
    // Colours are read now, not when they were edited: a tab changed five times gives one entry
    // with its present colour, the latest edited tab first. If no tab was edited, the user palette
    // isn't touched.
    for (const ColoredToggle* const toggle : CMToggleEditOrderSorting) colors.push_back(toggle->choice.get());
    if (!colors.empty()) m_Palettes.SaveUserPalette(colors);
}

// --- materials --------------------------------------------------------------------------------------------------------

/// What every player has; its identifiers are reserved.
static std::vector<std::pair<std::string, std::string>> PresetMaterials(KeyView::MaterialType type) {
    namespace ID = ConfigDatas::ID;
    if (type == KeyView::MaterialType::Body)
        return {{ID::reservationKey_Painted, words.customizeExteriorPainted},
                {ID::reservationKey_Carbon, words.customizeExteriorCarbon},
                {ID::reservationKey_Resin, words.customizeExteriorResin},
                {ID::reservationKey_Metal, words.customizeExteriorMetal},
                {ID::reservationKey_Rust, words.customizeExteriorRust}};
    // Body paint and wheel paint share these finishes; only the owned parts that ShowMaterials
    // adds after them differ.
    const auto& names = CarWord.CarPartsName;
    return {{ID::reservationKey_Paint_Gloss, names.gloss_Text}, {ID::reservationKey_Paint_Metalic, names.metalic_Text},
            {ID::reservationKey_Paint_Mad, names.mad_Text},     {ID::reservationKey_Paint_Chrome, names.chrome_Text},
            {ID::reservationKey_Paint_Candy, names.candy_Text}, {ID::reservationKey_Paint_Maziora, names.maziora_Text}};
}

static PartsType PartsOf(KeyView::MaterialType type) {
    switch (type) {
    case KeyView::MaterialType::BodyPaint: return PartsType::BodyPaint;
    case KeyView::MaterialType::WheelPaint: return PartsType::WheelPaint;
    case KeyView::MaterialType::Body: break;
    }
    return PartsType::BodyMaterial;
}

void ExteriorColorField::ShowMaterials() {
    const KeyView::MaterialChoice& material = *m_Choices.material;
    // `ids` and list.items must grow in step, since the click and the search below use a row's
    // index for both. Presets come first: a Body material has five, so the player's first matching
    // part is row 5.
    std::vector<std::string> ids;
    ExteriorItemList::Content list;
    for (const auto& [id, name] : PresetMaterials(material.type)) {
        ids.push_back(id);
        list.items.push_back({.name = name});
    }
    for (const auto& part : StatusDataBase::current()->exteriorState) {
        const auto row = MasterDataManager::exteriors()[part->id()];
        // Parts of another kind or without master data are skipped before either list grows, which
        // keeps the indices matched.
        if (!row || ConfigDatas::PartsIdToPartsType(part->id()) != PartsOf(material.type)) continue;
        ids.push_back(part->id());
        list.items.push_back({.name = row->shortName(), .partId = part->id(), .isNew = part->isNew()});
    }
    const auto present = std::find(ids.begin(), ids.end(), material.get());
    // If the present material isn't among the rows, -1 marks none of them, and
    // ExteriorItemList::Show turns it into row 0 as the place to start.
    list.installed = list.selected = present == ids.end() ? -1 : int(present - ids.begin());
    // `ids` is captured by value because the click comes after this call has ended; the material
    // is read from m_Choices at the time of the click.
    list.onClick = [this, ids](int index) {
        const KeyView::MaterialChoice& chosen = *m_Choices.material;
        m_MaterialPreview->UpdatePreviewMaterial(chosen, ids[size_t(index)]);
        chosen.set(ids[size_t(index)]);
    };
    m_Materials.Show(std::move(list), list.selected);
}

// --- fields -----------------------------------------------------------------------------------------------------------

void ExteriorColorField::ColoredToggle::fields(Fields& f) { f("m_Title", m_Title)("m_Toggle", m_Toggle)("m_ColorPreview", m_ColorPreview); }

void ExteriorColorField::fields(Fields& f) {
    f("m_CMColorRoot", m_CMColorRoot)("m_CMMaterialRoot", m_CMMaterialRoot)("m_CPColorToggle", m_CPColorToggle);
    f("m_CPPaletteToggle", m_CPPaletteToggle)("m_CPColorRoot", m_CPColorRoot)("m_CPPaletteRoot", m_CPPaletteRoot);
    f("m_CMColorToggle", m_CMColorToggle)("m_CMMaterialToggle", m_CMMaterialToggle)("m_ColorText", m_ColorText);
    f("m_PaletteText", m_PaletteText)("m_HSVColorPicker", m_HSVColorPicker)("m_MaterialPreview", m_MaterialPreview);
    // The material list's controller and the palettes' fields are bound at this level, not under
    // names for the members that hold them.
    f("m_MaterialPicture", m_MaterialPicture)("m_MaterialItemController", m_Materials.controller);
    m_Palettes.fields(f);
}

} // namespace game
