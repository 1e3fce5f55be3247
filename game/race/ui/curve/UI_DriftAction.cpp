/*
 * Passes what happens in the curve game on to the ring, the notes and the race's general
 * interface, and moves the point meter itself. A new meter value is only stored as a target, which
 * OnUpdate approaches frame by frame. The notes move by a tween that writes their level through
 * SetQTEFloat.
 */
#include "game/race/ui/curve/UI_DriftAction.h"
#include "engine/animation/ValueTween.h"
#include "engine/values/Numbers.h"
#include "game/race/cars/RPMMeter.h"
#include "game/race/ui/curve/DriftActionMain.h"
#include "game/race/ui/curve/QTESlider.h"
#include "game/race/ui/LevelUIManager.h"
#include <cmath>

namespace game {

void UI_DriftAction::ShowPointMeter() { dfMain->InsertIn(); }

void UI_DriftAction::SetActionNotes(const std::vector<RequiredActionType>& types) {
    m_QTESlider->SetRequiedActions(types);
    // Level 1 is the end of a move, so the first notes stand at their places at once.
    SetQTEFloat(1);
}

void UI_DriftAction::ReloadActionNote(RequiredActionType type) {
    constexpr float moveSeconds = 0.2f;                       // real ones: the tween runs on the slowed clock of the race
    m_QTESlider->SetRequiedActions({type});
    // A tween still running from a quick swipe before would go on writing its own level against
    // the new one.
    KillTweens(*this);
    SetQTEFloat(0);
    // At a time scale of 0.25 the tween lasts 0.05 game seconds, which are 0.2 real ones.
    Tween<float>(this, 0, 1, Time().scale() * moveSeconds, [this](float value) { SetQTEFloat(value); });
}

void UI_DriftAction::SetQTEFloat(float value) {
    qteFloat = value;
    m_QTESlider->SetValue(value);
}

void UI_DriftAction::OnFlickResult(ActionPerformance judge, RequiredActionType type) {
    dfMain->SetDirection(type);
    dfMain->StartAction(judge);
    m_QTESlider->SetFlickDirection(type);
    if (const auto ui = LevelUIManager::instance()) ui->ShowPerfText(judge);
}

void UI_DriftAction::EndOfFlickGameView(FlickEvaluation rate) {
    const auto ui = LevelUIManager::instance();
    if (ui) Start(ui->SetRatingView(rate));
    dfMain->InsertOut();
    if (ui) ui->UIEvent_ConnerBreakAgentImageSlide();
}

// --- the meter ------------------------------------------------------------------------------------------------------

void UI_DriftAction::SetPointMeterValue(float ratio) {
    targetMeterValue = ratio;
    isSetMeter = true;
}

void UI_DriftAction::ClosePointMeter() {
    dfMain->InsertOut();
    dfMain->SetMaxEffect(false);
    // Without this the next OnUpdate would draw the emptied meter up to the old target again.
    isSetMeter = false;
    rpmMeter->value(0);
}

void UI_DriftAction::OnUpdate() {
    // Real time runs on during a pause, so the meter has to be held by hand.
    if (!isSetMeter || Time().scale() <= 0) return;
    const auto isThere = [this](float value) { return std::abs(value - targetMeterValue) <= tolerance; };
    if (isThere(rpmMeter->value())) return;
    // At the default speed, half a second moves the meter by at most 0.25.
    const float value = MoveTowards(rpmMeter->value(), targetMeterValue, pointMeterSpeed * Time().realFrame());
    isSetMeter = !isThere(value);
    // Once within the tolerance it snaps to the target, so a full meter really reads full for the
    // test below.
    rpmMeter->value(isSetMeter ? value : targetMeterValue);
    dfMain->SetMaxEffect(rpmMeter->normalizedValue() >= 1);
}

void UI_DriftAction::fields(Fields& f) {
    Component::fields(f);
    f("dfMain", dfMain)("m_QTESlider", m_QTESlider)("rpmMeter", rpmMeter);
    f("pointMeterSpeed", pointMeterSpeed)("tolerance", tolerance);
}

} // namespace game
