/*
 * Shows a row of notes and moves them along a path. The slider keeps the list of actions and one
 * level for all notes; from these it works out arrow, place, size and opacity of every note anew.
 * The note objects keep their places in the row: a new action shifts the list by one, and the
 * level going from 0 to 1 makes that look like movement.
 */
#include "game/race/ui/curve/QTESlider.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/CanvasGroup.h"
#include "engine/interface/canvas/Graphic.h"
#include "game/foundation/path/FollowPath.h"
#include "game/race/ui/curve/Swipes.h"
#include <cmath>

namespace game {

// --- one note -------------------------------------------------------------------------------------------------------

void QTENote::SetActionType(RequiredActionType type) {
    const auto direction = Swipes::IndexOf(type);
    if (m_VisualizeCanvas) m_VisualizeCanvas->enabled(direction.has_value());
    if (direction) ApplyVisual(*direction);
}

void QTENote::ApplyVisual(size_t index) {
    if (m_DirectionTransform) {
        const Vector3 angles = m_DirectionTransform->angles();
        // Only the turn about z belongs to the direction; x and y stay as the template has them.
        m_DirectionTransform->angles({angles.x, angles.y, m_DirectionRotation[index]});
    }
    // Takes the new colour but keeps each image's own opacity.
    for (const auto& image : m_DirectionColorImage)
        if (image) image->colour(m_DirectionColor[index].WithAlpha(image->colour().a));
}

void QTENote::SetAlpha(float alpha) {
    if (m_AlphaGroup) m_AlphaGroup->alpha = alpha;
}

void QTENote::SetScale(float scale) { object().scale({scale, scale, 0}); }
void QTENote::SetPosition(Vector3 worldPosition) { object().worldPosition(worldPosition); }
Vector3 QTENote::GetDirection() const { return m_DirectionTransform ? m_DirectionTransform->right() : Right; }

void QTENote::fields(Fields& f) {
    Component::fields(f);
    f("m_DirectionRotation", m_DirectionRotation)("m_DirectionColor", m_DirectionColor)("m_VisualizeCanvas", m_VisualizeCanvas);
    f("m_DirectionTransform", m_DirectionTransform)("m_DirectionColorImage", m_DirectionColorImage)("m_AlphaGroup", m_AlphaGroup);
}

// --- all notes ------------------------------------------------------------------------------------------------------

void QTESlider::SetRequiedActions(const std::vector<RequiredActionType>& actionTypes) {
    const size_t length = m_ActionType.size();
    m_ActionType.insert(m_ActionType.end(), actionTypes.begin(), actionTypes.end());
    // The list keeps its length: with 5 actions and 1 new one it grows to 6 and loses the oldest.
    // An empty list therefore stays empty, and of too many new ones only the last remain.
    m_ActionType.erase(m_ActionType.begin(), m_ActionType.end() - std::ptrdiff_t(length));
    // Forced, because the actions have changed even if the level has not.
    UpdateNotes(true);
}

void QTESlider::SetValue(float value) {
    m_MoveLevel = value;
    UpdateNotes(false);
}

void QTESlider::SetFlickDirection(RequiredActionType type) { flickDirectionOverride = Swipes::DirectionOf(type); }

void QTESlider::UpdateNotes(bool isForceUpdate) {
    if (!isForceUpdate && m_MoveLevel == preMoveLevel) return;
    preMoveLevel = m_MoveLevel;
    for (size_t place = 0; place < m_NoteInstances.size(); ++place) {
        // Places count from the beginning of the path, the list from the oldest action. With 5
        // notes, place 0 shows index 4, the newest.
        const size_t index = m_NoteInstances.size() - 1 - place;
        const Ref<QTENote>& note = m_NoteInstances[index];
        if (!note) continue;
        // Must come before SetNote: a leaving note may fly where its arrow points, and the arrow
        // is turned here.
        note->SetActionType(index < m_ActionType.size() ? m_ActionType[index] : RequiredActionType::Empty);
        SetNote(*note, int(place));
    }
}

void QTESlider::SetNote(QTENote& note, int startIndex) const {
    note.SetPosition(PositionOf(note, startIndex));
    // Place 1 at level 1 reads the curve at 2, just as place 2 does at level 0, so nothing jumps
    // when the list shifts and the level starts again.
    note.SetScale(m_NoteScaleCurve.At(float(startIndex) + m_MoveLevel));
    note.SetAlpha(m_NoteAlphaCurve.At(float(startIndex) + m_MoveLevel));
}

Vector3 QTESlider::PositionOf(const QTENote& note, int startIndex) const {
    if (!m_NoteMovePath || m_NoteMovePath->points.empty()) return note.object().worldPosition();
    const auto& places = m_NoteMovePath->points;
    if (startIndex == 0) return places.front()->worldPosition();
    // Past the last point a note is leaving: with 5 points this is place 5, the sixth note.
    if (startIndex >= int(places.size())) {
        const float way = m_NoteLastMove.At(m_MoveLevel) * object().worldScale().x;           // in units of the page
        return places.back()->worldPosition() + flickDirectionOverride.value_or(note.GetDirection()) * way;
    }

    const int pieces = m_NoteMovePath->segmentsForCurve;
    const std::vector<Vector3> way = m_NoteMovePath->GetBerzierPoints(pieces);
    const float along = float(pieces) * m_MoveLevel;
    // Place n moves on the section that ends at its own point n. With 10 pieces, place 2 at level
    // 0.25 gives 2.5, so it stands halfway between way[12] and way[13]. At level 1 it reaches
    // way[20], where place 3 begins at level 0. The clamp holds the index at the end of the path,
    // where there is no further point.
    const int from = int(std::floor(along)) + pieces * (startIndex - 1), last = int(way.size()) - 1;
    return Lerp(way[size_t(std::clamp(from, 0, last))], way[size_t(std::clamp(from + 1, 0, last))], along - std::floor(along));
}

void QTESlider::fields(Fields& f) {
    Component::fields(f);
    f("m_MoveLevel", m_MoveLevel)("m_NoteMovePath", m_NoteMovePath)("m_NoteInstances", m_NoteInstances)("m_ActionType", m_ActionType);
    f("m_NoteScaleCurve", m_NoteScaleCurve)("m_NoteLastMove", m_NoteLastMove)("m_NoteAlphaCurve", m_NoteAlphaCurve);
}

} // namespace game
