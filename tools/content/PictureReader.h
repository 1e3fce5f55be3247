#pragma once
#include "engine/picture/device/SkyFile.h"
#include "tools/content/Picture.h"
#include "tools/content/Sources.h"
#include <map>
#include <mutex>
#include <optional>
#include <string>

namespace content {

class Work;

/// Reads SVG and PNG files. A drawing may leave a place for the photograph of a car or part that is described in "models/":
/// <image href="model:parts/PRT_COMMON_WH_00000001" width="221" height="172"/>
/// A car may stand otherwise: `model:cars/coupe;view=side;paint=c4162e;vinyl=vinyl-waves;tint=f6f2e7,101219,ff2e74`, where the
/// vinyl is a drawing of "exterior/" and `tint` lists the player's colours, if it takes them; `tiles=5` repeats it.
class PictureReader {
public:
    explicit PictureReader(const Sources& sources);

    engine::Pixels Read(const Source& source, Work& work) const { return ReadSizes(source, work, 1).front(); }
    /// As large as it is drawn, then twice as large and so on. Photographs are taken once; small ones are fine enough for two sizes.
    /// A PNG comes alone: the game takes bundles with the same bytes for one, which goes with the first list that is cleared.
    std::vector<engine::Pixels> ReadSizes(const Source& source, Work& work, size_t count) const;
    /// For the steps that use it; see Step.
    static std::vector<std::string> codeFolders();

private:
    std::string InsertPhotographs(const Source& source, std::string svg, Work& work) const;
    std::string Photograph(const Source& model, const std::string& wishes, int width, int height, Work& work) const;
    engine::Pixels Vinyl(const std::map<std::string, std::string>& wishes, Work& work) const;

    std::map<std::string, Source> m_Models;                   // by name
    std::map<std::string, Source> m_Vinyls;                   // by name
    std::optional<Source> m_Surroundings;
    mutable std::once_flag m_SkyMade;
    mutable engine::SkyFile m_Sky;                            // of the surroundings
};

} // namespace content
