#pragma once
#include "engine/values/Curve.h"
#include "game/foundation/Game.h"
#include "game/race/driver/Actions.h"
#include <optional>

namespace engine {
class Canvas;
class CanvasGroup;
class Graphic;
}

namespace game {

class FollowPath;

/// One note of the curve game: an arrow in the colour of its direction.
class QTENote : public Component {
public:
    /// Anything but a swipe hides it.
    void SetActionType(RequiredActionType type);
    void SetAlpha(float alpha);
    void SetScale(float scale);
    void SetPosition(Vector3 worldPosition);
    /// Where the arrow points, in the world.
    Vector3 GetDirection() const;

    void fields(Fields& f) override;

private:
    void ApplyVisual(size_t index);

    // Left, right, down, up.
    std::array<float, 4> m_DirectionRotation{180, 0, -90, 90}; // degrees
    std::array<Colour, 4> m_DirectionColor{};
    Ref<Canvas> m_VisualizeCanvas;
    Ref<SceneObject> m_DirectionTransform;
    std::vector<Ref<Graphic>> m_DirectionColorImage;
    Ref<CanvasGroup> m_AlphaGroup;
};

/// Leads the notes of the curve game along a path to the place where they are answered: the oldest stands at its end, new ones enter
/// at its beginning.
class QTESlider : public Component {
public:
    /// The new ones push as many old ones out at the front.
    void SetRequiedActions(const std::vector<RequiredActionType>& actionTypes);
    /// How far all notes have come from their places to the next ones, 0..1.
    void SetValue(float value);
    /// The note that leaves flies that way; for anything but a swipe, the way its own arrow points.
    void SetFlickDirection(RequiredActionType type);
    const std::vector<RequiredActionType>& actionTypes() const { return m_ActionType; }

    void fields(Fields& f) override;

private:
    void UpdateNotes(bool isForceUpdate);
    void SetNote(QTENote& note, int startIndex) const;
    Vector3 PositionOf(const QTENote& note, int startIndex) const;

    float m_MoveLevel = 1;
    Ref<FollowPath> m_NoteMovePath;                           // a point for each place
    std::vector<Ref<QTENote>> m_NoteInstances;
    std::vector<RequiredActionType> m_ActionType;             // the oldest first; at least as many as there are notes
    Curve m_NoteScaleCurve, m_NoteAlphaCurve;                 // over the places
    Curve m_NoteLastMove;                                     // how far the leaving note has flown, in world units
    std::optional<Vector3> flickDirectionOverride;
    float preMoveLevel = -1;
};

} // namespace game
