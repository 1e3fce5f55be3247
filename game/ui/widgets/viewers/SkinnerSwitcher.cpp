/*
 * Lets controls drive the ComponentSkinner on the same object. OnStart hooks up whichever controls
 * are set and picks the first skin; after that each event goes through SetSkin to Step, where
 * OnNext computes the position and ApplySkin shows it. Only the Value pattern looks at what a
 * control reports; for the others an event is just a signal to move on.
 */
#include "game/ui/widgets/viewers/SkinnerSwitcher.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/DropDown.h"
#include "engine/interface/controls/InputField.h"
#include "engine/interface/controls/ScrollView.h"
#include "engine/interface/controls/Toggle.h"
#include "engine/values/Numbers.h"
#include "engine/values/Random.h"
#include "engine/values/Text.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"

namespace game {

void SkinnerSwitcher::OnStart() {
    if (m_Button) m_Button->onClick.Add(this, [this] { SetSkin(); });
    if (m_Toggle) m_Toggle->onChanged.Add(this, [this](bool on) { SetSkin(on); });
    if (m_Slider) m_Slider->onChanged.Add(this, [this](float) { SetSkin(m_Slider->normalized()); });
    // The axis that has moved further decides, so one handler serves lists that scroll either way.
    if (m_ScrollRect) m_ScrollRect->onMoved.Add(this, [this](Vector2 place) { SetSkin(std::max(place.x, place.y)); });
    if (m_DropDown) m_DropDown->onChanged.Add(this, [this](int choice) { SetSkin(choice); });
    if (m_InputField) m_InputField->onChanged.Add(this, [this](const std::string& text) { SetSkin(int(Length(text))); });

    switch (m_LoopPattern) {
    case LoopPattern::TopToBottom: m_CurrentLoopPattern = 0; break;
    case LoopPattern::BottomToTop: m_CurrentLoopPattern = m_LoopPatternValues - 1; break;
    case LoopPattern::Random: OnNext(-1); break;
    // Each control that is set overrides the one before, so with several of them the last in this
    // order gives the first skin.
    case LoopPattern::Value:
        if (m_Toggle) SetSkin(m_Toggle->isOn());
        if (m_Slider) SetSkin(m_Slider->normalized());
        if (m_ScrollRect) SetSkin(std::max(m_ScrollRect->position().x, m_ScrollRect->position().y));
        if (m_DropDown) SetSkin(m_DropDown->value());
        if (m_InputField) SetSkin(int(Length(m_InputField->text())));
    }
    ApplySkin();
}

// The -1 tells OnNext that no position was given, so the Value pattern works it out from m_Value.
void SkinnerSwitcher::SetSkin(float part) {
    m_Value = part;
    Step(-1);
}

void SkinnerSwitcher::Step(int position) {
    OnNext(position);
    ApplySkin();
}

// The count is at least 1, so the remainders never divide by zero. Going backwards adds count - 1
// instead of subtracting 1, which keeps the result from turning negative: from 0 with three values
// it gives 2. For a part of 0.5 and five values, Value yields Round(0.5 * 4) = 2.
void SkinnerSwitcher::OnNext(int position) {
    const int count = std::max(1, m_LoopPatternValues);
    switch (m_LoopPattern) {
    case LoopPattern::TopToBottom: m_CurrentLoopPattern = (m_CurrentLoopPattern + 1) % count; break;
    case LoopPattern::BottomToTop: m_CurrentLoopPattern = (m_CurrentLoopPattern + count - 1) % count; break;
    case LoopPattern::Value: m_CurrentLoopPattern = position >= 0 ? position : Round(m_Value * float(count - 1)); break;
    case LoopPattern::Random: m_CurrentLoopPattern = Dice().Range(0, count); break;
    }
}

// A position from a drop-down or a text length can lie past the end and is limited only here:
// seven characters with three values show skin 2.
void SkinnerSwitcher::ApplySkin() const {
    if (const auto skinner = Get<ComponentSkinner>())
        skinner->SetSkins(std::clamp(m_CurrentLoopPattern, 0, std::max(0, m_LoopPatternValues - 1)));
}

void SkinnerSwitcher::fields(Fields& f) {
    Component::fields(f);
    f("m_LoopPattern", m_LoopPattern)("m_LoopPatternValues", m_LoopPatternValues)("m_CurrentLoopPattern", m_CurrentLoopPattern);
    f("m_Value", m_Value);
    f("m_Button", m_Button)("m_Toggle", m_Toggle)("m_Slider", m_Slider)("m_ScrollRect", m_ScrollRect);
    f("m_DropDown", m_DropDown)("m_InputField", m_InputField);
}

} // namespace game
