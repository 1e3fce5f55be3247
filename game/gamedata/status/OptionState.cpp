#include "game/gamedata/status/OptionState.h"
#include "engine/files/PreferenceStore.h"
#include "engine/values/Format.h"

namespace game {

template <class T> T Option<T>::operator()() const {
    if constexpr (std::is_same_v<T, float>) return Preferences().GetFloat(m_Key, m_First);
    else if constexpr (std::is_same_v<T, bool>) return Preferences().GetInt(m_Key, m_First) != 0;
    else return T(Preferences().GetInt(m_Key, int(m_First)));
}

template <class T> void Option<T>::operator()(T value) const {
    if constexpr (std::is_same_v<T, float>) Preferences().SetFloat(m_Key, value);
    else Preferences().SetInt(m_Key, int(value));
}

template class Option<bool>;
template class Option<float>;
template class Option<int>;
template class Option<QualityHML>;
template class Option<QualityHML4x4>;
template class Option<QualitySML>;

namespace OptionState {

// ------------------------------------------------------------------------------------------------------- last music

static std::string PrePlayedKey(PlayListCategory category) { return Format("PrePlayedBgmId_{0}", int(category)); }

std::string GetPrePlayedBgmId(PlayListCategory category) { return Preferences().GetText(PrePlayedKey(category)); }
void SetPrePlayedBgmId(const std::string& id, PlayListCategory category) { Preferences().SetText(PrePlayedKey(category), id); }

// -------------------------------------------------------------------------------------------- kinds of parts in the list

struct ListedKind {
    PartsType type;
    Option<bool> isExtract;
};
static constexpr ListedKind listedKinds[] = {
    {PartsType::Engine, {"PerformanceExtract-Engine", true}},         {PartsType::AirFilter, {"PerformanceExtract-AirFilter", true}},
    {PartsType::Turbo, {"PerformanceExtract-Turbo", true}},           {PartsType::Transmission, {"PerformanceExtract-Transmission", true}},
    {PartsType::Suspention, {"PerformanceExtract-Suspention", true}}, {PartsType::CustomTire, {"PerformanceExtract-CustomTire", true}},
};

static const Option<bool>& ExtractOption(PartsType type) {
    for (const ListedKind& kind : listedKinds)
        if (kind.type == type) return kind.isExtract;
    throw std::out_of_range("Only performance parts are listed by kind.");
}

bool GetPerformanceListBaseExtract(PartsType type) { return ExtractOption(type)(); }
void SetPerformanceListBaseExtract(PartsType type, bool isExtract) { ExtractOption(type)(isExtract); }

// ----------------------------------------------------------------------------------------------------------- palette

static constexpr int PaletteLength = 8;
static std::string PaletteKey(int index, const char* channel) { return Format("TARMACGLOW_EXTERIOR_USERPALETTE_{0}_{1}", index, channel); }

std::optional<Colour8> GetUserPaletteColor(int index) {
    if (!Preferences().Has(PaletteKey(index, "R"))) return {};
    const auto channel = [&](const char* name) { return uint8_t(Preferences().GetInt(PaletteKey(index, name))); };
    return Colour8(channel("R"), channel("G"), channel("B"));
}

void SetUserPaletteColor(int index, Colour8 color) {
    Preferences().SetInt(PaletteKey(index, "R"), color.r);
    Preferences().SetInt(PaletteKey(index, "G"), color.g);
    Preferences().SetInt(PaletteKey(index, "B"), color.b);
}

void RemovetUserPaletteColor(int index) {
    for (const char* channel : {"R", "G", "B"}) Preferences().Remove(PaletteKey(index, channel));
}

// --------------------------------------------------------------------------------------------------------------- all

void Reset() {
    for (const auto& volume : {bgmVolume, seVolume, jukeBoxVolume}) volume.Reset();
    for (const auto category : {PlayListCategory::Menu, PlayListCategory::Race}) SetPrePlayedBgmId("", category);
    for (const auto& mode : {agentListBaseSortMode, performanceListBaseSortMode, agentPictureBookSortMode}) mode.Reset();
    for (const auto& isShown : {agentListBaseInverseOrder, performanceListBaseInverseOrder, agentPictureBookInverseOrder,
                                exteriorPaletteMode, homeParameterShow, menuCarLight})
        isShown.Reset();
    for (int i = 0; i < PaletteLength; ++i) RemovetUserPaletteColor(i);
    for (const ListedKind& kind : listedKinds) kind.isExtract.Reset();
}

void SavePrefs() { Preferences().FlushSoon(); }

} // namespace OptionState
} // namespace game
