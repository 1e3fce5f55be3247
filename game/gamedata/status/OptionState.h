#pragma once
#include "engine/values/Colour.h"
#include "game/gamedata/Assortement.h"
#include <optional>

namespace game {

enum class QualityHML : int { Low, Middle, High };
enum class QualityHML4x4 : int { Low, LowToMiddleCertian, Middle, MiddleToHighCertian, High };
enum class QualitySML : int { Short, Middle, Long };

/// A setting of the device, kept apart from the save data: `OptionState::bgmVolume()` reads it, `OptionState::bgmVolume(0.5f)`
/// writes it. Nothing checks the value.
template <class T> class Option {
public:
    constexpr Option(const char* key, T first) : m_Key(key), m_First(first) {}

    T operator()() const;
    void operator()(T value) const;
    void Reset() const { (*this)(m_First); }

private:
    const char* m_Key;
    T m_First;                                                // until it is written
};

/// The player's settings, and how the screens were left. A setting is on the disk after `SavePrefs` or the next save.
namespace OptionState {

// Volumes: 0..1.
inline constexpr Option<float> bgmVolume{"BgmVolume", 1};
inline constexpr Option<float> seVolume{"SeVolume", 1};
inline constexpr Option<float> jukeBoxVolume{"JukeBoxVolume", 1};

inline constexpr Option<bool> jukeBoxOnRepeat{"JukeBoxOnRepeat", false};
inline constexpr Option<bool> jukeBoxOnRandom{"JukeBoxOnRandom", false};
/// The music that came last in a playlist; empty at first.
std::string GetPrePlayedBgmId(PlayListCategory category);
void SetPrePlayedBgmId(const std::string& id, PlayListCategory category);

// How lists are sorted.
inline constexpr Option<int> agentListBaseSortMode{"AgentListBaseSortMode", 0};
inline constexpr Option<int> performanceListBaseSortMode{"PerformanceListBaseSortMode", 0};
inline constexpr Option<int> agentPictureBookSortMode{"AgentPictureBookSortMode", 0};
inline constexpr Option<bool> agentListBaseInverseOrder{"AgentListBaseInverseOrder", true};
inline constexpr Option<bool> performanceListBaseInverseOrder{"PerformanceListBaseInverseOrder", true};
inline constexpr Option<bool> agentPictureBookInverseOrder{"AgentPictureBookInverseOrder", true};
/// Whether the list of performance parts shows this kind.
bool GetPerformanceListBaseExtract(PartsType type);
void SetPerformanceListBaseExtract(PartsType type, bool isExtract);

// What screens show.
inline constexpr Option<bool> agentUpgradeSourceViewParameter{"AgentUpgradeSourceViewParameter", true};
inline constexpr Option<bool> exteriorPaletteMode{"TARMACGLOW_EXTERIOR_PALETTEMODE", false};
inline constexpr Option<bool> homeParameterShow{"HomeParameterShow", true};
inline constexpr Option<bool> menuCarLight{"MenuCarLight", true};

/// Colours that the player keeps for painting; none in an empty place. They are opaque.
std::optional<Colour8> GetUserPaletteColor(int index);
void SetUserPaletteColor(int index, Colour8 color);
void RemovetUserPaletteColor(int index);

// Quality of the picture. Some keys carry the names of earlier settings.
inline constexpr Option<QualityHML4x4> totalResolution{"TotalResolution", QualityHML4x4::High};
inline constexpr Option<QualityHML4x4> carCameraResolution{"CarCameraResolution", QualityHML4x4::High};
inline constexpr Option<QualityHML4x4> carViewerCameraResolution{"CarViewerCameraResolution", QualityHML4x4::High};
inline constexpr Option<QualityHML4x4> raceCameraResolution{"RaceCameraResolution", QualityHML4x4::High};
inline constexpr Option<QualitySML> raceCameraClippingPlane{"RaceCameraFov", QualitySML::Long};
inline constexpr Option<QualityHML> raceScreenEffect{"RaceScreenEffect", QualityHML::High};
inline constexpr Option<QualityHML> flickActionScreenEffect{"FlickActionScreenEffect", QualityHML::High};
inline constexpr Option<QualityHML> carReflectionRefleshRate{"CarReflectionQuality", QualityHML::High};
inline constexpr Option<bool> onAntiAliasing{"OnAntiAliasing", true};
inline constexpr Option<bool> onRealityEffects{"OnRealityEffects", true};
inline constexpr Option<bool> onSSAO{"OnSSAO", false};
inline constexpr bool onEnableWindAudio = true;

/// All but the jukebox's switches, the view of the synthesis screen and the quality of the picture.
void Reset();
void SavePrefs();

} // namespace OptionState
} // namespace game
