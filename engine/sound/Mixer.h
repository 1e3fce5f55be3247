#pragma once
#include "engine/assets/Asset.h"
#include "engine/core/Fields.h"

namespace engine {

/// Groups of sounds, one below the other, and the names under which their volumes are set.
///
///     <Mixer> <groups path="Master/BGM" volume="BGMVolume"/> <groups path="Master/SE/3DAudio" volume="3DSEVolume"/> </Mixer>
class Mixer : public Asset {
public:
    struct Group {
        std::string path;
        std::string volume;                                   // its name
        float level = 1;
        void fields(Fields& f) { f("path", path)("volume", volume)("level", level); }
    };
    std::vector<Group> groups;

    /// 0..1, linear, effective at once. An unknown name reads 1 and sets nothing.
    float Volume(std::string_view name) const;
    void Volume(std::string_view name, float level);
    /// What reaches the ear of a sound in that group: its level times those above it.
    float LevelOf(std::string_view path) const;

    void fields(Fields& f) override { f("groups", groups); }
};

} // namespace engine
