#pragma once
#include "engine/interface/canvas/Area.h"

namespace engine {

/// Layouts that have to run. A layout whose parent is laid out too runs as part of that one, so entries are the topmost areas
/// of such chains.
class LayoutQueue {
public:
    enum Change : uint8_t {
        Wishes = 1,                                           // what the area asks for
        Heights = 2,                                          // only upright
    };
    /// Marks the area's own layout and those above it.
    static void Mark(const Area& area, Change change);
    /// The own rectangle of a layout changed along an axis.
    static void MarkPlaces(const Area& area, bool width, bool height);

    static void Run(Area& top);
    /// True if there was anything to do.
    static bool RunAll();
    /// The parent whose layout places the area; null if none does.
    static Area* LaidOutBy(const Area& area);

private:
    static void Place(Area& area, int axis);
    static void Add(Area& top);
    static inline const Area* s_Running = nullptr;
};

} // namespace engine
