#pragma once
#include "engine/picture/Texture.h"

namespace game {

using namespace engine;

/// A colour picture with a mask of its own.
class Texture2DSet {
public:
    Ref<Texture> rgb;
    Ref<Texture> a;

    bool isEmpty() const { return !rgb && !a; }
    void fields(Fields& f) { f("rgb", rgb)("a", a); }
};

} // namespace game
