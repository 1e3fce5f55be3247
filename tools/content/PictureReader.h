#pragma once

#include <map>
#include <optional>
#include <string>

#include "tools/content/Picture.h"
#include "tools/content/Sources.h"

namespace content {

class Work;

/// Reads SVG and PNG files. A drawing may leave a place for a part that is described in "models/parts/":
/// <image href="part:PRT_COMMON_WH_00000001" width="221" height="172"/> shows a photograph of it.
class PictureReader {
public:
    explicit PictureReader(const Sources& sources);

    Picture Read(const Source& source, Work& work) const;

private:
    std::string InsertParts(const Source& source, std::string svg, Work& work) const;
    std::string Photograph(const Source& part, int width, int height, Work& work) const;

    std::map<std::string, Source> m_Parts;   // by identifier
    std::optional<Source> m_Surroundings;
};

}
