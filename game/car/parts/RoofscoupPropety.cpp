/*
 * Shrinks a roof scoop step by step until it fits the room given by the world scale of its place,
 * less the paddings.
 */
#include "game/car/parts/RoofscoupPropety.h"

namespace game {

void RoofscoupPropety::InitializeInternal() {
    BasicBodyPartProperty::InitializeInternal();
    Adjustments();
}

void RoofscoupPropety::Adjustments() {
    const Vector3 room = object().worldScale();
    if (room.x <= 0) return;
    _minPaddingSide = std::max(_minPaddingSide, 0.f);
    _minPaddingBack = std::max(_minPaddingBack, 0.f);
    if (!_scoupObject) return;

    // Width first, in steps of a ten-thousandth; height and length follow it as far as the scoop allows.
    constexpr float step = 0.0001f;
    constexpr int mostSteps = 10000;
    // The side padding counts on both sides, the back padding once: a room of 1 by 1 with paddings
    // of 0.01 leaves a width of 0.98 and a length of 0.99.
    const float halfWidth = room.x / 2 - _minPaddingSide, halfLength = room.z / 2 - _minPaddingBack / 2;
    Vector3 size = _scoupLossyScale;
    // The limit of 10000 steps ends the search after about one unit of width, even if the scoop is
    // still too large.
    for (int i = 0; i < mostSteps && (size.x / 2 > halfWidth || size.z / 2 > halfLength); ++i) {
        const bool tooWide = size.x / 2 > halfWidth, tooLong = size.z / 2 > halfLength;
        if (tooWide) size -= Vector3(1, _fixableScaleY, _fixableScaleZ) * step;
        if (tooLong) size.z -= step;
    }
    _scoupObject->ResetPose();
    // Dividing by the room turns the world size into a local scale. The small floor avoids
    // division by zero, and a negative size becomes 0.
    _scoupObject->scale(glm::max(size / glm::max(room, Vector3(1e-6f)), Vector3(0)));
}

void RoofscoupPropety::fields(Fields& f) {
    BasicBodyPartProperty::fields(f);
    f("_scoupObject", _scoupObject)("_scoupLossyScale", _scoupLossyScale)("_fixableScaleY", _fixableScaleY);
    f("_fixableScaleZ", _fixableScaleZ)("_minPaddingSide", _minPaddingSide)("_minPaddingBack", _minPaddingBack);
}

} // namespace game
