/*
 * Holds an on/off value and lets a group keep at most one of its toggles on. Clicks and code go
 * through the setter `isOn`, which has the group switch the others off before the toggle itself
 * changes. `Take` is the bare change without asking the group: it stores, shows the marks and then
 * raises the signal.
 */
#include "engine/interface/controls/Toggle.h"

namespace engine {

void Toggle::fields(Fields& f) {
    Selectable::fields(f);
    f("isOn", m_IsOn)("group", m_Group)("mark", mark)("offMark", offMark)("onChanged", onChanged);
}

void Toggle::OnCreated() {
    ShowMark();
    if (m_Group) m_Group->Join(this);
}

void Toggle::OnAnimationApplied() {
    Selectable::OnAnimationApplied();
    ShowMark();
}

void Toggle::ShowMark() {
    if (mark) mark->FadeTo(m_IsOn ? 1.f : 0.f, 0);
    if (offMark) offMark->FadeTo(m_IsOn ? 0.f : 1.f, 0);
}

void Toggle::group(const Ref<ToggleGroup>& group) {
    if (group == m_Group) return;
    if (m_Group) m_Group->Leave(*this);
    m_Group = group;
    if (group) group->Join(this);
}

bool Toggle::IsKeptOn() const { return m_IsOn && m_Group && !m_Group->allowSwitchOff && m_Group->on().get() == this; }

void Toggle::OnClick(const TouchEvent&) {
    if (IsKeptOn()) onKept.Raise();
    else isOn(!m_IsOn);
}

void Toggle::isOn(bool on) {
    if (on == m_IsOn || IsKeptOn()) return;
    // Listeners of the toggles switched off below may destroy this one; the reference then turns
    // empty and `Take` is left out.
    const Ref<Toggle> self(this);
    if (m_Group && on) {
        m_Group->Enrol(this);                                 // hidden since the start, it has not joined yet
        m_Group->SwitchOthersOff(*this);
    }
    if (self) Take(on);
}

void Toggle::Take(bool on) {
    // Asked again, since a listener of another toggle may have set this one already.
    if (on == m_IsOn) return;
    m_IsOn = on;
    ShowMark();
    onChanged.Raise(on);
}

void ToggleGroup::fields(Fields& f) {
    Component::fields(f);
    f("allowSwitchOff", allowSwitchOff);
}

void ToggleGroup::Join(const Ref<Toggle>& toggle) {
    toggle->m_Group = this;
    Enrol(toggle);
    if (toggle->isOn()) SwitchOthersOff(*toggle);
}

void ToggleGroup::Enrol(const Ref<Toggle>& toggle) {
    // Entered once only: a toggle switched on while hidden is enrolled here before it joins.
    if (std::find(m_Members.begin(), m_Members.end(), toggle) == m_Members.end()) m_Members.push_back(toggle);
}

void ToggleGroup::Leave(const Toggle& toggle) {
    std::erase_if(m_Members, [&](const auto& member) { return member.get() == &toggle; });
}

std::vector<Ref<Toggle>> ToggleGroup::members() const {
    std::vector<Ref<Toggle>> living;
    std::copy_if(m_Members.begin(), m_Members.end(), std::back_inserter(living), [](const auto& member) { return bool(member); });
    return living;
}

Ref<Toggle> ToggleGroup::on() const {
    for (const auto& member : m_Members)
        if (member && member->isOn()) return member;
    return nullptr;
}

void ToggleGroup::SwitchOthersOff(const Toggle& toggle) {
    // Walks over a copy, because listeners may join or leave; a member may also be destroyed on
    // the way.
    for (const auto& member : members())
        if (member && member.get() != &toggle) member->Take(false);
}

} // namespace engine
