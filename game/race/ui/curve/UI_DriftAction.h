#pragma once
#include "game/race/driver/RaceViews.h"
#include "game/race/Forward.h"

namespace game {

class DriftActionMain;
class QTESlider;

/// What the player sees of the curve game: the notes, the ring, and the meter with the curve's points. The race driver plays the game
/// itself.
class UI_DriftAction : public Component, public ICurveView {
public:
    /// Brings the ring in.
    void ShowPointMeter() override;
    /// Shows the notes that the curve begins with.
    void SetActionNotes(const std::vector<RequiredActionType>& types) override;
    /// Takes away the oldest note, which has been answered, and adds `type` at the other end.
    void ReloadActionNote(RequiredActionType type) override;
    /// `type` is the swipe that was given.
    void OnFlickResult(ActionPerformance judge, RequiredActionType type) override;
    /// Moves the meter there, in real time also during slow motion.
    void SetPointMeterValue(float ratio) override;
    void EndOfFlickGameView(FlickEvaluation rate) override;
    void ClosePointMeter() override;

    float GetQTEFloat() const { return qteFloat; }
    void SetQTEFloat(float value);

    void OnUpdate() override;
    void fields(Fields& f) override;

private:
    Ref<DriftActionMain> dfMain;
    Ref<QTESlider> m_QTESlider;
    Ref<RPMMeter> rpmMeter;
    float pointMeterSpeed = 0.5f;                             // of the meter in a real second
    float tolerance = 0.005f;
    bool isSetMeter = false;                                  // on its way to the target
    float targetMeterValue = 0;
    float qteFloat = 0;
};

} // namespace game
