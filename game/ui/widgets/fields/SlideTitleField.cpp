/*
 * Turns a ring of titles whose index, size and texts come from the owner's functions. Buttons and
 * swipes go through OnSlideL or OnSlideR to Step, which adds to the owner's index, has SetIndex
 * wrap it, store it and write the three titles, and then reports the step. The index is asked for
 * anew each time, so the owner may change it in between.
 */
#include "game/ui/widgets/fields/SlideTitleField.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/Gesture.h"
#include "engine/interface/text/Label.h"
#include "game/foundation/MathEx.h"
#include "game/sound/PresetAudio.h"

namespace game {

void SlideTitleField::OnCreated() {
    if (m_LButton) m_LButton->onClick.Add(this, [this] { OnSlideL(); });
    if (m_RButton) m_RButton->onClick.Add(this, [this] { OnSlideR(); });
    if (!m_Swipe) return;
    m_Swipe->onSwiped.Add(this, [this](Direction direction) {
        if (direction == Direction::Left) OnSlideL();
        else if (direction == Direction::Right) OnSlideR();
    });
}

void SlideTitleField::Initialize(Choices choices) {
    m_Choices = std::move(choices);
    m_Choices.SetIndex(m_Choices.GetIndex());
}

void SlideTitleField::SetIndex(int index) {
    const int count = m_Choices.GetMax ? m_Choices.GetMax() : 0;
    // An empty ring, or one without GetMax, leaves index and titles as they are.
    if (count <= 0) return;
    // With 5 choices, 5 becomes 0 and -1 becomes 4.
    const int chosen = MathEx::Loop(index, 0, count);
    m_Choices.SetIndex(chosen);
    const auto write = [&](const Ref<Label>& label, int place) {
        // The neighbours wrap too: with two choices both sides show the same title, with one all
        // three do.
        if (label) label->text(m_Choices.GetTitle(MathEx::Loop(place, 0, count)));
    };
    write(m_Title, chosen);
    write(m_LTitle, chosen - 1);
    write(m_RTitle, chosen + 1);
}

void SlideTitleField::OnSlideL() {
    PresetAudio::PlaySlideLButtonSE();
    // Left counts up here, the other way round than in LRSlideButtonField.
    Step(1);
}

void SlideTitleField::OnSlideR() {
    PresetAudio::PlaySlideRButtonSE();
    Step(-1);
}

void SlideTitleField::Step(int step) {
    if (!m_Choices.GetIndex) return;
    SetIndex(m_Choices.GetIndex() + step);
    // Called after SetIndex, so the owner's index is already the new one; it gets the step, not
    // the index.
    if (m_Choices.ExternalFunction) m_Choices.ExternalFunction(step);
}

void SlideTitleField::interactable(bool on) {
    m_LButton->interactable(on);
    m_RButton->interactable(on);
    if (m_Swipe) m_Swipe->enabled(on);
}

void SlideTitleField::fields(Fields& f) {
    Component::fields(f);
    f("m_LButton", m_LButton)("m_RButton", m_RButton)("m_Title", m_Title)("m_LTitle", m_LTitle)("m_RTitle", m_RTitle)("m_Swipe", m_Swipe);
}

} // namespace game
